import { call, component, fadeIn, fadeOut } from '#engine'
import { ToPageEdges } from '../../core/component/page_edges'
import { Piece, Spinner } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <sprite
      name="ndBg"
      frame="skin/bg-tile"
      tiled
      cover
      opacity={0}
      use={[{ type: 'block' }, component(ToPageEdges)]}
    >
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
/** An answer that takes longer is not waited for: the old map is shown until it comes. */
const PATIENCE = 5

/** Covers the change of scene. The server is asked once nothing of the old map is seen. */
export class loading_map_sys extends view_base {
  private readonly ndBg = this.part('ndBg')
  private sceneId = 0
  private state: 'falls' | 'covers' | 'lifts' = 'falls'

  override initWidget(): void {
    this.fall()
  }

  override onDestroy(): void {
    super.onDestroy()
    zqx.SceneMgr.curtainClosed()
  }

  /** The player wants to go there. */
  setMapData(sceneId: number): void {
    const isNews = this.sceneId !== sceneId
    this.sceneId = sceneId
    if (this.state === 'lifts') this.fall()
    else if (this.state === 'covers' && isNews) this.enter()
  }

  /** A map loads, wanted or not: nothing of that may be seen. */
  cover(sceneId: number): void {
    const isWanted = this.state === 'falls' && this.sceneId > 0 && this.sceneId !== sceneId
    this.ndBg.stopAllActions()
    this.ndBg.opacity = 255
    this.state = 'covers'
    this.wait()
    if (isWanted) this.enter()
    else this.sceneId = sceneId
  }

  /** Nothing is on its way any more. */
  setEndData(): void {
    if (this.state === 'covers') this.lift(FADE)
  }

  private fall(): void {
    this.state = 'falls'
    this.wait()
    this.ndBg.stopAllActions()
    this.ndBg.runAction(
      fadeIn(FADE),
      call(() => this.enter()),
    )
  }

  private wait(): void {
    this.scheduleOnce(this.giveUp, PATIENCE)
  }

  private readonly giveUp = (): void => {
    if (zqx.SceneMgr.hasMap) this.close()
    else this.wait()
  }

  private enter(): void {
    if (zqx.SceneMgr.isIn(this.sceneId)) return this.lift(SHORT_FADE)
    this.state = 'covers'
    zqx.SceneMgr._enterScene(this.sceneId)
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
