/*
 * Opens the fusion shelf of the gallery and checks that a cost cell leads to its item.
 */
import { test } from 'vitest'
import { inside, picture, play, sees, show, tap } from '../play'

test('the gallery has the cost cell, which opens its item', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'fusion' })
  await picture('cost cells')
  await tap(inside('costs', /^30\/35$/))
  await sees('item_detail_pop')
})
