import { GARMENTS } from './garments'
import { MOTIFS } from './motifs'
import { seedOf } from './names'
import { SIGNS } from './signs'

const files = import.meta.glob<string>('./icons/*.svg', { eager: true, query: '?raw', import: 'default' })
const ready = new Map(
  Object.entries(files).map(([file, text]) => [file.slice('./icons/'.length, -'.svg'.length), text]),
)

const COLOURS = [
  '#F05B50',
  '#F59A3A',
  '#FFC63F',
  '#7CC95A',
  '#3FB3A2',
  '#57ADF3',
  '#8A6FCB',
  '#F07FB0',
  '#A9B2C6',
  '#B8794A',
] as const

/** The colour that a number at the end of a name stands for. */
export const colourOf = (number: number) => COLOURS[number % COLOURS.length]!

/**
 * A small thing in a 64 x 64 picture. `potion` and `potion-3` name it, with a colour if there is a choice;
 * any other name always gives the same thing.
 */
export function icon(name: string): string {
  const [, kind = '', shade] = /^([a-z]+)(?:-(\d+))?$/.exec(name) ?? []
  const made = ready.get(kind)
  if (made) return made.replace(/ width="\d+" height="\d+"/, ' width="64" height="64"')
  const kinds = Object.values(MOTIFS)
  const seed = seedOf(name)
  const named = MOTIFS[kind] ?? SIGNS[kind] ?? GARMENTS[kind]
  if (named) return named(colourOf(Number(shade ?? seed)))
  return kinds[seed % kinds.length]!(colourOf(seed + Math.floor(seed / kinds.length)))
}
