/*
 * Shows the shared beasts of the island that belongs to this scene, and builds them anew from the
 * current data when island messages arrive.
 */
import { registerClass } from '#engine'
import { beastsOf, cellOfBeast, islandOfScene } from '../mgrs/code_base/islands'
import type { Island } from '../protocol'
import { zqx } from '../zqx'
import { Herd } from './herd'
import { normal_city } from './normal_city'

/** An island with the beasts that all players share. */
export class map_island extends normal_city {
  private readonly herd = new Herd(this.things)

  override _initEvent(): void {
    super._initEvent()
    this.nowAndAt(this.addMonsters, 'MsgIslandDataRsp', 'MsgIslandDataUpdate')
  }

  override addMainRoleFinish(): void {
    zqx.ViewMgr.getUIJsByName('beastIsland_battle_sys')?.enterSceneFinish(this.sceneId)
  }

  override addMonsters(): void {
    const island = islandOfScene(this.sceneId)
    const beasts = beastsOf(island?.id)
    this.herd.renew()
    // Cells become points by way of the map's height, so nothing is made before the map has a
    // size: with height 0, row 3 would lie below the map.
    if (island && this._mapSize.width) for (const beast of beasts) this.addMonsterSync(beast, island.id)
  }

  private addMonsterSync(beast: Island.BeastData, islandId: number): void {
    const place = this.placeAt(cellOfBeast(beast), true)
    zqx.EntityMgr.createIslandMonster(beast, islandId, this.herd.admit(place))
  }
}

registerClass(map_island)
