/*
 * Paints one of three tall scenes, chosen by the word in the path and varied by the number after
 * it. Each scene joins strings of markup from back to front: a landscape, then what stands on it,
 * then the dark veil of foot over the lower end. Since later markup covers earlier, moving a piece
 * within the sum changes what hides what.
 */
import { Dice } from '../dice'
import { posed } from '../figures'
import { landscape, type MoodName } from '../landscape'
import type { Painter } from '../painter'
import { lantern, meadow, oldTree, podium } from '../scenery'
import { at, box, shaded } from '../svg'

// The full-screen pictures before the game. What matters lies in the middle 580 x 1280: every window shows that.

const WIDTH = 960
const HEIGHT = 1680

export const path: Painter['path'] = /^loginLogo\/(login|loading|role|bg)(\d*)$/
export const samples = [
  'loginLogo/login1',
  'loginLogo/loading1',
  'loginLogo/loading2',
  'loginLogo/role1',
  'loginLogo/bg1',
]

export const paint: Painter['paint'] = ([, kind, number]) => {
  // A path without digits gives an empty string here, which counts as variant 1.
  const variant = Number(number || 1)
  const scene = { login, loading, role, bg: login }[kind as 'login' | 'loading' | 'role' | 'bg']
  return { width: WIDTH, height: HEIGHT, markup: scene(variant) }
}

/** Dark towards the foot, where the buttons are. */
const foot = (from: number) =>
  shaded(box(0, from, WIDTH, HEIGHT - from), ['#2B1B45/0', '#2B1B45/0.7', '#2B1B45/0.95', '#2B1B45'])

/**
 * Each entry is x, y and scale of one lantern.
 */
const floating = [
  [180, 590, 0.7],
  [800, 640, 0.9],
  [720, 860, 0.7],
  [470, 890, 0.6],
] as const

function login(variant: number): string {
  // Variant 1 takes seed 447 and dusk, variant 4 wraps round to seed 54 and takes autumn.
  const moods: MoodName[] = ['dusk', 'night', 'day', 'autumn']
  return (
    landscape(
      [54, 447, 635, 722][variant % 4]!,
      moods[(variant - 1) % moods.length]!,
      WIDTH,
      HEIGHT,
      880,
      0.73,
    ) +
    at(210, 1130, oldTree(), 1.15) +
    [1, 2, 3, 4].map((seed) => meadow(new Dice(seed), 110, 1100, 740, 170, '#8FD672')).join('') +
    floating.map(([x, y, size]) => at(x, y, lantern(), size)).join('') +
    posed('29', 300, 1120, 220) +
    posed('98', 705, 1140, 150, 'left') +
    posed('240', 590, 1190, 200, 'left') +
    posed('f12', 440, 1180, 300, 'front') +
    foot(1220)
  )
}

const WANDERERS = ['306', '17', '21', '70', '55', '41', '75', '12', '237', '31', '152', '67'] as const

/** A line of friends on their way. */
function loading(variant: number): string {
  const moods: MoodName[] = ['day', 'dusk', 'autumn', 'snow', 'night']
  // Each variant moves four places on, so variant 1 shows entries 4 to 7 ('55', '41', '75', '12'),
  // variant 2 entries 8 to 11, and variant 4 has the same friends as variant 1.
  const friend = (i: number) => WANDERERS[(variant * 4 + i) % WANDERERS.length]!
  return (
    landscape(variant * 11 + 1, moods[(variant - 1) % moods.length]!, WIDTH, HEIGHT, 800) +
    posed(friend(0), 250, 1070, 170) +
    posed(friend(1), 420, 1110, 190) +
    posed(`m${variant + 7}`, 620, 1160, 270) +
    posed(friend(2), 770, 1200, 190) +
    posed(friend(3), 330, 1240, 210) +
    foot(1280)
  )
}

/** A place for the new trainer to stand. */
function role(variant: number): string {
  return landscape(variant * 3 + 9, 'day', WIDTH, HEIGHT, 740) + at(WIDTH / 2, 1010, podium()) + foot(1200)
}
