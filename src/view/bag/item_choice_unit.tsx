import { Label } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { type Amount, ItemCell, Piece, pressable, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { colorName } from '../item/item_face'

export const layout = (
  <Piece is="row" width={552} height={112} use={pressable('didClick')}>
    <Piece name="ndSelect" is="row-on" cover hidden>
      <Piece is="radio-on" right={20} centerY={2} />
    </Piece>
    <node name="ndNormal" cover>
      <Piece name="ndFrame" is="radio-off" right={20} centerY={2} />
    </node>
    <node left={14} centerY={3} width={84} height={84}>
      <ItemCell name="ndItem" scale={0.8} />
    </node>
    <Txt name="txtName" as="rowTitle" left={112} top={18} width={350} height={36} overflow="shrink" />
    <Txt name="txtCount" as="label" role="note" left={112} top={56} />
  </Piece>
)

export interface BoxEntry extends Amount {
  /** The box is the player's, and this can be chosen. */
  isBag: boolean
}

/** One of the things that a choice box offers. */
export class item_choice_unit extends ChoiceCell<BoxEntry> {
  protected draw({ id, count, isBag }: BoxEntry): void {
    this.part('ndItem', common_itemicon_unit).setData({ id })
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), Config('item')?.[id]?.quality)
    this.write('txtCount', `x${zqx.CodeBase.formatNumToBig(count)}`)
    this.shown('ndFrame', isBag)
  }
}
