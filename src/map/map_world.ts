/*
 * Puts the nests that fit this map's type onto it and files each entity in `_npcs` under its
 * nest's id.
 */
import { registerClass } from '#engine'
import { Config } from '../tables'
import type { NestRow } from '../tables/rows/nest'
import { zqx } from '../zqx'
import { map_static } from './map_static'

/** The map of the nest sites. */
export class map_world extends map_static {
  addHoles(): void {
    for (const nest of Object.values(Config('nest') ?? {})) {
      // A type of 0 counts as none, so such nests appear where `sceneType` is undefined.
      if ((nest.type || undefined) === this.sceneType) this.addBuildSync(nest)
    }
  }

  addBuildSync(nest: NestRow): void {
    const [x, y] = nest.place ?? []
    // Compared with undefined because 0 is a valid coordinate.
    if (x === undefined || y === undefined) return
    zqx.EntityMgr.createZelmoraNest(nest, (entity) =>
      this.receive(entity, () => {
        this.addOtherObject(entity, { x, y }, nest.id)
        this._npcs.set(nest.id, entity)
      }),
    )
  }
}

registerClass(map_world)
