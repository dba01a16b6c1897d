import type { Vec2 } from '../geometry'
import { Patch } from '../picture/patch'
import type { Texture } from '../picture/texture'
import { Visual } from '../picture/visual'
import { Change } from '../scene/changes'
import { tilePatches } from './tile-patches'
import { TileSheet } from './tile-sheet'
import type { MapLayer, TileMapData } from './tmx'

/** Shows a tile map. Its node becomes as big as the map. */
export class TileMap extends Visual {
  #map: TileMapData | undefined
  #sheets: readonly TileSheet[] = []

  get map(): TileMapData | undefined {
    return this.#map
  }

  /** The pictures are those of the map's tile sets, in their order; tiles of a set without one are not seen. */
  show(map: TileMapData, pictures: readonly (Texture | undefined)[]): void {
    this.#map = map
    this.#sheets = map.tileSets.flatMap((set, i) => {
      const picture = pictures[i]
      return picture ? [new TileSheet(set, picture)] : []
    })
    this.node.size = map.size
    this.node.mark(Change.paint)
  }

  /** Does nothing for a layer that the map does not have. */
  showLayer(name: string, visible: boolean): void {
    const layer = this.#map?.layer(name)
    if (!layer) return
    layer.visible = visible
    this.node.mark(Change.paint)
  }

  override paint(): readonly Patch[] {
    return (
      this.#map?.layers.filter((layer) => layer.visible).flatMap((layer) => this.#paintLayer(layer)) ?? []
    )
  }

  #paintLayer(layer: MapLayer): Patch[] {
    const { box, color } = this.node
    const corner = { x: box.x + layer.shift.x, y: box.y + box.height + layer.shift.y }
    const patches = layer.tiles
      ? tilePatches(layer.tiles, this.#map!, this.#sheets, corner)
      : picturePatches(layer.texture, corner)
    for (const patch of patches) {
      patch.color = color
      patch.opacity = layer.opacity
    }
    return patches
  }
}

function picturePatches(texture: Texture | undefined, { x, y }: Vec2): Patch[] {
  if (!texture) return []
  const { width, height } = texture
  const patch = Patch.grid(
    [{ from: x, to: x + width, first: 0, last: width }],
    [{ from: y, to: y - height, first: 0, last: height }],
  )
  patch.texture = texture
  return [patch]
}
