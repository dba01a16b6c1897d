// How many of a shop's goods can still be had, by what the server says of them.
import type { Mall } from '../../protocol'

const NO_LIMIT = -1

/** Now: the day's limit, else the week's, else the whole; without any, `Infinity`. */
export function allowed({ dayNum, weekNum, buyNum = 0 }: Mall.ShopGoods): number {
  const limit = [dayNum, weekNum, buyNum].find((left) => left !== undefined && left !== NO_LIMIT)
  return Math.max(0, limit ?? Infinity)
}

/** As a whole; where that has no limit, now. */
export const leftOf = (goods: Mall.ShopGoods) =>
  goods.buyNum === NO_LIMIT ? allowed(goods) : Math.max(0, goods.buyNum ?? 0)

/** Without limits for the week and the whole, a day's limit that isn't named is a 0 that was left out. */
export function isSoldOut(goods: Mall.ShopGoods): boolean {
  const { dayNum, weekNum = NO_LIMIT, buyNum } = goods
  return !leftOf(goods) || (buyNum === NO_LIMIT && !dayNum && weekNum === NO_LIMIT)
}

/** Whether more than the day's limit stands in the way. */
export const isLongLimit = ({ weekNum, buyNum }: Mall.ShopGoods) =>
  weekNum !== undefined || buyNum !== NO_LIMIT
