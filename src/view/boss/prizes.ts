import { Config } from '../../tables'

/** Whose prizes the preview shows. */
export const Prizes = { worldBoss: 1, crossServerBoss: 2 } as const

/** What a row of `crossbossrwd` is paid for. */
export const PaidFor = { rank: 1, fights: 2 } as const

export const crossBossRewards = (paidFor: number) =>
  Object.values(Config('crossbossrwd') ?? {}).filter(({ type }) => type === paidFor)
