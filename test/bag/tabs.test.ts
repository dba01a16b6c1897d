import { expect, test } from 'vitest'
import { cell, inside, nodeOf, picture, play, sees, seesNo, tap } from '../play'

test('the tabs of the bag lead to outfits and titles, and each list keeps one choice', async () => {
  await play('veteran')
  await tap('Bag')
  const lit = (list: string) =>
    [0, 1].map((at) => nodeOf(cell(list, at)).find(({ name }) => name === 'ndSelect')!.active)
  expect(lit('svPages')).toEqual([true, false])
  await tap(cell('svPages', 1))
  expect(lit('svPages')).toEqual([false, true])

  await picture('the bag')

  await tap(cell('svTabs', 1))
  await tap(cell('svSkin', 0))
  await tap(cell('svSkin', 1))
  expect(lit('svSkin')).toEqual([false, true])
  await sees(inside('bonuses', '4%'))
  await tap('Wear')
  await sees('Take off')
  await picture('outfits')
  await tap('Totals')
  await seesNo('svSkin')
  await sees(inside('base', '100'), inside('more', '20%'))

  await tap(cell('svTabs', 2))
  expect(lit('svTitles')).toEqual([true, false])
  await tap(cell('svTitles', 1))
  expect(lit('svTitles')).toEqual([false, true])
  await sees(inside('bonuses', '+1%'))
  await picture('titles')
})
