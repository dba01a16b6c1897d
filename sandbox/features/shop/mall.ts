import type { Mall } from '../../../src/protocol'
import { dayStart, HOUR, now, secondOfDay } from '../../clock'
import { dice } from '../../dice'
import { offered } from '../../feature'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, type RewardList, rewards } from '../../rewards'
import { type Rows, type Tables, tables } from '../../tables'
import { admit, windowOf } from '../activity/activities'
import { charge, reward } from '../item/goods'
import { roleOf } from '../role/role'

/** Something that a shop sells. */
export interface Ware {
  /** The shop's type. */
  shop: number
  gives: RewardList
  price: [currency: number, amount: number]
  /** Purchases a day, or of each stock where the shop has one; purchases in all. */
  daily?: number
  limit?: number
  /** Tenths of the price that are paid. */
  discount?: number
  /** Further columns. */
  row?: Partial<Rows['mall']>
}

/** A shop whose goods the world lists with their limits. The client lists any other from the table. */
export interface Shop {
  /** It sells only while this is open. */
  activity?: number
  /** Only so many of its wares are on sale at a time, some at a discount. */
  stock?: {
    size: number
    /** Diamonds for each refresh of a period; the last price repeats. */
    refreshes: number[]
    /** How many cells are open for the player. */
    open?(player: Player): number
  }
}

/** By an id that is the row of `mall`, the row of `reward` and the name under which it is bought. */
export type Wares = Record<number, Ware>
/** By their types. */
export type Shops = Record<number, Shop>

declare module '../../feature' {
  interface Offers {
    wares: Wares
    shops: Shops
  }
}

export function derivedTables(): Tables {
  const made: Required<Pick<Tables, 'mall' | 'reward' | 'shopitem'>> = { mall: {}, reward: {}, shopitem: {} }
  for (const [key, { shop, gives, price, limit, row }] of Object.entries(offered('wares'))) {
    const id = Number(key)
    const [costtype, cost] = price
    const activity = offered('shops')[shop]?.activity
    made.reward[id] = { rewardDefs: gives }
    made.mall[id] = {
      ...{ type: shop, index: id, itemModelId: id, cost, originalcost: cost, costtype },
      ...(limit && { countlimit: limit }),
      ...(activity && { activity: [activity] }),
      ...row,
    }
  }
  for (const [type, { stock }] of Object.entries(offered('shops'))) {
    const refreshcost = stock?.refreshes.flatMap((price) => rewards([DIAMONDS, price]))
    if (refreshcost) made.shopitem[Number(type)] = { refreshcost }
  }
  return made
}

const idsOf = (type: number) =>
  Object.entries(offered('wares')).flatMap(([id, { shop }]) => (shop === type ? [Number(id)] : []))

// Stocks

const PERIOD = 6 * HOUR
const DISCOUNTS = [10, 10, 10, 9, 8, 7, 5]

interface Stock {
  /** Discounts by the ids on sale, in their order. */
  offers: Map<number, number>
  bought: Map<number, number>
  until: number
  refreshes: number
}

const stocksOf = state(() => new Map<number, Stock>())

function restock(player: Player, type: number, size: number, refreshes: number): Stock {
  const ids = dice.shuffled(idsOf(type)).slice(0, size)
  const stock = {
    offers: new Map(ids.sort((a, b) => a - b).map((id) => [id, dice.pick(DISCOUNTS)])),
    bought: new Map(),
    until: dayStart() + PERIOD * (1 + Math.floor(secondOfDay() / PERIOD)),
    refreshes,
  }
  stocksOf(player).set(type, stock)
  return stock
}

const hasFreeRefresh = (rules: Shop['stock']) => rules?.refreshes[0] === 0

function stockOf(player: Player, type: number): Stock | undefined {
  const rules = offered('shops')[type]?.stock
  const kept = stocksOf(player).get(type)
  if (kept && now() < kept.until) return kept
  // New goods come four times a day, a free refresh only once, and only for VIPs.
  const first = Number(hasFreeRefresh(rules) && !roleOf(player).vip)
  const refreshes = kept && kept.until > dayStart() ? kept.refreshes : first
  return rules && restock(player, type, rules.size, refreshes)
}

export function caughtUp(player: Player) {
  for (const [type, { stock }] of Object.entries(offered('shops')))
    if (hasFreeRefresh(stock)) stockOf(player, Number(type))!.refreshes = 1
}

// What is on sale

