import { expect, test } from 'vitest'
import { scores } from '../../sandbox/features/sound/scores'
import { fileAt } from '../../sandbox/resources'

test('a piece that failed is played when it is asked for again, once for all who ask', async () => {
  const { risen } = scores
  const { tempo } = risen
  risen.tempo = 0
  await expect(fileAt('sound/risen.mp3')).rejects.toThrow('Invalid')
  risen.tempo = tempo
  const [first, second] = await Promise.all([fileAt('sound/risen.mp3'), fileAt('sound/risen.mp3')])
  expect(Buffer.from(first!.body).includes('LAME')).toBe(true)
  expect(second).toBe(first)
})
