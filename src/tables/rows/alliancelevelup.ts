/** A level of a guild. */
export interface GuildLevelRow {
  /** The most members. */
  limit: number
  /** Its emblem. */
  icon: string
  /** The guild's whole contribution at which the level ends. */
  consumeAllianceExp: number
}
