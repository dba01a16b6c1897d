/*
 * Marks the beasts of the scene's island on its small map, and makes the marks anew when island
 * data arrives.
 */
import { registerClass } from '#engine'
import { beastsOf, cellOfBeast, islandOfScene } from '../mgrs/code_base/islands'
import { zqx } from '../zqx'
import { Herd } from './herd'
import { map_small } from './map_small'

/** The small map of an island, with a mark for each beast. */
export class map_island_litMap extends map_small {
  private readonly herd = new Herd(this.things)

  override _initEvent(): void {
    this.nowAndAt(this.addLitUnit, 'MsgIslandDataRsp', 'MsgIslandDataUpdate')
  }

  override addLitUnit(): void {
    const island = islandOfScene(this.sceneId)
    const beasts = beastsOf(island?.id)
    // Stands before the early return, so the herd is renewed even when the scene has no island or
    // the map no size yet, and no mark is made.
    this.herd.renew()
    if (!island || !this._mapSize.width) return
    for (const beast of beasts) {
      const place = this.placeAt(cellOfBeast(beast))
      zqx.EntityMgr.createIslanSinglelitboss(beast, island.id, this.herd.admit(place))
    }
  }
}

registerClass(map_island_litMap, 'map _island_litMap')
