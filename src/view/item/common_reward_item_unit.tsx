import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { SpriteList } from '../../core/component/sprite_list'
import { CELL_NAME, CellFrame, CellName, Figure, NAMED_CELL, Stand } from '../../core/kit'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from './item_face'

const FRAME = 152

export const layout = (
  <node width={NAMED_CELL} height={FRAME + CELL_NAME}>
    <CellFrame name="ndBox" y={CELL_NAME / 2} width={NAMED_CELL} height={FRAME}>
      <Stand name="spIcon" y={-54} scale={0.85} />
      <sprite name="spQuality" x={-30} y={58} width={63} height={36} />
    </CellFrame>
    <CellName dark y={-FRAME / 2} width={NAMED_CELL + 8} size={20} />
  </node>
)

/** A creature that was won; it stays empty for an id that is no creature's. */
export class common_reward_item_unit extends BaseComponent implements ListCell {
  initData(_index: number, { id = 0 }: { id?: number }): void {
    const card = Config('card')?.[id]
    if (!card) return
    const txtName = this.part('txtName', Label)
    this.part('ndBox', SpriteList).index = card.quality
    this.part('spIcon', Figure).showCreature(card.image)
    this.picture('spQuality', `${globals.ResNetPath}attribute/pingji/${card.assess}`)
    txtName.string = zqx.CodeBase.getConfigRealStr(card, 'name')
    colorName(txtName, card.quality, true)
  }
}
