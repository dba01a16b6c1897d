import type { Contest } from '../../protocol'

type Records = readonly Contest.MatchData[]

export const FINALISTS = 8
/** The level of the finals before their first match, and after their last. */
export const [UNPLAYED, DECIDED] = [4, 1]
export const [QUARTERFINAL, SEMIFINAL, FINAL] = [3, 2, 1]

/** Places in the seeding: who meets in the quarterfinals, of the top half and then of the bottom half. */
export const MATCH_ORDER = [0, 7, 3, 4, 1, 6, 2, 5]

/** The titles of the coming matches, by the level. */
export const MATCH_TITLES: Record<number, number[]> = {
  4: [1003743, 1003744, 1003745, 1003746],
  3: [1003750, 1003751],
  2: [1003784],
}

export const finalsLevel = (records: Records) => Math.min(UNPLAYED, ...records.map(({ stage }) => stage))

export const isOver = (records: Records) => records.length >= FINALISTS - 1

/** The last stage that a finalist has won. */
export const levelWon = (records: Records, roleId: number | undefined) =>
  finalsLevel(records.filter(({ winner }) => !!winner && winner === roleId))

export const isInTheRunning = (finalist: Contest.Entrant | undefined, level: number) =>
  !!finalist && level !== DECIDED && (!finalist.winStage || finalist.winStage === level)

/** Red and blue of a match of the coming stage; nothing until both are known. */
export function pairOf(finalists: readonly Contest.Entrant[], records: Records, match: number) {
  const level = finalsLevel(records)
  const sideSize = 2 ** (UNPLAYED - level)
  const [red, blue] = [2 * match, 2 * match + 1].map((side) =>
    MATCH_ORDER.slice(side * sideSize, (side + 1) * sideSize)
      .map((seed) => finalists[seed])
      .find((finalist) => finalist && levelWon(records, finalist.roleId) === level),
  )
  return red && blue && ([red, blue] as const)
}
