import { expect, test } from 'vitest'
import { numberRow } from '../../src/mgrs/skill_mgr/effects'
import { picture, play, seconds, sees, seesNo, show, texts } from '../play'

test('a number is its words, its sign and its digits', () => {
  expect(numberRow(-104, 'red', ['crit'])).toEqual(['crit', 'red-', 'red1', 'red0', 'red4'])
  expect([numberRow(0, 'red', []), numberRow(7, 'g', []), numberRow(undefined, 'g', ['x'])]).toEqual([
    ['red-', 'red0'],
    ['g+', 'g7'],
    ['x'],
  ])
})

test('queued texts rise one over the other, and the oldest goes', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'battle' })
  await sees('Ember Claw', 'Burn', '-12', '-24')
  await sees('-72')
  await seesNo('-12')
  await seconds(0.25)
  await picture('the queue', 0)
  const damages = texts('texts').map(Number)
  expect(damages.length).toBeGreaterThan(1)
  expect(damages).toEqual(damages.toSorted((a, b) => b - a))
})
