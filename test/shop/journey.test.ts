import { expect, onTestFinished, test } from 'vitest'
import { EditBox } from '#engine'
import { DAY, HOUR } from '../../sandbox/clock'
import { offered } from '../../sandbox/feature'
import { bags } from '../../sandbox/features/item/bag'
import { useCount } from '../../sandbox/features/item/counts'
import { raiseVip } from '../../sandbox/features/recharge/vip'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { heldOf } from '../../src/mgrs/code_base/items'
import { Config } from '../../src/tables'
import type { bigShop_t_pop } from '../../src/view/shop/bigShop_t_pop'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  entries,
  expectError,
  forget,
  heard,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  slow,
  spoil,
  tap,
  tapOutside,
  textOf,
  texts,
  told,
  type,
  until,
  views,
} from '../play'

const buyInPop = () => tap(inside('bigShop_t_pop', 'Buy'))
const quantity = () => nodeOf('quantity').getComponent(EditBox)?.string
const purchases = () => asked('Mall.MsgBuyMallItemReq')
const isRed = (key: number) => !!zqx.RPMgr.getRPData(key)

test('a goods is chosen, counted by button and by typing, and bought once', async () => {
  await play('veteran')
  await tap('Shop')
  await tap('Whetstone')
  await picture('general store')
  await tap('Buy')
  await tap('ndAdd')
  await sees(inside('bigShop_t_pop', '16000'))
  await type('quantity', '12')
  await tap('ndLess')
  await picture('buy pop')
  const [stones, coins] = [heldOf(6022), heldOf(2)]
  spoil('Mall.MsgBuyMallItemReq', 'refused')
  await buyInPop()
  expect(quantity()).toBe('11')
  spoil('Mall.MsgBuyMallItemReq', 'late')
  await buyInPop()
  await buyInPop()
  await answer()
  expect(purchases()).toHaveLength(2)
  expect([heldOf(6022) - stones, coins - heldOf(2)]).toEqual([110, 88_000])
  await seesNo('bigShop_t_pop')
  await sees(inside('detail', 'Whetstone'))
})

test.each([
  ['12a', '1'],
  ['05', '1'],
  ['', '1'],
])('"%s" in the field buys nothing, and becomes %s', async (typed, after) => {
  await play('veteran')
  await open(89, { rewId: 21001 })
  await type('quantity', typed, 'stay')
  const shown = zqx.ViewMgr.getUIJsByName('bigShop_t_pop') as bigShop_t_pop
  shown.clickBuyFunc()
  await told('Enter a valid amount')
  expect(purchases()).toEqual([])
  await type('quantity', typed)
  expect(quantity()).toBe(after)
})

test('the player’s own discount is shown and charged; a way may name the shop', async () => {
  await play('veteran')
  await open(71, { openType: 4 })
  await sees(inside(cell('goods', 0), '20% off'), inside(cell('goods', 0), '80'), inside('third', '600'))
  await picture('guild shop')
  await tap('Buy')
  await type('quantity', '99999')
  expect(quantity()).toBe('9999')
  await buyInPop()
  await told(/^Guild merit/)
  await tap('Buy')
  await buyInPop()
  expect(heldOf(11)).toBe(520)
  await tap('Daily goods')
  await tap('Goods')
  await sees('Whetstone')
})

test('a full bag takes no new item, but more of one that it has', async () => {
  await play('veteran', {
    prepare(player) {
      while (bags.mapBag.of(player).filter(({ enter }) => !enter).length < 300)
        bags.mapBag.add(player, { id: 8101, count: 1 })
    },
  })
  await open(89, { rewId: 15002 })
  await buyInPop()
  await told('Your bag is full')
  await closeAll()
  await open(89, { rewId: 1710205 })
  await buyInPop()
  expect(purchases()).toEqual([{ id: 1710205, count: 1 }])
})

