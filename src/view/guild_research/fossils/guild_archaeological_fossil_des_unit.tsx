import { BaseComponent } from '../../../core/component/base_component'
import { Stat } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { Bonus } from '../../../tables/columns'
import { attributeName, bonusValue } from '../bonus_words'
import { GoalLine } from '../goal_line'

export const layout = (
  <node width={324} height={54}>
    <Stat name="stat" cover />
    <GoalLine name="goal" cover />
  </node>
)

interface Line {
  attr: Bonus
  next?: Bonus | undefined
  /** Of a milestone: its level, whether the suit has it, and its own text. */
  goal?: { lv: number; reached: boolean; txt?: number | undefined }
}

const MILESTONE = 1003499

/** What a fossil or a suit gives, or what the suit will give at some level. */
export class guild_archaeological_fossil_des_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { attr, next, goal }: Line): void {
    const value = bonusValue(attr)
    this.shown('stat', !goal)
    this.shown('goal', !!goal)
    if (!goal) return this.part('stat', Stat).show({ type: attr[0], value, next: next && bonusValue(next) })
    const { lv, txt, reached } = goal
    const words = txt ? text(txt, lv, value) : text(MILESTONE, lv, attributeName(attr), value)
    this.part('goal', GoalLine).show(words, reached)
  }
}
