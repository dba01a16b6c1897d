import type { Node } from '#engine'
import { Config } from '../../tables'
import type { SkillShowRow } from '../../tables/rows/skillshow'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'

/** The effect that a column names, if it names one. */
export function showOf(id: number | undefined): SkillShowRow | undefined {
  const row = id ? Config('skillshow')?.[id] : undefined
  if (id && !row) warnOnce('There is no skill effect', id)
  return row
}

/** Plays an effect on a unit's node. */
export function showOn(node: Node, id: number | undefined, loop = false): Node | undefined {
  const row = showOf(id)
  return row && zqx.SkillMgr.playAnima(row, { x: 0, y: 0 }, node, loop)
}
