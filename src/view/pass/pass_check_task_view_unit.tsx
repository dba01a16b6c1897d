import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Chips, inClaimOrder, List, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { pass_check_task_view_item_unit } from './pass_check_task_view_item_unit'
import { Kind, type PassPanel, passRows } from './season'
import { claimed, hasReady, type Pass } from './waiting'

export const layout = (
  <node cover>
    <Chips name="groups" top={-8} />
    <Txt name="txtDes" as="note" role="note" dark left={8} right={8} top={78} height={30} overflow="shrink" />
    <List
      name="tasks"
      cell="pass_check_task_view_item_unit"
      ending={['每个任务都让手册更进一步', 'Every task takes your pass further', '임무마다 패스가 성장해요']}
      emptyIcon="icon-quest"
      gap={8}
      left={0}
      right={0}
      top={118}
      bottom={0}
    />
  </node>
)

const GROUPS = [
  { kind: Kind.daily, list: 'dayTask', name: ['每日', 'Daily', '일일'], about: 1002874 },
  { kind: Kind.weekly, list: 'weekTask', name: ['每周', 'Weekly', '주간'], about: 1002888 },
  { kind: Kind.advanced, list: 'highTask', name: ['进阶', 'Advanced', '고급'], about: 1002889 },
] as const

/** The tasks of the pass, in three groups. */
export class pass_check_task_view_unit extends BaseComponent implements PassPanel {
  private readonly claiming = new Pending(this).untilDiffers(claimed)
  private readonly groups = this.part('groups', Chips)

  updateView(pass: Pass): void {
    const chips = GROUPS.map(({ name, list }) => ({ text: name, dot: hasReady(pass[list]) }))
    this.groups.show(chips, () => this.drawGroup(pass))
    this.drawGroup(pass)
  }

  private drawGroup(pass: Pass): void {
    const { kind, list, about } = GROUPS[this.groups.chosen]!
    const rows = passRows(kind)
    const tasks = inClaimOrder(pass[list]).flatMap(({ pos, value = 0, status }) => {
      const row = rows.find(({ key }) => key === pos)
      const claim = () => this.claiming.ask(Proto_MAP.Activity.MsgActPassCardGetRwdReq, { posList: [pos] })
      return row ? { row, value, status, claim } : []
    })
    this.write('txtDes', text(about))
    this.list('tasks', pass_check_task_view_item_unit).showItem(tasks)
  }
}
