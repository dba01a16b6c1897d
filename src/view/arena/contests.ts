import { perLogin } from '../../lib/per_login'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** The place of the opponent, 1 to 3. */
    arena_ladder_battle: number
    arena_challenge_battle: number
    /** Both from 1. */
    arena_master_battle: { pos: number; series: number }
  }
}

/** The count groups of the day's challenges. */
export const Attempts = { ladder: 36, duel: 37, master: 38 } as const

/** The team that fights on the ladder, from 0. */
export const ladder = perLogin(() => ({ team: 0 }))

export const DUEL_TEAM = 6
export const MASTER_TEAM = 7
export const LINEUP = 1002630
const POWER = 1001496

export const duelTeam = () => zqx.CodeBase.getTeamFunc(DUEL_TEAM, 0) ?? []

/** Series count from 0 here, and from 1 for the server. */
export const seriesTeam = (series: number) => zqx.CodeBase.getTeamFunc(MASTER_TEAM, series) ?? []

export const powerText = (power = 0) => text(POWER, zqx.CodeBase.formatNumToBig(power, 0))
