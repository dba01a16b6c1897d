import { DIAMONDS } from '../../../global'
import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'
import { heldOf } from '../../../mgrs/code_base/items'
import { inStock } from '../../../mgrs/code_base/limits'
import type { RewardRow } from '../../../mgrs/data/active/reward_rows'
import type { Activity } from '../../../protocol'
import { zqx } from '../../../zqx'

export const SUPER_GROUP = 10400
const [SECTOR_ROW, PACK_ROW, STEPS_ROW] = [1, 2, 3]

export const groupRows = () => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(SUPER_GROUP).data ?? []

export const sectors = () => rowsOfKind(SUPER_GROUP, SECTOR_ROW)

export interface Pack {
  cfg: RewardRow
  info: Activity.PackData
  /** The id of a text. */
  name: number
  /** Purchases for each player, and those left to this one: `Infinity` without a limit. */
  limit: number
  left: number
  price: number
}

/** None before the server has told of them. One that nobody has bought may be missing there. */
export function packs(): Pack[] {
  const { packList } = zqx.NewStore.getData('ActGroupBuyData')
  if (!packList) return []
  return rowsOfKind(SUPER_GROUP, PACK_ROW).map((cfg) => {
    const info = packList.find(({ key }) => key === cfg.key) ?? { key: cfg.key, buyCount: 0, limitBuy: 0 }
    const [name = 0, limit = 0, price = 0] = cfg.cond.slice(2).map(Number)
    return { cfg, info, name, limit, left: inStock(limit, info.limitBuy), price }
  })
}

export const canPay = ({ price }: Pack) => heldOf(DIAMONDS) >= price
export const canBuy = (pack: Pack) => pack.left > 0 && canPay(pack)

/** From `downValue` purchases by all players on, a pack costs `upValue` ten-thousandths of its price. */
export interface Step {
  upValue: number
  downValue: number
}

/** Where the steps stand on the bar, and its whole length. */
export const STEP_MARKS = [25, 135, 245, 355, 460]
export const BAR = 460

export function steps(): Step[] {
  const values = rowsOfKind(SUPER_GROUP, STEPS_ROW)[0]?.cond.slice(2).map(Number) ?? []
  const pairs = STEP_MARKS.slice(0, Math.floor(values.length / 2))
  return pairs.map((_, at) => ({ upValue: values[2 * at]!, downValue: values[2 * at + 1]! }))
}

export function barLength(steps: readonly Step[], bought: number): number {
  if (!bought || !steps.length) return 0
  const next = steps.findIndex(({ downValue }) => bought <= downValue)
  if (next < 0) return BAR
  const share = bought / steps[next]!.downValue
  return Math.min(BAR, next ? STEP_MARKS[next - 1]! + 110 * share : STEP_MARKS[0]! * share)
}

/** What the step reached takes off the price. */
export function savingOf(steps: readonly Step[], bought: number, price: number): number {
  const reached = steps.findLast(({ downValue }) => downValue <= bought)
  return reached ? (price * (10_000 - reached.upValue)) / 10_000 : 0
}
