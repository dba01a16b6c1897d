/** The creatures on a plot of the secret land. */
export interface SecretMonsterRow {
  /** Who is seen there. */
  bosscard: number
  monstercard: readonly number[]
}
