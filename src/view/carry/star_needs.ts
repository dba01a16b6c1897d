import { Config } from '../../tables'
import { starsOf } from '../gear'
import { type Carried, MOST_STARS, qualityOf, spareItems } from './carried'

/** Materials of one quality for an item's next star. */
export interface StarNeed {
  quality: number
  num: number
  /** Only items of this kind count. */
  spId?: number | undefined
  /** The item that is raised, which is never its own material. */
  uid: number
}

declare module '../../newStore' {
  interface DesignEvents {
    /** The uids that the player has chosen for a need. */
    carryOn_risingStar_choiceArr: { quality: number; arr: number[] }
  }
}

/** The highest quality first; of two needs of one quality the later holds. */
export function starNeeds(item: Carried): StarNeed[] {
  const { id, uid } = item
  const stars = starsOf(item)
  const row = Config('cardcarry')?.[id]
  if (!row || stars >= MOST_STARS) return []
  const needs: StarNeed[] = [
    { quality: row.quality, num: row.samename?.[stars] ?? 0, spId: id, uid },
    ...(row.othercost?.[stars] || []).map(([quality, num]) => ({ quality, num, uid })),
  ]
  return [...new Map(needs.map((need) => [need.quality, need])).values()].sort(
    (a, b) => b.quality - a.quality,
  )
}

export const materialsFor = ({ quality, spId, uid }: StarNeed) =>
  spareItems().filter(
    (item) => item.uid !== uid && qualityOf(item) === quality && item.id === (spId ?? item.id),
  )
