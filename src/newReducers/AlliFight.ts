import type { Reducer } from '../newReducer'
import type { AlliFight } from '../protocol'
import { replace } from './forms'

declare module '../newReducer' {
  interface States {
    AlliFightData: AlliFight.MsgGetAlliFightMainDataRsp
  }
}

export const reducer: Reducer<'AlliFight'> = {
  MsgUpdateStrongHold({ weAlli, otherAlli }, { weOrEnemy, strongHold, allStars }) {
    if (!weAlli || !otherAlli) return
    // a stronghold of ours that changed gave its stars to the other side
    const [owner, attacker] = weOrEnemy === 1 ? [weAlli, otherAlli] : [otherAlli, weAlli]
    replace(owner.strongHoldData, strongHold, 'pos')
    attacker.stars = allStars
  },
}
