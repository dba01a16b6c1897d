/** What the places of the assist team give. */
export interface SpiritHelpRow {
  condition?: Help[]
}

/** What a creature must have, and what share of its attribute it then gives, in ten-thousandths. */
export type Help = [kind: number, threshold: number, attribute: number, rate: number]
