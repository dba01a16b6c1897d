import { zqx } from '../../zqx'
import type { RewardRow } from '../data/active/reward_rows'

/** The first condition of a reward row says what it is for. */
export const ofKind = (rows: readonly RewardRow[], kind: number) =>
  rows.filter(({ cond }) => Number(cond[0]) === kind)

/** Of an activity; none before its rows have come. */
export const rowsOfKind = (actId: number, kind: number) =>
  ofKind(zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data ?? [], kind)
