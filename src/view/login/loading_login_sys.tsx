import { component, Label, ProgressBar, Sprite } from '#engine'
import { settings } from '../../config'
import { ToPageEdges } from '../../core/component/page_edges'
import { Bar, Piece, Rich, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { PlatformPictures } from './platform_pictures'

const WIDTH = 600

export const layout = (
  <node cover fields={{ winFull: true }}>
    <sprite cover frame="skin/bg-tile" tiled use={component(ToPageEdges)} />
    <sprite name="bg" />
    <sprite name="bgLogo" centerX={0} top={110} />
    <column centerX={0} bottom={40} gap={14}>
      <Rich name="txtTips3" as="rowTitle" dark />
      <column name="ndProgress">
        <Bar name="bar" width={WIDTH}>
          <Piece name="loginBar" is="star-gold" />
          <row y={1} gap={10}>
            <Txt name="mapNameLabel" as="barNumber" dark />
            <Txt name="txtPercent" as="barNumber" dark />
          </row>
        </Bar>
      </column>
      <Txt name="txtTips" as="note" dark />
      <Txt name="txtRuleContent" as="version" role="note" dark />
    </column>
  </node>
)

/** Seconds until the bar is full, whatever the loading does. */
const DURATION = 2
/** Seconds between two lines in the log about what is missing. */
const COMPLAINT = 5

/** Covers the way from the accepted choice of a server to the first scene. */
export class loading_login_sys extends view_base {
  private readonly bar = this.part('bar', ProgressBar)
  private readonly loginBar = this.part('loginBar')
  private readonly txtPercent = this.part('txtPercent', Label)

  override initWidget(): void {
    const { getErrTxt } = zqx.CodeBase
    this.write('mapNameLabel', getErrTxt(37016))
    this.write('txtTips', getErrTxt(37015))
    this.write('txtRuleContent', getErrTxt(37002))
    this.write('txtTips3', getErrTxt(37035))
    this.shown('ndProgress', !settings.HideLoginProgress)
    this.schedule(() => this.complain(), COMPLAINT)
    new PlatformPictures(this, this.part('bgLogo', Sprite), this.part('bg', Sprite), 'loading').show()
  }

  private complain(): void {
    // Hidden, it waits for the player, who makes a trainer.
    if (this.node.activeInHierarchy) console.warn('The way into the game waits for', zqx.Game.awaited())
  }

  override update(dt: number): void {
    if (this.bar.progress === 1) return
    this.bar.progress += dt / DURATION
    this.loginBar.x = (this.bar.progress - 0.5) * WIDTH
    this.txtPercent.string = `${Math.floor(this.bar.progress * 100)}%`
  }
}
