import { expect, test } from 'vitest'
import { cell, nodeOf, play, seesNo, tap } from '../play'

test('the tabs of the bag lead to outfits and titles, and each list keeps one choice', async () => {
  await play('veteran')
  await tap('Bag')
  const lit = (list: string) =>
    [0, 1].map((at) => nodeOf(cell(list, at)).find(({ name }) => name === 'ndSelect')!.active)
  expect(lit('svPages')).toEqual([true, false])
  await tap(cell('svPages', 1))
  expect(lit('svPages')).toEqual([false, true])

  await tap(cell('svTabs', 1))
  await tap(cell('svSkin', 0))
  await tap(cell('svSkin', 1))
  expect(lit('svSkin')).toEqual([false, true])
  await tap('Totals')
  await seesNo('svSkin')

  await tap(cell('svTabs', 2))
  expect(lit('svTitles')).toEqual([true, false])
  await tap(cell('svTitles', 1))
  expect(lit('svTitles')).toEqual([false, true])
})
