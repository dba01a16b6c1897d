import { BaseComponent } from '../../core/component/base_component'
import { CreatureCell, factsOf, Piece, PieceBtn, painted, StatIcon, Txt } from '../../core/kit'
import { assistConditions, assistShare, qualityOf } from '../../mgrs/code_base/assist'
import { text } from '../../mgrs/code_base/say'
import { qualityColor, textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { type Creature, wholePercent } from './assist_team'
import { attributeName } from './effects'

declare module '../../newStore' {
  interface DesignEvents {
    /** The player asks for the conditions of a slot. */
    assist_desc: { type: 1; id: number; cfg: Creature }
  }
}

export const SLOT_HEIGHT = 188

const MARKS = [0, 1, 2, 3, 4, 5]
const LINE = {
  left: 14,
  right: 14,
  height: 28,
  align: 'center',
  valign: 'center',
  overflow: 'shrink',
} as const

export const layout = (
  <node width={284} height={SLOT_HEIGHT} use={painted('row')}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Txt name="txtName" as="mapName" top={10} {...LINE} />
    <CreatureCell name="cell" size={96} y={3} />
    <StatIcon name="icon" x={-94} y={28} size={44} />
    <grid name="ndMarks" x={-94} y={-20} columns={3} gap={2}>
      {MARKS.map((at) => (
        <Piece is="radio-off" width={20} height={20}>
          <Piece name={`ndMet${at}`} is="dot-green" width={22} height={22} />
        </Piece>
      ))}
    </grid>
    <PieceBtn name="btnDesc" is="search" x={96} y={3} scale={0.8} click="clickOpenDesc" />
    <Txt name="txtShare" as="badge" role="note" bottom={16} {...LINE} />
  </node>
)

const SHARE = 1002201

interface AssistSlot {
  /** From 1. */
  slot: number
  creature: Creature | undefined
  gymsPassed: number
  lit: boolean
}

/** A slot of the assist team: who sits there, and how much it lends. */
export class assist_middle_page_item_unit extends BaseComponent {
  readonly cell = this.part('cell', CreatureCell)
  creature: Creature | undefined
  open = false
  private slot = 0

  show({ slot, creature, gymsPassed, lit }: AssistSlot): void {
    const row = Config('spiritHelp')?.[slot]
    this.node.active = !!row
    if (!row) return
    this.slot = slot
    this.open = gymsPassed >= slot
    this.creature = this.open ? creature : undefined
    const dot = slot === 1 && gymsPassed === 1 && !creature
    this.cell.show(this.creature, { locked: !this.open, plus: true, dot })
    this.shown('ndSelect', lit)
    this.shown('btnDesc', !!this.creature)

    const vacant = zqx.CodeBase.getConfigRealStr(row, this.open ? 'name' : 'open')
    this.write('txtName', factsOf(this.creature)?.name ?? vacant)
    this.part('txtName').color =
      qualityColor.onPage[this.creature ? qualityOf(this.creature) : 0] ?? textColor.onPage.note

    const met = assistConditions(slot, this.creature).filter(({ met }) => met).length
    for (const at of MARKS) this.shown(`ndMet${at}`, at < met)
    const [attribute = 0, best = 0, isRate] = row.attribute?.[0] ?? []
    const share = wholePercent(assistShare(slot, this.creature).rate)
    this.part('icon', StatIcon).show(attribute)
    const top = isRate === undefined ? best : `${(best / 100).toFixed(2)}%`
    this.write('txtShare', text(SHARE, share, attributeName(attribute), top))
  }

  clickOpenDesc(): void {
    if (this.creature)
      zqx.NewStore.triggerDesignListener('assist_desc', { type: 1, id: this.slot, cfg: this.creature })
  }
}
