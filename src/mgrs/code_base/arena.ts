/*
 * Turns a total of arena points into rank, star and remainder by paying for the stars of `dan` in
 * turn, and words the result as a title.
 */
import { Config } from '../../tables'
import { getI18nValue } from './texts'

/** The arena rank, its star and the points on that star. */
export function arenaPointChange(points?: number) {
  let place = { star: 0, score: 0, rank: 0 }
  let left = points || 0
  for (const [id, row] of Object.entries(Config('dan') ?? {})) {
    for (let star = 1; star <= row.star; star++) {
      place = { star, score: left, rank: Number(id) }
      if (left < row.starpoint) return place
      left -= row.starpoint
    }
  }
  // Points beyond the last star stay in its score, since `place` is set before the subtraction.
  return place
}

export function setTitleName(points?: number) {
  const { rank, star } = arenaPointChange(points)
  return `${Config('dan')?.[rank]?.name ?? ''} ${star}${getI18nValue(1001725)}`
}
