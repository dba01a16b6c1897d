import { BaseComponent } from '../../../core/component/base_component'
import { SpriteList } from '../../../core/component/sprite_list'
import { CellFrame, ItemCell, Piece } from '../../../core/kit'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'

export const layout = (
  <node width={148} height={148}>
    <CellFrame name="frame" width={140} height={140} />
    <Piece name="ndMask" is="row-on" width={156} height={160} y={-2} hidden>
      <Piece is="glow" width={260} height={260} />
    </Piece>
    <ItemCell name="item" />
    <Piece name="ndRare" is="star-gold" width={48} height={48} x={-54} y={54} />
  </node>
)

const RARE = 5

/** A prize that the hatchery's light runs over. */
export class common_hatch_unit extends BaseComponent {
  initData(_index: number, { id, num, quality }: { id: number; num: number; quality: number }): void {
    this.part('frame', SpriteList).index = quality - 1
    this.shown('ndRare', quality === RARE)
    this.part('item', common_itemicon_unit).setData({ id, count: num })
  }

  setMask(lit: boolean): void {
    this.shown('ndMask', lit)
  }
}
