import { factsOf, Piece, Rich } from '../../../core/kit'
import { Tappable, tappable } from '../../../core/kit/tappable'
import { addRtColor } from '../../../mgrs/code_base/colors'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { itemName } from '../../../mgrs/code_base/items'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import type { Owned } from '../bags'
import { GearCell } from '../gear_cell'

export const layout = (
  <node width={292} height={112} use={tappable()}>
    <Piece is="row" cover />
    <Piece name="ndWorn" is="row-on" cover />
    <GearCell name="cell" left={10} centerY={3} scale={0.88} />
    <Rich name="txtName" as="mapName" left={112} centerY={3} maxWidth={172} />
  </node>
)

const WORN_BY = 1001741

interface PieceEntry {
  cfg: Owned
  tap: () => void
}

/** A piece of equipment in the list, and who wears it. */
export class elf_equipment_item_unit extends Tappable {
  initData(_: number, { cfg, tap }: PieceEntry): void {
    const { getItemColorById, getValueColor, qualityColorId } = zqx.CodeBase
    const wearer = cfg.enter ? factsOf(creatureOf(cfg.owner ?? 0)) : undefined
    const name = addRtColor(itemName(cfg.id), getItemColorById(cfg.id))
    const by = wearer && addRtColor(wearer.name, getValueColor(qualityColorId(wearer.card.quality)).color)
    this.part('cell', GearCell).setData({ gear: cfg, tap })
    this.write('txtName', by ? name + text(WORN_BY) + by : name)
    this.shown('ndWorn', cfg.enter)
    this.onTap(tap)
  }
}
