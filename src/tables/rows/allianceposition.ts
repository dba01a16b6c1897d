/** A position in a guild. */
export interface GuildPositionRow {
  /** How many can hold it. */
  num?: number
}
