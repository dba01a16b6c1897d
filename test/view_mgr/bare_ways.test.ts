/*
 * Opens two ways whose data is missing, and expects an error naming the view but no view left
 * open.
 */
import { expect, test } from 'vitest'
import { expectError, open, play, seconds, views } from '../play'

test.each([
  [23, 'common_skin_synthesis_pop'],
  [88, 'check_information_pop'],
])('way %i leaves nothing on the screen when its data is missing', async (way, view) => {
  await play('veteran')
  expectError(view)
  await open(way)
  await seconds(1)
  expect(views()).toEqual([])
})
