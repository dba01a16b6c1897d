import { registerClass, type Vec2 } from '#engine'
import { zqx } from '../zqx'
import { map_entity } from './map_entity'
import { placedVeins } from './mine_veins'

const LARGE = 'single_litmap_sys'

/** The small map of a mine, in the corner or enlarged. */
export class mine_litmap extends map_entity {
  override addLitUnit(): void {
    for (const vein of placedVeins(this.sceneId))
      zqx.EntityMgr.createLittleMapMinePortal(vein, this.placeAt(vein.pos))
  }

  addBigUnit(): void {
    for (const vein of placedVeins(this.sceneId))
      zqx.EntityMgr.createLittleMinePortal(vein, this.placeAt(vein.pos))
  }

  override didClickMap(point: Vec2): void {
    const large = zqx.ViewMgr.getUIByName(LARGE)?.getComponent(LARGE)
    if (large && 'setClickPos' in large && typeof large.setClickPos === 'function') large.setClickPos(point)
  }
}

registerClass(mine_litmap)
