/*
 * Builds the reels shown on a single unit, looked up by name in one table. The first five play
 * once, for the moment a skill takes hold; the others loop for as long as a state is shown. In a
 * loop, a fleck that outlasts the end comes in again at the start, so starts are spread evenly
 * over the loop's length and steady motions end in a pose that looks like their first. Keep both
 * when changing a time, or the loop will jerk.
 */
import { INK } from '../colours'
import { circle, flat, glint, glow, line, oval, solid } from '../svg'
import { arch, CHEST, drift, FEET, flash, HEAD, held, out, several, shock, spray, TURN, wave } from './moves'
import { fleck, loop, once, type Reel, type Shape } from './reel'
import { arrow, FLAME, RING, SIGIL, shape, TWINKLE, WISP, ZAP } from './shapes'

// What is shown on a unit: the help and harm of skills without damage, and what lasts.

const stroked = (path: string, colour: string, width: number) =>
  line(path, INK, width + 9) + line(path, colour, width)

const PLUS = shape(solid('M-13-40H13V-13H40V13H13V40H-13V13H-40V-13H-13Z', '#8BE05A', 11), 64)
const RISING = arrow('#FFB02A')
const SINKING = arrow('#7A6FE0')
const SNORE = shape(stroked('M-26-28H26L-26 28H26', '#CFEBFF', 16), 64)
const ANGER = shape(
  stroked('M-34-12Q-12-12-12-34M12-34Q12-12 34-12M34 12Q12 12 12 34M-12 34Q-12 12-34 12', '#FF5A4A', 13),
  80,
)
const AGAIN = shape(solid('M-42-34L-4 0L-42 34ZM2-34L40 0L2 34Z', '#5CE0C4', 11), 72)
const SKULL = shape(
  solid('M-20 38V24Q-38 14-38-6Q-36-40 0-40T38-6Q38 14 20 24V38Z', '#D9BCFF', 9) +
    flat(`${oval(-16, -2, 10, 12)}${oval(16, -2, 10, 12)}M0 10L5 20H-5Z`, INK) +
    line('M-7 30V38M7 30V38', INK, 4),
  80,
)
const BUBBLE = shape(
  glow(0, 0, 47, ['#8FD8FF/0', '#8FD8FF/0', '#8FD8FF/0.1', '#57ADF3/0.5']) +
    line(circle(0, 0, 47), '#2F74C9', 3, 0.7) +
    line(circle(0, 0, 46.5), '#DDF5FF', 1.6) +
    glint('M-35-17A39 39 0 0 1-15-36', 3.5),
  176,
)
/**
 * The dashed circle is about 194.8 round, which holds 16 dashes of 7 with gaps of 5.17. A quarter
 * turn therefore looks like no turn at all, and the mark that uses it can go 90 degrees and start
 * over unseen.
 */
const HALO = shape(
  glow(0, 0, 50, ['#FFF9D8/0.9', '#FFE27A/0.75', '#FFC63F/0']) +
    line(circle(0, 0, 40), '#84430F', 8, 0.75) +
    line(circle(0, 0, 40), '#FFD75E', 5) +
    `<path d="${circle(0, 0, 31)}" fill="none" stroke="#FFFDF3" stroke-width="2.5" stroke-dasharray="7 5.17"/>`,
  192,
)
const STUD = shape(
  line('M-40 0L0-30L40 0L0 30Z', '#84430F', 16) + flat('M-40 0L0-30L40 0L0 30Z', '#FFF6D0'),
  40,
)

/** Things that go round a figure, each as far as its neighbour. */
const circling = (one: Shape, count: number, seconds: number, size: number, y: number, reach: number) =>
  several(count, (i) =>
    fleck(one, 0, seconds, (t) => {
      // In one round each thing goes only as far as the next one's place: with three of them 120
      // degrees, so a full circle takes three rounds. This joins up only if the seconds are also
      // the length of the loop.
      const angle = (TURN * (i + t)) / count
      return {
        x: reach * Math.cos(angle),
        y: y + reach * 0.38 * Math.sin(angle),
        size: size * (1 - 0.15 * Math.sin(angle)),
      }
    }),
  )

/**
 * Shared by help of different kinds, which differ in colour and sign alone. The six signs start
 * 0.05 s apart and the last ends at 0.8 s, which is the length of the reel.
 */
const blessing = (colour: string, sign: Shape): Reel =>
  once(
    flash(colour, 190, {}, 0.5),
    several(2, (i) =>
      fleck(RING, i * 0.14, 0.5, (t) => ({ y: FEET + 110 * out(t), size: 160 - 40 * t, opacity: held(t) }), {
        colour,
        lying: true,
      }),
    ),
    drift(sign, 6, 42, 0.3, 0.55, 120),
    spray(TWINKLE, { count: 5, reach: 84, size: 30, spin: 90, from: 0.1 }),
  )

