/*
 * Sells four packs that can each be bought a limited number of times a day. PACKS is the single
 * source: the names, activity rows, products and daily stock are all derived from it by position.
 * A payment goes through `takePayment`, which asks `onSale` and then calls `grant` to lower the
 * stock, hand over the goods and push what is left.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { words } from '../../tables'
import { type Activities, isOpen } from '../activity/activities'
import { reward } from '../item/goods'
import type { Product, Products } from './products'

const DAILY_PACKS = 10373
/** Of the first pack's name, and of its product. */
const [NAME, PRODUCT] = [1710101, 201]

interface Pack {
  name: [zh: string, en: string, kr: string]
  price: number
  worth: number
  limit: number
  gives: RewardList
}

/**
 * The order sets the ids: the third pack has the name 1710103 and the product 203. Moving a pack
 * changes what its id sells, and an eleventh would reach 211, the first festival product.
 */
const PACKS: Pack[] = [
  {
    name: ['野餐篮', 'Picnic basket', '소풍 바구니'],
    price: 1,
    worth: 3,
    limit: 1,
    gives: rewards([DIAMONDS, 60], [6051, 10], [COINS, 20_000]),
  },
  {
    name: ['工匠包', 'Smith’s bundle', '장인 꾸러미'],
    price: 2,
    worth: 8,
    limit: 2,
    gives: rewards([DIAMONDS, 120], [6022, 50], [COINS, 80_000]),
  },
  {
    name: ['观星包', 'Stargazer’s kit', '별지기 세트'],
    price: 5,
    worth: 25,
    limit: 3,
    gives: rewards([DIAMONDS, 300], [6034, 120], [6038, 40], [6043, 1]),
  },
  {
    name: ['进化宝箱', 'Evolution crate', '진화 상자'],
    price: 10,
    worth: 50,
    limit: 3,
    gives: rewards([DIAMONDS, 600], [6037, 10], [6036, 30], [6044, 1]),
  },
]

/**
 * Counts down from each limit, 1, 2, 3 and 3, and is full again the next day.
 */
const leftOf = daily(() => PACKS.map(({ limit }) => limit))

const push = (player: Player) =>
  player.send('Activity.MsgGetActRechargeItemShopInfoRsp', {
    list: leftOf(player).map((count, i) => ({ id: i + 1, count })),
  })

export const i18n: Texts = Object.fromEntries(PACKS.map(({ name }, i) => [NAME + i, name]))

export const activities: Activities = {
  [DAILY_PACKS]: {
    begins: 20,
    rows: PACKS.map(({ limit, gives }, i) => ({ cond: [1, NAME + i, PRODUCT + i, limit], reward: gives })),
    changed: push,
  },
}

/**
 * The diamonds are part of `gives` and not set as `diamonds`, so `takePayment` adds none of its
 * own. They still raise the VIP level only by the price.
 */
const productOf = ({ name, price, worth, gives }: Pack, i: number): Product => ({
  name: words(...name),
  price,
  row: { originalcost: worth },
  // This check is what keeps the stock from falling below zero, as `grant` subtracts without
  // looking.
  onSale: (player) => isOpen(DAILY_PACKS) && leftOf(player)[i]! > 0,
  grant(player) {
    leftOf(player)[i]! -= 1
    reward(player, gives)
    push(player)
  },
})

export const products: Products = Object.fromEntries(
  PACKS.map((pack, i) => [PRODUCT + i, productOf(pack, i)]),
)

export const messages: Handlers = { 'Activity.MsgGetActRechargeItemShopInfoReq': push }
