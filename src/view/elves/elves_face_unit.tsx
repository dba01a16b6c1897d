import { Piece, Stand, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import { CreatureFace, signOf } from './creature_face'

/** The height for which the figure has its size. */
const HEIGHT = 380
const LARGEST = 1.6

export const layout = (
  <node>
    <node name="ndStage" centerX={0} centerY={-20}>
      <Piece is="glow" y={-16} scale={2} />
      <Stand name="figure" y={-90} scale={1.9} />
    </node>
    <row name="ndAwakenings" centerX={0} top={14} scale={0.6} />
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

/** A creature as it stands there, with its name and what it is. */
export class elves_face_unit extends CreatureFace {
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
  setData(creature: BaseType.CardInfo, levelName: string, evolutions = 0): void {
    const card = this.showCreature(creature, levelName, evolutions ? `+${evolutions}` : '')
    if (!card) return
    this.write('txtPower', `${creature.power}`)
    this.picture('spGroup', signOf(`danzu/${card.egg}`))
    this.picture('spGrade', signOf(`pingji/${card.assess}`))
    this.showAwakenings(growthOf(creature, Growth.AWAKENING).value)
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
