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

export const paint: Painter['paint'] = ([, name], language) => {
  const seed = seedOf(name!)
  const word = /^[A-Z]/.test(name!) ? translated(name!.replaceAll('_', ' '), language) : ''
  const size = Math.min(66, (needsSystemFonts(word) ? 360 : 700) / word.length)
  const line = 48 + size / 3
  const stars = Array.from({ length: 1 + (seed % 5) }, (_, i) =>
    at(200 + (i - (seed % 5) / 2) * 44, 48, solid(star(0, 2, 20), '#FFC63F', 5)),
  )
  const cloth = shaded(box(5, 5, 390, 86, 43), CLOTHS[seed % CLOTHS.length]!, 8)
  return {
    width: 400,
    height: 96,
    markup:
      cloth +
      (word
        ? lettering(word, 200, line, size, '#2B1B45', 12) + lettering(word, 200, line, size, '#FFFDF3')
        : stars.join('')),
  }
}
