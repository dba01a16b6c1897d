import { canWrite, lettering, needsSystemFonts } from '../lettering'
import { seedOf } from '../names'
import type { Language, Painter } from '../painter'
import { at, box, flat, shaded, solid, star } from '../svg'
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
  const size = Math.min(46, (needsSystemFonts(word) ? 290 : 500) / word.length)
  const stars = Array.from({ length: 1 + (seed % 5) }, (_, i) =>
    at(200 + (i - (seed % 5) / 2) * 44, 48, solid(star(0, 2, 20), '#FFC63F', 5)),
  )
  const end = shaded('M0 14H60L46 48L60 82H0Z', ['#5E3B80', '#3D2A68'], 6)
  const cloth = shaded(box(44, 6, 312, 76, 8), CLOTHS[seed % CLOTHS.length]!, 7)
  return {
    width: 400,
    height: 96,
    markup:
      at(396, 4, end, '-1 1') +
      at(4, 4, end) +
      cloth +
      flat(box(52, 13, 296, 4) + box(52, 71, 296, 4), '#FFEDB0') +
      (word
        ? lettering(word, 200, 61, size, '#2B1B45', 9) + lettering(word, 200, 61, size, '#FFFDF3')
        : stars.join('')),
  }
}
