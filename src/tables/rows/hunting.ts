/** A hunting ground; its id is 101 times its number. */
export interface HuntingRow {
  /** A kind (0 level, 1 VIP level, 2 never) and its value; open when empty. */
  unlock?: number[]
  /** Rows of `consume`: the tickets of a reroll, and the diamonds that can stand in for them. */
  consume: number[]
  /** The balls. */
  itemid: number[]
}
