import type { BannerProps } from '../../../core/kit'
import type { PieceName } from '../../../skin/piece'
import { giantRow } from './evolution_rules'

/** How the directions 1 to 3 look. */
export const DIRECTIONS = [
  { wash: 'fire', hero: 'sword', sign: 'stat-attack' },
  { wash: 'water', hero: 'helmet', sign: 'stat-defence' },
  { wash: 'leaf', hero: 'boots', sign: 'stat-speed' },
] as const satisfies readonly (Pick<BannerProps, 'wash' | 'hero'> & { sign: PieceName })[]

/** The level whose row names a direction's trait. */
const TRAIT_LEVEL = 10

/** A direction's trait, as its pop-ups take it. */
export function traitOf(direction: number) {
  const { charactericon, character } = giantRow(direction, TRAIT_LEVEL) ?? {}
  return { icon: charactericon ?? '', des: character?.[0] ?? 0 }
}
