import { type Gear, STAR_RESULT, StarResult } from '../gear'
import { effectOf } from './carried'

export const layout = STAR_RESULT

/** A golden item before and after its new star. */
export class carryOn_risingStarReward_pop extends StarResult {
  protected tell(item: Gear) {
    return { words: effectOf(item) }
  }
}
