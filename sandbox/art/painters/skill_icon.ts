/*
 * Gives every skill, talent or buff an icon that depends on its path alone. Battle skills whose id
 * fits a strict number pattern get a bare sign, without the stone. Everything else gets a stone in
 * an element's colour, with a sign found by name or derived from a seed.
 */
import { greatSign, levelSign } from '../battle/skill_signs'
import { ELEMENTS } from '../elements'
import { icon } from '../icons'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { PET_SKILL_SIGNS } from '../pets'
import { box, glow, inset, line, solid } from '../svg'

// Things that a being can do or has about it: a sign on a coloured stone.

const SIGNS = [
  'flame',
  'drop',
  'herb',
  'battery',
  'ore',
  'feather',
  'star',
  'moon',
  'sword',
  'shell',
  'crystal',
  'bell',
  'bone',
  'rune',
  'pearl',
  'shard',
]

export const path: Painter['path'] =
  /^(?:skill\/skillicon|home\/tormeli\/buff|pet\/pettalent|pet\/pethalo)\/([^/]+)$/
export const samples = [
  'skill/skillicon/70001',
  'skill/skillicon/8',
  'skill/skillicon/21',
  'pet/pethalo/3',
  'home/tormeli/buff/12',
]

/** A battle skill's id: its rank, its element, its place. Its cell brings the frame. */
const SKILL = /^([1-47])0(\d)0(\d)$/
/** The traits that awakening brings, by element. */
const AWAKENED = /^10([1-8])$/

/**
 * Rank 1 is the only one whose place matters, and rank 4 ignores the element as well. Ranks 2 and
 * 7 look the same; rank 3 sets the flag of the great sign. '70001' reads as rank 7, element 0,
 * place 1.
 */
function skillSign(rank: number, element: number, place: number): string {
  if (rank === 1) return levelSign(element, place)
  return rank === 4 ? levelSign(0, 1) : greatSign(element, rank === 3)
}

export const paint: Painter['paint'] = ([whole, name]) => {
  // The prefix is tested too, so that a buff or talent with a similar number is not taken for a
  // battle skill. When nothing matches, the empty list leaves rank undefined.
  const [, rank, element, place] = (whole.startsWith('skill/') && SKILL.exec(name!)) || []
  if (rank) {
    const sign = skillSign(Number(rank), Number(element), Number(place))
    return { width: 144, height: 144, markup: inset(0, 0, 144, 144, '-50 -50 100 100', sign) }
  }
  const [, awakened] = AWAKENED.exec(name!) ?? []
  // '103' captures 3 and gives seed 2, the third element; other names are hashed to a seed.
  const seed = awakened ? Number(awakened) - 1 : seedOf(name!)
  const { colour } = ELEMENTS[seed % ELEMENTS.length]!
  const petSign = whole.startsWith('pet/') ? PET_SKILL_SIGNS[name!] : undefined
  // A name made of letters, with or without a number, is itself the icon. Otherwise the seed picks
  // the sign and its variant: 20 gives 20 % 16 = 4, 'ore', and variant 6, so 'ore-6'. A pet's own
  // sign goes before both.
  const sign = /^[a-z]+(-\d+)?$/.test(name!) ? name! : `${SIGNS[seed % SIGNS.length]}-${Math.floor(seed / 3)}`
  return {
    width: 144,
    height: 144,
    markup:
      solid(box(6, 6, 132, 132, 34), colour, 8) +
      line(box(14, 14, 116, 116, 27), '#FFFFFF', 4, 0.5) +
      glow(72, 70, 62, ['#FFFFFF/0.85', '#FFFFFF/0']) +
      inset(30, 28, 84, 84, '0 0 64 64', icon(petSign ?? sign)),
  }
}
