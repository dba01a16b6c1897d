// The four welfare cards, and what the tables and their activity say of each.
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export interface WelfareCard {
  id: number
  /** Names it in the activity's rows. */
  mark: number
}

export const MONTH: WelfareCard = { id: 1, mark: 118 }
export const WEEK: WelfareCard = { id: 2, mark: 117 }
export const SPEED: WelfareCard = { id: 3, mark: 105 }
export const LIFELONG: WelfareCard = { id: 4, mark: 119 }

const WELFARE_CARDS = 10219
/** Kinds of rows. */
export const [AT_ONCE, DAILY] = [1, 2]

/** The row of `recharge` that buys it; 0 without one. */
export const productOf = ({ id }: WelfareCard) => Config('welfarecard')?.[id]?.rechargeId ?? 0

export const figuresOf = ({ mark }: WelfareCard) =>
  Object.values(Config('welfarecard') ?? {}).find(({ rechargeId }) => rechargeId === mark)

export function rowsOfCard({ mark }: WelfareCard, kind: number) {
  const { data = [] } = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(WELFARE_CARDS)
  return data.filter(({ cond }) => cond.map(Number).includes(mark) && Number(cond[3]) === kind)
}
