import type { Cell, RewardEntry, TextColumn } from '../columns'

/** Areas of the guild's wilds. */
export interface GuildAreaRow extends TextColumn<'name'> {
  id: number
  icon: string
  quality: number
  /** The guild level that it takes. */
  unlock?: number
  /** Of its entrance. */
  location: Cell
  /** Rows of `allianceareaboss`, in the order of their fights. */
  boss: number[]
  rewardshow: RewardEntry[]
}
