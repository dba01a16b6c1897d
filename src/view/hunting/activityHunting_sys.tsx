import { Banner, Btn, Panel, Rich, RoundBtn, Stage, TimeLeft } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'
import { view_base } from '../view_base'
import { CATCH_WAY, EVENT_GROUND, groundOf, HUNT, ticketOf } from './grounds'

export const layout = (
  <node cover>
    <Banner
      wash="leaf"
      hero="bow-9"
      title={['活动狩猎', 'The Great Hunt', '이벤트 사냥']}
      top={0}
      height={184}
    >
      <TimeLeft name="dates" left={30} bottom={26} />
    </Banner>
    <Stage name="stage" land="glade" left={0} right={0} top={194} bottom={268} hidden>
      <RoundBtn
        name="btnInfo"
        icon="search"
        size={76}
        text={['详情', 'Details', '상세']}
        click="didClickInfo"
        right={24}
        bottom={24}
      />
    </Stage>
    <Panel is="card" left={0} right={0} bottom={108} padding={24}>
      <Rich name="rtDes" as="note" size={24} lineHeight={32} width={632} />
    </Panel>
    <Btn
      name="btnHunt"
      text={['前往狩猎', 'Go hunting', '사냥하러 가기']}
      kind="gold"
      as="wide"
      bottom={0}
      click="didGoHuntingView"
    />
  </node>
)

const qualityOf = (species: number) => Config('card')?.[species]?.quality ?? 0

/** Presents the hunting ground of the event by its finest creature. */
export class activityHunting_sys extends view_base {
  private get ground() {
    return groundOf(EVENT_GROUND)
  }

  private get finest(): number | undefined {
    return this.ground?.cardList.filter(qualityOf).sort((a, b) => qualityOf(b) - qualityOf(a))[0]
  }

  override initWidget(): void {
    const { getActivityShowTimeStart, getActivityShowTimeEnded } = zqx.DataMgr.getDataInst('Active')
    const end = getActivityShowTimeEnded(HUNT)
    const dates = this.part('dates', TimeLeft)
    if (zqx.CodeBase.getServTime() >= end) dates.say(1002067)
    else dates.dates(getActivityShowTimeStart(HUNT), end)
    this.write('rtDes', `${text(1001422)}:  ${text(1003005)}`)

    const { finest } = this
    if (!finest) return
    const stage = this.part('stage', Stage)
    this.shown('stage', true)
    stage.showLand(`${globals.ResNetPath}other/bg_hdsl_bj`)
    stage.show(finest, { grade: Config('card')?.[finest]?.assess })
  }

  didClickInfo(): void {
    const id = this.finest
    if (id) openSpecies(id)
  }

  didGoHuntingView(): void {
    if (!this.finest) return
    const costId = ticketOf(EVENT_GROUND)
    zqx.CodeBase.openDesignatedUI(CATCH_WAY, { item: this.ground, costId, isActivity: true })
  }
}
