/*
 * Stands the veins of the visited mine on the map, none if that mine lies in another scene, and on
 * request a portal at the scene's `bornpoint`.
 */
import { registerClass } from '#engine'
import { zqx } from '../zqx'
import { placedVeins } from './mine_veins'
import { normal_city } from './normal_city'

/** A mine, with its veins and the way out. */
export class mine_map extends normal_city {
  override addMonsters(): void {
    for (const vein of placedVeins(this.sceneId))
      zqx.EntityMgr.createMinePortal(vein, this.placeAt(vein.pos, true))
  }

  addPortalAni(): void {
    const cell = this.mapConf?.bornpoint
    if (cell) zqx.EntityMgr.createCommonChallengePortal(cell, this.placeAt(cell))
  }
}

registerClass(mine_map)
