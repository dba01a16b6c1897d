import type { RewardList } from '../columns'

/** `lv` counts the evolutions so far; `qmlv` is the least intimacy, `needlv` the least level. */
export interface EvolutionRow {
  cardid: number
  lv: number
  qmlv: number
  needlv: number
  consume?: RewardList[]
}
