import { beforeEach, expect, test } from 'vitest'
import { lang } from '../../src/global'
import { codeBase } from '../../src/mgrs/code_base'
import { allowed, isSoldOut, leftOf } from '../../src/mgrs/code_base/stock'
import type { MallRow } from '../../src/tables/rows/mall'
import { descriptionOf } from '../../src/view/shop/goods'
import { totalPrice } from '../../src/view/shop/prices'
import { serverShelf } from '../../src/view/shop/shelf'
import { texts, useManagers, useStore, useTables } from '../core/world'

const gives = (id: number, count = 1) => ({ rewardDefs: [{ type: 'item', value: `${id}:${count}` }] })
const rowOf = (more: Partial<MallRow>): MallRow => ({ id: 1, type: 7, itemModelId: 1, costtype: 1, ...more })
const piece = { id: 801, count: 1, equipdata: [], cultureAttr: [] }

function useShop(row: MallRow) {
  useTables({
    mall: { [row.id]: row },
    equipment: { 801: { shopdoller: 30, shopmoney: 900 } },
    reward: { 1: gives(501), 2: gives(502, 3), 16001: gives(502) },
    item: { 501: { type: 'WARDROBE' }, 502: { type: 'PET', name: 'Pip', describe: 'Small' } },
    wardrobe: {
      501: {
        attr1: [
          [1, 40],
          [1, 125, 1],
        ],
      },
    },
    i18n: texts({ 1001971: '${str0} x${str1}' }),
  })
}

beforeEach(() => {
  useManagers({ CodeBase: codeBase })
  useStore({ roleInfo: { roleData: { seven: 7, full: 10 } } })
})

test.each<[string, Partial<MallRow>, object, shelf: number, counter: number, tag?: number]>([
  ['no discount', { cost: 100, disattr: 'full' }, { discount: 10 }, 100, 100],
  ['the same where all is limited', { cost: 100, type: 3 }, {}, 100, 100, 1002307],
  ['the server’s discount', { cost: 15, originalcost: 15 }, { discount: 7 }, 11, 10.5, 1002304],
  ['one that is whole', { cost: 10, originalcost: 10, type: 17 }, { discount: 7 }, 7, 7],
  ['both discounts', { cost: 100, originalcost: 100, disattr: 'seven' }, { discount: 5 }, 70, 35, 1002304],
  ['a tag of the row', { cost: 100, discountId: [2] }, {}, 100, 100, 1002299],
  ['equipment for diamonds', {}, { item: piece }, 30, 30],
  ['equipment for coins', { costtype: 2 }, { item: piece }, 900, 900],
  ['equipment whose own price is 0', { cost: 0, originalcost: 0 }, { item: piece }, 30, 30],
])('prices and tag with %s', (_, columns, said, shelf, counter, tag) => {
  const row = rowOf(columns)
  const entry = { id: 1, ...said }
  useShop(row)
  const [goods] = serverShelf({ type: row.type, list: [entry], actTime: [] })
  expect([goods?.price.count, totalPrice(row, entry, 1), goods?.tag]).toEqual([shelf, counter, tag])
})

test.each([
  [{ dayNum: 2, weekNum: 5, buyNum: 10 }, 2, 10, false],
  [{ dayNum: -1, weekNum: 5, buyNum: 10 }, 5, 10, false],
  [{ dayNum: 0, buyNum: -1 }, 0, 0, true],
  [{ dayNum: -1, buyNum: -1 }, Infinity, Infinity, false],
  [{ weekNum: 3, buyNum: -1 }, 3, 3, false],
  [{ dayNum: -1, weekNum: 0, buyNum: -1 }, 0, 0, true],
  [{ buyNum: -1 }, 0, Infinity, true],
  [{ dayNum: 3 }, 3, 0, true],
  [{}, 0, 0, true],
])('%o allows %i now and %i in all, sold out: %s', (limits, most, left, soldOut) => {
  const entry = { id: 1, ...limits }
  expect([allowed(entry), leftOf(entry), isSoldOut(entry)]).toEqual([most, left, soldOut])
})

test.each([
  [1, 'HP+40\nHP+1.25%'],
  [2, 'Pip x3'],
  [16001, 'Small'],
])('goods %i is described as %j', (id, description) => {
  const row = rowOf({ id, itemModelId: id })
  useShop(row)
  lang.EquipMentType = { 1: 'HP' }
  expect(descriptionOf(row)).toBe(description)
})
