import { expect, test } from 'vitest'
import { Growth } from '../../src/rules/growth'
import {
  type Amount,
  canBeReborn,
  type Ledger,
  rebirthMaterials,
  rebirthResources,
} from '../../src/rules/refunds'
import { creature } from './world'

const SPECIES = 11
const cost = (...entries: [id: number, count: number][]) => entries.map(([id, count]) => ({ id, count }))

const tables: Record<string, object> = {
  configvalue: { 10163: { content: '50|100' }, 10397: { content: '4|600|8014' } },
  card: { [SPECIES]: { maxawaken: 5, cangiant: 1 } },
  cardstar: { 1: { consume: cost([2, 99], [600, 3], [601, 9]) }, 2: { consume: cost([600, 50]) } },
  cardawaken: Object.fromEntries(
    [0, 1, 2].map((awaken) => [awaken, { cardid: SPECIES, awaken, samename: awaken + 1 }]),
  ),
  cardrank: Object.fromEntries(
    [0, 1, 2, 3].map((row) => [
      row,
      { ranklv: row >> 1, exp: row % 2, lighten: cost([1, 9], [700, 10 ** row]) },
    ]),
  ),
  cardgiant: Object.fromEntries(
    [0, 1, 2].map((lv) => [20 + lv, { type: 2, lv, cost: cost([800, 10 ** lv]) }]),
  ),
  cardevolution: Object.fromEntries(
    [0, 1, 2].map((lv) => [lv, { cardid: SPECIES, lv, consume: [cost([2, 9], [900, 10 ** lv])] }]),
  ),
  superancient: { 0: { cardnum: 1000 }, 1: { cardnum: 2 }, 2: { cardnum: 4 }, 3: { cardnum: 100 } },
}
const ledger = { tables: (name: string) => tables[name], amountsOf: (list = []) => list } as Ledger

const grown = (type: number, value: number, exp = 0) =>
  creature(1, SPECIES, 1, { cultureAttr: [{ type, value, exp }] })
const pairs = (amounts: Amount[]) => Object.fromEntries(amounts.map(({ id, count }) => [id, count]))

test.each([
  ['copies of awakenings come back in full', grown(Growth.AWAKENING, 2), { [SPECIES]: 3 }, { [SPECIES]: 3 }],
  [
    'injections up to its step',
    grown(Growth.RANK, 1, 1),
    { [SPECIES]: 1, 700: 55 },
    { [SPECIES]: 1, 700: 111 },
  ],
  ['the evolutions that were made, not the next', grown(Growth.EVOLUTION, 2), { 900: 5 }, { 900: 11 }],
  ['a giant form with its choice', grown(Growth.GIANT, 2, 2), { 800: 10 }, { 800: 21 }],
  [
    'a share below one is left out',
    creature(1, SPECIES, 1, { effortAttr: [{ type: 3, itemAdd: 1 }] }),
    {},
    { 6029: 1 },
  ],
])('materials of a rebirth: %s', (_, reborn, ordinary, perfect) => {
  expect([false, true].map((kind) => pairs(rebirthMaterials(ledger, reborn, kind)))).toEqual([
    ordinary,
    perfect,
  ])
})

test('resources are the listed kinds, the super-ancient one only from its second level', () => {
  expect(pairs(rebirthResources(ledger, grown(Growth.STAR, 1), false))).toEqual({ 4: 0, 600: 1 })
  expect(pairs(rebirthResources(ledger, grown(Growth.ANCIENT, 3), true))).toEqual({ 4: 0, 600: 0, 8014: 6 })
})

test('a rank alone makes no candidate', () => {
  expect([grown(Growth.RANK, 2), grown(Growth.STAR, 1)].map(canBeReborn)).toEqual([false, true])
})
