/*
 * Draws equipment and power stones in a square of 64 units, which is enlarged at the end and
 * leaves a margin of 8. The last digit of the path gives the colour. A name found in EQUIPMENT is
 * drawn by its function there; otherwise the name ends in a level, from which the shape of a stone
 * is worked out.
 */
import { INK, mix } from '../colours'
import { colourOf } from '../icons'
import type { Painter } from '../painter'
import { at, box, circle, flat, glint, inset, line, oval, solid, star } from '../svg'

// What creatures wear: equipment by its shape and colour, power stones by their level and colour.

export const path: Painter['path'] = /^itemicon\/gear\/(collar|claws|mask|stone[1-9])-(\d)$/
export const samples = ['collar-3', 'claws-6', 'mask-1', 'stone1-0', 'stone5-5', 'stone9-3'].map(
  (name) => `itemicon/gear/${name}`,
)

const [GOLD, IVORY] = ['#FFC63F', '#FFF3DA']

const EQUIPMENT: Record<string, (colour: string) => string> = {
  // The ink stroke of 14 lies under one of 9, which leaves an outline of 2.5 on either side.
  collar: (c) =>
    line(oval(32, 23, 23, 12), INK, 14) +
    line(oval(32, 23, 23, 12), c, 9) +
    flat(circle(14, 30, 2) + circle(50, 30, 2), IVORY) +
    solid(circle(32, 46, 12), GOLD, 4) +
    flat(star(32, 46, 7), mix(c, INK, 0.25)) +
    glint('M15 15Q22 10 31 10'),
  // The claws come before the band, which covers their roots; the outer two lean outwards by 7.5
  // degrees.
  claws: (c) =>
    [-15, 0, 15]
      .map((x) => at(32 + x, 36, solid('M-6 0Q-8-20 4-31Q2-16 6 0Z', IVORY, 4), 1, x * 0.5))
      .join('') +
    solid(box(8, 33, 48, 23, 9), c) +
    [19, 32, 45].map((x) => solid(circle(x, 45, 3.6), GOLD, 3)).join('') +
    glint('M14 39Q16 37 22 37'),
  mask: (c) =>
    solid('M7 7L24 17H40L57 7Q62 38 32 58Q2 38 7 7Z', c) +
    flat('M32 36L44 48L32 56L20 48Z', IVORY, 0.9) +
    flat('M13 28Q23 26 28 37Q17 39 13 28ZM51 28Q41 26 36 37Q47 39 51 28Z', INK) +
    solid(star(32, 23, 6, 4), GOLD, 2.5) +
    glint('M11 14L19 19'),
}

/**
 * Corners run clockwise from the top around 32, 32: four with a radius of 10 give 32 22, 42 32, 32
 * 42 and 22 32.
 */
function polygon(corners: number, radius: number): string {
  const points = Array.from({ length: corners }, (_, corner) => {
    const turn = (2 * Math.PI * corner) / corners
    return `${(32 + radius * Math.sin(turn)).toFixed(1)} ${(32 - radius * Math.cos(turn)).toFixed(1)}`
  })
  return `M${points.join('L')}Z`
}

/** It grows with its level; every third level brings more facets, and the last three a setting. */
function stone(level: number, colour: string): string {
  // Levels 1 to 3 have four corners, 4 to 6 six, and 7 to 9 eight.
  const tier = Math.ceil(level / 3)
  const corners = 2 + 2 * tier
  // The setting takes up room, so the stone itself shrinks where it begins: level 6 has a radius
  // of 28, level 7 one of 19.
  const radius = tier === 3 ? 12 + level : 19 + level * 1.5
  return (
    (tier === 3 ? solid(star(32, 32, 30, 8, 0.75), GOLD, 4) : '') +
    solid(polygon(corners, radius), colour, 4) +
    flat(polygon(corners, radius * 0.56), '#FFFFFF', 0.42) +
    flat(star(26, 24, 3 + tier * 1.5, 4, 0.3), '#FFFFFF')
  )
}

export const paint: Painter['paint'] = ([, name = '', shade]) => {
  const colour = colourOf(Number(shade))
  // The last character of a name such as stone5 is its level, which the path keeps between 1 and
  // 9.
  const markup = EQUIPMENT[name]?.(colour) ?? stone(Number(name.at(-1)), colour)
  return { width: 160, height: 160, markup: inset(8, 8, 144, 144, '0 0 64 64', markup) }
}
