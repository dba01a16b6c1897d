import { BaseComponent } from '../../../core/component/base_component'
import { getSignPath, getTitlePath } from '../../../core/component/picture_paths'
import { Banner, Panel, Piece, Plinth, pressable, Rich, Txt } from '../../../core/kit'
import { opponentName } from '../../../mgrs/code_base/opponents'
import { text } from '../../../mgrs/code_base/say'
import type { ZuvoArena } from '../../../protocol'
import { zqx } from '../../../zqx'
import { powerText } from '../contests'
import { elementName, masterTitle, washOf } from './series'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The master of a series, from 0, speaks; or all fall silent. */
    arena_master_talk: { isShow: boolean; id: number }
  }
}

const LINE = { height: 30, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={222} height={352} use={pressable('didClick')}>
    <Piece is="card" cover />
    <Banner name="banner" top={0} height={272} rays={false} />
    <Plinth name="plinth" size={188} y={-50} />
    <sprite name="spTitle" width={130} height={52} y={130} />
    <Piece is="pill" centerX={0} bottom={76} width={206} height={44}>
      <sprite name="spElement" width={40} height={40} left={2} centerY={1} />
      <Txt name="txtTitle" as="mapName" dark right={14} top={6} width={146} {...LINE} />
    </Piece>
    <Txt name="txtName" as="label" centerX={0} bottom={43} width={198} {...LINE} />
    <Txt name="txtPower" as="mapName" role="note" centerX={0} bottom={15} width={198} {...LINE} />
    <Panel
      name="ndTalk"
      is="bubble"
      centerX={0}
      top={0}
      padding={{ left: 16, right: 16, top: 12, bottom: 34 }}
      hidden
    >
      <Rich name="rtTalk" as="chat" maxWidth={186} />
    </Panel>
  </node>
)

const BOAST = 1003550

/** The master of a series; a tap leads into the series. */
export class arena_master_unit extends BaseComponent {
  private series = 0

  override initWidget(): void {
    this.addStateLister(({ isShow, id }) => {
      const talks = isShow && id === this.series
      this.shown('ndTalk', talks)
      // The bubble would cover the title that the master wears.
      this.shown('spTitle', !talks)
    }, 'arena_master_talk')
  }

  initData(series: number, master: ZuvoArena.MasterData): void {
    this.series = series
    this.part('banner', Banner).show({ wash: washOf(series) })
    this.part('plinth', Plinth).showTrainer(master)
    this.picture('spElement', getSignPath(series + 1))
    this.picture('spTitle', getTitlePath(master.title))
    this.write('txtTitle', masterTitle(series))
    this.write('txtName', opponentName(master))
    this.write('txtPower', powerText(master.power))
    this.write('rtTalk', text(BOAST, elementName(series)))
    this.shown('ndTalk', false)
  }

  didClick(): void {
    zqx.ViewMgr.showUI('arena_challengeMaster_sys', null, 0, this.series)
  }
}
