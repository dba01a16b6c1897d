/*
 * Draws a card flat around (0, 0), then sets it into the square picture with a tilt of -10
 * degrees. The path's number picks the colour, the emblem and how many stars are shown.
 */
import { INK, mix } from '../colours'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { at, box, circle, flat, inset, line, repeated, solid, star } from '../svg'

// The month, week, speed and lifelong cards, and the fund's certificate.

export const path: Painter['path'] = /^mall\/cards\/([1-5])$/
export const samples = [1, 2, 3, 4, 5].map((card) => `mall/cards/${card}`)

const [GOLD, LIGHT] = ['#FFC63F', '#FFF6D0']
const CARDS: [colour: string, emblem: string, stars: number][] = [
  ['#8A6FCB', 'moon-2', 2],
  ['#57ADF3', 'diamond', 1],
  ['#F05B50', 'hourglass-5', 2],
  ['#3D2A68', 'crown-0', 3],
  ['#3FB3A2', 'seed-3', 3],
]

export const paint: Painter['paint'] = ([, number]) => {
  const [colour, emblem, stars] = CARDS[Number(number) - 1]!
  // Used twice, as the golden body and as its shadow, so the two keep the same outline.
  const whole = box(-208, -136, 416, 272, 36)
  // All of this is in the card's own upright coordinates. Three stars stand at x = 42, 96 and 150.
  const face =
    solid(whole, GOLD, 16) +
    solid(box(-190, -118, 380, 236, 22), colour, 8) +
    flat('M-20-116H70L-60 116H-150ZM96-116H124L-6 116H-34Z', '#FFFFFF', 0.14) +
    solid(circle(-86, 0, 82), LIGHT, 8) +
    inset(-150, -66, 128, 128, '0 0 64 64', icon(emblem)) +
    repeated(stars, (i) => solid(star(42 + 54 * i, -46, 26), GOLD, 6)) +
    line('M28 22H158M28 62H110', mix(colour, '#FFFFFF', 0.65), 18)
  const sparkles = flat(star(452, 92, 34, 4, 0.3) + star(62, 420, 24, 4, 0.3), LIGHT)
  // The shadow lies 6 to the right and 16 below the card, and the sparkles stay outside the tilt.
  const markup = at(262, 272, flat(whole, INK, 0.25), 1, -10) + at(256, 256, face, 1, -10) + sparkles
  return { width: 512, height: 512, markup }
}
