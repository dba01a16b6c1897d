import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { getItemDataAtStr, type RewardEntry, type RewardList, readList } from './rewards'
import { roleData } from './role'
import { formatString, getConfigRealStr, getI18nValue } from './texts'

declare module '../../tables' {
  interface Tables {
    globalcount: CountRow
    /** One cost, or a cost for each purchase in turn. */
    consume: { consumeDefs: RewardList }
    vip: Record<string, number>
  }
}

/** A limited action and the price of doing it more often. */
export interface CountRow {
  /** Uses that may be bought a day. */
  costCount: number
  /** Column of `vip` that replaces `costCount`. */
  vipBuyCount?: string
  buyconsume?: number
  /** 3 prices by a constant's list, 1 and 4 by cost tiers. */
  buyType?: number
  /** Cost of one use. */
  otherconsume?: number
  name?: string
  show?: string
  /** The purchase says how many more there are. */
  countshow?: number
}

/** Today's uses of a count id. */
export const getOneTypeCount = (id: number) => zqx.NewStore.getData('countInfo').data?.[id]

const warnNoCount = (id: number) => warnOnce('次数配置不存在---->', id)

/** Uses left and uses a day, as "2/5". */
export function getNetCount(id: number) {
  const count = getOneTypeCount(id)
  if (!count) warnNoCount(id)
  return count ? `${count.today}/${count.todayall}` : '0/0'
}

export const getWeekCount = getNetCount

const firstCount = (list?: RewardList) => getItemDataAtStr(list, false)[0]?.rawCount ?? 0

/** The price of the next purchase after `bought` earlier ones; the last price repeats. */
function nextPrice({ buyType, buyconsume = 0 }: CountRow, bought: number) {
  if (buyType === 3) {
    const prices = configList(buyconsume)
    return Number(prices[bought + 1] || prices.at(-1))
  }
  if (buyType !== 1 && buyType !== 4) return 0
  const costs: (RewardEntry | RewardEntry[])[] = readList(Config('consume')?.[buyconsume]?.consumeDefs ?? [])
  const tier = costs[Math.min(bought, costs.length - 1)]
  return firstCount(Array.isArray(tier) ? tier : (costs as RewardEntry[]))
}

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

/** The price of one use. */
export function getMoneyCount(id: number) {
  return firstCount(Config('consume')?.[Config('globalcount')?.[id]?.otherconsume ?? 0]?.consumeDefs)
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
  if (showTip && row?.name)
    zqx.ViewMgr.showTips(formatString(getI18nValue(textId), getConfigRealStr(row, 'show')))
  return false
}
