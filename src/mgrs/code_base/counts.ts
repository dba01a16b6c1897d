import { Config } from '../../tables'
import type { RewardEntry, RewardList } from '../../tables/columns'
import { configList } from '../../tables/config_value'
import type { CountRow } from '../../tables/rows/globalcount'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { remaining } from './limits'
import { sayWhyNot } from './refusal'
import { consumeDefsOf, getItemDataAtStr } from './rewards'
import { roleData } from './role'
import { formatString, getConfigRealStr, getI18nValue } from './texts'

/** How a count id stands today: uses left, uses a day, bought ones. */
export const getOneTypeCount = (id: number) => zqx.NewStore.getData('countInfo').data?.[id]

/** Of a count id, today. */
export const usesLeft = (id: number) => getOneTypeCount(id)?.today ?? 0

const warnNoCount = (id: number) => warnOnce('次数配置不存在---->', id)

/** Uses left and uses a day, as "2/5". */
export function getNetCount(id: number) {
  const count = getOneTypeCount(id)
  if (!count) warnNoCount(id)
  return count ? `${count.today}/${count.todayall}` : '0/0'
}

export const getWeekCount = getNetCount

const firstCount = (list?: RewardList) => getItemDataAtStr(list, false)[0]?.rawCount ?? 0

/** Of a list with a price for each purchase in turn, the next one's; the last repeats. */
export const priceAfter = <Price>(prices: readonly Price[], bought: number): Price | undefined =>
  prices[bought] ?? prices.at(-1)

/** A row of `consume` is one cost, or a cost for each purchase in turn. */
export function costOf(consumeId = 0, bought = 0): RewardList {
  const costs = consumeDefsOf(consumeId)
  const tier = priceAfter(costs, bought)
  return Array.isArray(tier) || typeof tier === 'string' ? tier : (costs as RewardEntry[])
}

/** The price of the next purchase after `bought` earlier ones, by a row of `consume`; the last price repeats. */
export const tieredPrice = (consumeId: number, bought: number) => firstCount(costOf(consumeId, bought))

/** The same by a constant's list, whose first entry is no price. An empty one is the last price, too. */
export function listedPrice(constant: number, bought: number): number {
  const prices = configList(constant)
  return Number(prices[bought + 1] || prices.findLast((price) => price) || 0)
}

function nextPrice({ buyType, buyconsume = 0 }: CountRow, bought: number) {
  if (buyType === 3) return listedPrice(buyconsume, bought)
  return buyType === 1 || buyType === 4 ? tieredPrice(buyconsume, bought) : 0
}

/** Whether today's purchases of a count id are used up. */
export const isBoughtUp = (id: number): boolean =>
  !remaining(Config('globalcount')?.[id]?.costCount, getOneTypeCount(id)?.buy)

/** How many uses may be bought, what the next one costs, and today's uses. */
export function getCountCfgData(id: number) {
  const countInfo = getOneTypeCount(id)
  const row = Config('globalcount')?.[id]
  if (!row) return { canBuy: 0, countInfo }
  const { vip = 0 } = roleData()
  const canBuy = row.vipBuyCount ? (Config('vip')?.[vip]?.[row.vipBuyCount] ?? 0) : row.costCount
  if (!row.buyconsume) return { canBuy, countInfo }
  return { canBuy, costNum: nextPrice(row, countInfo?.buy ?? 0), countInfo }
}

/** Whether a higher VIP level allows more purchases of a count id. */
export function isRaisedByVip(id: number): boolean {
  const column = Config('globalcount')?.[id]?.vipBuyCount
  const { vip = 0 } = roleData()
  const levels = Config('vip') ?? {}
  const allowed = (level: number | string) => remaining(column && (levels[level]?.[column] ?? 0))
  return Object.keys(levels).some((level) => Number(level) > vip && allowed(level) > allowed(vip))
}

/** The price of one use. */
export function getMoneyCount(id: number) {
  return firstCount(costOf(Config('globalcount')?.[id]?.otherconsume))
}

/** Opens the purchase of more uses. */
export function boolEnoughCount(id: number, onlyWhenUsedUp?: boolean) {
  const purchase = { id, cost: getMoneyCount(id) }
  return zqx.ViewMgr.showBuyCount(purchase, onlyWhenUsedUp)
}

/** Whether enough uses are left today. */
export function boolCountTimeEnough(
  request: { id: number; count?: number },
  need = 0,
  showTip = false,
  textId = 1002402,
) {
  const count = getOneTypeCount(request.id)
  if (!count) {
    warnNoCount(request.id)
    return false
  }
  if (count.today >= (request.count ?? need)) return true
  const row = Config('globalcount')?.[request.id]
  if (showTip && row?.name) sayWhyNot(formatString(getI18nValue(textId), getConfigRealStr(row, 'show')))
  return false
}
