import type { TextColumn } from '../columns'

/** The tiers of the brannock trial; `icon` is the emblem and `text` the picture of the name. */
export interface TrialTierRow extends TextColumn<'name'> {
  id: number
  icon: string
  text: string
}
