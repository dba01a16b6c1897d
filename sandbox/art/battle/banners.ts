import { INK } from '../colours'
import { box, flat, line, shaded } from '../svg'
import { arch, flash, held, out, several, shock, spray, wave } from './moves'
import { fleck, once, type Reel } from './reel'
import { GLOW, LIGHTNING, PUFF, RAYS, ROCK, STARLET, STREAK, shape, TWINKLE, VEIL } from './shapes'

// Around the middle of the window. The client plays them half as fast again, so 2.7 s here are its 1.8 s.
const SECONDS = 2.7
/** The giant's back comes later by this. */
const LATE = 0.45
const WINDOW = { size: 1400, tall: 2400 }
const TILT = 9

const veil = (colour: string, seconds: number, opacity: (t: number) => number, from = 0) =>
  fleck(VEIL, from, seconds, (t) => ({ ...WINDOW, opacity: opacity(t) }), { colour })

const BAND = shape(
  shaded(box(-50, -50, 100, 100), ['#3A3F80', '#7A3F9E', '#F58A4A', '#7A3F9E', '#3A3F80']),
  128,
)

const HULK =
  'M-49 50Q-50 16-34 6L-40-6L-27-1Q-27-10-22-17Q-38-26-34-46Q-28-31-14-26L-8-35L-4-28L0-40L4-28L8-35L14-26Q28-31 34-46Q38-26 22-17Q27-10 27-1L40-6L34 6Q50 16 49 50Z'
const GIANT = shape(
  line(HULK, '#FFB02A', 1.6) +
    shaded(HULK, ['#4B2160', INK, INK]) +
    flat('M-14 6L-9 8L-7 13L-4 9L0 13L4 9L7 13L9 8L14 6Q10 20 0 20T-14 6Z', '#F2552F'),
  448,
  50,
)
const EYES = shape(flat('M-46-16Q-22-10-9 10Q-40 18-46-16ZM46-16Q22-10 9 10Q40 18 46-16Z', '#FFF3B0'), 160)

export const BANNERS: Record<string, () => Reel> = {
  /** A band of dusk opens across the window, and light races along it. */
  awakeningBack: () => {
    const open = (t: number) => out(t * 9) * held(t, 0, 0.05)
    return once(
      veil(INK, SECONDS, (t) => 0.78 * held(t, 0.06, 0.05)),
      fleck(
        RAYS,
        0.1,
        SECONDS - 0.1,
        (t) => ({ size: 2100 * out(t * 5), turn: 40 * t, opacity: 0.14 * held(t, 0.1, 0.08) }),
        { colour: '#FFE27A' },
      ),
      fleck(VEIL, 0, SECONDS, (t) => ({ size: 1400, tall: 540 * open(t), turn: TILT }), {
        colour: '#F5C04E',
      }),
      fleck(BAND, 0, SECONDS, (t) => ({ size: 1400, tall: 504 * open(t), turn: TILT })),
      several(22, (i, dice) => {
        const [y, size] = [dice.between(-210, 210), dice.between(240, 460)]
        const pose = (t: number) => {
          const x = 680 - 1360 * t
          return { x, y: y + x * Math.tan((TILT * Math.PI) / 180), size, tall: 22, turn: TILT, opacity: 0.6 }
        }
        return fleck(STREAK, 0.15 + i * 0.09, 0.5, pose, { colour: '#FFEDB0' })
      }),
      fleck(
        GLOW,
        0.1,
        SECONDS - 0.1,
        (t) => ({ size: 560 + 30 * wave(t * 3), opacity: held(t, 0.1, 0.08) }),
        { colour: '#FFF3C4' },
      ),
    )
  },
  awakeningFront: () =>
    once(
      veil('#FFFFFF', 0.35, (t) => 0.6 * (1 - t)),
      shock('#FFE27A', 900, { y: 0, from: 0.1 }),
      spray(STARLET, { count: 12, reach: 400, size: 76, spin: 160, y: 0, from: 0.1, seconds: 1.1 }),
      several(12, (i, dice) => {
        const [x, y] = [(i % 2 ? 1 : -1) * dice.between(150, 330), dice.between(-170, 200)]
        return fleck(TWINKLE, 0.6 + i * 0.12, 0.7, (t) => ({
          x,
          y: y + 60 * t,
          size: 64 * arch(t),
          turn: 60 * t,
        }))
      }),
    ),

  /** Under a red sky a shadow rises, as large as the window, and opens its eyes. */
  giantBack: () => {
    const seconds = SECONDS - LATE
    const grown = (t: number) => 560 + 300 * out(t * 3.5) + 50 * t
    const seen = (t: number) => held(t, 0.06, 0.06)
    return once(
      veil('#4A1230', seconds, (t) => 0.88 * seen(t)),
      fleck(RAYS, 0, seconds, (t) => ({ y: 120, size: 2200, turn: -30 * t, opacity: 0.26 * seen(t) }), {
        colour: '#F2552F',
      }),
      fleck(GLOW, 0, seconds, (t) => ({ y: 140, size: 1200, opacity: 0.9 * seen(t) }), { colour: '#FF7A35' }),
      several(6, (i) =>
        fleck(LIGHTNING, 0.3 + i * 0.28, 0.2, () => ({
          x: i % 2 ? 280 : -280,
          y: 120,
          size: i % 3 ? 380 : -380,
          tall: 620,
          turn: i % 2 ? -12 : 12,
        })),
      ),
      fleck(GIANT, 0, seconds, (t) => ({ y: -360, size: grown(t), opacity: seen(t) })),
      fleck(EYES, 0, seconds, (t) => ({
        y: -360 + grown(t) * 0.57,
        size: grown(t) * 0.4,
        tall: grown(t) * 0.4 * out((t - 0.2) * 9),
        opacity: seen(t),
      })),
      several(7, (i) =>
        fleck(
          PUFF,
          0,
          seconds,
          (t) => ({
            x: (i - 3) * (150 + 14 * t),
            y: -370 + (i % 2) * 30,
            size: 300,
            tall: 220,
            opacity: seen(t),
          }),
          { colour: '#8F3A5C' },
        ),
      ),
    )
  },
  giantFront: () =>
    once(
      veil('#F2552F', 0.7, (t) => 0.55 * arch(t)),
      several(3, (i) => shock('#FFB02A', 1300, { y: 0, from: i * 0.15 })),
      flash('#FFF3B0', 700, { y: 110, from: 0.9 }, 0.3),
      several(12, (i, dice) => {
        const [x, size] = [(i % 2 ? 1 : -1) * dice.between(170, 400), dice.between(36, 84)]
        return fleck(ROCK, 0.3 + i * 0.1, 1.2, (t) => ({
          x,
          y: -520 + 1000 * t,
          size,
          turn: 200 * t,
          opacity: held(t),
        }))
      }),
    ),
}
