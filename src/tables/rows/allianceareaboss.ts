/** Bosses of the guild's wilds. */
export interface GuildBossRow {
  card: number
  hp: number
  /** What is recommended against it. */
  power: number
}
