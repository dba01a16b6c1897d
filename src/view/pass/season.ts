import type { Counting, TimeLeft } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { zqx } from '../../zqx'
import type { Pass } from './waiting'

export const PASS = 10330
const OVER = 1002068

/** What `cond[0]` says of a row; the tasks' kinds are their groups. */
export const Kind = {
  daily: 1,
  weekly: 2,
  advanced: 3,
  free: 4,
  price: 6,
  premium: 7,
  level: 8,
  season: 9,
  goods: 10,
}

export const passRows = (kind: number) => rowsOfKind(PASS, kind)

/** A tab of the window. */
export interface PassPanel {
  /** At each showing, and at each answer while it is shown. */
  updateView(pass: Pass): void
}

export function countDown(time: TimeLeft, format: Counting['format']): void {
  const end = zqx.DataMgr.getDataInst('Active').getActivityShowTimeEnded(PASS)
  time.until(end, { text: 1002866, format, over: OVER })
}
