import { type Node, ProgressBar } from '#engine'
import { tell, text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'

export const Way = { formation: 92, boss: 248, rewards: 249 } as const
export const Fights = { moles: 49, boss: 50 } as const
/** Rows of `color`. */
export const Tint = { enough: 1, short: 5, note: 9 } as const

export const guardianRow = () => Config('boss')?.[2]
export const bossData = () => zqx.NewStore.getData('AllianceSweepData').bossData

export const tellIn = (tint: number, id: number, ...values: number[]) =>
  tell(zqx.CodeBase.setColorRichtext(tint, text(id, ...values)))

/** Fills the bar, and answers what is to stand in it. */
export function showHealth(bar: Node): string {
  const { hp = 0, maxhp = 0 } = bossData() ?? {}
  bar.getComponent(ProgressBar)!.progress = maxhp ? hp / maxhp : 0
  return `${hp}/${maxhp}`
}
