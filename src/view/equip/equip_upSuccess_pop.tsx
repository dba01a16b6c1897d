import { Celebration, Moment } from '../../core/kit'
import { common_item_unit } from '../item/common_item_unit'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import { equip_masterAttr_unit, Lines } from './equip_masterAttr_unit'
import { baseLines, exactly, subLines } from './lines'
import { type Piece, slotLevel } from './piece'
import { cellOf } from './piece_head'

export const layout = (
  <Celebration title={['进阶成功', 'Advanced!', '승급 성공']}>
    <node height={168}>
      <prefab is="common_item_unit" name="ndItem" scale={1.25} />
    </node>
    <Lines name="lines" />
  </Celebration>
)

/** Presents a piece after its advance. */
export class equip_upSuccess_pop extends view_base {
  private item!: Piece

  override initData({ item }: { item: Piece }): void {
    this.item = item
  }

  override initWidget(): void {
    const { item } = this
    const base = baseLines(item, slotLevel(item))
    turnLight(this.part('ndLight'))
    this.part('moment', Moment).showThing(item.id)
    this.part('ndItem', common_item_unit).setData({ ...cellOf(item), upAni: false })
    this.list('lines', equip_masterAttr_unit).showItem([...base, ...subLines(item.equipdata)].map(exactly))
  }
}
