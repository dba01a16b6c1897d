import { rows } from '../../rewards'
import type { Tables } from '../../tables'
import { words } from '../../tables'
import { FORMATIONS } from '../formation/names'

/** The elements that each one is strong against: fire, water, leaf, spark, stone, wind, light, night. */
const BEATS = [[3, 6], [1, 5], [2, 5], [2, 6], [1, 4], [3, 8], [8], [7]]

/** What a skill of one element does to a creature of another, in percent. */
function elementFactor(attack: number, defence: number) {
  if (BEATS[attack - 1]?.includes(defence)) return 150
  return BEATS[defence - 1]?.includes(attack) ? 75 : 100
}

/** The same for a creature of several elements. The rare ones, beyond the chart, neither help nor hurt. */
export function factorAgainst(attack: number, elements: readonly number[]) {
  const known = elements.filter((element) => element <= BEATS.length)
  return known.length > 0 ? Math.max(...known.map((element) => elementFactor(attack, element))) : 100
}

const FORMATION_GAIN = 500

/** Each formation beats the three that follow it. */
const beatenBy = (formation: number) => [0, 1, 2].map((step) => ((formation + step) % FORMATIONS.length) + 1)

/** What a team's damage becomes against another formation, in parts of ten thousand. */
export function formationFactor(own: number, other: number) {
  if (own === other) return 10000
  return 10000 + (beatenBy(own).includes(other) ? FORMATION_GAIN : -FORMATION_GAIN)
}

const PET_TYPES = 6

/** The same for pets: each type beats the next. */
export const petFactor = (attack: number, defence: number) =>
  defence === (attack % PET_TYPES) + 1 ? 12000 : 10000

/** The element that each weather favours. */
export const FAVOURED: Record<number, number> = { 1: 1, 2: 6, 3: 2, 4: 7, 6: 2 }

/** A row for every pair of so many kinds. */
const pairs = (count: number, factor: (attack: number, defence: number) => number) =>
  rows(count * count, (id) => {
    const attacktype = Math.ceil(id / count)
    const defencetype = ((id - 1) % count) + 1
    return { attacktype, defencetype, damageadd: factor(attacktype, defencetype) }
  })

export const tables: Tables = {
  conter: pairs(BEATS.length, elementFactor),
  petconter: pairs(PET_TYPES, petFactor),
  emconter: rows(FORMATIONS.length, (id) => ({
    name: words(...FORMATIONS[id - 1]!),
    icon: `${id}`,
    counter: beatenBy(id),
    counteradd: FORMATION_GAIN,
    counterred: FORMATION_GAIN,
  })),
}
