import { globals } from '../../global'
import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

const DRAW_ITEM = 34717

const rewardDue = claimable('ActBingo', ({ lineRwd, lineCountRwd }) => [lineRwd, lineCountRwd])

export const redPoints: RedPoints = {
  _getLuckBingoRedPoint: () =>
    rewardDue() || zqx.DataMgr.getDataInst('Bag').getItemCount(DRAW_ITEM) > 0 || globals.luckBingoPoint,
}
