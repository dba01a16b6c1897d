import { type RewardLine, RewardRow } from '../../core/kit'
import { Config } from '../../tables'
import { goToWork } from './go_to_work'
import { type ListedTask, TaskCell } from './task_cell'
import { factsOfTask } from './task_facts'

export const layout = <RewardRow task />

/** One of the day's tasks. */
export class activeTask_down_task_unit extends TaskCell {
  protected lineOf({ id, value, status }: ListedTask): RewardLine {
    const { name, description, goal, rewards, icon } = factsOfTask(id)
    return {
      title: name,
      note: description,
      progress: [Math.min(value, goal), goal],
      icon,
      rewards,
      status,
      claim: () => this.finish(id),
      go: () => goToWork(id, Config('task')?.[id]),
    }
  }
}
