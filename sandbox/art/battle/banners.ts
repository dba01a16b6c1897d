import { INK } from '../colours'
import { box, circle, clipped, flat, glow, line, onBothSides, oval, repeated, shaded } from '../svg'
import { arch, flash, held, out, several, shock, spray, wave } from './moves'
import { fleck, once, type Reel } from './reel'
import { GLOW, RAYS, ROCK, STARLET, STREAK, shape, TWINKLE, VEIL } from './shapes'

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

const SKY = shape(shaded(box(-50, -50, 100, 100), [INK, '#5A2F86', '#C24A78', '#FF9A4A', '#FFD98A']), 128)

/** Against the light, so that it can be anybody: as high as a mountain, and as broad. */
const SHADOW =
  'M-50 50V30C-47 20-41 12-33 8C-30 6-30 2-30-2C-30-24-18-38 0-38S30-24 30-2C30 2 30 6 33 8C41 12 47 20 50 30V50Z'
const GIANT = shape(
  line(SHADOW, INK, 2.6) +
    line(SHADOW, '#FFD25A', 1.4) +
    shaded(SHADOW, ['#5F3F96', '#3D2A68', INK]) +
    clipped(SHADOW, glow(-11, -27, 40, ['#A57BE0/0.9', '#8A62C8/0.4', '#6A4FAB/0'])),
  512,
  50,
)
const LID = 'M-42-7C-36-14-22-10-13 3C-13 12-19 17-27 16C-37 15-43 5-42-7Z'
const EYES = shape(
  onBothSides(
    line(LID, INK, 5) +
      shaded(LID, ['#FFFDF3', '#FFE27A', '#FFB02A']) +
      flat(oval(-26, 3, 6, 11), INK) +
      flat(circle(-29, -2, 3.4) + circle(-23.5, 9, 1.8), '#FFFFFF'),
  ),
  256,
)
const BILLOW = [
  [-36, 8, 12],
  [-19, -3, 17],
  [4, -7, 20],
  [24, 1, 16],
  [38, 9, 10],
]
  .map(([x, y, r]) => circle(x!, y!, r!))
  .join('')
const CLOUD = shape(line(BILLOW, INK, 2.4) + shaded(BILLOW, ['#FFFFFF', '#FFFFFF', '#C9B7F0']), 384)
/** Hills and trees, as small as they look beside a giant. */
const hill = (x: number) => -36 + 2.5 * Math.sin(x / 8)
const HILLS = `M-50 50${repeated(51, (i) => `L${2 * i - 50} ${hill(2 * i - 50).toFixed(1)}`)}V50Z`
const TREES = [-48, -45, -37, -34, -31, -13, -9, 9, 13, 16, 29, 33, 36, 45, 48]
  .map((x, i) => oval(x, hill(x) - 1.5, 1.3, 2.4 + (i % 3) * 0.6))
  .join('')
const LANTERNS = repeated(26, (i) => circle(3.9 * i - 49, -31 + ((i * 7) % 11) * 1.3 + hill(4 * i) / 9, 0.45))
const LAND = shape(
  shaded(TREES, ['#6A4FAB', '#3D2A68']) +
    line(HILLS, '#C9A4FF', 0.5) +
    shaded(HILLS, ['#503987', INK, INK]) +
    line(LANTERNS, '#F29A3A', 1, 0.35) +
    flat(LANTERNS, '#FFE27A'),
  640,
)
const BIRD = shape(line('M-40-10Q-20-26 0 6Q20-26 40-10', INK, 11), 48)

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

  /** At sunset somebody rises behind the clouds, higher than the hills, and opens two eyes. */
  giantBack: () => {
    const seconds = SECONDS - LATE
    const seen = (t: number) => held(t, 0.06, 0.06)
    const top = (t: number) => 130 + 260 * out(t * 2.6) + 30 * t
    const clouds = (y: number, colour: string, size: number, way: number) =>
      several(5, (i) =>
        fleck(
          CLOUD,
          0,
          seconds,
          (t) => ({
            x: (i - 2) * 250 + way * (60 * t - 30 + 200 * (1 - out(t * 4))),
            y: y + (i % 2) * 34,
            size: i % 2 ? size : -size,
            opacity: seen(t),
          }),
          { colour },
        ),
      )
    return once(
      fleck(SKY, 0, seconds, (t) => ({ ...WINDOW, tall: 1700, opacity: 0.96 * seen(t) })),
      fleck(RAYS, 0, seconds, (t) => ({ y: 60, size: 2200, turn: -30 * t, opacity: 0.24 * seen(t) }), {
        colour: '#FF8FA8',
      }),
      fleck(GLOW, 0, seconds, (t) => ({ y: top(t) - 180, size: 1200, opacity: 0.9 * seen(t) }), {
        colour: '#FFC79A',
      }),
      clouds(-60, '#FFB98A', 330, 1),
      fleck(GIANT, 0, seconds, (t) => ({ y: top(t) - 968, size: 1100, tall: 1100, opacity: seen(t) })),
      fleck(EYES, 0, seconds, (t) => ({
        y: top(t) - 300,
        size: 470,
        tall: 470 * out((t - 0.22) * 9),
        opacity: seen(t),
      })),
      several(5, (i) =>
        fleck(BIRD, 0.2, seconds - 0.2, (t) => ({
          x: -300 + 44 * i + 260 * t,
          y: 250 - 30 * Math.abs(i - 2) + 60 * t,
          size: 30,
          tall: 30 * (0.6 + 0.4 * wave(6 * t + i / 5)),
          opacity: seen(t),
        })),
      ),
      clouds(-250, '#F08AA0', 400, -1),
      clouds(-350, '#A868B8', 460, 1),
      fleck(LAND, 0, seconds, (t) => ({ y: -830, size: 1100, opacity: seen(t) })),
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
