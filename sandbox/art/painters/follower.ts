import type { View } from '../beings/solid'
import { figure } from '../figures'
import type { Painter } from '../painter'
import { inset, mirrored } from '../svg'

// Creatures that walk behind their trainer: four steps in a row, the rows looking down, left, right and up.

const CELL = 160
const HOP = 7

export const path: Painter['path'] = /^follow\/([^/]+)$/
export const samples = ['follow/drake-0', 'follow/bird-1', 'follow/hare-2']

export const paint: Painter['paint'] = ([, name]) => {
  const walk = (view: View) => {
    const [stand, left, right] = [0, 1, 3].map((step) => figure(name!, view, step)) as [
      string,
      string,
      string,
    ]
    return [stand, left, stand, right]
  }
  const side = walk('side')
  const cells = [walk('front'), side.map(mirrored), side, walk('back')].flatMap((steps, row) =>
    steps.map((being, step) =>
      inset(step * CELL, row * CELL, CELL, CELL, `0 ${step % 2 ? HOP : 0} 200 200`, being),
    ),
  )
  return { width: CELL * 4, height: CELL * 4, markup: cells.join('') }
}