test('the tailor sells up to a day’s limit, nothing for the other sex, and the atelier is locked', async () => {
  await play('veteran')
  await open(73)
  await tap('Buy')
  await buyInPop()
  await told('This outfit isn’t made for your trainer')
  await tap(cell('goods', 1))
  await tap('Buy')
  await tap('ndAdd')
  await tap('ndAdd')
  await sees('Limit: 2', inside('bigShop_t_pop', '288'))
  await picture('limited')
  const diamonds = heldOf(1)
  await buyInPop()
  await sees(inside(cell('goods', 1), 'Sold out'))
  expect(diamonds - heldOf(1)).toBe(288)
  await tap(cell('goods', 1))
  await tap('Buy')
  await told('This is sold out')
  await tap('Atelier')
  await told('Unlocks at level 60')
  await picture('tailor', 3)
  await closeAll()
  await open(89, { rewId: 1710232 })
  await buyInPop()
  await told('You can’t buy any more of this today')
  await closeAll()
  await open(73)
  await sees(inside(cell('goods', 1), 'Sold out'))
  await skip(DAY)
  await seesNo(inside(cell('goods', 1), 'Sold out'))
})

test('a ware without any limit names none, and is sold', async () => {
  await play('veteran')
  await open(73)
  await sees(inside(cell('goods', 1), /left today/))
  const goods = heard('Mall.MsgMallBuyInfoRsp').findLast(({ shop }) => shop.type === 7)!.shop
  const endless = { ...goods, list: goods.list.map((each) => ({ ...each, dayNum: -1, buyNum: -1 })) }
  player.send('Mall.MsgMallBuyInfoRsp', { shop: endless })
  await seconds(1)
  await seesNo(inside('goods', /left/))
  await tap(cell('goods', 1))
  await tap('btnBuy')
  spoil('Mall.MsgMallBuyInfoReq', 'lost')
  player.send('Mall.MsgMallBuyInfoRsp', { shop: endless })
  await seconds(1)
  await seesNo(/^Limit/)
  await buyInPop()
  await until(() => purchases().length > 0)
})

test('one refresh a day is free, the others are dearer each time; the red point goes with the free one', async () => {
  await play('veteran')
  const exchange = 1163
  expect([isRed(1009), isRed(exchange)]).toEqual([true, true])
  await open(72)
  expect(isRed(exchange)).toBe(true)
  await picture('market')
  await scrollTo(cell('goods', 11))
  await sees(inside(cell('goods', 8), 'From VIP 6'), inside(cell('goods', 11), 'From VIP 12'))
  await tap(cell('goods', 11))
  await tap('Buy')
  await told('From VIP 12')
  await picture('locked', 3)
  const diamonds = heldOf(1)
  expect(isRed(1036)).toBe(true)
  await tap('Refresh', { times: 2 })
  expect([isRed(1009), isRed(1036), heldOf(1)]).toEqual([false, false, diamonds])
  await tap(inside('titles', 'Zodiac'))
  for (let paid = 0; paid < 3; paid++) await tap('Refresh')
  expect(diamonds - heldOf(1)).toBe(20 + 40 + 40)
  await picture('zodiac', 3)
})

test('without a VIP level nothing is free, and the prices begin with the lowest', async () => {
  await play('new')
  await open(72)
  for (const shop of ['Market', 'Stones', 'Zodiac']) {
    await tap(inside('titles', shop))
    await sees(inside('btnRefresh', '20'))
  }
})

test('the arena sells all its goods for its own points, so many a day', async () => {
  await play('veteran')
  await open(71)
  await tap(inside('titles', 'Arena'))
  await until(() => entries('goods') === 20, 2)
  await picture('arena')
  const points = heldOf(10)
  await tap(cell('goods', 0))
  await tap('Buy')
  await buyInPop()
  await sees(inside(cell('goods', 0), '2 left today'))
  expect(points - heldOf(10)).toBe(100)
})

test.each([
  [71, 'Arena', 16],
  [72, 'Market', 7],
  [72, 'Stones', 8],
  [72, 'Zodiac', 8],
  [73, 'Tailor', 7],
])('way %i, %s: after a purchase the same ware is chosen, where it lay', async (way, shelf, at) => {
  await play('veteran')
  await open(way)
  await tap(inside('titles', shelf))
  const ware = cell('goods', at)
  await scrollTo(ware)
  await tap(ware)
  const [chosen, place] = [texts('detail'), nodeOf(ware).worldBox.y]
  const stock = texts(ware)
  await tap('btnBuy')
  await buyInPop()
  await until(() => texts(ware).join() !== stock.join())
  expect([texts('detail'), nodeOf(ware).worldBox.y]).toEqual([chosen, place])
})

