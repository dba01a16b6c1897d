import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import { Config } from '../../tables'
import type { RewardList } from '../../tables/columns'

// The tables of priced draws and their pools. The red points read this, so it takes nothing from the kit.

export const [NORMAL_DRAW, SENIOR_DRAW, FRIEND_DRAW] = [10210, 10209, 10214]

/** The first entry of a table's list. */
export function firstOf(list: RewardList | undefined) {
  const [first] = getItemDataAtStr(list, false)
  return first && { id: Number(first.id), count: Number(first.rawCount ?? first.count) }
}

/** The priced draws of an activity, by ascending id. */
export const drawsOf = (actId: number) =>
  Object.values(Config('treasure') ?? {}).filter(({ activity }) => activity === actId)

export const priceCount = (draw: { consume: RewardList } | undefined) => firstOf(draw?.consume)?.count ?? 0

/** The rows of a pool, in table order. */
export const poolOf = (type: number) =>
  Object.values(Config('treasurepool') ?? {}).filter((row) => row.type === type)

export const prizesOf = (rows: readonly { reward: RewardList }[]) =>
  rows.flatMap(({ reward }) => firstOf(reward) ?? [])
