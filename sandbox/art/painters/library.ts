/*
 * Paints a fixed interior: wall and window first, then the floor, a bookcase at either side, and a
 * rug with a glow over the middle. Both cases draw from the same dice in turn, so they differ from
 * each other but not from one call to the next.
 */
import { Dice } from '../dice'
import type { Painter } from '../painter'
import { box, flat, glow, line, oval, shaded } from '../svg'

// The reading room in which the quiz is taken; its window is bright, so that a silhouette stands out.

const [WIDTH, HEIGHT, FLOOR] = [1000, 900, 640]
const SPINES = ['#E9584F', '#4A90DA', '#F2A33A', '#3FB3A2', '#9C7BE0', '#FFE9BE']
const [CASE, SHELF] = [250, 124]

export const path: Painter['path'] = /^quiz\/library$/
export const samples = ['quiz/library']

function bookcase(left: number, dice: Dice): string {
  let markup = shaded(box(left, 0, CASE, FLOOR + 10), ['#4A2D28', '#6B4130'], 8)
  // Goes up from the floor in steps of 124: boards at 640, 516, 392, 268 and 144. The tallest book
  // on the top board, 98 high, still ends at y 34.
  for (let y = FLOOR; y > SHELF / 2; y -= SHELF) {
    // The last book starts before left + 210 and is at most 34 wide, so it stays inside the case
    // of 250.
    for (let x = left + 12; x < left + CASE - 40; ) {
      const [width, height] = [dice.between(20, 34), dice.between(66, 98)]
      // One pick fills both stops, which gives a spine a single plain colour.
      markup += shaded(box(x, y - 12 - height, width, height, 4), Array(2).fill(dice.pick(SPINES)), 4)
      markup += flat(box(x + 3, y - height + 2, width - 6, 6), '#FFFFFF', 0.55)
      x += width + 3
    }
    // The board comes after its books and covers their lower borders.
    markup += shaded(box(left, y - 12, CASE, 18), ['#D99A5B', '#A8693A'], 5)
  }
  return markup
}

export const paint: Painter['paint'] = () => {
  const dice = new Dice(7)
  const window = 'M320 580V260a180 180 0 0 1 360 0V580Z'
  const boards = [690, 750, 820].map((y) => `M0 ${y}H${WIDTH}`).join('')
  const markup =
    shaded(box(0, 0, WIDTH, FLOOR), ['#8A66B8', '#E7B8A8']) +
    shaded(window, ['#8FD7F2', '#D3F3E6', '#FFF3CF'], 12) +
    line('M500 80V580M320 260H680M320 420H680', '#FFFDF6', 10) +
    line(window, '#F5C04E', 8) +
    shaded(box(0, FLOOR, WIDTH, HEIGHT - FLOOR), ['#E0A868', '#A8693A'], 6) +
    line(boards, '#7E5540', 4, 0.4) +
    bookcase(0, dice) +
    bookcase(WIDTH - CASE, dice) +
    shaded(oval(500, 770, 370, 90), ['#E9584F', '#B5313F'], 6) +
    line(oval(500, 770, 340, 74), '#F5C04E', 6) +
    glow(500, 540, 340, ['#FFFBE0/0.8', '#FFFBE0/0.3', '#FFFBE0/0'])
  return { width: WIDTH, height: HEIGHT, markup }
}
