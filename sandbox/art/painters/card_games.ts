/*
 * Draws a card back or a table cloth, chosen by the word in the path, while the number picks the
 * colour. One base colour is mixed lighter and darker for the ground, and brass ornaments go on
 * top. The colour lists wrap around, so large numbers still find an entry.
 */
import { INK, mix } from '../colours'
import type { Drawing, Painter } from '../painter'
import { at, box, circle, flat, glow, line, oval, shaded, solid, star } from '../svg'

// The backs of cards, and the cloth of the card table.

export const path: Painter['path'] = /^cardgames\/(back|felt)-(\d+)$/
export const samples = ['cardgames/back-0', 'cardgames/back-2', 'cardgames/felt-1']

const BRASS = '#F5C04E'
const BACKS = ['#6A4FAB', '#2F74C9', '#2E8F76', '#C9485A']
const CLOTHS = ['#2E8F76', '#2F64B0', '#A03A55']

function back(colour: string): Drawing {
  const [width, height] = [224, 312]
  // The centre lies 3 above the middle because the shaded panel runs from 7 to 299 down; the stars
  // land at 44 and 180 across, 44 and 262 down.
  const corners = [-1, 1].flatMap((x) =>
    [-1, 1].map((y) =>
      star(width / 2 + x * (width / 2 - 44), height / 2 - 3 + y * (height / 2 - 47), 11, 4, 0.35),
    ),
  )
  return {
    width,
    height,
    markup:
      flat(box(2, 2, width - 4, height - 4, 30), INK) +
      shaded(box(7, 7, width - 14, height - 20, 26), [
        mix(colour, '#FFFFFF', 0.2),
        colour,
        mix(colour, INK, 0.35),
      ]) +
      line(box(21, 21, width - 42, height - 48, 16), BRASS, 4) +
      flat(corners.join(''), '#FFEDB0', 0.85) +
      at(width / 2, height / 2 - 3, glow(0, 0, width * 0.42, ['#FFEDB0/0.55', '#FFEDB0/0']) + COMPASS),
  }
}

const COMPASS = line(circle(0, 0, 46), BRASS, 4) + solid(star(0, 0, 68, 4, 0.32), BRASS, 7)

function cloth(colour: string): Drawing {
  const [width, height] = [720, 800]
  const [x, y] = [width / 2, height / 2]
  // Odd rows shift by 44, half the spacing: star 10 is in row 1, column 1, at 132, 98.
  const weave = Array.from({ length: 90 }, (_, i) => {
    const row = Math.floor(i / 9)
    return star((i % 9) * 88 + (row % 2) * 44, row * 88 + 10, 10, 4, 0.35)
  })
  return {
    width,
    height,
    markup:
      flat(box(0, 0, width, height), mix(colour, INK, 0.5)) +
      glow(x, y, 560, [mix(colour, '#FFFFFF', 0.12), colour, `${colour}/0`], 620) +
      flat(weave.join(''), '#FFFFFF', 0.06) +
      line(oval(x, y, 160, 86), BRASS, 4, 0.45) +
      line(oval(x, y, 172, 98), BRASS, 2, 0.3),
  }
}

export const paint: Painter['paint'] = ([, kind, digits]) => {
  const number = Number(digits)
  // Felt starts two places on: felt-1 gives (1 + 2) % 3 = 0, the first cloth, while back-5 gives 5
  // % 4 = 1.
  return kind === 'felt' ? cloth(CLOTHS[(number + 2) % CLOTHS.length]!) : back(BACKS[number % BACKS.length]!)
}
