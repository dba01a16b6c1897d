import { BaseComponent } from '../../core/component/base_component'
import { Banner, BoxBar, inClaimOrder, List, signs, Txt } from '../../core/kit'
import { task_row_unit } from '../common/task_row_unit'
import { heard, someGoods, someLines } from './samples'

export const layout = (
  <node cover>
    <Banner wash="water" rays={false} top={0} height={298}>
      <Txt text={signs('65 activity today')} as="viewTitle" dark left={32} top={28} />
      <BoxBar name="boxes" left={31} right={16} bottom={8} />
    </Banner>
    <List name="tasks" cell="task_row_unit" gap={8} left={0} right={0} top={308} bottom={0} />
  </node>
)

/** Chests on a bar, and a task in each state. */
export class tasks_shelf extends BaseComponent {
  override initWidget(): void {
    const boxes = [2, 2, 1, 0, 0].map((status, at) => ({
      goal: 20 * (at + 1),
      status,
      rewards: someGoods(at + 2),
    }))
    this.part('boxes', BoxBar).show({ value: 65, boxes, claim: heard('Claim') })
    const tasks = someLines(() => 'Trail Walker').map((line, at) => ({
      ...line,
      note: at === 3 ? 'Win battles against other trainers in the arena' : 'Win battles',
    }))
    this.list('tasks', task_row_unit).showItem(inClaimOrder(tasks))
  }
}
