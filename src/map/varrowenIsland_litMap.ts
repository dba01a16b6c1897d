import { registerClass } from '#engine'
import { isFind, pointsIn } from '../mgrs/code_base/islands'
import { zqx } from '../zqx'
import { map_small } from './map_small'

/** The small map of an island that is explored, with a mark for each monster. */
export class varrowenIsland_litMap extends map_small {
  override addLitUnit(): void {
    for (const placed of pointsIn(this.sceneId))
      if (!isFind(placed.point)) zqx.EntityMgr.createVarroweIslandlitboss(placed, this.placeAt(placed.pos))
  }
}

registerClass(varrowenIsland_litMap)
