import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import {
  ActivityPage,
  amountsOf,
  BoxBar,
  ClaimStatus,
  List,
  Piece,
  type RewardLine,
  Txt,
} from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { type Activity, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'
import { task_row_unit } from '../common/task_row_unit'
import { lookAtReward } from '../item/activity_item'
import { ActivityView } from './activity_view'
import { boxesOf, claimedTasks, currentDay, tasksOf } from './holiday'
import { limitActivities_holidaySignIn_day_unit } from './limitActivities_holidaySignIn_day_unit'
import { PrizeCreature } from './prize_creature'
import { rowsOf } from './rows'

export const layout = (
  <ActivityPage
    name="page"
    cell="task_row_unit"
    wash="wind"
    hero=""
    title={['假日签到', 'Holiday Login', '휴일 출석']}
    ending={['假期愉快！', 'Enjoy the holiday!', '즐거운 휴일 보내세요!']}
    between={250}
  >
    <PrizeCreature name="prize" />
    <Piece name="ndBoxes" is="card" left={0} right={0} top={272} height={148} hidden>
      <column left={18} centerY={2} width={96}>
        <Txt text={['已完成', 'Done', '완료']} as="note" role="note" />
        <Txt name="txtClaimed" as="number" size={36} role="stressed" />
      </column>
      <BoxBar name="boxes" small left={116} right={18} bottom={20} />
    </Piece>
    <List
      name="days"
      cell="limitActivities_holidaySignIn_day_unit"
      direction="horizontal"
      width={688}
      centerX={0}
      top={426}
      height={92}
      gap={7}
    />
  </ActivityPage>
)

const HOLIDAY = 10359
const DAYS = 7
const [EXPIRED, TOO_EARLY] = [1001080, 1003394]

const state = () => {
  const { holidayInfo = [], activeInfo = [] } = zqx.NewStore.getData('ActHolidaySign')
  return { days: holidayInfo, boxes: activeInfo, today: currentDay(holidayInfo) }
}

function taskName(taskId: number): string {
  const task = Config('task')?.[taskId]
  const { formatString, getConfigRealStr } = zqx.CodeBase
  return task ? formatString(getConfigRealStr(task, 'taskname'), task.param?.[0]) : ''
}

/** A week of daily tasks, with boxes for how many were done and a creature at its end. */
export class limitActivities_holidaySignIn_sys extends ActivityView {
  private readonly days = new Choice(this.list('days', limitActivities_holidaySignIn_day_unit), {
    may: ({ day, isOpen }) => {
      if (!isOpen) refuse(day < state().today ? EXPIRED : TOO_EARLY)
      return isOpen
    },
    chosen: (day) => this.drawTasks(day),
  })
  private readonly claiming = new Pending(this)
  private rows: readonly RewardRow[] = []
  /** Boxes that were pressed, by their counts; the server gives their rewards without showing them. */
  private readonly opening = new Set<number>()

  override initWidget(): void {
    this.page.showDates(HOLIDAY)
    const rows = rowsOf(HOLIDAY)
    if (!rows) return
    this.rows = rows
    this.shown('ndBoxes', true)
    this.part('prize', PrizeCreature).show(this.prize)
    this.part('prize', PrizeCreature).onTap(() => this.didLookFunc())
    this.follow(this.draw)
  }

  private get prize(): number {
    return Number(this.rows.at(-1)?.cond[1])
  }

  private draw(): void {
    const { days, today } = state()
    this.page.banner.show({ line: today ? text(1003818, today, DAYS - today) : '' })
    this.drawBoxes()
    this.days.show(days)
    this.days.mark(days.findIndex(({ day }) => day === today))
    this.drawTasks(this.days.entry)
  }

  private drawBoxes(): void {
    const claimed = claimedTasks(state().days)
    const boxes = boxesOf(state().boxes, this.rows)
    this.write('txtClaimed', text(1003863, claimed))
    this.part('boxes', BoxBar).show({
      value: claimed,
      boxes: boxes.map((box) => ({ ...box, label: text(1003863, box.goal) })),
      claim: ({ goal }) => {
        if (this.claiming.ask(Proto_MAP.Activity.MsgHolidayActiveRwdReq, { signTimes: goal }))
          this.opening.add(goal)
      },
      look: ({ rewards }) =>
        zqx.ViewMgr.showUI('limitActivities_holidaySignIn_box_pop', null, 0, rewards, true),
    })
    for (const { goal, status, rewards } of boxes) {
      if (status !== ClaimStatus.claimed || !this.opening.delete(goal)) continue
      for (const { id, count } of amountsOf(rewards)) zqx.ViewMgr.showGetItemTips([{ id, count }])
    }
  }

  private drawTasks(chosen: Activity.HolidayData | undefined): void {
    if (!chosen) return this.page.show(task_row_unit, [])
    const { day } = chosen
    const missed = day !== state().today
    const lines = tasksOf(chosen, this.rows).map(({ taskId, status, rewards }, at): RewardLine => {
      const signsIn = at === 0
      return {
        title: taskName(taskId),
        icon: signsIn ? getRewardPath('event') : undefined,
        rewards,
        look: lookAtReward,
        status,
        texts: signsIn ? [1003864, 1003864] : [missed ? EXPIRED : 1002099, 1002919],
        why: missed ? EXPIRED : undefined,
        claim: () => this.claiming.ask(Proto_MAP.Activity.MsgHolidaySignRwdReq, { day, taskId }),
      }
    })
    this.page.show(task_row_unit, lines)
  }

  didLookFunc(): void {
    openSpecies(this.prize)
  }
}
