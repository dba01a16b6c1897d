import type { MapFiles, MapLoaded } from './map_base'
import { map_entity } from './map_entity'

/** A map that belongs to no scene and lies in a view. */
export class map_static extends map_entity {
  override _initEvent(): void {}

  loadMap(files: MapFiles, done: MapLoaded): void {
    this.setMap(files, done)
  }
}
