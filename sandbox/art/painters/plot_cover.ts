/*
 * Draws a round clump of bushes as stacked silhouettes made from one list of circles, then adds
 * highlights, leaf marks and flowers. The land in the path chooses two colours, and the darker and
 * lighter tones are mixed from the first of them.
 */
import { mix } from '../colours'
import type { Painter } from '../painter'
import { at, circle, flat, line, oval } from '../svg'

// Bushes that hide a plot of the secret land. Those of neighbours touch, and together they are a thicket.

const THICKETS: Record<string, [leaves: string, blossoms: string]> = {
  garden: ['#4FA85A', '#FFD3E6'],
  autumngarden: ['#D9823A', '#FFE27A'],
  snowgarden: ['#7FB4DC', '#FFFFFF'],
}

/**
 * With the outline's 3 added, every circle has to stay inside the 128 square; the one at x = 105
 * with radius 20 ends exactly on it. Order matters too, because the last four also get a drawn
 * upper edge.
 */
const BUSHES: [x: number, y: number, r: number][] = [
  [40, 38, 35],
  [96, 34, 25],
  [68, 22, 18],
  [105, 66, 20],
  [20, 72, 17],
  [62, 66, 42],
  [98, 94, 25],
  [32, 94, 28],
  [66, 104, 20],
]

export const path: Painter['path'] = /^adventureland\/item\/bg-(\w+)$/
export const samples = Object.keys(THICKETS).map((land) => `adventureland/item/bg-${land}`)

export const paint: Painter['paint'] = ([, land = '']) => {
  // An unknown land gets the garden's colours.
  const [leaves, blossoms] = THICKETS[land] ?? THICKETS.garden!
  const [dark, light] = [mix(leaves, '#2B1B45', 0.45), mix(leaves, '#FFF3A8', 0.4)]
  // All circles shifted and grown alike. The three uses stack up: 3 larger for the outline, then
  // the dark tone, then the leaves 5 higher and 4 smaller, which leaves a dark rim showing below.
  const thicket = (dy: number, more: number) =>
    BUSHES.map(([x, y, r]) => circle(x, y + dy, r + more)).join('')
  const tufts = [
    [28, 60],
    [76, 52],
    [52, 88],
    [90, 104],
  ].map(([x, y]) => `M${x} ${y}q4 8 9 0q4 8 9 0`)
  // An arc over the top of each front bush. Its ends lie 0.8 r to the side and 0.62 r up, which is
  // almost on the circle, as 0.64 + 0.38 is about 1. Without these arcs the front bushes would
  // merge with those behind.
  const fringe = BUSHES.slice(5).map(
    ([x, y, r]) => `M${x - r * 0.8} ${y - r * 0.62}A${r} ${r} 0 0 1 ${x + r * 0.8} ${y - r * 0.62}`,
  )
  const blossom = circle(0, -5, 4) + circle(5, -1, 4) + circle(3, 5, 4) + circle(-3, 5, 4) + circle(-5, -1, 4)
  const flowers = [
    [92, 82, 1.5],
    [108, 94, 1.1],
    [90, 100, 1],
    [30, 30, 1.1],
    [70, 40, 0.8],
  ].map(([x, y, scale]) => at(x!, y!, flat(blossom, blossoms) + flat(circle(0, 0, 3), '#F5C04E'), scale))
  return {
    width: 128,
    height: 128,
    markup:
      flat(thicket(0, 3), '#2B1B45') +
      flat(thicket(0, -1), dark) +
      flat(thicket(-5, -4), leaves) +
      flat(BUSHES.map(([x, y, r]) => oval(x - 2, y - r * 0.5, r * 0.62, r * 0.3)).join(''), light, 0.75) +
      line(fringe.join(''), dark, 3, 0.5) +
      line(tufts.join(''), dark, 3.5, 0.6) +
      flowers.join(''),
  }
}
