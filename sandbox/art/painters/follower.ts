import { figure } from '../figures'
import type { Painter } from '../painter'
import { inset, mirrored } from '../svg'

// Creatures that walk behind their trainer: four steps in a row, the rows looking down, left, right and up.

const CELL = 192
const HOP = 7

export const path: Painter['path'] = /^follow\/([^/]+)$/
export const samples = ['follow/drake-0', 'follow/bird-1', 'follow/hare-2']

export const paint: Painter['paint'] = ([, name]) => {
  const rows = [
    (step: number) => figure(name!, 'front', step),
    (step: number) => mirrored(figure(name!, 'side', step)),
    (step: number) => figure(name!, 'side', step),
    (step: number) => figure(name!, 'back', step),
  ]
  const cells = rows.flatMap((draw, row) =>
    [0, 1, 2, 3].map((step) =>
      inset(step * CELL, row * CELL, CELL, CELL, `0 ${step % 2 ? HOP : 0} 200 200`, draw(step)),
    ),
  )
  return { width: CELL * 4, height: CELL * 4, markup: cells.join('') }
}
