/*
 * Visits creatures, event pages and bag tabs, then compares the names reported as opened (`opt` 1)
 * with those reported as closed (2).
 */
import { expect, test, vi } from 'vitest'
import { zqx } from '../../src/zqx'
import { closeAll, inside, open, play, sees, tap } from '../play'

test('whatever is reported as opened, tabs and event pages too, is reported as closed by the same name', async () => {
  await play('veteran')
  const sent = vi.spyOn(zqx.Http, 'getText')
  // Sorted, since views may close in another order. Repeats are kept: a tab opened twice must
  // close twice.
  const views = (opt: number) =>
    sent.mock.calls
      .flatMap(([{ param }]) => (typeof param === 'object' && param.opt === opt ? String(param.uina) : []))
      .sort()
  await tap('Creatures')
  await sees('+1 level')
  await open(63)
  await sees(/^Spend/)
  await open(30)
  await closeAll()
  await tap('Bag')
  for (const tab of ['Titles', 'Items', 'Titles']) await tap(inside('uibase_btn_unit', tab))
  await closeAll()
  expect(views(1).length).toBeGreaterThan(2)
  expect(views(2)).toEqual(views(1))
  sent.mockRestore()
})
