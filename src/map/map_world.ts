import { registerClass } from '#engine'
import { Config } from '../tables'
import { zqx } from '../zqx'
import { map_static } from './map_static'
import type { MapThing } from './map_things'

declare module '../tables' {
  interface Tables {
    nest: NestRow
  }
}

export interface NestRow {
  id: number
  type?: number
  /** Map pixels; some nests lie on no map. */
  place?: [x: number, y: number]
}

/** The map of the nest sites. */
export class map_world extends map_static {
  addHoles(): void {
    for (const nest of Object.values(Config('nest') ?? {})) {
      if (nest.type === this.sceneType) this.addBuildSync(nest)
    }
  }

  addBuildSync(nest: NestRow): void {
    const [x, y] = nest.place ?? []
    if (x === undefined || y === undefined) return
    zqx.EntityMgr.createZelmoraNest(nest, (entity: MapThing) =>
      this.receive(entity, () => {
        this.addOtherObject(entity, { x, y }, nest.id)
        this._npcs.set(nest.id, entity)
      }),
    )
  }
}

registerClass(map_world)
