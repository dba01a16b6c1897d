import { levelText, RoundBtn, Txt } from '../../core/kit'
import { spoken } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { IdleButtons } from './idle_buttons'
import { spirit_equipment_unit } from './spirit_equipment_unit'
import { bagCount, type Creature, getSpiritAllInfo } from './spirit_model'
import { SpiritPanel } from './spirit_panel'
import { SpiritStage } from './spirit_stage'

export const layout = (
  <node cover>
    <SpiritStage name="stage" land="dusk" cover />
    <Txt name="txtRank" as="label" role="stressed" dark right={124} top={22} />
    <IdleButtons of={['carry', 'stone', 'details', 'stage']} right={32} bottom={18} />
    <prefab is="spirit_equipment_unit" name="worn" left={110} bottom={22} scale={0.72} />
    <RoundBtn name="btnBag" icon="icon-bag" size={76} left={32} bottom={30} click="openBag">
      <Txt name="txtCount" as="mapName" dark y={-44} />
    </RoundBtn>
  </node>
)

/** The upper half of the older creature panel. */
export class spirit_Info_sys extends SpiritPanel {
  protected draw(creature: Creature): void {
    const { level, breakthrough } = getSpiritAllInfo(creature)
    this.part('stage', SpiritStage).show(creature, { line: levelText(level.value) })
    this.part('worn', spirit_equipment_unit).showWorn(creature)
    this.write(
      'txtRank',
      breakthrough.value ? `${spoken(['突破', 'Breakthrough', '돌파'])} ${breakthrough.value}` : '',
    )
    this.write('txtCount', `(${bagCount()})`)
  }

  openBag(): void {
    zqx.NewStore.triggerDesignListener('TopPopShow', { viewName: 'spirit_bag_sys', level: 0 })
  }
}
