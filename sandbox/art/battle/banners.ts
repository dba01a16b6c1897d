import { INK } from '../colours'
import { box, flat, line, onBothSides, oval, shaded, star } from '../svg'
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

const lit = (outline: string, colours: string[]) => line(outline, '#FFB02A', 1.4) + shaded(outline, colours)
const HIDE = ['#6B2447', '#3A1535']

/** A beast with a mane and a ram's horns, against the light. */
const GIANT = shape(
  lit('M-46 50Q-48 14-22 6H22Q48 14 46 50Z', HIDE) +
    lit(star(0, -6, 37, 15, 0.8), ['#8F2F45', '#4A1838']) +
    onBothSides(
      lit('M-8-24Q-22-46-38-40Q-52-32-46-16Q-42-6-32-8Q-40-14-38-23Q-32-34-17-15Z', ['#F5C04E', '#84430F']),
    ) +
    shaded('M0-27Q22-26 22-6Q22 6 14 12Q12 24 0 24T-14 12Q-22 6-22-6Q-22-26 0-27Z', ['#4A1838', INK]) +
    onBothSides(flat('M-10 13L-7.5 22L-5 14Z', '#FFEDB0')) +
    onBothSides(shaded(oval(-6, 10, 7.5, 5.5), ['#8F3A5C', '#5A1E50'])) +
    flat('M-5 3H5L0 9Z', '#1B1033') +
    flat(star(0, -18, 5, 4, 0.35), '#FFB02A'),
  512,
  50,
)
const EYES = shape(
  onBothSides(flat('M-42-10Q-26-10-12 8Q-40 16-42-10Z', '#FFF3B0') + flat(oval(-28, 1, 2.5, 7), INK)),
  192,
)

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
    const grown = (t: number) => 440 + 260 * out(t * 3.5) + 40 * t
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
      fleck(GIANT, 0, seconds, (t) => ({ y: -300, size: grown(t), opacity: seen(t) })),
      fleck(EYES, 0, seconds, (t) => ({
        y: -300 + grown(t) * 0.56,
        size: grown(t) * 0.42,
        tall: grown(t) * 0.42 * out((t - 0.2) * 9),
        opacity: seen(t),
      })),
      several(7, (i) =>
        fleck(
          PUFF,
          0,
          seconds,
          (t) => ({
            x: (i - 3) * (150 + 14 * t),
            y: -330 + (i % 2) * 30,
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
      veil('#F2552F', 0.8, (t) => 0.5 * arch(t * t)),
      several(3, (i) => shock('#FFB02A', 1300, { y: 0, from: LATE + i * 0.15 })),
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
