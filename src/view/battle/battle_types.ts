/** The kinds of battle that the client treats in a way of their own. */
export const BattleType = {
  /** Against another player: at speed 1, every turn against the clock. */
  spar: 6,
  ladder: 8,
  worldBoss: 10,
  masterLadder: 16,
  guardian: 22,
  guardianMole: 23,
  /** Never on auto, but always at the chosen speed. */
  byHand: 24,
  /** Only the damage counts: it has no result screen. */
  damageOnly: 26,
  tutorial: 28,
  /** The whole other side is the boss. */
  crossServerBoss: 30,
  guildHall: 31,
} as const

export const isLadder = (type: number) => type === BattleType.ladder || type === BattleType.masterLadder