export const MARKS: Record<string, () => Reel> = {
  heal: () => blessing('#8BE05A', PLUS),
  boost: () => blessing('#FFC63F', RISING),
  // The reverse of a blessing: the circle shrinks from 230 to 130 while it turns, and the arrows
  // sink from the head, as the last number is negative.
  hex: () =>
    once(
      flash('#7A3FC4', 200, {}, 0.5),
      fleck(
        SIGIL,
        0,
        0.6,
        (t) => ({ y: CHEST, size: 230 - 100 * out(t * 1.5), turn: -140 * t, opacity: held(t) }),
        { colour: '#8A4FD6' },
      ),
      drift(SINKING, 5, 40, 0.25, 0.5, -100),
    ),
  hold: () =>
    once(
      several(3, (i) =>
        fleck(RING, i * 0.04, 0.4, (t) => ({ y: i * 28, size: 220 - 110 * out(t * 2), opacity: held(t) }), {
          colour: '#8A6FCB',
          lying: true,
        }),
      ),
    ),
  // The width follows a cosine from 170 through 0 and back to 170, which looks like a disc
  // flipping round its upright axis. The height has to be given, or it would shrink along with the
  // width.
  reflect: () =>
    once(
      fleck(BUBBLE, 0, 0.5, (t) => ({
        y: CHEST,
        size: 170 * Math.abs(Math.cos(TURN * out(t) * 0.5)),
        tall: 170,
        opacity: held(t),
      })),
      shock('#8FD8FF', 240, { from: 0.15 }),
      spray(TWINKLE, { count: 6, reach: 110, size: 40, spin: 90, from: 0.15 }),
    ),

  // A flame starts every 0.3 s and lives for 0.9 s. The last starts at 0.9 s, so its final 0.6 s
  // play at the start of the loop.
  burn: () => loop(1.2, drift(FLAME, 4, 44, 1.2, 0.9, 54)),
  curse: () =>
    loop(
      1.8,
      drift(WISP, 3, 36, 1.8, 1.3, 50),
      fleck(SKULL, 0, 1.8, (t) => ({
        x: -50,
        y: HEAD - 22 + 5 * wave(t),
        size: 36,
        turn: 10 * wave(t + 0.25),
      })),
    ),
  // Four sparks 0.225 s apart fill the 0.9 s, changing sides each time.
  numb: () =>
    loop(
      0.9,
      several(4, (i) =>
        fleck(ZAP, i * 0.225, 0.42, (t) => ({
          x: (i % 2 ? 48 : -48) + 3 * wave(t * 3),
          y: [56, 0, 4, 60][i]!,
          size: 46 * held(t),
          turn: i % 2 ? -25 : 40,
        })),
      ),
    ),
  // The second arrow ends at 2.3 s, so its last 0.3 s overlap the first one at the start of the
  // loop.
  stronger: () =>
    loop(
      2,
      several(2, (i) =>
        fleck(RISING, i, 1.3, (t) => ({
          x: -54 + 10 * i,
          y: FEET + 10 + 50 * t,
          size: 26,
          opacity: held(t, 0.25),
        })),
      ),
    ),
  weaker: () =>
    loop(
      2,
      several(2, (i) =>
        fleck(SINKING, i, 1.3, (t) => ({
          x: -54 + 10 * i,
          y: CHEST - 50 * t,
          size: 26,
          turn: 180,
          opacity: held(t, 0.25),
        })),
      ),
    ),
  // Each letter lives for 1.9 s and a new one comes every 0.7 s, so two or three are in sight at a
  // time.
  sleep: () =>
    loop(
      2.1,
      several(3, (i) =>
        fleck(SNORE, i * 0.7, 1.9, (t) => ({
          x: 24 + 44 * t + 5 * wave(t),
          y: 40 + 44 * t,
          size: 18 + 22 * t,
          turn: -12,
          opacity: held(t),
        })),
      ),
    ),
  // It swells from 36 to 48 and back in the first half, then rests. Without the limit of 1 the
  // arch would go below zero and shrink it.
  taunt: () =>
    loop(
      0.7,
      fleck(ANGER, 0, 0.7, (t) => ({
        x: -36,
        y: HEAD - 16,
        size: 36 + 12 * arch(Math.min(1, t * 2)),
        turn: 15,
      })),
    ),
  again: () => loop(0.6, circling(AGAIN, 3, 0.6, 30, FEET + 6, 62)),
  // Width and height swing by 4 in opposite directions, so the bubble wobbles without seeming to
  // grow.
  shield: () =>
    loop(
      2,
      fleck(BUBBLE, 0, 2, (t) => ({ y: CHEST - 4, size: 146 + 4 * wave(t), tall: 146 - 4 * wave(t) })),
      fleck(TWINKLE, 0.3, 0.6, (t) => ({ x: 48, y: 70, size: 32 * arch(t), turn: 90 * t })),
    ),
  /** The client holds it 10 above the feet. */
  turn: () =>
    loop(
      1.6,
      fleck(HALO, 0, 1.6, (t) => ({ y: -10, size: 178, turn: 90 * t }), { lying: true }),
      circling(STUD, 4, 1.6, 24, -10, 71),
    ),
}
