import { instantiate, Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFrame, Figure, Piece, pressable, Stand, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'

const WIDTH = 124
const FRAME = 152

export const layout = (
  <node width={WIDTH} height={232} use={pressable('showDetails')}>
    <CellFrame name="ndBox" top={0} centerX={0} width={WIDTH} height={FRAME}>
      <Stand name="figure" y={-50} scale={0.85} />
      <node name="ndAwakenings" y={-30} />
      <sprite name="spRank" x={-30} y={58} width={63} height={36} />
      <row name="ndStars" centerX={0} bottom={6} />
    </CellFrame>
    <Txt
      name="txtName"
      as="note"
      top={FRAME + 2}
      width={WIDTH}
      height={28}
      align="center"
      overflow="shrink"
    />
    <Txt name="txtLevel" as="note" role="note" top={FRAME + 28} />
    <Txt name="txtPower" as="note" role="stressed" top={FRAME + 54} />
  </node>
)

const star = (is: 'star-red' | 'star-gold') => ({
  name: is,
  layout: <Piece is={is} width={22} height={22} />,
})
const RED_STAR = star('star-red')
const STAR = star('star-gold')

const AWAKENING = 10005

export interface TeamCreature {
  cfg: BaseType.CardInfo
  [more: string]: unknown
}

/** A creature in another trainer's team. */
export class check_information_elves_unit extends BaseComponent {
  private data: TeamCreature | undefined

  initData(_index: number, data: TeamCreature): void {
    this.data = data
    const { id, power, cultureAttr } = data.cfg
    const [level = 0, , stars = 0, awakenings = 0] = cultureAttr.map(({ value }) => value ?? 0)
    const card = Config('card')?.[id]
    if (!card) return console.error(`Another trainer's creature is of the unknown species ${id}.`)
    const txtName = this.part('txtName', Label)
    txtName.string = zqx.CodeBase.getConfigRealStr(card, 'name')
    colorName(txtName, card.quality)
    this.part('ndBox', SpriteList).index = card.quality
    this.write('txtLevel', `Lv.${level}`)
    this.write('txtPower', power)
    this.part('figure', Figure).showCreature(card.image)
    this.picture('spRank', `${globals.ResNetPath}attribute/pingji/${card.assess}`)

    const ndStars = this.part('ndStars')
    for (const old of [...ndStars.children]) old.destroy()
    for (let i = 0; i < Math.floor(stars / 5); i++) ndStars.addChild(instantiate(RED_STAR))
    for (let i = 0; i < stars % 5; i++) ndStars.addChild(instantiate(STAR))
    const ndAwakenings = this.part('ndAwakenings')
    for (const old of [...ndAwakenings.children]) old.destroy()
    for (let i = 0; i < awakenings; i++) ndAwakenings.addChild(zqx.ResMgr.createAnimById(AWAKENING))
  }

  showDetails(): void {
    zqx.ViewMgr.showUI('check_information_elves_details_pop', null, 0, this.data, true)
  }
}