test('new goods begin with the first, also where the chosen ware has gone', async () => {
  const chosen = () => textOf(inside('detail', 'txtName'))
  const nameAt = (at: number) => textOf(inside(cell('goods', at), 'txtName'))
  await play('veteran')
  await open(72)
  await tap(cell('goods', 4))
  expect(chosen()).toBe(nameAt(4))
  await tap('Refresh')
  expect(chosen()).toBe(nameAt(0))
  await tap(cell('goods', 4))
  const gone = chosen()
  spoil('Mall.MsgRefreshShopReq', 'unanswered')
  await tap('Refresh')
  await reconnect()
  expect(texts('goods')).not.toContain(gone)
  await sees('btnBuy')
  expect(chosen()).toBe(nameAt(0))
  await tap(cell('goods', 1))
  await skip(6 * HOUR)
  expect(chosen()).toBe(nameAt(0))
})

test('a VIP level that is reached beside the open market unlocks its cells at once', async () => {
  await play('veteran')
  await open(72)
  await scrollTo(cell('goods', 8))
  await sees(inside(cell('goods', 8), 'From VIP 6'))
  raiseVip(player, 10_000)
  await seconds(0.5)
  await scrollTo(cell('goods', 8))
  await tap(cell('goods', 8))
  await tap('Buy')
  await sees('bigShop_t_pop')
})

test('an answer that comes after a purchase was given up closes its window, and the shop shows it', async () => {
  await play('veteran')
  await open(72)
  await sees(inside(cell('goods', 0), '2 left'))
  await tap('Buy')
  spoil('Mall.MsgBuyMallItemReq', 'late')
  await buyInPop()
  await seconds(20)
  await told(/^No answer came/)
  await answer()
  await seesNo('bigShop_t_pop')
  await sees(inside(cell('goods', 0), '1 left'))
})

test('new goods come at their time, but not while the buy pop-up is open', async () => {
  await play('veteran')
  await open(72)
  const before = texts('goods')
  await tap('Buy')
  await tap('ndAdd')
  forget()
  await skip(6 * HOUR)
  await seconds(3)
  expect([asked('Mall.MsgMallBuyInfoReq'), quantity()]).toEqual([[], '2'])
  await tapOutside()
  await seconds(4)
  expect(asked('Mall.MsgMallBuyInfoReq')).toEqual([{ type: 16 }])
  expect(texts('goods')).not.toEqual(before)
  expect(textOf('time')).toMatch(/^05:59/)
})

test('a shop that midnight has emptied is asked for once', async () => {
  await play('veteran')
  await open(73)
  const shops = offered('shops')
  const tailor = shops[7]!
  delete shops[7]
  try {
    await skip(DAY)
    await seconds(3)
    forget()
    await seconds(10)
    expect([asked('Mall.MsgMallBuyInfoReq'), texts('goods')]).toEqual([[], ['Nothing here yet']])
  } finally {
    shops[7] = tailor
  }
})

test('a purchase from a stock that has run out meanwhile is refused, not charged at a new price', async () => {
  await play('veteran')
  await open(72)
  await tap('Buy')
  const [{ id } = { id: 0 }] = heard('Mall.MsgMallBuyInfoRsp').at(-1)!.shop!.list
  await skip(6 * HOUR)
  const purse = [heldOf(1), heldOf(2)]
  await buyInPop()
  await told('New goods have just come in')
  expect([purchases(), heldOf(1), heldOf(2)]).toEqual([[{ id, count: 1 }], ...purse])
})

test('a quick second tap after a card shop’s free refresh pays nothing', async () => {
  await play('veteran')
  await open(180)
  const diamonds = heldOf(1)
  await tap('Free')
  await tap('Refresh', { force: true })
  await seconds(1)
  expect([asked('Activity.MsgGoodCardShopRefreshReq').length, heldOf(1)]).toEqual([1, diamonds])
})

test('a free refresh that brings the same creatures is over', async () => {
  await play('veteran')
  await open(180)
  const [INFO, REFRESH] = ['Activity.MsgGoodCardShopInfoRsp', 'Activity.MsgGoodCardShopRefreshReq'] as const
  spoil(REFRESH, 'lost')
  await tap('Free')
  useCount(player, 46)
  player.send(INFO, heard(INFO).at(-1)!)
  await seconds(2)
  await tap('Refresh')
  expect(asked(REFRESH)).toHaveLength(2)
})

