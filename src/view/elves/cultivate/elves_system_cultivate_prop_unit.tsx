import { Label } from '#engine'
import { CellFace, Piece, painted, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { ItemFace } from '../../item/item_face'

export const PROP_CELL = { width: 150, height: 232 }

const line = { left: 8, right: 8, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <node {...PROP_CELL} use={painted('row')}>
    <CellFace top={16} centerX={0} click="didClickItem">
      <Piece name="ndAdd" is="plus" x={30} y={-30} scale={0.6} />
    </CellFace>
    <Txt name="txtName" as="mapName" top={126} height={30} {...line} />
    <Txt name="txtAffect" as="note" role="note" top={158} height={56} {...line} />
  </node>
)

export interface LoveItem {
  id: number
  count: number
  use(id: number): void
}

/** An item that a creature loves: a tap gives one, or tells where to find it. */
export class elves_system_cultivate_prop_unit extends ItemFace<LoveItem> {
  protected show({ id, count }: LoveItem): void {
    const item = this.showItem(id)
    this.showCount(count)
    this.shown('ndAdd', count <= 0)
    this.spItem.node.opacity = count > 0 ? 255 : 130
    if (item) zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.write('txtAffect', zqx.CodeBase.getConfigRealStr(item, 'affect'))
  }

  didClickItem(): void {
    if (this._data!.count > 0) this.didClickIntimacyOneFunc()
    else this.didClickAddIntimacy()
  }
  didClickIntimacyOneFunc(): void {
    this._data?.use(this._data.id)
  }
  didClickAddIntimacy(): void {
    zqx.ViewMgr.showUI('common_getway_pop', null, 0, { itemId: this._data!.id })
  }
}
