import { Dice } from '../../art/dice'
import { RIVALS } from './rivals'

/** A match between two seats, which are places in a division's list of rivals; a bye has no second. */
export interface Match {
  stage: number
  one: number
  two?: number | undefined
  winner?: number | undefined
}

/** Who meets in the quarterfinals, by their seeds. */
const MATCH_ORDER = [0, 7, 3, 4, 1, 6, 2, 5]
const QUARTERFINAL = 3
/** The senior division has come only so many matches far. */
const MATCHES_PLAYED = [Infinity, Infinity, 10]

/** The stronger mostly wins; the same seed gives the same winners. */
export function playStage(
  stage: number,
  seats: (number | undefined)[],
  powerOf: (seat: number) => number,
  seed: number,
): Match[] {
  const dice = new Dice(seed + stage)
  const form = (seat: number | undefined) => (seat === undefined ? 0 : powerOf(seat) * (1 + dice.roll()))
  return Array.from({ length: seats.length / 2 }, (_, at) => {
    const [one, two] = [seats[2 * at]!, seats[2 * at + 1]]
    return { stage, one, two, winner: form(one) >= form(two) ? one : two }
  })
}

function preliminaries(division: number): Match[] {
  const rivals = RIVALS[division]!
  const stages = Math.ceil(Math.log2(rivals.length))
  const half = 2 ** (stages - 1)
  let seats = Array.from({ length: half }, (_, at) => [
    at,
    at + half < rivals.length ? at + half : undefined,
  ]).flat()
  const matches: Match[] = []
  for (let stage = stages; stage > 0 && matches.length < MATCHES_PLAYED[division]!; stage -= 1) {
    const played = playStage(stage, seats, (seat) => rivals[seat]!.power, 10 * division)
    matches.push(...played)
    seats = played.map(({ winner }) => winner)
  }
  return matches.map((match, at) =>
    at < MATCHES_PLAYED[division]! ? match : { ...match, winner: undefined },
  )
}

/** The preliminaries of each division, the same every week. */
export const OPENINGS = RIVALS.map((_, division) => preliminaries(division))

export const winnerOf = (matches: Match[]) => matches.find(({ stage }) => stage === 1)?.winner

export const winsOf = (matches: Match[], seat: number) =>
  matches.filter(({ winner }) => winner === seat).length

/** 1 for the champion, 2 for the runner-up …, as far as that seat has come. */
export function levelOf(matches: Match[], seat: number): number | undefined {
  const last = matches.findLast(({ one, two }) => one === seat || two === seat)
  return last && last.stage + (last.winner === seat ? 0 : 1)
}

/** The last eight of the preliminaries, those with the most wins first. */
export const FINALISTS = OPENINGS.map((matches) =>
  matches
    .filter(({ stage }) => stage === QUARTERFINAL)
    .flatMap(({ one, two }) => [one, two!])
    .sort((a, b) => winsOf(matches, b) - winsOf(matches, a)),
)

/** Who plays the finals' next stage, pair by pair. */
export const contenders = (division: number, played: Match[]) =>
  played.length
    ? played.filter(({ stage }) => stage === played.at(-1)!.stage).map(({ winner }) => winner!)
    : MATCH_ORDER.map((seed) => FINALISTS[division]![seed]!)
