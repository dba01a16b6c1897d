/*
 * Makes the reel of a missile for an element number, with colour and shed pieces from TOKENS and
 * head, motion and sideways swing from SHOTS. The reel's time runs over SECONDS, so `flown` first
 * turns it into a share of the shorter flight. Head and trail both take their place from that
 * share, which keeps them together.
 */
import { arch, held, out, several, wave } from './moves'
import { fleck, loop, type Pose, type Reel, type Shape } from './reel'
import {
  CRESCENT,
  DROP,
  FLAME,
  LEAF,
  LIGHTNING,
  ORB,
  ROCK,
  STAR,
  STARLET,
  TOKENS,
  trail,
  ZAP,
} from './shapes'

/** Seconds from the caster to the target. */
export const FLIGHT = 0.34
/** Longer than any flight, so that none begins again. */
const SECONDS = 0.7

interface Shot {
  head: Shape
  /** The time is the share of the flight. */
  pose(time: number): Pose
  /** How far it swings out to the side. */
  bow: number
}

/**
 * Indexed by the same element number as TOKENS, so both lists need the same length and order.
 */
const SHOTS: Shot[] = [
  { head: STAR, bow: 30, pose: (t) => ({ size: 70, turn: 300 * t }) },
  { head: FLAME, bow: 44, pose: (t) => ({ y: -18, size: 96, tall: 120 + 12 * wave(t * 2), turn: 180 }) },
  { head: DROP, bow: -36, pose: (t) => ({ y: -10, size: 92 + 10 * wave(t * 2), tall: 100, turn: 180 }) },
  { head: LEAF, bow: 56, pose: (t) => ({ size: 88, turn: 620 * t }) },
  { head: ZAP, bow: 0, pose: (t) => ({ size: 96, turn: 18 * wave(t * 3) }) },
  { head: ROCK, bow: -50, pose: (t) => ({ size: 70 + 30 * arch(Math.min(1, t)), turn: -260 * t }) },
  { head: CRESCENT, bow: -24, pose: (t) => ({ size: 110 + 30 * t }) },
  { head: STARLET, bow: 0, pose: () => ({ size: 84, tall: 170 }) },
  { head: ORB, bow: 40, pose: (t) => ({ size: 110 + 12 * wave(t * 2) }) },
]

/** Drawn flying up: a head, a tapering trail and what it sheds. */
export function shot(element: number): Reel {
  const { colour, token } = TOKENS[element]!
  const { head, pose, bow } = SHOTS[element]!
  // Passes 1 before the reel ends: t 0.25 gives 0.51, and t 1 gives 2.06. Hence the clamps in the
  // two helpers below, while `pose` gets the unclamped share.
  const flown = (t: number) => (t * SECONDS) / FLIGHT
  const aside = (share: number) => bow * arch(Math.min(1, share))
  // Leans the head along its curve: a bow of 30 starts at -15 degrees, is upright halfway and ends
  // at 15. The trail asks for the share 0.2 earlier, so it turns late.
  const heading = (share: number) => -0.5 * bow * Math.cos(Math.PI * Math.min(1, share))
  const behind = (t: number) => ({
    x: aside(flown(t)),
    turn: heading(flown(t) - 0.2),
    tall: 210 * out(flown(t)),
  })
  return loop(
    SECONDS,
    head === ZAP
      ? fleck(LIGHTNING, 0, SECONDS, (t) => ({
          ...behind(t),
          turn: 180,
          size: 170 * Math.sign(wave(t * 5 + 0.1)),
        }))
      : fleck(trail(colour), 0, SECONDS, (t) => ({ ...behind(t), size: bow < 0 ? 84 : -84 })),
    several(5, (i) =>
      fleck(token, 0.03 + i * 0.05, 0.22, (t) => ({
        x: aside((0.03 + i * 0.05) / FLIGHT) + (i % 2 ? 1 : -1) * (14 + 26 * t),
        y: -20 - 140 * t,
        size: 36 * held(t, 0, 0.6),
        turn: 140 * t,
      })),
    ),
    fleck(head, 0, SECONDS, (t) => {
      const own = pose(flown(t))
      return { ...own, x: aside(flown(t)), turn: (own.turn ?? 0) + heading(flown(t)) }
    }),
  )
}
