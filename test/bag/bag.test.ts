import { beforeEach, describe, expect, it } from 'vitest'
import { Label, type Node } from '#engine'
import { globals, lang } from '../../src/global'
import type { BaseType } from '../../src/protocol'
import { bagCells, carried } from '../../src/view/bag/bag_cells'
import { openBagItem } from '../../src/view/bag/bag_ways'
import { outfitStats, sumBonuses, titleStats } from '../../src/view/bag/bonuses'
import type { item_detail_pop } from '../../src/view/bag/item_detail_pop'
import type { item_sell_pop } from '../../src/view/bag/item_sell_pop'
import { canGrow, nextStrengthening } from '../../src/view/bag/strengthening'
import { titles } from '../../src/view/bag/titles'
import { fragments, outfits } from '../../src/view/bag/wardrobe'
import { texts } from '../core/world'
import { asked, clock, opened, show, told, useWorld } from '../item/world'

const prop = (effecttype: string, effectvalue: number[] = [], more = {}) => ({
  type: 'PROP',
  quality: 1,
  effecttype,
  effectvalue,
  ...more,
})
const tables = {
  item: {
    1: prop('', [], { isuse: [1] }),
    2: prop('CHIP'),
    3: prop('REWARD', [1, 3]),
    4: prop('REWARD', [2], { isuse: [2, 0, 7] }),
    5: prop('VOUCHER'),
    6: { type: 'HUSKBOOKPI', quality: 1 },
    7: { type: 'SMALLITEM', quality: 1 },
    8: prop('SUMMONITEM', [10], { isuse: [12] }),
    9: prop('', [], { isuse: [9, 4] }),
    7040: prop('', [], { isuse: [2] }),
    11: { type: 'EQUIPMENT', quality: 2, equipmenttype: 1 },
    12: { type: 'EQUIPMENT', quality: 3, equipmenttype: 1 },
    13: { type: 'EQUIPMENT', quality: 2, equipmenttype: 2 },
    21: { type: 'CHIP', effecttype: 'WARDROBECHIP', effectvalue: [10, 3], quality: 4 },
    22: { type: 'CHIP', effecttype: 'CARDCHIP', effectvalue: [10, 3], quality: 4 },
  },
  equipment: {
    11: { type: 1, lv: 5, quality: 2 },
    12: { type: 1, lv: 9, quality: 3 },
    13: { type: 2, lv: 5, quality: 2 },
  },
  equipmentlv: Object.fromEntries(
    [0, 1, 2, 3, 4, 5].map((lv) => [
      lv,
      { cost: [{ type: 'currency', value: '2:100' }], costid: 6022, costcount: 1 + lv },
    ]),
  ),
  rearing: { 1: { moodNum: 10 } },
  i18n: texts({ 1001195: 'Lv.', 1001460: 'too few', 1003527: 'happy' }),
}

let uid = 0
const entry = (id: number, count = 1, more = {}): BaseType.BagData =>
  ({ uid: ++uid, id, count, equipdata: [], cultureAttr: [], ...more }) as BaseType.BagData

beforeEach(() => {
  uid = 0
  globals.LanguageIndex = 0
})

describe('the bag', () => {
  it('shows what nobody wears, gear first, with empty cells up to its capacity', () => {
    const worn = entry(11)
    const mapBag = [entry(1, 7), worn, entry(12), entry(4), entry(13), entry(6, 1, { enter: true, owner: 5 })]
    useWorld(tables, { bagInfo: { mapBag }, equipData: { list: [worn] } })
    const seen = bagCells(6).map(({ item, count, showUp, isuse }) => [item?.id, count, !!showUp, !!isuse])
    expect(seen).toEqual([
      [12, 'Lv.9', true, false],
      [13, 'Lv.5', true, false],
      [4, 'X1', false, false],
      [1, 'X7', false, true],
      ...Array(2).fill([undefined, undefined, false, false]),
    ])
    expect([carried(6), carried(3)]).toEqual([4, 3])
  })

  it.each([
    [1, 'item_detail_pop'],
    [2, 'item_fuse_pop'],
    [3, 'item_choice_sys'],
    [4, 'item_detail_pop'],
    [5, 'item_kimsvolume_detail_pop'],
    [6, 'elves_system_skill_huge_skill_synthetic_pop'],
    [7, undefined],
    [11, 'equip_detail_pop'],
  ])('a tap on the item %i opens %s', (id, view) => {
    useWorld(tables)
    openBagItem(entry(id))
    expect(opened[0]?.[0]).toBe(view)
  })

  it('strengthens the weakest pieces that can be paid for, up to the level of the trainer', () => {
    const list = [entry(11), entry(13)]
    const countMgr = { 6022: 3 }
    const slots = [{ value: 2 }, { value: 1 }]
    const store = {
      bagInfo: { countMgr },
      equipData: { list },
      equipStrengData: { list: slots },
      roleInfo: { roleData: { coin: 1000, lv: 5 } },
    }
    useWorld(tables, store)
    expect(nextStrengthening()).toEqual({
      uids: [2],
      costs: [
        { id: 6022, count: 2 },
        { id: 2, count: 100 },
      ],
    })
    countMgr[6022] = 1
    expect([nextStrengthening(), canGrow()]).toEqual([undefined, true])
    store.roleInfo.roleData.lv = 1
    expect(canGrow()).toBe(false)
  })
})

