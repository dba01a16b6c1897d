// How many of a shop's goods can still be had, by what the server says of them.
import type { Mall } from '../../protocol'
import { remaining } from './limits'

const NO_LIMIT = -1

const limitOf = ({ dayNum, weekNum, buyNum = 0 }: Mall.ShopGoods) =>
  [dayNum, weekNum, buyNum].map((left) => remaining(left)).find((left) => left < Infinity) ?? Infinity

/** Without limits for the week and the whole, a day's limit that isn't named is a 0 that was left out. */
const isDayOver = ({ dayNum, weekNum = NO_LIMIT, buyNum }: Mall.ShopGoods) =>
  !dayNum && weekNum === NO_LIMIT && buyNum === NO_LIMIT

/** Now: the day's limit, else the week's, else the whole; without any, `Infinity`. */
export const allowed = (goods: Mall.ShopGoods): number => (isDayOver(goods) ? 0 : limitOf(goods))

/** As a whole; where that has no limit, now. Shops that only count the whole may name no other limit. */
export const leftOf = (goods: Mall.ShopGoods): number =>
  goods.buyNum === NO_LIMIT ? limitOf(goods) : remaining(goods.buyNum ?? 0)

export const isSoldOut = (goods: Mall.ShopGoods): boolean => !leftOf(goods) || isDayOver(goods)

/** Whether more than the day's limit stands in the way. */
export const isLongLimit = ({ weekNum, buyNum }: Mall.ShopGoods) =>
  weekNum !== undefined || buyNum !== NO_LIMIT
