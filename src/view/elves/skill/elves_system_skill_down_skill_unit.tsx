import { Piece, pressable } from '../../../core/kit'
import { type LineEntry, SkillLine, SkillLineLayout } from './skill_line'

export const layout = (
  <SkillLineLayout room={92}>
    <node name="btnSelect" width={88} height={88} right={4} top={10} use={pressable('didClickSelect')}>
      <Piece is="check-off" />
      <Piece name="ndTick" is="check-on" />
    </node>
    <Piece name="ndLock" is="lock" right={24} top={30} />
  </SkillLineLayout>
)

export interface SkillChoice extends LineEntry {
  note: string
  locked: boolean
  ticked?: boolean
  /** Without it there is no box. It may turn `ticked`. */
  toggle?: (() => void) | undefined
}

/** A skill or trait of a creature, with the box that equips it. */
export class elves_system_skill_down_skill_unit extends SkillLine<SkillChoice> {
  protected draw({ note, locked, ticked, toggle }: SkillChoice): string {
    this.shown('ndLock', locked)
    this.shown('btnSelect', !!toggle)
    this.shown('ndTick', ticked)
    return note
  }

  didClickSelect(): void {
    this.entry.toggle?.()
    this.draw(this.entry)
  }
}
