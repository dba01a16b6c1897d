/*
 * Paints either a row of stars or one of six packages of diamonds, by the word and number in the
 * path. The packages are put together once, when the module loads, from heaps of one gem icon and
 * a few containers; paint then picks one and lays it over a light and a shadow. Within a package,
 * what comes later covers what came before.
 */
import { icon } from '../icons'
import type { Painter } from '../painter'
import { shadow } from '../scenery'
import { at, box, flat, glow, inset, line, repeated, solid, star } from '../svg'

// The packages of the recharge shop, from a handful (1) to a hoard (6), and a row of stars for a gift.

export const path: Painter['path'] = /^mall\/(diamonds|stars)\/([1-6])$/
export const samples = [...[1, 2, 3, 4, 5, 6].map((size) => `mall/diamonds/${size}`), 'mall/stars/3']

const [WOOD, GOLD, CLOTH] = ['#B5713F', '#FFC63F', '#8A6FCB']

const gem = (x: number, y: number, size: number, turn = 0) =>
  at(x, y, inset(-size / 2, -size / 2, size, size, '0 0 64 64', icon('diamond')), 1, turn)

/** Rows of diamonds that narrow towards the top. */
function heap(widest: number, y: number, size: number, rows = widest): string {
  // A row is centred on 128, and its gems lean by -14, 0 or 14 degrees in turn, shifted by one
  // from row to row.
  const row = (count: number, up: number) =>
    repeated(count, (i) =>
      gem(128 + (i - (count - 1) / 2) * size * 0.66, y - up * size * 0.46, size, (((i + up) % 3) - 1) * 14),
    )
  // The top row comes first, so lower gems overlap higher ones: heap(4, 124, 62, 3) makes rows of
  // 2, 3 and 4, with the 4 at height 124.
  return repeated(rows, (i) => row(widest - (rows - 1 - i), rows - 1 - i))
}

const pouch =
  solid('M82 122H174Q222 160 206 204Q198 226 128 226T50 204Q34 160 82 122Z', CLOTH, 12) +
  solid(box(70, 108, 116, 26, 13), GOLD, 10) +
  flat(star(128, 180, 26), '#FFF0A8')
const barrel =
  solid('M58 112H198Q214 170 192 226H64Q42 170 58 112Z', WOOD, 12) +
  line('M98 118Q92 170 100 220M158 118Q164 170 156 220', '#6B3A1F', 4, 0.6) +
  solid(box(48, 126, 160, 16, 6) + box(52, 192, 152, 16, 6), '#B9C6DA', 8)
const lid = solid('M38 140V84Q38 44 80 44H176Q218 44 218 84V140Z', '#84430F', 12)
const chest =
  solid(box(30, 136, 196, 90, 12), WOOD, 12) +
  solid(box(26, 132, 204, 22, 8) + box(108, 146, 40, 44, 10), GOLD, 8)

/**
 * Containers follow their heap to hide its lowest gems; the open lid comes before the heap, so
 * that the gems lie between lid and chest.
 */
const PACKAGES = [
  gem(160, 176, 84, 16) + gem(104, 160, 116, -10),
  heap(3, 186, 84),
  heap(2, 102, 76) + pouch,
  heap(3, 102, 68) + barrel,
  lid + heap(4, 124, 62, 3) + chest,
  heap(6, 202, 56) + inset(80, 4, 96, 96, '0 0 64 64', icon('crown-0')),
]

export const paint: Painter['paint'] = ([, kind, number]) => {
  const count = Number(number)
  if (kind === 'stars') {
    // Three stars stand at 36, 100 and 164 in a width of 200, which leaves the same margin at both
    // ends.
    const stars = Array.from({ length: count }, (_, i) => solid(star(36 + 64 * i, 38, 28), GOLD, 8))
    return { width: 8 + 64 * count, height: 72, markup: stars.join('') }
  }
  const light = glow(128, 140, 116, ['#B2E6FF', '#B2E6FF'])
  return { width: 256, height: 256, markup: light + at(128, 226, shadow(200, 40)) + PACKAGES[count - 1] }
}
