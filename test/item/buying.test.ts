import { expect, it, vi } from 'vitest'
import { Label, type Node, stage } from '#engine'
import type { AlertOptions } from '../../src/mgrs/view_mgr/alerts'
import type { CountPurchase, common_count_pop } from '../../src/view/item/common_count_pop'
import type { common_count_sys } from '../../src/view/item/common_count_sys'
import { common_exchange_unit } from '../../src/view/item/common_exchange_unit'
import type { common_itemadd_pop } from '../../src/view/item/common_itemadd_pop'
import { common_keyboard_unit } from '../../src/view/item/common_keyboard_unit'
import type { common_numsel_unit } from '../../src/view/item/common_numsel_unit'
import { zqx } from '../../src/zqx'
import { texts } from '../core/world'
import { asked, hear, show, told, useWorld } from './world'

const i18n = texts({
  1001090: 'Held ',
  1001105: '${str0}',
  1001126: 'no ${str0}',
  1001246: 'too many',
  1001247: '${str0} more',
  1001452: 'bought',
  1001637: 'About',
  1001969: 'gives ${str0}',
  1001982: 'sold out',
  1002236: 'impossible',
  1002247: 'VIP',
  1002402: 'no ${str0} left',
  1002621: '',
  1002676: '',
  1002677: '',
  1002678: 'ask',
})

const text = ({ node }: { node: Node }, part: string) => node.parts!.component(part, Label).string

const tables = {
  i18n,
  item: {
    1: { name: 'gold', quality: 1 },
    5: { name: 'stone', quality: 1 },
    8: { name: 'box', quality: 1, affect: 3 },
  },
  reward: {
    8: {
      rewardDefs: [
        { type: 'item', value: '4:3' },
        { type: 'item', value: '5:3' },
      ],
    },
  },
  globalcount: {
    7: { costCount: 5, countshow: 1, name: 'trips', show: 'trips' },
    9: { costCount: 1, name: 'x', show: 'x' },
  },
}
const count = (buy: number) => ({ type: 7, today: 2, todayall: 9, buy })

const open = (purchase: CountPurchase, { buy = 0, gold = 100 } = {}) => {
  useWorld(tables, {
    roleInfo: { roleData: { gold } },
    countInfo: { data: { 7: count(buy), 9: { type: 9, today: 1 } } },
  })
  return show<common_count_pop>('common_count_pop', purchase)
}

it.each<[CountPurchase, taps: number, price: string]>([
  [{ id: 7, cost: 20 }, 2, 'gold x60'],
  [{ id: 7, costArr: [10, 20, 40], buyNum: 1 }, 1, 'gold x60'],
  [{ id: 7, costArr: [10, 20, 40], buyNum: 2 }, 1, 'gold x80'],
  [{ id: 7, cost: 1, costType: 2, costId: 9 }, 0, 'x x1'],
  [{ id: 7, type: 3, cost: 1 }, 5, 'gold x2'],
  [{ id: 7, type: 5, maxNum: 3, cost: 1 }, 5, 'gold x3'],
])('%j costs after %i taps on more: %s', async (purchase, taps, price) => {
  const pop = await open(purchase)
  for (let i = 0; i < taps; i++) pop.clickAddOne()
  expect(text(pop, 'txtCost')).toBe(price)
})

it.each([
  [{ id: 7, cost: 20 }, { buy: 5 }, 'impossible'],
  [{ id: 7, cost: 20 }, { buy: 7 }, 'impossible'],
  [{ id: 7, cost: 20 }, { gold: 30 }, 'no gold'],
  [{ id: 7, costType: 2, costId: 9 }, {}, 'no x left'],
  [{ id: 7, cost: 20 }, {}, undefined],
])('%j with %j is refused: %s', async (purchase, state, refusal) => {
  const pop = await open(purchase, state)
  pop.clickAddOne()
  pop.clickSure()
  expect(told).toEqual(refusal ? [refusal] : [])
  expect(asked).toEqual(refusal ? [] : [['MsgCountBuyReq', { groupId: 7, count: 2 }]])
})

it('a purchase of none is never asked for', async () => {
  const pop = await open({ id: 7, costType: 2, costId: 9 }, { buy: 5 })
  pop.clickAddOne()
  pop.clickSure()
  expect(asked).not.toContainEqual(['MsgCountBuyReq', { groupId: 7, count: 0 }])
})

it('only another number of purchases in its own group tells that something was bought', async () => {
  const pop = await open({ id: 7, cost: 20 })
  const update = (type: number) =>
    zqx.NewStore.dispatchEvent('MsgCountUpdate', { data: { ...count(2), type } })
  Object.assign(zqx.CodeBase.getOneTypeCount(7)!, { buy: 2 })
  update(9)
  expect([told, text(pop, 'txtTop')]).toEqual([[], '3 more'])
  update(7)
  expect(told).toEqual(['bought'])
  // A use comes back, midnight passes, and the next day's begins with a purchase.
  for (const [buy, times] of [
    [2, 1],
    [0, 1],
    [3, 2],
    [1, 3],
  ] as const) {
    Object.assign(zqx.CodeBase.getOneTypeCount(7)!, { buy })
    update(7)
    expect([told.length, text(pop, 'txtTop')]).toEqual([times, `${5 - buy} more`])
  }
})

