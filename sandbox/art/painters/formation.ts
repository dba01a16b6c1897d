/*
 * Draws a board with two rows of three places and colours the strong ones gold. The seed of the
 * name selects both the places and the colour of the board, which repeat after seven.
 */
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { box, circle, flat, solid } from '../svg'

// A board with six places; the golden ones are where a formation is strong.

export const path: Painter['path'] = /^attribute\/embattle\/([^/]+)$/
export const samples = [1, 2, 3, 4].map((formation) => `attribute/embattle/${formation}`)

/**
 * Places count from the top left, along the rows: 4 is the middle of the lower row, at 72, 92.
 */
const STRONG = [[1, 4], [0, 1, 2], [0, 2, 4], [3, 4, 5], [0, 2, 3, 5], [1, 3, 5], [4]]
const BOARDS = ['#6C7FEA', '#F2685A', '#C9782E', '#2F74C9', '#4DB3A6', '#7A3F9E', '#2E8F76']

/** Of a formation from 1, the places from 0. */
export const strongSpots = (formation: number) => STRONG.at((formation % 7) - 1)!

export const paint: Painter['paint'] = ([, name]) => {
  const formation = seedOf(name!)
  const places = Array.from({ length: 6 }, (_, i) =>
    solid(
      circle(38 + (i % 3) * 34, 52 + Math.floor(i / 3) * 40, 13),
      strongSpots(formation).includes(i) ? '#FFC63F' : '#FFF6E2',
      6,
    ),
  )
  // Formation 7 gives an index of -1, which at reads as the last entry; 8 starts again with the
  // first.
  const board =
    solid(box(8, 8, 128, 128, 30), BOARDS.at((formation % 7) - 1)!, 8) +
    flat(box(18, 16, 108, 8, 4), '#FFFFFF', 0.3)
  return { width: 144, height: 144, markup: board + places.join('') }
}
