import type { Vec2 } from '#engine'
import { zqx } from '../zqx'
import { map_entity } from './map_entity'

/** The base of a scene's small map, in the corner or enlarged. Nobody walks on it: a tap goes to the large map's view. */
export class map_small extends map_entity {
  override didClickMap(point: Vec2): void {
    zqx.ViewMgr.getUIJsByName('single_litmap_sys')?.setClickPos(point)
  }
}
