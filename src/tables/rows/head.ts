import type { RewardList, TextColumn } from '../columns'

/** The portraits of trainers. */
export interface PortraitRow extends TextColumn<'name' | 'getway'> {
  id: number
  icon: string
  /** 0 or none for everybody. */
  gender?: number
  /** What it costs to have it. */
  consume?: RewardList
}
