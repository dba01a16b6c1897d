import { BaseComponent } from '../core/component/base_component'
import { pressable } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { zqx } from '../zqx'

export interface PortalRow {
  /** The scene behind it. */
  id: number
  animpath: number
}

export const layout = (
  <node>
    <node name="ndAddAnim" width={100} height={100}>
      <node cover use={pressable('didClickTestC')} />
    </node>
  </node>
)

/** Leads to another scene. */
export class entity_tp extends BaseComponent {
  _mapCp: map_entity | undefined
  private _sceneId = 0

  setData({ id, animpath }: PortalRow): void {
    this._sceneId = id
    this.node.setScale(0.5)
    const ndAddAnim = this.part('ndAddAnim')
    ndAddAnim.setScale(2)
    const portal = zqx.ResMgr.createAnimById(animpath)
    // It can be tapped where it is seen.
    portal.on('size', () => ndAddAnim.setSize(portal.width * portal.scaleX, portal.height * portal.scaleY))
    ndAddAnim.addChild(portal, -1)
  }

  didClickTestC(): void {
    this._mapCp?.moveToByPos(this.node.position, () => zqx.SceneMgr.enterScene(this._sceneId))
  }

  setShow(show: boolean): boolean {
    this.node.active = show
    return true
  }
}