describe('the window of an item', () => {
  const open = (item: object, store = {}) => {
    useWorld(tables, store)
    return show<item_detail_pop>('item_detail_pop', { item, isBag: true })
  }
  const buttons = ({ node }: { node: Node }) => {
    const found: Node[] = []
    node.find((each) => !!(/^btn/.test(each.name) && each.activeInHierarchy && found.push(each) && false))
    return found.sort((a, b) => a.zIndex - b.zIndex).map(({ name }) => name)
  }

  it('offers what the table says, and only the sale of what has expired', async () => {
    expect(buttons(await open(entry(4)))).toEqual(['btn2', 'btn1', 'btn7'])
    expect(buttons(await open(entry(9)))).toEqual(['btn9', 'btn4'])
    expect(buttons(await open(entry(4, 1, { expire: clock.now - 1 })))).toEqual(['btn3'])
    useWorld(tables)
    expect(buttons(await show('item_detail_pop', { item: { id: 4 } }))).toEqual(['btnClose'])
  })

  it('summons only with enough of the item', async () => {
    ;(await open(entry(8, 7))).didClickSummon()
    expect([told, asked]).toEqual([['too few'], []])
    ;(await open(entry(8, 12))).didClickSummon()
    expect(asked).toEqual([['MsgUseMapBagItemReq', { list: [{ id: 2, count: 10, args: [] }] }]])
  })

  it('gives a pet no more toys than it wants', async () => {
    const house = { lv: 1, mood: 8 }
    const toys = await open(entry(7040, 5), { petHouseInfo: { house } })
    toys.didClickUseAll()
    expect(asked.at(-1)).toEqual(['MsgUseMapBagItemReq', { list: [{ id: 1, count: 2, args: [] }] }])
    house.mood = 10
    toys.didClickUse()
    expect([told, asked.length]).toEqual([['happy'], 2])
  })
})

it('sells as many as there are in the stack, and shows what they bring', async () => {
  const item = entry(1, 2)
  useWorld(tables, { bagInfo: { mapBag: [{ ...item, uid: 9, count: 9 }, item] } })
  const sale = await show<item_sell_pop>('item_sell_pop', { item, max: 2, price: 50, costId: 7 })
  const seen = () =>
    sale.node
      .parts!.get('ndReturn')
      .find(({ name }) => name === 'txtCount')
      ?.getComponent(Label)?.string
  expect(seen()).toBe('50')
  for (let taps = 0; taps < 3; taps++) sale.clickAddOne()
  expect(seen()).toBe('100')
  item.count = 1
  sale.didClickSure()
  expect(asked).toEqual([])
  sale.clickLessOne()
  sale.didClickSure()
  expect(asked).toEqual([['MsgSellReq', { type: 2, list: [{ id: 1, count: 1, args: [] }] }]])
})

describe('the wardrobe', () => {
  it('has the outfits of the trainer first, and none of the other sex', () => {
    useWorld(
      { wardrobe: { 1: { sex: 1 }, 2: { sex: 2 }, 3: {}, 4: { sex: 1 } } },
      { wardrobeInfo: { list: [{ id: 4, dressed: true }] }, roleInfo: { roleData: { sex: 1 } } },
    )
    expect(outfits().map(({ id, isWon, dressed }) => [id, isWon, dressed])).toEqual([
      [4, true, true],
      [1, false, false],
      [3, false, false],
    ])
  })

  it.each([
    [3, 6, false],
    [3, 7, true],
    [12, 0, true],
  ])('%i of 10 pieces and %i universal ones make an outfit: %s', (count, fashion, fusion) => {
    const list = [entry(21, count), entry(22, 50)]
    useWorld(tables, { chipBagInfo: { list }, roleInfo: { roleData: { fashion } } })
    const slots = fragments(() => {})
    expect([slots.length, slots[0], slots[1]]).toEqual([25, expect.objectContaining({ id: 21, fusion }), -1])
  })
})

it('titles that are won stand first', () => {
  const title = Object.fromEntries([1, 2, 3, 7].map((id) => [id, { id, get_data: 5 }]))
  const list = [
    { id: 7, condition: 9 },
    { id: 3, condition: 5, red: true },
    { id: 1, condition: 4 },
  ]
  useWorld({ title }, { titleInfo: { list } })
  expect(titles().map(({ data, isWon, red }) => [data.id, isWon, red])).toEqual([
    [3, true, true],
    [7, true, false],
    [1, false, false],
    [2, false, false],
  ])
})

it('adds up bonuses by attribute, shares apart', () => {
  lang.EquipMentType = { 1: 'HP', 5: 'Ward' }
  lang.EquipMentPerType = { 1: 'HP share', 5: 'Ward share' }
  expect(titleStats([[5, 125, 1]])).toEqual([{ type: 5, name: 'Ward share', value: '+1.25%' }])
  const sums = sumBonuses([
    [5, 125, 1],
    [1, 10, 0],
    [5, 130, 1],
    [1, 5, 0],
  ])
  expect(outfitStats(sums).map(({ name, value }) => `${name} ${value}`)).toEqual(['HP 15', 'Ward share 2%'])
})
