import { type RewardLine, RewardRow } from '../../core/kit'
import { Config } from '../../tables'
import { openItem } from '../common/open_ways'
import { type ListedTask, TaskCell } from './task_cell'
import { factsOfTask } from './task_facts'

export const layout = <RewardRow />

/** One task of the timed event. */
export class timeTask_item_unit extends TaskCell {
  protected lineOf({ id, value, status }: ListedTask): RewardLine {
    const { description, goal, rewards } = factsOfTask(id, Config('task')?.[id]?.exeVal)
    return {
      title: description,
      progress: [Math.min(value, goal), goal],
      rewards,
      look: openItem,
      status,
      texts: [1002099, 1001664],
      claim: () => this.finish(id),
    }
  }
}
