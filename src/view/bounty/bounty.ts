// What the bounty's pages share.
import type { TimeLeft } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

export const BOUNTY = 10361
export const SHOP = 24
export const OVER = 1002068

const DATES_OVER = 1002204
const READY = 1

export const bountyData = () => zqx.NewStore.getData('ActBountyBossData')

export const hasRewardReady = () => !!bountyData().rwdStatus?.some(({ status }) => status === READY)

export const bountyEnd = () => zqx.DataMgr.getDataInst('Active').getActivityOpenTimeEnded(BOUNTY)

export const isOver = () => bountyEnd() <= zqx.CodeBase.getServTime()

/** `label` is the id of a text that stands before them. */
export function showDates(line: TimeLeft, label?: number): void {
  if (isOver()) return line.say(DATES_OVER)
  const start = zqx.DataMgr.getDataInst('Active').getActivityShowTimeStart(BOUNTY)
  line.say((label ? text(label) : '') + zqx.CodeBase.getSpanByTime(start, bountyEnd()))
}
