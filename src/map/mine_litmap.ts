import { registerClass } from '#engine'
import { zqx } from '../zqx'
import { map_small } from './map_small'
import { placedVeins } from './mine_veins'

/** The small map of a mine, in the corner or enlarged. */
export class mine_litmap extends map_small {
  override addLitUnit(): void {
    for (const vein of placedVeins(this.sceneId))
      zqx.EntityMgr.createLittleMapMinePortal(vein, this.placeAt(vein.pos))
  }

  override addBigUnit(): void {
    for (const vein of placedVeins(this.sceneId))
      zqx.EntityMgr.createLittleMinePortal(vein, this.placeAt(vein.pos))
  }
}

registerClass(mine_litmap)
