import { canWrite, lettering, needsSystemFonts } from '../lettering'
import { seedOf } from '../names'
import type { Language, Painter } from '../painter'
import { at, box, shaded, solid, star } from '../svg'
import { TITLES } from '../titles'

// The titles that trainers wear above their heads: written out when named in letters, else told by stars.

const CLOTHS = [
  ['#FF8F7C', '#E9504C', '#C4323E'],
  ['#8FC8F7', '#4A90DA', '#2A5FA8'],
  ['#A5E070', '#5BB04E', '#2F8433'],
  ['#B99BF2', '#7E5CC6', '#55398F'],
  ['#FFD98A', '#F2A33A', '#C46F1C'],
]

export const path: Painter['path'] = /^title\/([^/]+)$/
export const samples = ['title/Lamplighter', 'title/Champion', 'title/3']

function translated(en: string, language: Language): string {
  const [zh, , kr] = TITLES.find((title) => title[1] === en) ?? [en, en, en]
  return language !== 'en' && canWrite(language) ? { zh, kr }[language] : en
}

/** On a map it is then no wider than a trainer with a hat. */
const [WIDTH, HEIGHT] = [280, 112]
const ROOM = WIDTH - 36
const LARGEST = 62

/** Several words that are too long for one line are broken at the blank nearest to their middle. */
function linesOf(words: string): string[] {
  if (LARGEST * widthOf(words) <= ROOM) return [words]
  const fromMiddle = (at: number) => Math.abs(at - words.length / 2)
  const [at] = [...words.matchAll(/ /g)]
    .map(({ index }) => index)
    .sort((a, b) => fromMiddle(a) - fromMiddle(b))
  return at ? [words.slice(0, at), words.slice(at + 1)] : [words]
}

/** Roughly, in heights of the type. */
function widthOf(text: string): number {
  if (needsSystemFonts(text)) return text.length
  return [...text].reduce(
    (sum, sign) => sum + (/[mw]/i.test(sign) ? 0.8 : /[ilt ]/.test(sign) ? 0.3 : 0.54),
    0,
  )
}

function written(lines: string[]): string {
  const size = Math.min(lines.length > 1 ? 50 : LARGEST, ROOM / Math.max(...lines.map(widthOf)))
  return lines
    .map((text, i) => {
      const foot = HEIGHT / 2 + size * (0.33 + 0.92 * (i - (lines.length - 1) / 2))
      return (
        lettering(text, WIDTH / 2, foot, size, '#2B1B45', 11) +
        lettering(text, WIDTH / 2, foot, size, '#FFFDF3')
      )
    })
    .join('')
}

function stars(count: number): string {
  const one = solid(star(0, 2, 20), '#FFC63F', 5)
  return Array.from({ length: count }, (_, i) =>
    at(WIDTH / 2 + (i - (count - 1) / 2) * 44, HEIGHT / 2, one),
  ).join('')
}

export const paint: Painter['paint'] = ([, name], language) => {
  const seed = seedOf(name!)
  const words = /^[A-Z]/.test(name!) ? translated(name!.replaceAll('_', ' '), language) : ''
  const lines = linesOf(words)
  const rim = lines.length > 1 ? 4 : 14
  const cloth = shaded(box(4, rim, WIDTH - 8, HEIGHT - 2 * rim, 34), CLOTHS[seed % CLOTHS.length]!, 8)
  return { width: WIDTH, height: HEIGHT, markup: cloth + (words ? written(lines) : stars(1 + (seed % 5))) }
}
