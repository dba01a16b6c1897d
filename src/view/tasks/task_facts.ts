import { globals } from '../../global'
import { Config } from '../../tables'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'

/** A row of `taskdesc`, with the goal in its place. */
export function taskWords(descId = 0, goal = 0): string {
  const row = Config('taskdesc')?.[descId]
  return row ? zqx.CodeBase.formatString(zqx.CodeBase.getConfigRealStr(row, 'txt'), goal) : ''
}

export const goalOf = (id: number) => Number(Config('task')?.[id]?.param?.[0]) || 0

/** What the tables say of a task. */
export function factsOfTask(id: number, goal = goalOf(id)) {
  const { formatString, getConfigRealStr } = zqx.CodeBase
  const row = Config('task')?.[id]
  if (!row) warnOnce('The table of tasks has no row', id)
  return {
    goal,
    name: row?.taskname ? formatString(getConfigRealStr(row, 'taskname'), goal) : '',
    description: taskWords(row?.desc, goal),
    rewards: row?.rewardDefs,
    icon: row?.icon && `${globals.ResNetPath}task/${row.icon}`,
  }
}

/** The ids of a type's rows, rising. */
export const tasksOfType = (type: number) =>
  Object.entries(Config('task') ?? {}).flatMap(([id, row]) => (row.type === type ? Number(id) : []))

export const completedTasks = () => zqx.NewStore.getData('taskCompInfo').taskId ?? []
