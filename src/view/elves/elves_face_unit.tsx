import { Label, Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Figure, Piece, Stand, Txt } from '../../core/kit'
import { globals } from '../../global'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'
import { showStars } from './stars'

declare module '../../mgrs/code_base/creatures' {
  interface SpeciesRow {
    /** Its kinds, one or two. */
    attribute?: number[]
    egg?: number
  }
}

/** The height for which the figure has its size. */
const HEIGHT = 380
const LARGEST = 1.6

export const layout = (
  <node>
    <node name="ndStage" centerX={0} centerY={-20}>
      <Piece is="glow" y={-16} scale={2} />
      <row name="ndAwakenings" y={40} />
      <Stand name="figure" y={-90} scale={1.9} />
    </node>
    <row name="ndStars" centerX={0} bottom={16} gap={2} />
    <row left={16} top={14} gap={8}>
      <sprite name="spType0" width={52} height={52} />
      <sprite name="spType1" width={52} height={52} />
      <column align="start">
        <row gap={6}>
          <Txt name="txtName" as="rowTitle" />
          <Txt name="txtSex" as="rowTitle" />
        </row>
        <Txt name="txtLevel" as="label" role="note" />
      </column>
    </row>
    <row right={16} top={14} gap={10}>
      <sprite name="spGroup" width={44} height={44} />
      <sprite name="spGrade" width={77} height={44} />
      <row gap={4}>
        <Piece is="icon-battle" width={32} height={32} />
        <Txt name="txtPower" as="number" role="stressed" />
      </row>
    </row>
  </node>
)

const AWAKENING = 10005
const MALE = 1

/** A creature as it stands there, with its name and what it is. */
export class elves_face_unit extends BaseComponent {
  private awakenings = 0

  override onLoad(): void {
    this.node.on('size', () => this.fitStage())
    this.fitStage()
  }

  /** The creature is larger where there is room. */
  private fitStage(): void {
    this.part('ndStage').setScale(Math.min(LARGEST, this.node.height / HEIGHT))
  }

  /** `levelName` stands before the level. */
  setData(creature: BaseType.CardInfo, levelName: string): void {
    const card = Config('card')?.[creature.id]
    if (!card) return console.error(`The creature ${creature.uid} is of the unknown species ${creature.id}.`)
    const grown = (type: number) => growthOf(creature, type).value
    const evolutions = grown(Growth.EVOLUTION)
    const txtName = this.part('txtName', Label)
    txtName.string = zqx.CodeBase.getConfigRealStr(card, 'name') + (evolutions ? `+${evolutions}` : '')
    colorName(txtName, card.quality)
    const isMale = creature.sex === MALE
    this.part('txtSex', Label).string = isMale ? '♂' : '♀'
    this.part('txtSex').color = textColor.onPage[isMale ? 'link' : 'short']
    this.part('txtLevel', Label).string = `${levelName}${grown(Growth.LEVEL)}`
    this.part('txtPower', Label).string = `${creature.power}`
    const signs = `${globals.ResNetPath}attribute/`
    for (const at of [0, 1]) {
      const type = card.attribute?.[at]
      this.part(`spType${at}`).active = !!type
      this.autoSetSprite(this.part(`spType${at}`, Sprite), type ? signs + type : undefined)
    }
    this.autoSetSprite(this.part('spGroup', Sprite), `${signs}danzu/${card.egg}`)
    this.autoSetSprite(this.part('spGrade', Sprite), `${signs}pingji/${card.assess}`)
    if (card.image) this.part('figure', Figure).showCreature(card.image)
    showStars(this.part('ndStars'), grown(Growth.STAR))
    this.showAwakenings(grown(Growth.AWAKENING))
  }

  /** The marks burn on while their number stays. */
  private showAwakenings(count: number): void {
    if (count === this.awakenings) return
    this.awakenings = count
    const marks = this.part('ndAwakenings')
    for (const old of [...marks.children]) old.destroy()
    for (let i = 0; i < count; i++) marks.addChild(zqx.ResMgr.createAnimById(AWAKENING))
  }
}
