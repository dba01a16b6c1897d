import type { RewardList } from '../columns'

/** The kinds of box on a floor of the zodiac trial. */
export interface FloorBoxRow {
  id: number
  /** Openings a floor. */
  num: number
  /** By the openings made; the last entry of each is the price in diamonds. */
  consume: RewardList[]
  vip: number
}
