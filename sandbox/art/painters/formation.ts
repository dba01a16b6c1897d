import { seedOf } from '../names'
import type { Painter } from '../painter'
import { box, circle, flat, solid } from '../svg'

// A board with six places; the golden ones are where a formation is strong.

export const path: Painter['path'] = /^attribute\/embattle\/([^/]+)$/
export const samples = [1, 2, 3, 4].map((formation) => `attribute/embattle/${formation}`)

export const paint: Painter['paint'] = ([, name]) => {
  const strong = [0b010101, 0b101010, 0b000111, 0b111000, 0b011110, 0b100001, 0b110011][seedOf(name!) % 7]!
  const places = Array.from({ length: 6 }, (_, i) =>
    solid(
      circle(38 + (i % 3) * 34, 52 + Math.floor(i / 3) * 40, 13),
      strong & (1 << i) ? '#FFC63F' : '#C9B7F0',
      6,
    ),
  )
  const board = solid(box(8, 8, 128, 128, 30), '#6A4FAB', 8) + flat(box(18, 16, 108, 8, 4), '#FFFFFF', 0.3)
  return { width: 144, height: 144, markup: board + places.join('') }
}
