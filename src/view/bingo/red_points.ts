import { perLogin } from '../../lib/per_login'
import { heldOf } from '../../mgrs/code_base/items'
import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'

const DRAW_ITEM = 34717

/** The page has not been looked at yet. */
export const bingoMark = perLogin(() => ({ luckBingoPoint: true }))

const rewardDue = claimable('ActBingo', ({ lineRwd, lineCountRwd }) => [lineRwd, lineCountRwd])

export const redPoints: RedPoints = {
  _getLuckBingoRedPoint: () => rewardDue() || heldOf(DRAW_ITEM) > 0 || bingoMark.luckBingoPoint,
}
