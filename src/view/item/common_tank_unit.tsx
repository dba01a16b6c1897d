import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { getCardHeadPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFrame, Figure, pressable, Stand, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from './item_face'

const WIDTH = 200
const HEIGHT = 260
const FRAME = 212

export const layout = (
  <node width={WIDTH} height={HEIGHT} use={pressable('didClickTank')}>
    <CellFrame name="spBgTank" top={0} width={WIDTH} height={FRAME} />
    <node name="ndAddAnim" y={(HEIGHT - FRAME) / 2} />
    <sprite name="spTank" y={(HEIGHT - FRAME) / 2} width={135} height={180} />
    <Stand name="ndModel" y={-54} scale={1.25} />
    <Txt name="txtName" as="rowTitle" bottom={0} width={WIDTH} height={36} align="center" overflow="shrink" />
  </node>
)

/** Glows of quality 4, and of those above it. */
const PURPLE = 40004
const GOLDEN = 40003
const FINE = 4

export interface TankRow {
  cardId: number
  /** Fine ones glow. */
  showAnim?: boolean
}

/** A new creature; a tap tells more about it. */
export class common_tank_unit extends BaseComponent implements ListCell {
  /** Shows it alive, not its picture. */
  showAnim = true
  /** How much wider the glow is. */
  scaleX = 2
  private cardId = 0

  initData(_index: number, row: TankRow | number): void {
    this.setData(row)
  }

  setData(row: TankRow | number): void {
    const { cardId, showAnim }: TankRow = typeof row === 'object' ? row : { cardId: row }
    this.cardId = cardId
    const card = Config('card')?.[cardId]
    const quality = card?.quality ?? 0
    this.part('spBgTank', SpriteList).index = quality
    this.part('ndAddAnim').clear()
    if (!card) return
    if (this.showAnim) this.part('ndModel', Figure).showCreature(card.model ?? cardId)
    else this.picture('spTank', getCardHeadPath(card.model ?? cardId))
    const txtName = this.part('txtName', Label)
    txtName.string = zqx.CodeBase.getConfigRealStr(card, 'name')
    colorName(txtName, quality)
    if (showAnim && quality >= FINE) this.glow(quality === FINE ? PURPLE : GOLDEN)
  }

  private glow(animation: number): void {
    const holder = this.part('ndAddAnim')
    holder.setScale(this.scaleX, 2)
    holder.addChild(zqx.ResMgr.createAnimById(animation))
  }

  didClickTank(): void {
    zqx.CodeBase.openItemView({ id: this.cardId })
  }
}
