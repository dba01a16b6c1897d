import { test } from 'vitest'
import { play, seconds, tap, closeAll } from '../play'
import { disagreements } from '../rough/agreement'
test('x', async () => {
  for (const who of ['veteran', 'new'] as const) {
  await play(who)
  console.info(who, (await disagreements()).join('\n'))
  await seconds(30)
  await tap('Mail')
  await tap('Collect all')
  await closeAll()
  console.info('AFTER', (await disagreements()).join('\n'))
  }
})
