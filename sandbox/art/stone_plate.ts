/** Where a stone's badges lie on its map, from the middle; y runs up. */
export const SITES: readonly (readonly [x: number, y: number])[] = [
  [-150, 130],
  [140, 110],
  [-110, -120],
  [160, -130],
]
