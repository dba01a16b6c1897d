import { isMe, roleData } from '../../mgrs/code_base/role'
import { spoken, text } from '../../mgrs/code_base/say'
import type { Held } from '../../newReducer'
import { type Contest, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { FINALISTS } from './finals'

declare module '../../newStore' {
  interface DesignEvents {
    /** The league turns to that panel. */
    union_btnTitle: { index: number }
    /** The front panel has the contest's data. */
    union_competitionData: Held<Partial<Contest.MsgContestDataRsp>>
    /** The division that the finals' panels show. */
    union_jy_selectClass: { type: number }
    /** Heads take no tap for a second. */
    union_synTime: undefined
    /** The sign-up shows that battle team. */
    union_tips_btnTitle: { index: number }
  }
}

export const DIVISIONS = [0, 1, 2]
/** As `lenguerank` and a power sync count them. */
export const [PRELIMINARIES, FINALS] = [1, 2]

export const [NO_BRACKET, NO_CHAMPION] = [1003793, 1003779]
export const [SYNC, SYNCED, NO_SYNC_NOW] = [1003777, 1003734, 1003618]
const FIRST_DIVISION = 1003721
const [CHAMPION, NO_PLACING] = [1003742, 1001049]
/** The texts end with the top 32. */
const LAST_NAMED = 6

export const contest = () => zqx.NewStore.getData('ContestData')
/** Before its first league a server may have no divisions. */
export const hasContest = () => contest().signUp !== undefined
export const askContest = () => zqx.Net.request(Proto_MAP.Contest.MsgContestDataReq)

export const divisionAt = (index: number): Contest.Division | undefined => contest().stage?.[index]
export const entrantsOf = (index: number) => divisionAt(index)?.nomal?.list ?? []
export const finalistsOf = (index: number) => divisionAt(index)?.elite?.list ?? []
export const finalsRecordsOf = (index: number) => divisionAt(index)?.eliteHis ?? []
export const hasEntrants = (index: number) => entrantsOf(index).length > 0
export const hasFinalists = (index: number) => finalistsOf(index).length >= FINALISTS

export const ownDivision = () => Math.max(1, roleData().trainerlv ?? 1) - 1
export const isOwn = (entrant: { roleId?: number | undefined } | undefined) => isMe(entrant?.roleId)

/** The player's own if it fits, else the first that does. */
export const nearestDivision = (fits: (index: number) => boolean) =>
  [ownDivision(), ...DIVISIONS].find(fits) ?? ownDivision()

export const divisionName = (index: number) => text(FIRST_DIVISION + index)

/** "Champion" for level 1, "Runner-up", "Top 4" … */
export function placing(level = 0): string {
  if (level < 1) return text(NO_PLACING)
  if (level <= LAST_NAMED) return text(CHAMPION - level + 1)
  const field = 2 ** (level - 1)
  return spoken([`${field}强`, `Top ${field}`, `${field}강`])
}

/** The server time from which the power may be synced again. */
export const nextSync = (round: number) => contest().syncDelay?.[round - 1] ?? 0

export const prizesOf = (round: number, division: number) =>
  Object.values(Config('lenguerank') ?? {}).filter(
    ({ type, trainer }) => type === round && trainer === division + 1,
  )

export const watch = (hisId: number) => zqx.Net.request(Proto_MAP.Battle.MsgWatchHistoryReq, { hisId })

/** Champion and runner-up have a medal; the other placings are shared. */
export const medalOf = (level = 0) => (level === 1 || level === 2 ? level : undefined)
