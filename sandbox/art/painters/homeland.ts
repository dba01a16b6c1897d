/*
 * Draws a building of the homeland by name, around a foot at (0, 0) that `paint` then moves to the
 * lower middle of the picture. Workshops are a house with a sign between two props; statues are a
 * figure turned to stone on a plinth.
 */
import { figure } from '../figures'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { house, type ROOFS, shadow, tree } from '../scenery'
import { at, box, glow, inset, shaded, solid } from '../svg'
import { rock, stump } from '../world/plants'
import { badge, crates } from '../world/works'

// The buildings of the homeland, standing on (0, 0).

const workshop = (roof: keyof typeof ROOFS, sign: string, left: string, right: string) =>
  at(-118, 0, left) + house(roof, 190, badge(sign)) + at(116, 10, right)

/**
 * The matrix blends the three channels into almost one brightness and lifts the dark end: black
 * becomes .2 .15 .2 and white .95 .85 .82. The last row leaves transparency alone, so the figure
 * keeps its outline.
 */
const statue = (being: string, light: string) =>
  glow(0, -130, 110, [`${light}/0.8`, `${light}/0`]) +
  at(0, 2, shadow(210, 44)) +
  shaded(box(-84, -26, 168, 28, 8), ['#EDE4F5', '#A99BC2'], 6) +
  shaded(box(-62, -72, 124, 50, 6), ['#FAF5FF', '#BCAED4'], 6) +
  solid(box(-30, -58, 60, 22, 6), '#F5C04E', 4) +
  `<filter id="stone"><feColorMatrix values=".2 .45 .1 0 .2 .18 .42 .1 0 .15 .16 .36 .1 0 .2 0 0 0 1 0"/></filter>` +
  `<g filter="url(#stone)">${inset(-92, -228, 184, 184, '0 0 200 200', figure(being))}</g>`

/**
 * Fits an icon into a box of 68 whose foot lies 4 below the ground line.
 */
const thing = (name: string) => inset(-34, -64, 68, 68, '0 0 64 64', icon(name))

const BUILDINGS: Record<string, () => string> = {
  bakery: () => workshop('orange', 'cake-7', tree('pink'), thing('sack-1')),
  sawmill: () => workshop('teal', 'hammer-2', tree('green'), stump()),
  quarry: () => workshop('blue', 'pick', rock(), crates()),
  mill: () => workshop('purple', 'star-2', tree('gold'), thing('flask-2')),
  lamplighter: () => statue('m50', '#FFE27A'),
  stag: () => statue('189-2', '#B2E6FF'),
}

export const path: Painter['path'] = /^home\/jz\/([^/]+)$/
export const samples = Object.keys(BUILDINGS).map((name) => `home/jz/${name}`)

/**
 * A name without an entry gets the bakery.
 */
export const paint: Painter['paint'] = ([, name = '']) => ({
  width: 360,
  height: 280,
  markup: at(180, 258, (BUILDINGS[name] ?? BUILDINGS.bakery!)(), 1.08),
})
