import { beforeEach, describe, expect, it, vi } from 'vitest'
import { lang } from '../../src/global'
import { itemEnough } from '../../src/mgrs/code_base/costs'
import { boolCountTimeEnough, getCountCfgData, getNetCount } from '../../src/mgrs/code_base/counts'
import { countCostItem, getItemDataAtStr, getMallDiamond } from '../../src/mgrs/code_base/rewards'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { texts, useManagers, useStore, useTables } from './world'

const showTips = vi.fn()
const showAlert = vi.fn()
const showUI = vi.fn()
const closeUI = vi.fn()
const closeAllUI = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  useManagers({
    ViewMgr: { showTips, showAlert, showUI, closeUI, closeAllUI, getUIByName: () => null },
    DataMgr: new DataMgr(),
  })
})

it.each([
  [
    { type: 'CURRENCY', value: 'Gold:250' },
    { id: 1, count: 250 },
  ],
  [
    { type: 'currency', value: '7:3' },
    { id: 7, count: 3 },
  ],
  [
    { type: 'currency', id: 2, count: 5.9 },
    { id: 2, count: 5 },
  ],
  [
    { type: 'exp', value: 1200 },
    { id: 3, count: 1200 },
  ],
  [
    { type: 'item', value: '8082:2:5', ADD: 4 },
    { id: 8082, count: 2, lv: 5, ADD: 4 },
  ],
  [
    { type: 'item', value: '8082:150000' },
    { id: 8082, count: '15万', rawCount: 150000 },
  ],
  [{ type: 'times', value: '4:x' }, { count: 4 }],
])('reads %o', (entry, record) => {
  lang.Million = '万'
  expect(getItemDataAtStr(JSON.stringify([entry]))[0]).toMatchObject(record)
})

it('gives no items for a list that is missing or broken', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  expect([undefined, '[{', {} as never].map((list) => getItemDataAtStr(list))).toEqual([[], [], []])
})

it('adds up costs', () => {
  const costs = countCostItem(
    [{ id: 1, count: 5 }],
    [
      { type: 'item', value: '9:200000' },
      { type: 'currency', value: 'gold:7' },
    ],
  )
  expect(costs).toEqual([
    { id: 1, count: 12 },
    { id: 9, count: 200000 },
  ])
})

it('finds what the diamond shop sells', () => {
  useTables({
    reward: { 5: { rewardDefs: [{ type: 'item', value: '77:10' }] } },
    mall: { 1: { type: 1, itemModelId: 5, cost: 1 }, 2: { type: 99, itemModelId: 5, cost: 30 } },
  })
  expect([getMallDiamond(77), getMallDiamond(78)]).toEqual([{ count: 10, cost: 30 }, undefined])
})

describe('a check of what the player holds', () => {
  beforeEach(() => {
    useStore({
      roleInfo: { roleData: { gold: 100, coin: 10, clothes: 1 } },
      bagInfo: { countMgr: { 99: 3 } },
    })
    useTables({
      i18n: texts({ 1001126: '${str0} fehlt', 1002389: ' low' }),
      item: { 5: { name: 'clothes' }, 24: { name: 'Charm' }, 99: { name: 'Stone' } },
    })
  })

  it.each([
    [{ id: 1, count: 100 }, true],
    [{ id: 1, count: 101 }, false],
    [{ icon: 'gold', id: 1, price: 50.9, count: 2 }, true],
    [{ id: 99, count: 3 }, true],
    [{ id: 99, count: '4' }, false],
    // A shortened count is only for show.
    [{ id: 99, count: '15万', rawCount: 150000 }, false],
  ])('%o: %s, in silence', (cost, enough) => {
    expect(itemEnough(cost)).toBe(enough)
    expect([showTips, showAlert, showUI].flatMap((show) => show.mock.calls)).toEqual([])
  })

  it('explains a shortage when asked', () => {
    itemEnough({ id: 99, count: 9, showpop: true })
    itemEnough({ id: 5, count: 9, showpop: true })
    itemEnough({ id: 24, count: 9, showpop: true })
    expect(showTips.mock.calls).toEqual([['Stone fehlt'], ['clothes low'], ['Charm fehlt']])
    itemEnough({ id: 1, count: 999, showpop: true })
    expect(showUI).toHaveBeenCalledWith('role_putin_pop')
  })

  it.each([
    [undefined, 1, 0],
    [false, 0, 1],
  ])('leads from missing coins to the shop, closing all views: %s', (closeallui, all, alertOnly) => {
    itemEnough({ id: 2, count: 11, showpop: true, closeallui })
    showAlert.mock.lastCall![0].sureCallback()
    expect(closeAllUI).toHaveBeenCalledTimes(all)
    expect(closeUI.mock.calls.filter(([name]) => name === 'common_alert6_pop')).toHaveLength(alertOnly)
    expect(showUI.mock.lastCall![3]).toMatchObject({ ComBaseId: 'bigShop_sys', goData: 0 })
  })
})

describe('daily counts', () => {
  const tiers = [100, 200, 300].map((count) => [{ type: 'currency', value: `gold:${count}` }])
  const bought = (buy: number) =>
    useStore({
      countInfo: { data: { 4: { type: 4, today: 0, todayall: 5, buy } } },
      roleInfo: { roleData: { vip: 2 } },
    })

  it.each([
    ['a constant', { buyType: 3, buyconsume: 60 }, [10, 20, 50, 50]],
    ['a constant with gaps', { buyType: 3, buyconsume: 61 }, [50, 20, 50, 50]],
    ['cost tiers', { buyType: 1, buyconsume: 7 }, [100, 200, 300, 300]],
    ['one cost', { buyType: 4, buyconsume: 8 }, [100, 100, 100, 100]],
    ['nothing', { buyType: 2, buyconsume: 8 }, [0, 0, 0, 0]],
  ])('price further uses by %s', (_, row, prices) => {
    useTables({
      globalcount: { 4: { ...row, costCount: 1, vipBuyCount: 'more' } },
      vip: { 2: { more: 6 } },
      configvalue: { 60: { content: '0|10|20|50' }, 61: { content: '0||20|50|' } },
      consume: { 7: { consumeDefs: tiers }, 8: { consumeDefs: JSON.stringify(tiers[0]) } },
    })
    const found = [0, 1, 2, 7].map((buy) => {
      bought(buy)
      return getCountCfgData(4)
    })
    expect(found.map(({ costNum }) => costNum)).toEqual(prices)
    expect(found[0]!.canBuy).toBe(6)
  })

  it('say whether enough uses are left', () => {
    useTables({
      globalcount: { 4: { name: 'x', show: 'Fishing' } },
      i18n: texts({ 1002402: 'No ${str0} left' }),
    })
    bought(0)
    expect([getNetCount(4), getNetCount(9)]).toEqual(['0/5', '0/0'])
    expect([boolCountTimeEnough({ id: 4 }), boolCountTimeEnough({ id: 9 })]).toEqual([true, false])
    expect(boolCountTimeEnough({ id: 4, count: 1 }, 0, true)).toBe(false)
    expect(showTips).toHaveBeenCalledWith('No Fishing left')
  })
})
