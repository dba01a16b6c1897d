import { heldOf } from '../../mgrs/code_base/items'
import { rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { board, FLOP_GIFT, flopRows, ITEM_ROW, isFresh } from './flop_gift'

const holdsFlipItem = () => flopRows(ITEM_ROW).some(({ cond }) => heldOf(Number(cond[1])) > 0)

export const redPoints: RedPoints = {
  getflopGetGiftRedPoint() {
    const { freeRefresh, pokerList } = board()
    if (!rowsHeld(FLOP_GIFT)()) return false
    return !!freeRefresh || (!!pokerList?.length && (holdsFlipItem() || isFresh()))
  },
}
