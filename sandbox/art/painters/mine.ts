/*
 * Paints a wide view of a mine in one of six colourings, picked by the number in the path. The
 * scene is the same for all of them; the number also seeds the dice, which vary the spikes at the
 * roof and the sparks. Layers run from the rock at the back to the vein, pick and glowcap in
 * front.
 */
import { Dice } from '../dice'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { at, box, circle, flat, glow, inset, line, oval, repeated, shaded, solid } from '../svg'
import { glowcap } from '../world/plants'

// A look into a mine: rails that lead past a glowing vein into a timbered tunnel. The left stays calm, for its name.

const [WIDTH, HEIGHT] = [888, 304]

/** The number of the ore's colour, its light, and the rock from above to below. */
const MINES = [
  [5, '#7FDCF2', '#2B2A63', '#3F55A0'],
  [2, '#FFD95A', '#4A2A45', '#9A5A3A'],
  [3, '#8FF0C0', '#1F3A50', '#2E7F6E'],
  [6, '#C79BFF', '#2B1B45', '#6A4FAB'],
  [0, '#FF9A6A', '#3A1B3D', '#9F3F4A'],
  [7, '#FF9AD0', '#1E1740', '#5A3585'],
] as const

export const path: Painter['path'] = /^mapicon\/mine-(\d+)$/
export const samples = MINES.map((_, at) => `mapicon/mine-${at}`)

export const paint: Painter['paint'] = ([, number]) => {
  // Numbers past the table start over: `mine-6` has the colours of `mine-0`, though its dice
  // differ.
  const [ore, light, above, below] = MINES[Number(number) % MINES.length]!
  const dice = new Dice(Number(number) + 1)
  // Spikes are 64 wide but 58 apart, so they overlap and leave no gap along the roof.
  const spikes = repeated(16, (i) => `M${i * 58 - 20} 0h64l-32 ${dice.between(26, 84)}z`)
  // Sparks start at x 380, which keeps the left free.
  const sparks = repeated(22, () =>
    circle(dice.between(380, WIDTH), dice.between(40, 220), dice.between(1.5, 4)),
  )
  const sleepers = repeated(13, (i) => box(i * 72 - 10, 262, 22, 36, 5))
  // The posts overlap the sides of the dark opening, which runs from 730 to 860, and hide its
  // edges.
  const timber = box(716, 76, 22, 164, 5) + box(850, 76, 22, 164, 5) + box(700, 58, 188, 26, 6)
  // The order matters: the floor begins at 234 and covers the foot of the tunnel at 240, and the
  // rails must lie over the sleepers.
  const markup =
    shaded(box(0, 0, WIDTH, HEIGHT), [above, below]) +
    flat(`${oval(120, 236, 210, 90)}${oval(450, 240, 190, 120)}`, above, 0.35) +
    flat(spikes, above) +
    flat(box(730, 76, 130, 164), '#1B1230') +
    glow(795, 190, 70, [`${light}/0.6`, `${light}/0`]) +
    flat(box(0, 234, WIDTH, 70), '#3A2D55') +
    solid(timber, '#B9824A', 6) +
    solid(sleepers, '#8C6247', 4) +
    line(`M0 271H${WIDTH}M0 289H${WIDTH}`, '#C9C4DC', 5) +
    glow(570, 160, 210, [`${light}/0.65`, `${light}/0`]) +
    flat(sparks, light, 0.85) +
    inset(460, 46, 220, 220, '0 0 64 64', icon(`vein-${ore}`)) +
    inset(380, 166, 92, 92, '0 0 64 64', icon('pick')) +
    at(700, 250, glowcap())
  return { width: WIDTH, height: HEIGHT, markup }
}
