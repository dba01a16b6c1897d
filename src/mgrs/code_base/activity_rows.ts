import { zqx } from '../../zqx'

/** The reward rows of an activity whose first condition says what they are for; none before they have come. */
export const rowsOfKind = (actId: number, kind: number) =>
  (zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data ?? []).filter(
    ({ cond }) => Number(cond[0]) === kind,
  )
