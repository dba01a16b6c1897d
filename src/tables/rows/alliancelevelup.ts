/** Guild levels, at 100 + level. */
export interface GuildLevelRow {
  limit: number
}
