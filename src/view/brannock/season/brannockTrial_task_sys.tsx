/*
 * Joins the server's task states with the task table and lists them by what the player can do
 * next. The first drawing uses the list given by the opener; after a claim or a data reply the
 * stored record is used instead.
 */
import { ClaimStatus, List, Pop } from '../../../core/kit'
import type { Brannocks } from '../../../protocol'
import { Config } from '../../../tables'
import { warnOnce } from '../../../tables/warn_once'
import { view_base } from '../../view_base'
import { trialRecord } from '../trial'
import { brannockTrial_task_pop_unit } from './brannockTrial_task_pop_unit'

export const layout = (
  <Pop width={688} title={['每周任务', 'Weekly tasks', '주간 임무']}>
    <List
      name="tasks"
      cell="brannockTrial_task_pop_unit"
      width={620}
      height={812}
      gap={8}
      emptyIcon="icon-quest"
    />
  </Pop>
)

/**
 * Rewards to claim come first, open tasks next and finished ones last.
 */
const ORDER = [ClaimStatus.ready, ClaimStatus.unreached, ClaimStatus.claimed]

/** The weekly tasks of the trial. */
export class brannockTrial_task_sys extends view_base {
  /**
   * Used for the first drawing alone and not updated by later replies.
   */
  private first: readonly Brannocks.TaskState[] = []

  override initData({ list }: { list: readonly Brannocks.TaskState[] }): void {
    this.first = list
  }

  override initWidget(): void {
    this.draw(this.first)
    for (const name of ['MsgBrannocksGetTaskRwdRsp', 'MsgBrannocksDataRsp'] as const)
      this.addStateLister(() => this.draw(trialRecord().taskList ?? []), name)
  }

  private draw(list: readonly Brannocks.TaskState[]): void {
    // A state whose pos has no row in the table is reported and left out, so the other tasks still
    // show.
    const tasks = list.flatMap((own) => {
      const cfg = Config('brannocktask')?.[own.pos]
      if (!cfg) warnOnce('The trial has no task', own.pos)
      return cfg ? { own, cfg, status: own.status } : []
    })
    // Within a status the server's order is kept: claimed, ready, unreached becomes ready,
    // unreached, claimed. A status that ORDER doesn't name would drop its task from the list.
    const ordered = ORDER.flatMap((wanted) => tasks.filter(({ status }) => status === wanted))
    this.list('tasks', brannockTrial_task_pop_unit).showItem(ordered)
  }
}
