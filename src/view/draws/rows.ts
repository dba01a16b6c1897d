import { zqx } from '../../zqx'
import { rowsOf } from '../activity'

/** The rows of an activity that have this first condition. */
export const rowsOfKind = (actId: number, kind: number) =>
  zqx.DataMgr.getDataInst('Active').getActCfgsAtCond(kind, 0, rowsOf(actId))