it.each([
  ['offers a higher VIP level that allows more', { vipBuyCount: 'stone' }, 3, ['ask']],
  ['offers none above the highest', { vipBuyCount: 'stone' }, 4, ['sold out']],
  ['offers none that allows no more', {}, 3, ['sold out']],
  ['sells on without a limit', { costCount: -1 }, 3, []],
])('after the usual purchases, a panel %s', async (_, terms, vip, answers) => {
  const globalcount = { 7: { ...tables.globalcount[7], ...terms } }
  useWorld(
    { ...tables, globalcount, vip: { 3: { stone: 5 }, 4: { stone: 6 } } },
    { roleInfo: { roleData: { vip } }, countInfo: { data: { 7: count(vip === 4 ? 6 : 5) } } },
  )
  Object.assign(zqx.ViewMgr, { showAlert: ({ describe }: AlertOptions) => told.push(describe) })
  const panel = await show<common_count_sys>('common_count_sys', { id: 7 })
  panel.clickAllBuy()
  expect([told, asked.length]).toEqual([answers, answers.length ? 0 : 1])
})

it.each([
  [9, 3],
  [2, 2],
])('with %i boxes, an exchange uses %i, once, and shows that only when it is done', async (held, count) => {
  const configvalue = { 10336: { content: '8' } }
  useWorld({ ...tables, configvalue }, { bagInfo: { mapBag: [{ id: 8, uid: 31, count: held }] } })
  zqx.ViewMgr.showConsumeItemTips = (list) => void told.push(JSON.stringify(list))
  const { node } = await show('common_exchange_pop', { id: 5, count: 7 })
  const cell = node.find(({ name }) => name === 'common_exchange_unit')!.getComponent(common_exchange_unit)!
  cell.didClickUse()
  cell.didClickUse()
  expect(asked).toEqual([['MsgUseMapBagItemReq', { list: [{ id: 31, count, args: ['2'] }] }]])
  hear('Bag.MsgUseMapBagItemRsp', { result: false, list: [] })
  expect(told).toEqual([])
  cell.didClickUse()
  hear('Bag.MsgUseMapBagItemRsp', { result: true, list: [] })
  expect(told).toEqual([JSON.stringify([{ id: 8, count }])])
})

it('a box that doesn’t hold what is needed is not offered for it', async () => {
  useWorld(
    { ...tables, configvalue: { 10336: { content: '8' } } },
    { bagInfo: { mapBag: [{ id: 8, uid: 31, count: 9 }] } },
  )
  const { node } = await show('common_exchange_pop', { id: 6, count: 7 })
  expect(node.find(({ name }) => name === 'common_exchange_unit')).toBeUndefined()
})

it('after a purchase the next price is shown and checked', async () => {
  const pop = await open({ id: 7, costArr: [10, 20, 400], buyNum: 1 }, { buy: 1 })
  pop.clickSure()
  zqx.NewStore.dispatchEvent('MsgCountUpdate', { data: { ...count(0), type: 9 } })
  pop.clickSure()
  expect(asked).toHaveLength(1)
  Object.assign(zqx.CodeBase.getOneTypeCount(7)!, { buy: 2 })
  zqx.NewStore.dispatchEvent('MsgCountUpdate', { data: count(2) })
  hear('Count.MsgCountBuyRsp', { result: true })
  pop.clickSure()
  expect([text(pop, 'txtCost'), told, asked.length]).toEqual(['gold x400', ['bought', 'no gold'], 1])
})

it.each([
  [20, [5]],
  [21, []],
])('buying all at %i each hands over %j', async (cost, handed) => {
  const bought: number[] = []
  const pop = await open({ id: 7, cost, oneBuy: true, sureClick: (count) => bought.push(count) })
  pop.clickAllBuy()
  expect(bought).toEqual(handed)
})

it('buying all closes only when its request went out', async () => {
  const pop = await open({ id: 7, cost: 20, oneBuy: true })
  const close = vi.spyOn(pop, 'close')
  pop.clickSure()
  pop.clickAllBuy()
  expect([asked.length, close.mock.calls.length]).toEqual([1, 0])
  hear('Count.MsgCountBuyRsp', { result: true })
  pop.clickAllBuy()
  expect([asked.length, close.mock.calls.length]).toEqual([2, 1])
})

it('counts between its ends, and tells each number', async () => {
  useWorld(tables)
  const heard: number[] = []
  const click = (number: number) => heard.push(number)
  const pop = await show<common_itemadd_pop>('common_itemadd_pop', { id: 5, num: 1, max: 3, click })
  for (let i = 0; i < 3; i++) pop.clickAddOne()
  pop.clickMin()
  pop.clickLessOne()
  expect(heard).toEqual([1, 2, 3, 3, 0, 0])
})

it.each([
  [{ num: 4, max: 50 }, ['9', '9'], [4, 49, 50]],
  [{ num: 7, min: 1 }, ['C'], [7, 1]],
  [{ num: 120, min: 1 }, ['C', '3'], [120, 12, 123]],
] as const)('the number selector %j after the keys %j shows %j', async (row, keys, numbers) => {
  useWorld(tables)
  const heard: number[] = []
  const selector = await show<common_numsel_unit>('common_numsel_unit')
  selector.setConfig({ callfunc: (number) => heard.push(number) })
  selector.setData({ ...row, sel: true })
  selector.clickNum()
  const keypad = stage.scene.find(({ name }) => name === 'common_keyboard_unit')!
  for (const key of [...keys, 'OK'] as const)
    keypad.getComponent(common_keyboard_unit)!.didClickKey(undefined, key)
  expect([heard, keypad.isValid]).toEqual([numbers, false])
})
