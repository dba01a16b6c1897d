import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import type { RewardEntry } from '../../tables/columns'
import { zqx } from '../../zqx'

export const DAILY_PACKS = 10373
const PACK_ROW = 1

export interface DailyPack {
  /** Id of a text. */
  giftName: number
  rechargeId: number
  reward: RewardEntry[]
  /** Purchases left today. */
  count: number
}

/** The packs on offer, those that are sold out last. */
export function dailyPacks(): DailyPack[] {
  const { list = [] } = zqx.NewStore.getData('ActRechargeItemShopInfo')
  return rowsOfKind(DAILY_PACKS, PACK_ROW)
    .map(({ cond, reward }, i) => ({
      giftName: Number(cond[1]),
      rechargeId: Number(cond[2]),
      reward,
      count: list.find(({ id }) => id === i + 1)?.count ?? 0,
    }))
    .sort((a, b) => Number(!a.count) - Number(!b.count))
}
