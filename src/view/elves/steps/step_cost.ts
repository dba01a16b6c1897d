import { type Amount, amountsOf, type Goods, lacking } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { heldOf } from '../../../mgrs/code_base/items'
import { refuse, text } from '../../../mgrs/code_base/say'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { openShop } from '../../common/open_ways'

export const COINS = 2

export const TOO_FEW_ITEMS = 1001460
export const TOO_FEW_DIAMONDS = 1001469
export const LEVEL_TOO_LOW = 1001732
const TO_THE_SHOP = 1001137
/** The items that can be had by exchange. */
const EXCHANGED = 10335

/** What a step takes: a price in one currency, and all else. */
export interface StepCost {
  price: Amount
  items: Amount[]
}

export function stepCost(goods: Goods, currency = COINS): StepCost {
  const amounts = amountsOf(goods).map(({ id, count }) => ({ id, count }))
  return {
    price: amounts.find(({ id }) => id === currency) ?? { id: currency, count: 0 },
    items: amounts.filter(({ id }) => id !== currency),
  }
}

/** The diamonds that pay for all that is short: items one by one, coins by the pack. */
export function diamondsToMakeUp({ price, items }: StepCost): number {
  const { getMallDiamond } = zqx.CodeBase
  const pack = getMallDiamond(price.id)
  const forCoins = pack?.count ? Math.ceil(lacking(price) / pack.count) * (pack.cost ?? 0) : 0
  return items.reduce((sum, item) => sum + lacking(item) * (getMallDiamond(item.id)?.cost ?? 0), forCoins)
}

/** Whether the player can pay, with or without diamonds for what is short; says why not. */
export function checkCost(cost: StepCost, makeUp: boolean): boolean {
  if (makeUp) {
    if (heldOf(DIAMONDS) >= diamondsToMakeUp(cost)) return true
    refuse(TOO_FEW_DIAMONDS)
  } else if (cost.items.some(lacking)) refuse(TOO_FEW_ITEMS)
  else if (lacking(cost.price))
    zqx.ViewMgr.showAlert({
      describe: text(TO_THE_SHOP),
      sureCallback: () => openShop(),
    })
  else return true
  return false
}

/** Tells what leaves the bag, which can't be more than it holds. */
export function tellSpent(items: readonly Amount[]): void {
  for (const { id, count } of items)
    if (heldOf(id) > 0) zqx.ViewMgr.showConsumeItemTips([{ id, count: Math.min(count, heldOf(id)) }])
}

export const isExchanged = (id: number) => configNumbers(EXCHANGED).includes(id)

/** A tap on what a step needs leads to its exchange, where it has one. */
export function openMaterial({ id, count }: Amount): void {
  if (isExchanged(id)) zqx.ViewMgr.showUI('common_exchange_pop', null, 0, { id, count })
  else zqx.CodeBase.openItemView({ id })
}
