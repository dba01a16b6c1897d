import type { Contest } from '../../protocol'

/** An entrant in one column, with the replay of the match played there; nobody in an empty place. */
export type Entry = (Contest.Entrant & { hisId?: number | undefined }) | undefined

export interface Bracket {
  /** The first column's places from the top, each entrant with the level reached. */
  leaves: Entry[]
  /** From the first stage to the champion. Who waits there for a match has no `winStage`. */
  columns: Entry[][]
}

const MOST_STAGES = 6

export const plays = ({ oneId, twoId }: Contest.MatchData, roleId: number | undefined) =>
  !!roleId && (oneId === roleId || twoId === roleId)

export const matchOf = (records: readonly Contest.MatchData[], stage: number, roleId: number | undefined) =>
  records.find((record) => record.stage === stage && plays(record, roleId))

/** The role ids of the first stage in the order in which their lines meet; 0 for an empty place. */
function seating(records: readonly Contest.MatchData[], stages: number): number[] {
  const under = (roleId: number, stage: number): number[] => {
    if (stage > stages) return [roleId]
    const { oneId = roleId, twoId = 0 } = matchOf(records, stage, roleId) ?? {}
    return [...under(oneId, stage + 1), ...under(twoId, stage + 1)]
  }
  const champion = records.find(({ stage }) => stage === 1)?.winner
  if (champion) return under(champion, 1)
  const opening = records
    .filter(({ stage }) => stage === stages)
    .flatMap(({ oneId, twoId }) => [oneId, twoId])
  return Array.from({ length: 2 ** stages }, (_, at) => opening[at] ?? 0)
}

/** Each stands level with the leaves that it came from; where the records pair others, they close ranks. */
function placed(reached: Entry[], span: number): Entry[] {
  const groups = Array.from({ length: reached.length / span }, (_, at) =>
    reached.slice(at * span, (at + 1) * span).filter(Boolean),
  )
  const all = groups.flat()
  return groups.every(({ length }) => length <= 1)
    ? groups.map(([one]) => one)
    : groups.map((_, at) => all[at])
}

/** Lays a division's preliminaries out; nothing without entrants or records, or with more than 64 places. */
export function fillBracket(
  entrants: readonly Contest.Entrant[],
  records: readonly Contest.MatchData[],
): Bracket | undefined {
  const first = Math.max(...records.map(({ stage }) => stage))
  // Once the first stage has all its matches, who is in none of them has no place.
  const isFull = records.filter(({ stage }) => stage === first).length === 2 ** (first - 1)
  const places = Math.max(records.length + 1, isFull ? 0 : entrants.length)
  const stages = Math.max(Math.ceil(Math.log2(places)), first)
  if (!entrants.length || !records.length || stages > MOST_STAGES) return undefined

  const levelOf = (roleId: number) =>
    Math.min(
      stages + 1,
      ...records
        .filter((record) => plays(record, roleId))
        .map(({ stage, winner }) => (winner === roleId ? stage : stage + 1)),
    )
  const leaves = seating(records, stages).map((roleId) => {
    const entrant = entrants.find((each) => each.roleId === roleId)
    return entrant && { ...entrant, winStage: levelOf(roleId) }
  })

  const columns = Array.from({ length: stages + 1 }, (_, column) => {
    const level = stages + 1 - column
    const reached = leaves.map((leaf): Entry => {
      if (!leaf || leaf.winStage > level) return undefined
      const { winStage, ...entrant } = leaf
      const match = matchOf(records, level - 1, leaf.roleId)
      const waits = level > 1 && winStage === level && !match?.winner
      return { ...(waits ? entrant : leaf), hisId: match?.hisId }
    })
    return placed(reached, 2 ** column)
  })
  return { leaves, columns }
}