test('a card shop that was left during a refresh can be refreshed again', async () => {
  await play('veteran')
  await open(180)
  slow(1)
  await tap('Free')
  await closeAll()
  await seconds(1)
  slow(0)
  await open(180)
  await tap('Refresh')
  expect(asked('Activity.MsgGoodCardShopRefreshReq')).toHaveLength(2)
})

test('a button turns while its answer is late', async () => {
  await play('veteran')
  await open(72)
  await sees(inside('btnRefresh', 'Free'))
  slow(4)
  await tap('Refresh')
  await sees(inside('btnRefresh', 'common_whirl_unit'))
  await picture('late')
  await seconds(5)
  await seesNo(inside('btnRefresh', 'common_whirl_unit'))
})

test.each(['slow', 'broken'])(
  'on a %s line a refresh is priced right after a look at a ware',
  async (line) => {
    await play('veteran')
    await open(72)
    if (line === 'slow') slow(1)
    else spoil('Mall.MsgRefreshShopReq', 'unanswered')
    await tap('Refresh')
    await tap('btnBuy')
    if (line === 'slow') await seconds(2)
    else await reconnect()
    await tapOutside()
    await seconds(3)
    await sees(inside('btnRefresh', '20'))
  },
)

test('what was paid when the line broke is not paid again, and the shop catches up', async () => {
  await play('veteran')
  await open(72)
  await tap('Refresh')
  const [diamonds, tickets] = [heldOf(1), heldOf(8082)]
  spoil('Mall.MsgRefreshShopReq', 'unanswered')
  await tap('Refresh')
  await reconnect()
  await sees(inside('btnRefresh', '40'))
  await open(89, { rewId: 21001 })
  spoil('Mall.MsgBuyMallItemReq', 'unanswered')
  await buyInPop()
  slow(5)
  await reconnect()
  expect(views()).not.toContain('bigShop_t_pop')
  await seconds(6)
  expect([diamonds - heldOf(1), heldOf(8082) - tickets]).toEqual([20 + 50, 1])
})

test('a late answer to a card lets nobody pay twice for a refresh whose price has been taken', async () => {
  const [INFO, REFRESH] = ['Activity.MsgGoodCardShopInfoRsp', 'Activity.MsgGoodCardShopRefreshReq'] as const
  await play('veteran')
  await open(180)
  await tap('Free')
  await seconds(1)
  const info = structuredClone(heard(INFO).at(-1)!.info)
  info[0]!.cardList[0]!.status = false
  spoil(REFRESH, 'late')
  await tap('Refresh')
  changeRole(player, { gold: roleOf(player).gold })
  player.send(INFO, { info })
  await seconds(2)
  await tap('Refresh')
  expect(asked(REFRESH)).toHaveLength(2)
  await answer()
})

test('a card shop is refreshed for free, then for a price; a card is bought once', async () => {
  await play('veteran')
  await scrollTo('Draws')
  await tap('Draws')
  await scrollTo('Divine goods')
  await tap('Divine goods')
  await sees('Trusty friends await')
  const diamonds = heldOf(1)
  await tap('Free')
  expect(heldOf(1)).toBe(diamonds)
  await tap('Refresh')
  expect(heldOf(1)).toBe(diamonds - 50)
  const { cost } = heard('Activity.MsgGoodCardShopInfoRsp').at(-1)!.info[0]!.cardList[1]!
  await tap('slot1')
  await sees(new RegExp(`^Spend Acorn token\\*${cost} on \\w+\\?$`))
  await picture('question')
  spoil('Activity.MsgGoodCardShopBugCardReq', 'refused')
  await tap('Buy')
  await told('That isn’t possible right now')
  expect(count(inside('Spent', 'Acorn token'))).toBe(0)
  await tap('slot1')
  await tap('Buy')
  await sees(inside('Spent', 'Acorn token'))
  await until('common_reward_sys')
  await picture('the new companion', 2)
  await tapOutside()
  await sees(inside('slot1', 'Sold out'))
  expect(heldOf(8168)).toBe(200 - cost)
  await picture('card shop', 4)
  await tap('slot1')
  await tap('Buy')
  await told('That one’s already yours')
  await tap('Starlight')
  await tap('slot0')
  await tap('Buy')
  await told('Not enough Starlight token')
  expect(asked('Activity.MsgGoodCardShopBugCardReq')).toHaveLength(2)
  await picture('third card shop', 3)
  await tap('Preview')
  await tap(inside('godShop_YL_sys', 'Starlight'))
  await sees('Lv.50')
  await picture('preview')
})

