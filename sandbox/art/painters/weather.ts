/*
 * Draws the picture that the path's last part asks for: a bank of cloud, scattered petals, or a
 * veil of one colour with or without pale wisps. Names are tested by their beginnings first, and
 * what matches nothing becomes the plain dark veil.
 */
import { INK } from '../colours'
import { Dice } from '../dice'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { at, box, flat, glow, oval } from '../svg'

// What moves over the map: thin clouds, petals in the wind, and veils as large as the window.

export const path: Painter['path'] = /^weather\/([^/]+)$/
export const samples = ['weather/cloud', 'weather/petals', 'weather/dusk', 'weather/drizzle']

/**
 * Three stops from the middle outwards; the last is fully clear, so a glow has no visible edge.
 */
const soft = (colour: string, depth: number) => [
  `${colour}/${depth}`,
  `${colour}/${depth * 0.8}`,
  `${colour}/0`,
]

/** Each wisp ends before the edge, so that the veil goes on beside itself. */
const veil = (colour: string, depth: number, wisps = '') => ({
  width: 360,
  height: 640,
  markup: flat(box(0, 0, 360, 640), colour, depth) + wisps,
})

function cloud() {
  // Centre and radii of each puff. They span 10 to 550 across and 5 to 210 down, within the 560 by
  // 220 picture.
  const puffs = [
    [190, 130, 180, 80],
    [370, 130, 180, 80],
    [280, 100, 170, 95],
  ] as const
  const markup = puffs.map(([x, y, rx, ry]) => glow(x, y, rx, soft('#FFFFFF', 0.2), ry)).join('')
  return { width: 560, height: 220, markup }
}

function petals(name: string) {
  // The seed comes from the whole name, so names with different endings can scatter their petals
  // differently.
  const dice = new Dice(seedOf(name))
  const markup = Array.from({ length: 14 }, (_, i) => {
    const petal = flat(oval(0, 0, 9, 5), ['#F7A9C4', '#FFD3E1', '#F2A33A'][i % 3]!)
    return at(dice.between(20, 500), dice.between(20, 300), petal, 1, dice.between(0, 180))
  })
  return { width: 520, height: 320, markup: markup.join('') }
}

const drizzle = () =>
  veil(
    '#35508C',
    0.2,
    [
      [120, 140, 118],
      [210, 330, 140],
      [140, 520, 130],
    ]
      .map(([x, y, r]) => glow(x!, y!, r!, soft('#DDEBFF', 0.18), r! / 2))
      .join(''),
  )

export const paint: Painter['paint'] = ([, name]) => {
  // A beginning is enough here, whereas drizzle must match in full.
  if (name!.startsWith('cloud')) return cloud()
  if (name!.startsWith('petals')) return petals(name!)
  return name === 'drizzle' ? drizzle() : veil(INK, 0.42)
}
