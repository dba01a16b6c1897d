/*
 * Paints a wide strip in layers, from the sky over hills, trees and bunting to the track with its
 * lanes. The helper along spaces the repeated things, and the path's last two letters choose the
 * colours. The dice have a fixed seed, so a ground comes out the same each time.
 */
import { Dice } from '../dice'
import { MOODS } from '../landscape'
import type { Painter } from '../painter'
import { cloud, meadow, stars, tree } from '../scenery'
import { at, box, flat, line, shaded, solid } from '../svg'

// A running track under bunting. The board scrolls it, so its two ends meet.

const [WIDTH, HEIGHT] = [1440, 840]
/**
 * The track begins at y = 462, and hills, trees, posts and bunting are all placed from this line.
 */
const TRACK = HEIGHT - 378

const GROUNDS = {
  cj: { mood: MOODS.day, track: ['#E79A6C', '#CC7250'], trees: 'green' },
  gj: { mood: MOODS.dusk, track: ['#6F6BC4', '#4A4596'], trees: 'blue' },
} as const

export const path: Painter['path'] = /^training\/rcmx_xlzx_(cj|gj)$/
export const samples = ['training/rcmx_xlzx_cj', 'training/rcmx_xlzx_gj']

/** Something so many times, evenly along the width. */
const along = (count: number, draw: (x: number, i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw((i * WIDTH) / count, i)).join('')

export const paint: Painter['paint'] = ([, name]) => {
  const { mood, track, trees } = GROUNDS[name === 'gj' ? 'gj' : 'cj']
  const dice = new Dice(4)
  // The curve's control point lies rise above the foot, so a hill reaches half of that: 170 gives
  // a crest 85 high. The first arc starts and the last one ends at foot height, which lets the
  // ends join.
  const hills = (count: number, foot: number, rise: number) =>
    `M0 ${foot}${along(count, (x) => `Q${x + WIDTH / count / 2} ${foot - rise} ${x + WIDTH / count} ${foot}`)}V${HEIGHT}H0Z`
  // With 36 pennants, one comes every 40 and fills 6 to 34 of its step, so none is cut at the
  // edge. As 36 is a multiple of the three colours, their order also runs on across the join.
  const pennant = (x: number, i: number) =>
    solid(`M${x + 6} ${TRACK - 44}h28l-14 26z`, ['#F56F60', '#FFC63F', '#57ADF3'][i % 3]!, 3)
  const markup =
    shaded(box(0, 0, WIDTH, TRACK), mood.sky) +
    (mood.night ? stars(dice, WIDTH, 300, 60) : '') +
    along(5, (x, i) => at(x + 140, 130 + (i % 3) * 80, cloud(mood.clouds), 0.8)) +
    shaded(hills(3, TRACK - 70, 170), mood.hills[0]!) +
    shaded(hills(4, TRACK - 40, 80), mood.hills[2]!) +
    along(6, (x, i) => at(x + 120, TRACK - 30, tree(trees, false), i % 2 ? 0.6 : 0.8)) +
    meadow(dice, 20, TRACK - 30, WIDTH - 40, 24, mood.grass) +
    line(`M0 ${TRACK - 44}H${WIDTH}`, '#FFFDF3', 3) +
    along(36, pennant) +
    along(6, (x) => solid(box(x + 36, TRACK - 56, 8, 56, 3), '#B9824A', 3)) +
    shaded(box(0, TRACK, WIDTH, HEIGHT - TRACK), track) +
    [0, 1, 2, 3].map((lane) => flat(box(0, HEIGHT - 20 - lane * 116, WIDTH, 4), '#FFFDF3', 0.7)).join('')
  return { width: WIDTH, height: HEIGHT, markup }
}
