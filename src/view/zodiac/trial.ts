import type { Vec2 } from '#engine'
import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import type { Zodiac } from '../../protocol'
import { Config } from '../../tables'
import type { FloorRow } from '../../tables/rows/zodiac'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** These creatures are to fight the current floor. */
    clickZodiacBattle: { list: readonly number[] }
    zodiac_game_win: undefined
    /** The path from this floor to the next lights up. */
    zodiac_line_show: { id: number; isPass: boolean }
  }
}

/** A floor as its cell and the windows that open from it know it; all share the trial's record. */
export interface Floor {
  pos: Vec2
  cfg: FloorRow
  zodiac: Zodiac.TrialData
  /** Of the next floor. */
  lastPos?: Vec2 | undefined
}

export const TRIAL_TEAM = { teamType: 4, index: 1 }
export const LAST_FLOOR = 12
/** Health is told in parts of this. */
export const FULL = 10_000

export const floorRows = () => Object.values(Config('zodiac') ?? {})
export const floorName = (row: FloorRow) => zqx.CodeBase.getConfigRealStr(row, 'name')
export const trialTeam = () => zqx.CodeBase.getTeamFunc(TRIAL_TEAM.teamType, 0) ?? []

export function healthOf({ stock }: Zodiac.TrialData, uid: number): number {
  const entry = stock.find(({ id }) => id === uid)
  return entry ? (entry.hp ?? 0) : FULL
}

/** Nothing for a floor without boxes. */
export const boxesOf = ({ cfg, zodiac }: Floor) => zodiac.reward.find(({ floor }) => floor === cfg.id)?.status

/** The floor's first box that has an opening left; `look` is its kind's place in the table. */
export function nextBox(floor: Floor) {
  const rows = Object.values(Config('zodiacbox') ?? {})
  for (const { id, count } of boxesOf(floor) ?? []) {
    const row = rows.find((each) => each.id === id)
    if (!row || count >= row.num) continue
    return {
      id,
      vip: row.vip,
      look: rows.indexOf(row),
      price: getItemDataAtStr(row.consume[count], false).at(-1)?.rawCount ?? 0,
    }
  }
  return undefined
}

/** Writes an opening into the record. */
export function noteOpening(
  { reward }: Zodiac.TrialData,
  { floor, status: [opened] }: Zodiac.FloorReward,
): void {
  const box = reward.find((each) => each.floor === floor)?.status.find(({ id }) => id === opened?.id)
  if (box && opened) box.count = opened.count
}
