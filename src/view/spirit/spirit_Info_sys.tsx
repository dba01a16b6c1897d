import { RoundBtn, Stage, Txt } from '../../core/kit'
import { spoken, text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { bagCount, type Creature, getSpiritAllInfo, powerOf } from './spirit_model'
import { SpiritPanel } from './spirit_panel'

export const layout = (
  <node cover>
    <Stage name="stage" land="dusk" cover />
    <Txt name="txtRank" as="label" role="stressed" dark right={24} top={66} />
    <RoundBtn name="btnBag" icon="icon-bag" size={76} left={32} bottom={30} click="openBag">
      <Txt name="txtCount" as="mapName" dark y={-44} />
    </RoundBtn>
  </node>
)

const LEVEL = 1001195

/** The upper half of the older creature panel. */
export class spirit_Info_sys extends SpiritPanel {
  protected draw(creature: Creature): void {
    const { level, breakthrough } = getSpiritAllInfo(creature)
    this.part('stage', Stage).show(creature, { line: text(LEVEL) + level.value, power: powerOf(creature) })
    this.write(
      'txtRank',
      breakthrough.value ? `${spoken(['突破', 'Rank', '돌파'])} ${breakthrough.value}` : '',
    )
    this.write('txtCount', `(${bagCount()})`)
  }

  openBag(): void {
    zqx.NewStore.triggerDesignListener('TopPopShow', { viewName: 'spirit_bag_sys', level: 0 })
  }
}
