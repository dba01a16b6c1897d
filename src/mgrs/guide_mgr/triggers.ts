import { globals, TAB_HOST } from '../../global'
import { Config } from '../../tables'
import type { GuideRow } from '../../tables/rows/guide'
import type { common_uibase_sys } from '../../view/common/common_uibase_sys'
import { zqx } from '../../zqx'

/** The two states of a task that is held are also the numbers of their triggers. */
const [UNDER_WAY, COMPLETE, NOT_HELD] = [2, 3, 999]
const AFTER_GUIDE = 4

/** 3: the task's reward waits; 2: the task is under way; 999: the player does not have it. */
export function getTaskState(taskId: number | string): number | undefined {
  const id = Number(taskId)
  if (!(id > 0)) return undefined
  if (!Config('task')?.[id] || !zqx.TaskMgr.isTaskInList(id)) return NOT_HELD
  return zqx.TaskMgr.getStateById(id).canGet ? COMPLETE : UNDER_WAY
}

/** Of the tab host, its panel counts. */
function topView(): string | undefined {
  const top = zqx.ViewMgr.topUI()
  const host = top?.getComponent(TAB_HOST) as common_uibase_sys | null | undefined
  return (host ? host.getUINode() : top)?.name
}

type Rule = (key: string, level: number) => boolean

const RULES: Record<number, Rule> = {
  1: () => true,
  [UNDER_WAY]: (task) => getTaskState(task) === UNDER_WAY,
  [COMPLETE]: (task) => getTaskState(task) === COMPLETE,
  [AFTER_GUIDE]: (key) => zqx.GuideMgr.isGuideFinish(key.split('|')[0]!),
  5: (gym) => !!zqx.NewStore.getData('AllPassData').pass?.includes(Number(gym)),
  // A city is reached: nobody reports that.
  6: () => false,
  7(key, level) {
    const [below, idle, view] = key.split('|')
    const rested = !Number(idle) || (globals.OptionTime ?? 0) > Number(idle)
    return level < Number(below) && rested && (!view || view === topView())
  },
  8: (least, level) => level >= Number(least),
  9: (below, level) => level < Number(below),
}

const triggersOf = ({ type, key }: GuideRow) =>
  (type ?? []).map((kind, at) => ({ kind, key: String(key?.[at] ?? '') }))

const delayOf = (key: string) => Number(key.split('|')[1]) || 0

/** The seconds after which the guide is to start, once for each reason; none while its triggers don't hold. */
export function startsOf(row: GuideRow, level: number): number[] {
  const known = triggersOf(row).filter(({ kind }) => kind in RULES)
  const holds = ({ kind, key }: (typeof known)[number]) => RULES[kind]!(key, level)
  if (!row.typecheck)
    return known.filter(holds).map(({ kind, key }) => (kind === AFTER_GUIDE ? delayOf(key) : 0))
  if (!known.every(holds)) return []
  return [delayOf(known.findLast(({ kind }) => kind === AFTER_GUIDE)?.key ?? '')]
}

/** For each trigger that names a task: whether the task has come further than the trigger asks. */
export const tasksMovedOn = (row: GuideRow): boolean[] =>
  triggersOf(row)
    .filter(({ kind }) => kind === UNDER_WAY || kind === COMPLETE)
    .map(({ kind, key }) => (getTaskState(key) ?? 0) > kind)
