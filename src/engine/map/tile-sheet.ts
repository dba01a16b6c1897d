import type { Rect } from '../geometry'
import type { Texture } from '../picture/texture'
import type { TileSet } from './tmx'

/** The picture of a tile set, and where its tiles lie in it. */
export class TileSheet {
  private readonly columns: number
  private readonly count: number
  /** Image pixels for one pixel of the file's measures. */
  private readonly density: number

  constructor(
    readonly set: TileSet,
    readonly texture: Texture,
  ) {
    const { tileWidth, tileHeight, spacing, margin } = set
    const width = set.width || texture.width
    const height = set.height || texture.height
    this.columns = Math.floor((width - 2 * margin + spacing) / (tileWidth + spacing))
    this.count = this.columns * Math.floor((height - 2 * margin + spacing) / (tileHeight + spacing))
    this.density = texture.width / width
  }

  /** `tile` is its number in the map. */
  holds(tile: number): boolean {
    return tile >= this.set.first && tile < this.set.first + this.count
  }

  /** So many tiles, from this one to the right, touch each other in the picture as they do in cells of that width. */
  neighbours(tile: number, cellWidth: number): number {
    const { spacing, tileWidth, first } = this.set
    return spacing || tileWidth !== cellWidth ? 1 : this.columns - ((tile - first) % this.columns)
  }

  /** Some neighbours, in pixels from the image's top left. */
  cut(tile: number, count: number): Rect {
    const { columns, density, set } = this
    const index = tile - set.first
    // A tile on its own loses half a pixel all round, or the edges of others in the picture would shine through.
    const lost = count === 1 ? 0.5 : 0
    return {
      x: (set.margin + (index % columns) * (set.tileWidth + set.spacing)) * density + lost,
      y: (set.margin + Math.floor(index / columns) * (set.tileHeight + set.spacing)) * density + lost,
      width: set.tileWidth * count * density - 2 * lost,
      height: set.tileHeight * density - 2 * lost,
    }
  }
}
