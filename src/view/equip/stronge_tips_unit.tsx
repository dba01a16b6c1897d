import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece as Mark, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { common_item_unit } from '../item/common_item_unit'
import { item_count_unit } from '../item/item_count_unit'
import type { Piece } from './piece'
import { stepFrom } from './strength_costs'

/** A slot on a tile: the cell "ndItem", and beside it the name "txtName" over the children. */
export const SlotTile = ({ children, ...props }: NodeProps): NodeRecord => (
  <Mark is="row" width={300} height={112} {...props}>
    <node left={52} centerY={3} scale={0.78}>
      <prefab is="common_item_unit" name="ndItem" />
    </node>
    <Txt name="txtName" as="label" size={22} left={100} top={16} width={188} height={32} overflow="shrink" />
    {children}
  </Mark>
)

export const layout = (
  <SlotTile>
    <row left={100} top={48} gap={2}>
      <Txt name="txtNeeds" as="note" role="note" />
      <prefab is="item_count_unit" name="ndCost" width={96} />
    </row>
  </SlotTile>
)

const NEEDS = 1001086

export interface SlotStep {
  item: Piece
  lv: number
  /** It is among the weakest, which go first. */
  showUp: boolean
  /** It was just strengthened. */
  ani: boolean
}

/** A worn piece with the level of its slot and the material for the next step. */
export class stronge_tips_unit extends BaseComponent {
  initData(_index: number, { item, lv, showUp, ani }: SlotStep): void {
    this.part('ndItem', common_item_unit).setData({ item, count: `+${lv}`, showUp, ani })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.write('txtNeeds', `${text(NEEDS)} :`)
    this.part('ndCost', item_count_unit).setData(stepFrom(lv).material)
  }
}
