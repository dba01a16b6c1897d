import type { Bonus, RewardList, TextColumn } from '../columns'

/** A level of a badge on the stone plate. */
export interface BadgeLevelRow extends Partial<TextColumn<'name'>> {
  itemid: number
  level: number
  icon?: string
  /** On the stone's map, from its middle. */
  coordinate?: readonly [x: number, y: number]
  /** What the next level costs. */
  material?: RewardList
  /** Places in the formation that it strengthens. */
  located?: number[]
  /** Those that the player is told of. */
  position?: number[]
  attr?: Bonus[]
}
