import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { SpriteList } from '../../core/component/sprite_list'
import { CELL, CELL_NAME, CellFrame, CellName, Txt } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = (
  <node width={CELL} height={CELL + CELL_NAME}>
    <CellFrame name="slQuality" y={CELL_NAME / 2} />
    <Txt name="txtProp" as="count" dark y={CELL_NAME / 2} />
    <Txt name="txtCount" as="count" dark anchor={[1, 0.5]} x={CELL / 2 - 7} y={CELL_NAME / 2 - 35} />
    <CellName y={-CELL / 2} />
  </node>
)

interface PropRow {
  name?: string
  quality?: number
  effectvalue?: string
  count?: number | string
}

/** A frame with texts in place of a picture. */
export class prop_item extends BaseComponent {
  initData({ name, quality = 0, effectvalue, count = '' }: PropRow): void {
    const txtName = this.part('txtName', Label)
    txtName.node.active = !!name
    if (name) {
      txtName.string = name
      zqx.CodeBase.getColorCfg(txtName, zqx.CodeBase.nameColorId(quality))
      this.part('slQuality', SpriteList).index = quality
    }
    this.shown('txtProp', !!effectvalue)
    this.write('txtProp', effectvalue)
    this.write('txtCount', count)
  }
}
