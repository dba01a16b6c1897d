import { ActivityPage, inClaimOrder } from '../../core/kit'
import { weekGoalsEnd, weekGoalsLast } from '../../mgrs/time_mgr/week_goals'
import { zqx } from '../../zqx'
import { ActivityView, rowsOf } from '../activity'
import { DAY_STRIP, DayStrip, groupsOf, lastDayOf } from '../common/day_strip'
import { currentDay, goalDays, goalsOf, waits } from './goals'
import { sevenGoal_task_unit } from './sevenGoal_task_unit'
import { listed } from './task_cell'
import { taskWords } from './task_facts'

export const layout = (
  <ActivityPage
    name="page"
    cell="sevenGoal_task_unit"
    wash="spark"
    hero="sprout"
    things={['flag-0', 'medal-2']}
    title={['七日目标', '7-day Goals', '7일 목표']}
    line={['每天都有新目标！', 'New goals every day!', '매일 새로운 목표!']}
    ending={['一步一个脚印！', 'One step at a time!', '한 걸음씩 차근차근!']}
    head={228}
    between={DAY_STRIP}
  >
    <DayStrip name="strip" top={238} />
  </ActivityPage>
)

const GOALS = 10343
/** The place of `cond` that names a row's group. */
const GROUP = 2

/** The goals of a trainer's first days, by day and group. */
export class sevenGoal_sys extends ActivityView {
  private today = 1

  override initWidget(): void {
    this.follow(this.draw)
    const format = zqx.CodeBase.getSecondToByTimeString
    this.page.time.until(weekGoalsEnd(), { format, over: 1002068, onEnd: () => this.leave() })
    if (!weekGoalsLast()) this.scheduleOnce(() => this.leave())
  }

  /** Not `close`: the host may be known by this page's name. */
  private leave(): void {
    this.node.destroy()
  }

  private draw(): void {
    const rows = rowsOf(GOALS) ?? []
    const groups = (day: number) => groupsOf(rows, day, GROUP)
    this.today = currentDay(goalDays()) ?? this.today
    this.part('strip', DayStrip).show({
      days: lastDayOf(rows),
      today: this.today,
      hasDot: (day) => goalsOf(day).some(waits),
      tabsOf: (day) =>
        groups(day).map((group) => ({ text: taskWords(group), dot: goalsOf(day, group).some(waits) })),
      draw: (day, tab) => this.drawGoals(day, groups(day)[tab]),
    })
  }

  private drawGoals(day: number, group: number | undefined): void {
    const goals = group === undefined ? [] : goalsOf(day, group)
    const tasks = goals.map(({ id, value }) => listed({ ...zqx.TaskMgr.getStateById(id), value }))
    this.page.show(sevenGoal_task_unit, inClaimOrder(tasks))
  }
}
