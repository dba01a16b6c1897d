/*
 * Builds a reel that plays once for 0.65 s: two circles lie at the feet while six tokens of the
 * element spiral up out of them. The tokens close in on a point 10 above the chest, where a
 * twinkle covers their meeting.
 */
import { arch, CHEST, FEET, flash, held, out, several, TURN } from './moves'
import { fleck, once, type Reel } from './reel'
import { SIGIL, TOKENS, TWINKLE } from './shapes'

/** A circle opens under the caster, and its element gathers out of it. */
export function cast(element: number): Reel {
  const { colour, token } = TOKENS[element]!
  const circle = (size: number) => (t: number) => ({
    y: FEET,
    size: size * out(t * 3),
    turn: 120 * t,
    opacity: held(t, 0),
  })
  return once(
    fleck(SIGIL, 0, 0.65, circle(210), { colour, lying: true }),
    fleck(SIGIL, 0, 0.65, circle(196), { lying: true }),
    flash(colour, 170, { from: 0.22 }, 0.35),
    several(6, (i) =>
      fleck(token, 0, 0.46, (t) => {
        // The reach shrinks late: 96 at first, still 90 at t = 0.5, then 0 at the end.
        const [angle, reach] = [TURN * (i / 6 + t * 0.45), 96 * (1 - t ** 4)]
        return {
          x: reach * Math.cos(angle),
          y: FEET + (CHEST - FEET + 10) * out(t) + reach * 0.45 * Math.sin(angle),
          size: 50 * held(t, 0.2, 0.15),
        }
      }),
    ),
    fleck(TWINKLE, 0.34, 0.2, (t) => ({ y: CHEST + 10, size: 110 * arch(t), turn: 20 * t })),
  )
}
