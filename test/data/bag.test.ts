import { beforeEach, expect, it } from 'vitest'
import { codeBase } from '../../src/mgrs/code_base'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { zqx } from '../../src/zqx'
import { useManagers, useStore, useTables } from '../core/world'

const STONE = 6022

const bag = () => zqx.DataMgr.getDataInst('Bag')
const card = () => zqx.DataMgr.getDataInst('Card')

/** Equipment 11 to 13 is of type 1 and goes to position 1, 21 and 22 of type 2 to position 2, 31 of type 3. */
const kinds = { 11: [1, 5, 1], 12: [1, 5, 2], 13: [1, 9, 1], 21: [2, 5, 1], 22: [2, 4, 9], 31: [3, 1, 1] }
const tables = {
  equipment: Object.fromEntries(
    Object.entries(kinds).map(([id, [type, lv, quality]]) => [id, { type, lv, quality }]),
  ),
  item: {
    ...Object.fromEntries(
      Object.entries(kinds).map(([id, [type, , quality]]) => [
        id,
        { type: 'EQUIPMENT', equipmenttype: type, quality },
      ]),
    ),
    25: { type: 'CARD', quality: 1 },
    71: { type: 'PROP', effecttype: 'REWARD', quality: 1 },
    72: { type: 'PROP', effecttype: 'CARDEXPITEM', quality: 1 },
    73: { type: 'PROP', effecttype: 'X', quality: 1 },
    74: { type: 'PROP', effecttype: 'X', quality: 3 },
  },
  equipmentlv: {
    1: { cost: [{ type: 'currency', value: 'coin:100' }], costid: STONE, costcount: 2 },
    2: { cost: [{ type: 'currency', value: 'coin:200' }], costid: STONE, costcount: 2 },
    3: {},
  },
  configvalue: { 10006: { content: 5 }, 10008: { content: '20|40|60' } },
  equipmentAttribute: { 4: { num: [1, 200] } },
}

const items = (...ids: number[]) => ids.map((id) => ({ uid: id, id, count: 1 }))

function useBag(fields: { coin?: number; stones?: number; bag?: number[]; worn?: number[] }) {
  const { coin = 0, stones = 0, bag = [], worn = [] } = fields
  useStore({
    roleInfo: { roleData: { coin, lv: 3 } },
    bagInfo: {
      mapBag: [...items(...bag), { id: STONE, count: stones }],
      countMgr: { [STONE]: stones },
      cardUidData: { 1: { id: 25, count: 7 }, 2: { id: 25 }, 3: { id: 26 } },
      buygridcount: [
        { type: 1, count: 9 },
        { type: 2, count: 3 },
      ],
    },
    equipData: { list: items(...worn) },
    equipStrengData: { list: [{ value: 2 }, { value: 1 }, { value: 3 }] },
  })
}

beforeEach(() => {
  useTables(tables)
  useManagers({ CodeBase: codeBase, DataMgr: new DataMgr() })
})

it('counts currencies, creatures and items', () => {
  useBag({ coin: 70, stones: 4 })
  expect([2, 25, STONE, 5].map((id) => bag().getItemCount(id))).toEqual([70, 2, 4, 0])
  expect(bag().getPage()).toBe(8)
  useStore({})
  expect([2, 25, STONE].map((id) => bag().getItemCount(id))).toEqual([0, 0, 0])
})

it.each([
  ['each on its own', false, 200, 4, [21, 11]],
  ['one after another', true, 200, 4, [21]],
  ['with coins for all', true, 300, 4, [21, 11]],
  ['without stones', false, 999, 1, []],
])('finds worn pieces to strengthen, %s', (_, deduct, coin, stones, ids) => {
  // The third has reached the role's level.
  useBag({ coin, stones, worn: [11, 21, 31] })
  expect(
    bag()
      .updateEquipMoney(deduct)!
      .data.map(({ id }) => id),
  ).toEqual(ids)
  expect(bag().getBagRedPoint()).toBe(ids.length > 0)
})

it.each([
  [[], [], []],
  [[11, 13, 12, 22, 71], [], [13, 22]],
  [[12, 13, 22], [11, 21], [13]],
  // Only types that nothing is worn of take just any piece.
  [[11, 22, 31], [11, 21], [31]],
])('wears the best of %o instead of %o', (inBag, worn, chosen) => {
  useBag({ worn })
  expect(
    card()
      .boolEquipList(items(...inBag))
      .map(({ id }) => id),
  ).toEqual(chosen)
})

it('offers a piece that is better or of a new type', () => {
  useBag({ worn: [11] })
  const offers = [11, 12, 22].map((id) => [bag().boolHasSameType({ id }), card().boolHasSameType({ id })])
  expect(offers).toEqual([
    [false, false],
    [true, true],
    [true, false],
  ])
})

it('shows equipment first, then experience, boxes and the rest', () => {
  const cells: { item?: { id: number } }[] = [74, 73, 71, 72, 11, 13, 12, 99].map((id) => ({ item: { id } }))
  const order = bag()
    .sortByEuqipQuality([...cells, {}])
    .map(({ item }) => item!.id)
  expect(order).toEqual([12, 13, 11, 72, 71, 74, 73])
})

it('grades a washed attribute by its share of the highest', () => {
  expect([0, 100, 200].map((value) => card().getCleanColor({ id: 4, value }))).toEqual([0, 2, 6])
})
