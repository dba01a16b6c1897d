import type { Bonus, TextColumn } from '../columns'

/** What the slots of the assist team give; `open` is what a locked one says. */
export interface SpiritHelpRow extends TextColumn<'name'>, TextColumn<'open'> {
  /** The first is the slot's best share. */
  attribute?: Bonus[]
  condition?: Help[]
}

/** What a creature must have, and what share of its attribute it then gives, in ten-thousandths. */
export type Help = [kind: number, threshold: number, attribute: number, rate: number, perTenThousand?: number]
