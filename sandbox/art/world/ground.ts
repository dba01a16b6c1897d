import type { Dice } from '../dice'
import { meadow } from '../scenery'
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

/** Stands for the colour that the country has beside its ways. */
const EDGE = 'edge'

/** What strips are made of: coats of colour, one over the other. */
const COATS = {
  // floors
  isle: [
    { colour: '#A9E2F7', wider: 64, opacity: 0.7 },
    { colour: '#C99F6A', wider: 26, lower: 12 },
    { colour: '#F3DFA9', wider: 26 },
    { colour: '#78AF58', wider: -26, lower: 4 },
    { colour: '#93CE6E', wider: -30 },
    { colour: 'url(#lawn)', wider: -30 },
    { colour: 'url(#sprouts)', wider: -60 },
  ],
  cavern: [
    { colour: EDGE, wider: 44 },
    { colour: '#8672BC', wider: 12, lower: -58 },
    { colour: '#57458C', wider: 4, lower: -50 },
    { colour: '#46377A', lower: -14 },
    { colour: '#9C8BC8' },
    { colour: 'url(#gravel)', wider: -30 },
  ],
  boards: [
    { colour: EDGE, wider: 60 },
    { colour: '#F5C04E', wider: 20 },
    { colour: '#F5C04E', wider: 20, lower: -152 },
    { colour: '#F6E4C2', wider: 6 },
    { colour: '#F6E4C2', wider: 6, lower: -142 },
    { colour: '#B98F68', lower: -18 },
    { colour: '#D9A468' },
    { colour: 'url(#planks)' },
  ],
  // ways
  earth: [
    { colour: EDGE, wider: 10, opacity: 0.4 },
    { colour: '#C79F67', lower: 3 },
    { colour: '#E6C792', wider: -6 },
    { colour: 'url(#pebbles)', wider: -26 },
  ],
  stone: [
    { colour: EDGE, wider: 12, opacity: 0.55 },
    { colour: '#B9986E', lower: 6 },
    { colour: '#EAD3AC' },
    { colour: 'url(#cobbles)', wider: -6 },
  ],
  carpet: [
    { colour: '#7A3A3A', wider: 6, lower: 4, opacity: 0.5 },
    { colour: '#F5C04E' },
    { colour: '#C4323E', wider: -14 },
    { colour: '#E9584F', wider: -26 },
  ],
  water: [
    { colour: EDGE, wider: 34, opacity: 0.55 },
    { colour: '#C9A46C', wider: 22 },
    { colour: '#E9CF9C', wider: 14 },
    { colour: '#2F78AE' },
    { colour: '#4FA9DC', wider: -10, lower: 8 },
    { colour: '#6BC4EC', wider: -44, lower: 10 },
    { colour: 'url(#waves)', wider: -24, lower: 6 },
  ],
} satisfies Record<string, Coat[]>
export type Ground = keyof typeof COATS

/** Where a land has one of these, nobody can walk beside it. */
export const FLOORS: readonly Ground[] = ['isle', 'cavern', 'boards']

/** All grounds of a land, in the order in which they cover each other. */
export function lay(grounds: ReadonlyMap<Ground, readonly Strip[]>, scale: number, edge: string): string {
  const coat = (strips: readonly Strip[], { colour, wider = 0, lower = 0, opacity = 1 }: Coat) => {
    const paint = colour === EDGE ? edge : colour
    return at(
      0,
      lower,
      strips.map((strip) => line(strip.path(scale), paint, strip.width * scale + wider, opacity)).join(''),
    )
  }
  return (Object.keys(COATS) as Ground[])
    .map((ground) => COATS[ground].map((layer) => coat(grounds.get(ground) ?? [], layer)).join(''))
    .join('')
}

const pattern = (id: string, width: number, height: number, markup: string) =>
  `<pattern id="${id}" width="${width}" height="${height}" patternUnits="userSpaceOnUse">${markup}</pattern>`

/** The patterns that grounds are strewn with. */
export const patterns = (dice: Dice) =>
  pattern('cobbles', 480, 320, cobbles(dice)) +
  pattern('waves', 420, 260, waves(dice)) +
  pattern('pebbles', 300, 300, pebbles(dice, '#D2AE78', '#F5E0B8')) +
  pattern('gravel', 300, 300, pebbles(dice, '#8473B0', '#B9AADC')) +
  pattern('sprouts', 420, 420, meadow(dice, 12, 12, 396, 396, '#5FA450')) +
  pattern('planks', 320, 96, planks()) +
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

function pebbles(dice: Dice, dark: string, light: string): string {
  const some = (count: number) =>
    Array.from({ length: count }, () =>
      circle(10 + dice.below(280), 10 + dice.below(280), 2 + dice.below(4)),
    ).join('')
  return flat(some(16), dark) + flat(some(9), light)
}

/** Boards that end at different places. */
const planks = () =>
  line('M0 2H320M0 34H320M0 66H320M70 2V34M230 34V66M150 66V98', '#A8743F', 3, 0.7) +
  line('M0 8H320M0 40H320M0 72H320', '#F0C48A', 4, 0.5)