test('the exchange trades up to a limit, ignores other shops, and ends on time', async () => {
  await play('veteran')
  expect(lit('getMysteriousExchangeRedPoint')).toBe(true)
  await scrollTo('Events')
  await tap('Events')
  await scrollTo('Mystery trade')
  await tap('Mystery trade')
  const trade = (row: number) => tap(inside(cell('rows', row), 'Trade'))
  await trade(0)
  await picture('confirm')
  await tap('Cancel')
  for (const _ of [1, 2]) {
    await trade(0)
    await tap('OK')
  }
  await sees('Traded: 2/2', '10/4')
  await trade(0)
  await told('None left for now')
  await trade(2)
  await tap('OK')
  await told('You don’t have enough to trade')
  expect(purchases()).toEqual([1, 2].map(() => ({ id: 1710451, count: 1, actId: 10358 })))

  await open(89, { rewId: 21001 })
  await buyInPop()
  await sees('Traded: 2/2')
  await picture('exchange', 4)
  await skip(10 * DAY)
  await trade(1)
  await told('This event has ended')
})

test('what the exchange trades without a limit is never used up', async () => {
  await play('veteran')
  await open(274)
  const { shop } = heard('Mall.MsgMallBuyInfoRsp').findLast(({ shop }) => shop.type === 22)!
  player.send('Mall.MsgMallBuyInfoRsp', {
    shop: { ...shop, list: shop.list.map(({ id }) => ({ id, buyNum: -1 })) },
  })
  await seesNo(/^Traded/)
  await tap(inside(cell('rows', 0), 'Trade'))
  await tap('OK')
  await until(() => purchases().length > 0)
})

test('the base of the exchange shops counts purchases, and logs a type without goods', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { gold: 100 }) })
  await show('exchangeshop_base_sys', { type: 22 })
  await open(89, { rewId: 1710454 })
  await buyInPop()
  await sees('Traded: 1/10')
  await picture('base', 3)
  await closeAll()
  expectError('没有刷出商品')
  await show('exchangeshop_base_sys', { type: 77 })
})

test.each([
  [undefined, []],
  [1, ['casino_startGame']],
  [2, ['casino_out']],
] as const)('the yes to a question of type %s reaches those who may have asked', async (kind, table) => {
  await play('new')
  const fired: string[] = []
  const names = [
    'ancientRunis_out',
    'bicycleRace_out',
    'mysteriousExchange_btnBuy',
    'casino_startGame',
    'casino_out',
  ] as const
  const handles = names.map((name) => zqx.NewStore.addStateLister(() => fired.push(name), name))
  await open(232, { desc: 1003336, type: kind })
  await tap('OK')
  for (const handle of handles) zqx.NewStore.removeStateLister(handle)
  expect(fired).toEqual([...names.slice(0, 3), ...table])
  expect(views()).toEqual([])
})

test('what the tailor sells for both sexes, anybody can buy', async () => {
  await play('veteran')
  const row = Config('mall')!
  const tailored = Object.values(row).filter(({ type }) => type === 7)
  const limits = tailored.map(({ sexlimit }) => sexlimit)
  onTestFinished(() => tailored.forEach((ware, at) => void Object.assign(ware, { sexlimit: limits[at] })))
  for (const ware of tailored) delete ware.sexlimit
  await open(73)
  await tap(cell('goods', 1))
  await tap('btnBuy')
  await buyInPop()
  expect(purchases()).toHaveLength(1)
})

test('the exchange goes on after an answer that doesn’t repeat its times', async () => {
  await play('veteran')
  await open(274)
  const { shop } = heard('Mall.MsgMallBuyInfoRsp').at(-1)!
  for (const trades of [1, 2]) {
    spoil('Mall.MsgBuyMallItemReq', 'lost')
    await tap(inside(cell('rows', 0), 'Trade'))
    await tap('OK')
    expect(purchases()).toHaveLength(trades)
    player.send('Mall.MsgBuyMallItemRsp', { shop: { ...shop!, actTime: [] }, mallBuy: [] })
    await seconds(1)
  }
})
