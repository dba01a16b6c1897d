import { PieceBtn, painted, StatGrid } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { notesOn, sumsOf, traitAndNature } from './attribute_notes'
import { type Creature, CreaturePanel } from './creature_panel'
import { openOver } from './events'
import { levelOfButton, roleLevel } from './gates'

const STATS = [0, 1, 2, 3, 4, 5]

export const layout = (
  <node cover use={painted('card')}>
    <StatGrid name="stats" left={16} right={16} top={16} />
    <StatGrid name="sums" left={16} right={16} top={212} />
    <row left={16} right={16} top={344} bottom={22} gap={8} share align="free">
      {traitAndNature(
        <PieceBtn name="btnNature" is="refresh" click="didClickXL" right={4} top={4} scale={0.8} />,
      )}
    </row>
  </node>
)

const NATURE_BUTTON = 1088
const OPENS_AT = 1001114

/** A creature's attributes, its trait and its nature. */
export class elves_system_attribute_down extends CreaturePanel {
  override initWidget(): void {
    this.follow(this.redraw)
  }

  protected draw(creature: Creature): void {
    if (!Config('card')?.[creature.id]) return
    this.part('stats', StatGrid).show(STATS.map((at) => creature.attrList[at] ?? { type: at + 1 }))
    this.part('sums', StatGrid).show(sumsOf(creature))
    for (const [part, words] of notesOn(creature)) this.write(part, words)
  }

  didClickXL(): void {
    const level = levelOfButton(NATURE_BUTTON)
    if (roleLevel() < level) refuse(OPENS_AT, level)
    else if (this.creature) openOver('elves_system_washs_sys', this.uid, { teamShow: true })
  }
}