const everOf = state(() => new Map<number, number>())
const todayOf = daily(() => new Map<number, number>())
const NO_LIMIT = -1

function entryOf(player: Player, id: number) {
  const { shop, daily, limit, discount } = offered('wares')[id]!
  const stock = stockOf(player, shop)
  return {
    id,
    discount: discount ?? stock?.offers.get(id) ?? 10,
    dayNum: daily ? daily - ((stock?.bought ?? todayOf(player)).get(id) ?? 0) : NO_LIMIT,
    buyNum: limit ? limit - (everOf(player).get(id) ?? 0) : NO_LIMIT,
  }
}

/** A shop as the client hears of it. */
export function shopOf(player: Player, type: number): Mall.ShopData {
  const shop = offered('shops')[type]
  const stock = stockOf(player, type)
  const window = shop?.activity && windowOf(shop.activity)
  return {
    type,
    list: (stock ? [...stock.offers.keys()] : shop ? idsOf(type) : []).map((id) => entryOf(player, id)),
    actTime: window ? [window.start, window.end - 1] : [],
    ...(stock && { refreshTime: stock.until, refreshCount: stock.refreshes }),
  }
}

const SOLD_OUT = refusal('已经卖完了', 'There aren’t that many left', '남은 수량이 부족합니다')
const RESTOCKED = refusal('商品刚刚更新了', 'New goods have just come in', '방금 새 상품이 들어왔습니다')

/** The player still sees the old stock, with its prices. */
const hasRunOut = (player: Player, type: number) => now() >= (stocksOf(player).get(type)?.until ?? Infinity)

function isOnSale(player: Player, id: number, { shop, row }: Ware): boolean {
  const stock = stockOf(player, shop)
  const open = offered('shops')[shop]?.stock?.open?.(player)
  if (row?.sexlimit && row.sexlimit !== roleOf(player).sex) return false
  return !stock || [...stock.offers.keys()].slice(0, open).includes(id)
}

/** Takes the price and gives the ware so many times, or refuses the player. */
export function buyWare(player: Player, id: number, count: number): boolean {
  const ware = offered('wares')[id]
  if (ware && hasRunOut(player, ware.shop)) {
    player.refuse(RESTOCKED)
    return false
  }
  if (!ware || !isOnSale(player, id, ware)) {
    player.refuse()
    return false
  }
  const activity = tables.mall[id]?.activity?.[0]
  if (activity && !admit(player, activity)) return false
  const { discount, dayNum, buyNum } = entryOf(player, id)
  if ([dayNum, buyNum].some((left) => left !== NO_LIMIT && left < count)) {
    player.refuse(SOLD_OUT)
    return false
  }
  const [currency, amount] = ware.price
  const own = Number(Reflect.get(roleOf(player), tables.mall[id]?.disattr ?? '')) || 10
  if (!charge(player, rewards([currency, Math.floor((amount * discount * own) / 100)]), count)) return false
  for (const bought of [everOf(player), stockOf(player, ware.shop)?.bought ?? todayOf(player)])
    bought.set(id, count + (bought.get(id) ?? 0))
  reward(player, ware.gives, count)
  return true
}

const purchasesOf = (player: Player) => [...everOf(player)].map(([id, count]) => ({ id, count }))

export const messages: Handlers = {
  'Mall.MsgMallBuyInfoReq': (player, { type }) =>
    player.send('Mall.MsgMallBuyInfoRsp', { shop: shopOf(player, type), list: purchasesOf(player) }),

  'Mall.MsgMallBuyInfoListReq': (player, { type }) =>
    player.send('Mall.MsgMallBuyInfoListRsp', { list: type.map((each) => shopOf(player, each)) }),

  'Mall.MsgBuyMallItemReq'(player, { id, count }) {
    if (!buyWare(player, id, count)) return
    const shop = shopOf(player, offered('wares')[id]!.shop)
    player.send('Mall.MsgBuyMallItemRsp', { shop, mallBuy: [{ id, count: everOf(player).get(id)! }] })
  },

  'Mall.MsgRefreshShopReq'(player, { type }) {
    const rules = offered('shops')[type]?.stock
    const done = stockOf(player, type)?.refreshes ?? 0
    if (!rules) return player.refuse()
    if (!charge(player, rewards([DIAMONDS, rules.refreshes[done] ?? rules.refreshes.at(-1)!]))) return
    restock(player, type, rules.size, done + 1)
    player.send('Mall.MsgRefreshShopRsp', { shop: shopOf(player, type) })
  },
}
