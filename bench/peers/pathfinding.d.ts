/** The part of the package that `path.ts` compares with; it brings no types of its own. */
declare module 'pathfinding' {
  export class Grid {
    constructor(matrix: readonly (readonly number[])[])
    /** A search writes into its grid, so each needs a copy. */
    clone(): Grid
  }
  export class BestFirstFinder {
    findPath(startX: number, startY: number, goalX: number, goalY: number, grid: Grid): [number, number][]
  }
}
