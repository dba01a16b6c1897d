import type { Cell, RewardList, TextColumn } from '../columns'

/** A scene. */
export interface MapRow extends TextColumn<'name'> {
  id: number
  /** Its kind, which chooses the map's class. */
  group: number
  mapType?: number
  /** Rows of `sound`. */
  music?: number[]
  /** Where one arrives. */
  bornpoint: Cell
  /** Where map events, moles and the like stand, from number 1. */
  point?: readonly Cell[]
  /** Files of the map and of its picture. */
  res: string
  pic: string
  /** Backdrop of the fights there. */
  ground?: string
  /** Its picture among those of the maps. */
  icon?: string
  /** Of a field: the stage of the campaign that opens it, and the one that brings its reward. */
  opentype?: StageKey
  rewardkey?: StageKey
  /** What can be taken there once. */
  reward?: RewardList
  /** What may be found there. */
  rewardshow?: RewardList
  rewardshow2?: RewardList
}

export type StageKey = [kind: number, stage: number]
