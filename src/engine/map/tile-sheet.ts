import type { Rect, Size } from '../geometry'
import type { Insets } from '../picture/sprite-frame'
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

  /** What touches this tile on that side in the picture, as it would in cells of that size; 0 for nothing. */
  beside(tile: number, columns: number, rows: number, cell: Size): number {
    const { spacing, tileWidth, tileHeight, first } = this.set
    const column = ((tile - first) % this.columns) + columns
    const next = tile + columns + rows * this.columns
    const touch = !spacing && (columns ? tileWidth === cell.width : tileHeight === cell.height)
    return touch && column >= 0 && column < this.columns && this.holds(tile) && this.holds(next) ? next : 0
  }

  /** So many tiles from this one to the right, in pixels from the image's top left, less what is lost at the edges. */
  cut(tile: number, count: number, lost: Insets): Rect {
    const { columns, density, set } = this
    const index = tile - set.first
    return {
      x: (set.margin + (index % columns) * (set.tileWidth + set.spacing)) * density + lost.l,
      y: (set.margin + Math.floor(index / columns) * (set.tileHeight + set.spacing)) * density + lost.t,
      width: set.tileWidth * count * density - lost.l - lost.r,
      height: set.tileHeight * density - lost.t - lost.b,
    }
  }
}
