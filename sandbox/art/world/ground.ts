import type { Dice } from '../dice'
import { at, box, circle, flat, line } from '../svg'
import type { Strip } from './strip'

interface Coat {
  /** A colour, or the pattern of that name. */
  colour: string
  /** How much wider than the strip it is laid, in pixels, and how much lower. */
  wider?: number
  lower?: number
  opacity?: number
}

/** What strips are made of: coats of colour, one over the other. */
const COATS = {
  water: [
    { colour: '#6E8F4A', wider: 34, opacity: 0.55 },
    { colour: '#C9A46C', wider: 22 },
    { colour: '#E9CF9C', wider: 14 },
    { colour: '#2F78AE' },
    { colour: '#4FA9DC', wider: -10, lower: 8 },
    { colour: '#6BC4EC', wider: -44, lower: 10 },
    { colour: 'url(#waves)', wider: -24, lower: 6 },
  ],
  earth: [
    { colour: '#6E8F4A', wider: 10, opacity: 0.4 },
    { colour: '#C79F67', lower: 3 },
    { colour: '#E6C792', wider: -6 },
    { colour: 'url(#pebbles)', wider: -26 },
  ],
  stone: [
    { colour: '#6E8F4A', wider: 12, opacity: 0.55 },
    { colour: '#B9986E', lower: 6 },
    { colour: '#EAD3AC' },
    { colour: 'url(#cobbles)', wider: -6 },
  ],
} satisfies Record<string, Coat[]>
export type Ground = keyof typeof COATS

export function lay(ground: Ground, strips: readonly Strip[], scale: number): string {
  return COATS[ground]
    .map(({ colour, wider = 0, lower = 0, opacity = 1 }: Coat) =>
      at(
        0,
        lower,
        strips.map((strip) => line(strip.path(scale), colour, strip.width * scale + wider, opacity)).join(''),
      ),
    )
    .join('')
}

const pattern = (id: string, width: number, height: number, markup: string) =>
  `<pattern id="${id}" width="${width}" height="${height}" patternUnits="userSpaceOnUse">${markup}</pattern>`

/** The patterns that grounds are strewn with. */
export const patterns = (dice: Dice) =>
  pattern('cobbles', 480, 320, cobbles(dice)) +
  pattern('waves', 420, 260, waves(dice)) +
  pattern('pebbles', 300, 300, pebbles(dice)) +
  pattern('lawn', 160, 160, flat(box(0, 0, 80, 80) + box(80, 80, 80, 80), '#FFF9C9', 0.1))

/** Rows of stones, every second one moved by half a stone. */
function cobbles(dice: Dice): string {
  const stones: Record<string, string> = { '#F0DBB6': '', '#F6E5C6': '', '#DDBF92': '' }
  for (let row = 0; row < 8; row++) {
    for (let column = 0; column < 12; column++) {
      const colour = dice.pick(['#F0DBB6', '#F0DBB6', '#F6E5C6', '#F6E5C6', '#DDBF92'])
      const x = column * 40 + (row % 2 ? 20 : 0)
      stones[colour] += box(x + 2, row * 40 + 3, 36, 34, 9)
      // the last one of a moved row goes on at the pattern's beginning
      if (x + 40 > 480) stones[colour] += box(x - 478, row * 40 + 3, 36, 34, 9)
    }
  }
  return Object.entries(stones)
    .map(([colour, shape]) => flat(shape, colour) + line(shape, '#D5B789', 2))
    .join('')
}

function waves(dice: Dice): string {
  const spots = Array.from({ length: 7 }, (_, i) => `M${20 + dice.below(330)} ${20 + i * 34}q8-6 16 0t16 0`)
  return line(spots.join(''), '#D8F6FF', 3, 0.7)
}

function pebbles(dice: Dice): string {
  const some = (count: number) =>
    Array.from({ length: count }, () =>
      circle(10 + dice.below(280), 10 + dice.below(280), 2 + dice.below(4)),
    ).join('')
  return flat(some(16), '#D2AE78') + flat(some(9), '#F5E0B8')
}
