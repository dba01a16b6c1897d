import type { RewardList, TextColumn } from '../columns'

/** A giant skill book at one of its levels. */
export interface GiantBookRow extends TextColumn<'name'> {
  itemid: number
  lv: number
  /** 1 for the books that the giant form lists. */
  type: number
  /** Its moves; the first is its face. */
  skill: number[]
  skillicon: string
  /** What leads to the next level. */
  cost: RewardList
}
