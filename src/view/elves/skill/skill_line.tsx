import type { Content, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Piece, painted, pressable, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { type Ability, rowOf, skillOf } from './abilities'
import { SkillNumbers, SkillSign } from './skill_pieces'

const CLOSED = 116
const OPEN = 176

interface LineProps {
  /** What the children need at the right. */
  room?: number
  /** Width of the words beside the name. */
  note?: number
  /** The method that unfolds it. */
  click?: string
  children?: Content
}

export const SkillLineLayout = ({
  room = 20,
  note = 250,
  click = 'didClickLine',
  children,
}: LineProps): NodeRecord => (
  <node
    width={656}
    height={CLOSED}
    use={[painted('row'), { ...pressable(click, { clickDelay: 0 }), zoomScale: 1 }]}
  >
    <SkillSign name="sign" left={14} top={12} />
    <Txt name="txtName" as="rowTitle" left={114} right={room + note} top={14} height={38} overflow="shrink" />
    <Txt
      name="txtNote"
      as="note"
      role="note"
      right={room}
      top={20}
      width={note - 4}
      height={30}
      align="right"
      overflow="shrink"
    />
    <SkillNumbers name="numbers" left={114} right={room + 32} top={60} />
    <Piece name="ndArrow" is="arrow-down" width={34} height={34} right={room - 4} top={59} />
    <Txt name="txtTrait" as="note" left={114} right={room} top={48} height={52} overflow="shrink" />
    <Txt
      name="txtDes"
      as="note"
      left={24}
      right={24}
      top={104}
      height={58}
      valign="center"
      overflow="shrink"
    />
    {children}
  </node>
)

/** The list's entry keeps whether its line is unfolded, since cells serve one entry after another. */
export interface LineEntry {
  ability: Ability
  open?: boolean
}

/** A skill in a list, which a tap unfolds for its description; a trait tells it at once. */
export abstract class SkillLine<Entry extends LineEntry> extends BaseComponent {
  readonly wide = true
  protected entry!: Entry

  /** Draws what else the line has, and gives the words at its upper right. */
  protected abstract draw(entry: Entry): string

  initData(_index: number, entry: Entry): void {
    const { getConfigRealStr } = zqx.CodeBase
    const { ability } = entry
    const row = rowOf(ability)
    this.entry = entry
    this.part('sign', SkillSign).show(ability)
    this.part('numbers', SkillNumbers).show(skillOf(ability))
    this.write('txtName', row && getConfigRealStr(row, 'name'))
    for (const part of ['txtDes', 'txtTrait']) this.write(part, row && getConfigRealStr(row, 'des'))
    this.shown('txtTrait', ability.trait)
    this.shown('ndArrow', !ability.trait)
    this.write('txtNote', this.draw(entry))
    this.unfold()
  }

  didClickLine(): void {
    if (this.entry.ability.trait) return
    this.entry.open = !this.entry.open
    this.unfold()
  }

  private unfold(): void {
    const { open } = this.entry
    this.node.height = open ? OPEN : CLOSED
    this.shown('txtDes', open)
    this.part('ndArrow').angle = open ? 180 : 0
  }
}
