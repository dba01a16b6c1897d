import { Component, registerClass, type Vec2 } from '#engine'
import { type Grid, PathSearch } from './path_search'

/** Whether one walks over corners. */
export const AStarType = { FOUR_DIRECTION: 0, EIGHT_DIRECTION: 1 } as const

/** Finds the ways of all walkers; a part of the map layer. */
export class AStar extends Component {
  AStarType: number = AStarType.FOUR_DIRECTION
  private search: PathSearch | undefined

  /** The cells to walk, the goal last; none when it cannot be reached, nothing without a grid. */
  getPath(start: Vec2, goal: Vec2, grid?: Grid, ignoreBlocks = false): Vec2[] | undefined {
    if (!grid?.[0]?.length) {
      console.error('astar need block!')
      return undefined
    }
    if (start.x === goal.x && start.y === goal.y) return [{ ...goal }]
    this.search ??= new PathSearch(this.AStarType === AStarType.EIGHT_DIRECTION)
    return this.search.path(start, goal, grid, ignoreBlocks)
  }
}

registerClass(AStar)
