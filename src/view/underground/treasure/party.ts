import { PARTY } from '../../../rules/treasure_hunt'

/** A free creature, as the one-tap choice sees it. */
export interface Candidate {
  uid: number
  /** The kinds of the task's conditions that it meets. */
  kinds: readonly number[]
  quality: number
  level: number
  species: number
}

const lead = (a: Candidate, b: Candidate) =>
  a.quality - b.quality || a.level - b.level || a.species - b.species

/** Who meets most of these kinds; of equals the better, then the earlier. */
function bestFor(kinds: readonly number[], candidates: readonly Candidate[]): Candidate | undefined {
  const score = (candidate: Candidate) => kinds.filter((kind) => candidate.kinds.includes(kind)).length
  return candidates.toSorted((a, b) => score(b) - score(a) || lead(b, a))[0]
}

/** Some who meet all kinds together; where that fails, only the first of them. */
function _getMatchData(kinds: readonly number[], candidates: readonly Candidate[]): Candidate[] {
  const cover: Candidate[] = []
  let left = kinds
  while (left.length > 0) {
    const best = bestFor(left, candidates)
    if (cover.length === PARTY || !best?.kinds.some((kind) => left.includes(kind))) return cover.slice(0, 1)
    cover.push(best)
    left = left.filter((kind) => !best.kinds.includes(kind))
  }
  return cover
}

/** The uids that one tap sends on a task with conditions of these kinds: one who meets all, if there is one. */
export function bestParty(kinds: readonly number[], candidates: readonly Candidate[]): number[] {
  const alone = bestFor(
    kinds,
    candidates.filter((candidate) => candidate.kinds.length === kinds.length),
  )
  return (alone ? [alone] : _getMatchData(kinds, candidates)).map(({ uid }) => uid)
}
