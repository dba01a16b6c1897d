import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { zqx } from '../../zqx'

/** The activity's rows as they are cached, so never sort or change them; none before they have come. */
export const rowsOf = (actId: number) => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data

/** A row's state. A whole list of states stands in the order of the rows, a shorter one names them. */
export const stateOf = <State extends { pos: number }>(
  states: readonly State[],
  rows: readonly RewardRow[],
  { key }: RewardRow,
) => (states.length < rows.length ? states.find(({ pos }) => pos === key) : states[key - 1])
