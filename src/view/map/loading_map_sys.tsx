import { call, fadeIn, fadeOut } from '#engine'
import { Piece, Spinner } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <sprite name="ndBg" frame="skin/bg-tile" tiled cover opacity={0} use={{ type: 'block' }}>
      <Piece is="bg-shade" cover />
      <Piece is="glow" scale={2.4} />
      <Piece is="icon-map" width={128} height={128} y={20} />
      <Spinner y={-120} />
    </sprite>
  </node>
)

const FADE = 0.6
/** When the scene is already there. */
const SHORT_FADE = 0.3
/** It never stays longer than this. */
const PATIENCE = 5

/** Covers the change of scene. The server is asked once nothing of the old map is seen. */
export class loading_map_sys extends view_base {
  private readonly ndBg = this.part('ndBg')
  private sceneId = 0
  /** The server is still to be asked for it. */
  private wanted = false
  private state: 'falls' | 'covers' | 'lifts' = 'falls'
  private ready = false

  override initWidget(): void {
    this.fall()
  }

  override onDestroy(): void {
    super.onDestroy()
    zqx.SceneMgr.curtainClosed()
  }

  /** A later scene has to wait until the one on its way has come. */
  setMapData(sceneId: number): void {
    this.sceneId = sceneId
    this.wanted = true
    if (this.state === 'lifts') this.fall()
  }

  /** The new map is filled. */
  setEndData(): void {
    if (this.state === 'covers' && this.wanted) return this.enter()
    this.ready = true
    if (this.state === 'covers') this.lift(FADE)
  }

  private fall(): void {
    this.state = 'falls'
    this.ready = false
    this.scheduleOnce(this.giveUp, PATIENCE)
    this.ndBg.stopAllActions()
    this.ndBg.runAction(
      fadeIn(FADE),
      call(() => this.enter()),
    )
  }

  private readonly giveUp = (): void => this.close()

  private enter(): void {
    this.wanted = false
    if (zqx.SceneMgr.getCurMapId() === this.sceneId) return this.lift(SHORT_FADE)
    this.state = 'covers'
    zqx.SceneMgr._enterScene(this.sceneId)
    if (this.ready) this.lift(FADE)
  }

  private lift(seconds: number): void {
    this.state = 'lifts'
    this.ndBg.stopAllActions()
    this.ndBg.runAction(
      fadeOut(seconds),
      call(() => this.close()),
    )
  }
}
