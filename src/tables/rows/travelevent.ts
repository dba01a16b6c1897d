import type { RewardList, TextColumn } from '../columns'

/** What can happen on a trip. The first row of an area gives it its name. */
export interface TravelEventRow extends TextColumn<'name' | 'event'> {
  id: number
  /** The area, from 1. */
  type: number
  /** The view and the stamp of its postcard. */
  pic1: string
  pic2: string
  battle?: number
  monster?: number
  itemReward?: RewardList
  lossReward?: RewardList
}
