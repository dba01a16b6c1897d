import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Banner, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { pieceLevel, rises } from '../bag'
import { common_item_unit, type ItemUnitRow } from '../item/common_item_unit'
import { colorName } from '../item/item_face'
import { type Piece, slotName, wornLevel } from './piece'

/** A piece in its cell, with the level of the slot in which it is worn. */
export const cellOf = (item: Piece): ItemUnitRow => ({
  item,
  count: pieceLevel(item),
  showLevel: true,
  level: wornLevel(item),
  upAni: rises(item),
})

/** The head of a window about one piece: its cell in the light, and beside it name, quality and slot. */
export class PieceHead extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Banner wash="night" focus="left" width={552} height={168} {...props}>
        <node left={128} centerY={0} scale={1.2}>
          <prefab is="common_item_unit" name="cell" />
        </node>
        <Txt name="name" as="number" dark left={212} top={38} width={318} height={44} overflow="shrink" />
        <row left={212} top={88} gap={8}>
          <Txt name="quality" as="label" dark />
          <Txt name="slot" as="label" role="note" dark />
        </row>
      </Banner>
    )
  }

  /** `marks` add to its cell. Without a piece the cell is empty. */
  show(piece: Piece | undefined, marks?: ItemUnitRow): void {
    const row = piece && Config('item')?.[piece.id]
    this.part('cell', common_item_unit).setData(row ? { ...cellOf(piece), ...marks } : {})
    this.write('name', row && itemName(piece.id))
    this.write('quality', row && zqx.CodeBase.getValueColorName(row.quality))
    this.write('slot', row && `· ${slotName(piece)}`)
    if (row) for (const part of ['name', 'quality']) colorName(this.part(part, Label), row.quality, true)
  }
}
