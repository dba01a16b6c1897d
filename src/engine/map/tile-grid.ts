/** The upper bits of a cell tell how its tile is turned; the rest is the tile's number in the map. */
export const Turned = {
  horizontally: 0x80000000,
  vertically: 0x40000000,
  /** Mirrored along the line from the top left to the bottom right, before the other two. */
  diagonally: 0x20000000,
} as const

const NUMBER = 0x0fffffff

/** The tiles of a layer. Rows count from the top. */
export class TileGrid {
  constructor(
    readonly width: number,
    readonly height: number,
    private readonly cells: Uint32Array,
  ) {}

  /** The tile's number in the map with the bits of `Turned`; 0 for an empty cell and outside the grid. */
  cell(x: number, y: number): number {
    if (x < 0 || y < 0 || x >= this.width || y >= this.height) return 0
    return this.cells[y * this.width + x] ?? 0
  }

  /** The tile's number in the map; 0 for none. */
  tile(x: number, y: number): number {
    return this.cell(x, y) & NUMBER
  }

  holdsTile(x: number, y: number): boolean {
    return this.tile(x, y) !== 0
  }
}
