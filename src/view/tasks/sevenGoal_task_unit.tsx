import { ClaimStatus, type RewardLine, RewardRow } from '../../core/kit'
import { type ListedTask, TaskCell } from './task_cell'
import { factsOfTask } from './task_facts'

export const layout = <RewardRow />

/** One goal of a day. */
export class sevenGoal_task_unit extends TaskCell {
  protected lineOf({ id, value, status }: ListedTask): RewardLine {
    const { description, goal, rewards } = factsOfTask(id)
    const reached = value >= goal ? ClaimStatus.ready : ClaimStatus.unreached
    return {
      title: description,
      progress: [value, goal],
      rewards,
      status: status === ClaimStatus.claimed ? status : reached,
      texts: [1003354, 1002919],
      claim: () => this.finish(id),
    }
  }
}
