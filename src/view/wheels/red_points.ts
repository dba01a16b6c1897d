import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { catTries, obstacleTo } from './fortune_cat/tries'
import { canBuy, groupRows, packs } from './super_group/packs'

export const redPoints: RedPoints = {
  getTovanixParkRedPoint: claimable('TovanixPark', 'rwdStatus'),
  _getFortuneCatRedPoint() {
    const { pos } = zqx.NewStore.getData('FortuneCat')
    return !!pos && !obstacleTo(catTries(), pos - 1)
  },
  getSuperGroupRedPoint: () =>
    groupRows().length > 0 && (!!zqx.NewStore.getData('ActGroupBuyData').drawCount || packs().some(canBuy)),
}
