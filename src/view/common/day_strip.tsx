import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { type ChipLook, Chips, List } from '../../core/kit'
import { readInto, readsNow } from '../../lib/reads'
import { refuse } from '../../mgrs/code_base/say'
import { day_unit } from './day_unit'

export const DAY_STRIP = 176
const TOO_EARLY = 1003901

/** An event whose days open one after another, each with its tabs. */
export interface Calendar {
  days: number
  /** The last day that is open. */
  today: number
  hasDot(day: number): boolean
  tabsOf(day: number): ChipLook[]
  /** Another day opens at the same tab, in place of its first. */
  keepsTab?: boolean
  /** Draws what lies under the strip: at each choice, and at each showing. */
  draw(day: number, tab: number): void
}

/** A line of days over the tabs of the chosen one. It begins at today, and keeps the choice when shown anew. */
export class DayStrip extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node left={0} right={0} height={DAY_STRIP} {...props}>
        <List name="days" cell="day_unit" direction="horizontal" width={688} top={0} height={92} gap={7} />
        <Chips name="tabs" width={688} bottom={0} />
      </node>
    )
  }

  private calendar: Calendar | undefined
  /** Who has shown the calendar has read what its days read. */
  private reads = new Set<string>()
  private readonly tabs = this.part('tabs', Chips)
  private readonly days = new Choice(this.list('days', day_unit), {
    may: ({ isOpen }) => {
      if (!isOpen) refuse(TOO_EARLY)
      return isOpen
    },
    chosen: () => this.drawTabs(this.calendar?.keepsTab ? undefined : 0),
  })

  show(calendar: Calendar): void {
    this.calendar = calendar
    this.reads = readsNow()
    const { days, today, hasDot } = calendar
    const looks = Array.from({ length: days }, (_, at) => ({
      day: at + 1,
      isOpen: at < today,
      dot: hasDot(at + 1),
    }))
    const first = this.days.index < 0 ? Math.min(today, days) - 1 : undefined
    this.days.show(looks, first)
    if (first !== undefined) this.days.mark(first)
    this.drawTabs()
  }

  private drawTabs(tab?: number): void {
    const { calendar, tabs } = this
    const day = this.days.index + 1
    if (!calendar) return
    const draw = (chosen: number) => readInto(this.reads, () => calendar.draw(day, chosen))
    tabs.show(calendar.tabsOf(day), draw, tab)
    draw(tabs.chosen)
  }
}

/** Of an activity's rows: its last day, which `cond[1]` names. */
export const lastDayOf = (rows: readonly Dated[]) =>
  Math.max(0, ...rows.map(({ cond }) => Number(cond[1]) || 0))

/** What the rows of a day have at one place of `cond`, each value once, in the order of the rows. */
export const groupsOf = (rows: readonly Dated[], day: number, place: number) => [
  ...new Set(rows.filter(({ cond }) => Number(cond[1]) === day).map(({ cond }) => Number(cond[place]))),
]

interface Dated {
  cond: readonly (number | string)[]
}
