import { zqx } from '../../../zqx'
import { type Member, Way } from '../guild_facts'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The guild's hall closes. */
    su_closeView: undefined
    /** The guild's open question closes. */
    su_closeView_tips: undefined
    /** The player leaves the guild race. */
    su_closeView_match: undefined
    /** The guild race goes on: its countdown is over, or else the player stays. */
    su_match_startOrStop_game: 'countdown' | undefined
  }
}

export const Asks = { refuseAll: 1, position: 2, leave: 3, declaration: 4 } as const
export const Move = { up: 1, down: 2, out: 3 } as const
export const Raise = { promote: 1, handOver: 2 } as const
export const Leave = { guild: 2, race: 3 } as const

export interface PositionQuestion {
  type: typeof Asks.position
  /** A `Move`. */
  index: number
  /** A `Raise`. */
  btnType?: number
  cfg: Member
  guildData: readonly Member[]
}

export type Question =
  | PositionQuestion
  | { type: typeof Asks.leave; index: number }
  | { type: typeof Asks.refuseAll | typeof Asks.declaration; index?: number }

/** Lets the player confirm; the question itself sends what follows from a yes. */
export const confirmInGuild = (question: Question) =>
  zqx.CodeBase.openDesignatedUI(Way.question, { ...question })
