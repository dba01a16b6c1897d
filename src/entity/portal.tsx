import type { NodeRecord } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { type Caption, pressable, Txt } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import type { Cell } from '../tables/columns'
import { zqx } from '../zqx'

/** The layout of a `Portal`, its name on the side where nobody comes from. Maps are shown at twice their size. */
export const PortalFace = ({ text, below = false }: { text?: Caption; below?: boolean }): NodeRecord => (
  <node scale={0.5}>
    <node name="ndAddAnim" scale={1.3} />
    <node name="btnPortal" y={50} width={150} height={190} use={pressable('didClickEnterNext')} />
    <Txt name="txtName" text={text} as="mapName" dark y={below ? -28 : 162} />
  </node>
)

const SHIMMER = 10023

/** A way out of a mode's map: a tap walks the trainer there. */
export abstract class Portal extends BaseComponent {
  _mapCp: map_entity | undefined
  protected point: Cell = [0, 0]

  /** The trainer has come, or as near as the ground lets them. */
  protected abstract arrived(): void

  /** A second call takes the animation away. */
  addAni(point: Cell): void {
    this.point = point
    const holder = this.part('ndAddAnim')
    const [playing] = holder.children
    if (playing) playing.destroy()
    else holder.addChild(zqx.ResMgr.createAnimById(SHIMMER))
  }

  /** The point is a cell; a portal whose point is in pixels walks by `moveToByPos`. */
  protected walk(map: map_entity, arrived: () => void): void {
    const [x, y] = this.point
    map.moveTo({ x, y }, arrived)
  }

  didClickEnterNext(): void {
    if (this._mapCp) this.walk(this._mapCp, () => this.arrived())
  }

  setShow(show: boolean): void {
    this.node.active = show
  }
}
