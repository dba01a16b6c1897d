import { zqx } from '../../zqx'

/** The activity's rows as they are cached, so never sort or change them; none before they have come. */
export const rowsOf = (actId: number) => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data
