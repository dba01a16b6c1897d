/*
 * Writes a creature's grade as large letters, drawn twice: a thick ink border, then the letters in
 * the grade's colour, four units higher.
 */
import { INK } from '../colours'
import { lettering } from '../lettering'
import type { Painter } from '../painter'

// How good a creature's kind is: a number from 1 up, or the letters themselves.

const GRADES = ['E', 'D', 'C', 'C+', 'B', 'B+', 'A', 'A+', 'S', 'SS', 'SSS']
const COLOURS = ['#B9C6DA', '#8FDB5E', '#7CC4FF', '#D79BFF', '#FFC63F', '#FF8A6A']

export const path: Painter['path'] = /^attribute\/pingji\/([^/]+)$/
export const samples = [1, 2, 3, 4, 5, 6].map((grade) => `attribute/pingji/${grade}`)

export const paint: Painter['paint'] = ([, grade]) => {
  // Letters are looked up, so `B+` gives place 5; numbers count from 1, and 0 or unreadable text
  // becomes 1.
  const place = GRADES.includes(grade!) ? GRADES.indexOf(grade!) : (Number(grade) || 1) - 1
  // Two places share a colour: place 5 takes COLOURS[2]. A number past the end, such as 12, gives
  // `SSS` and the last colour.
  const [letters, colour] = [GRADES[place] ?? 'SSS', COLOURS[Math.floor(place / 2)] ?? COLOURS.at(-1)!]
  return {
    width: 168,
    height: 96,
    markup: lettering(letters, 84, 78, 84, INK, 15) + lettering(letters, 84, 74, 84, colour, 3),
  }
}
