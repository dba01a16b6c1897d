import { globals } from '../../global'
import { robotName } from '../../mgrs/code_base/opponents'
import { text } from '../../mgrs/code_base/say'
import type { Brannocks } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const TRIAL_TEAM = 2
/** The three teams, from 0. */
export const TRIAL_TEAMS = [0, 1, 2]

const SEASON_ROWS = [7, 8, 9] as const
const DAY = 86_400
const MIRROR = 1003070

export const trialRecord = () => zqx.NewStore.getData('brannockInfo')

/** Seconds until the season ends, on the day after its last weekday; 0 when it is over. */
export function seasonLeft(): number {
  const { getActOpenData, getCurDayAndSecond } = zqx.CodeBase
  if (!SEASON_ROWS.some((row) => getActOpenData(row))) return 0
  const [, week, finale] = SEASON_ROWS.map((row) => Config('limitedtimeactive')?.[row])
  const { day, second } = getCurDayAndSecond()
  const lastDay = week?.opendays.at(-1) ?? 0
  const days = day === 0 || lastDay < day ? 0 : lastDay - day + 1
  return Math.max(0, days * DAY - second + Number(finale?.startTime[0]?.endl ?? 0))
}

/** What the season's reward depends on. */
export interface Standing {
  status: number
  rank: number | undefined
  /** Below 0 when nothing is left of the last season. */
  lastRank: number
  /** The season is over. */
  isCan: boolean
}

export function ownStanding(): Standing {
  const { status = 0, lastRank = -1, self } = trialRecord()
  return { status, rank: self?.rank, lastRank, isCan: !seasonLeft() }
}

export function seasonRewardDue(): boolean {
  const { lastRank, status, isCan } = ownStanding()
  return zqx.DataMgr.getDataInst('Spirit').getBrannockRankRedPointFunc(lastRank, status, isCan)
}

export const taskRewardDue = () =>
  zqx.DataMgr.getDataInst('Spirit').getBrannockTaskRedPointFunc(trialRecord().taskList ?? [])

export const tierOf = (dan = 0) => Config('brannockrank')?.[dan]
export const tierPath = (picture: string | undefined) => picture && `${globals.ResNetPath}brannock/${picture}`
export const emblemOf = (dan?: number) => tierPath(tierOf(dan)?.icon)

/** The player's own copy as such, and a robot by its row. */
export function foeName({ roleId, name, robotPoolId }: Brannocks.Fighter, ownId: number | undefined): string {
  if (roleId === ownId) return text(MIRROR)
  return robotPoolId ? robotName(robotPoolId) : name
}
