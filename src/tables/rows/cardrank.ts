import type { Bonus, RewardList } from '../columns'

/** A step of a creature's rank. */
export interface RankRow {
  ranklv: number
  /** Injections that lead to the step. */
  exp: number
  attributes?: Bonus[]
  /** Set on the step that raises the rank. */
  change?: number
  /** By how much the rank raises the cap of effort values. */
  strive?: number
  /** What it takes to raise the rank: least awakening, costs and copies of the creature. */
  awakening?: number
  consumes?: RewardList
  samename?: number
  /** What an injection takes: least level, costs, and the quality of the creature that goes in. */
  lv?: number
  lighten?: RewardList
  inject?: number | string
  /** An injection's chance, in 1/100 %. */
  successrate?: number
  /** The values for the texts about a breakthrough. */
  qmd?: number
  shdj?: number
  nlz?: number
  qxjnms?: number | string
  js?: number
}
