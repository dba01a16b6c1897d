import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { remaining } from '../../code_base/limits'

/** A row of the recharge shop. */
export interface RechargeEntry {
  pay: true
  buyid: number
  price: string | 0
  diamond: string | 0
  name: string | 0
  times?: number
  triple?: number
  type?: number
  titlename?: string
  topName: string
  icon?: string
  isshow?: number
  buyCount: number
  /** -1 for no limit. */
  limitCount?: number
  click(entry: RechargeEntry): void
}

/** Sold until it has been bought. */
const LIFETIME_CARD = 119
const GROWTH_FUND = 120

/** The activity that limits how often something can be bought. */
const LIMITS = 10048

/** The amount of the first pair, 0 when there is none. */
const amount = (pairs = '') => pairs.split('|')[0]!.split(':')[1] ?? 0

/** Nobody pays for what he may have already: it is sold once the server has told that he doesn't. */
function isSold(buyid: number) {
  if (buyid === GROWTH_FUND) return zqx.NewStore.getData('GrowthFundInfo').buyFund === false
  if (buyid === LIFETIME_CARD) {
    const { list } = zqx.NewStore.getData('ActWealCardData')
    return !!list && !list.some(({ id, status }) => id === 4 && status > 0)
  }
  return true
}

export function clickItem({ buyid, times, buyCount = 0, limitCount }: Partial<RechargeEntry>) {
  if (!buyid) return
  const isSoldOnce = [LIFETIME_CARD, GROWTH_FUND].includes(buyid)
  // The badge of the last double stays until the goods come.
  const doubles = times ? remaining(limitCount, buyCount) : 0
  zqx.SdkMgr.requestRecharge({ payId: buyid, left: isSoldOnce ? 1 : doubles || Infinity })
}

/** What the recharge shop sells, in its order. */
export function getFirstData(): RechargeEntry[] {
  const limits = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(LIMITS).data
  const bought = zqx.NewStore.getData('DoubleRecharge').list
  const { getConfigRealStr, textIfAny } = zqx.CodeBase
  return Object.entries(Config('recharge') ?? {})
    .filter(([id, row]) => row.isshow && isSold(Number(id)))
    .map(([id, row]): RechargeEntry => {
      const buyid = Number(id)
      const { times, triple, type, titlename, icon, isshow } = row
      const limit = limits?.find(({ cond }) => Number(cond[0]) === buyid)
      return {
        ...{ pay: true, buyid, times, triple, type, titlename, icon, isshow, click: clickItem },
        price: amount(row.currency),
        diamond: amount(row.diamonds),
        name: amount(getConfigRealStr(row, 'productName')),
        topName: textIfAny(row, 'name'),
        buyCount: bought?.find((record) => record.id === buyid)?.count ?? 0,
        ...(limit && { limitCount: Number(limit.cond[1]) }),
      }
    })
    .sort((a, b) => a.isshow! - b.isshow!)
}
