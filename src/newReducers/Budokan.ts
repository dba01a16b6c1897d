import type { Reducer } from '../newReducer'
import type { Budokan } from '../protocol'
import { merge, replace } from './forms'

declare module '../newReducer' {
  interface States {
    budokanEnterData: Budokan.MsgEnterBudokanRsp & {
      /** The gym before this one; none at the start of the row. */
      oldBudokanId: number | null
      /** The gym at which the role is to stand on the next street. */
      newId: number | null
    }
    budokanData: Budokan.MsgGetOccupiersDataRsp
  }
}

export const FIRST_GYM = 1001

export const reducer: Reducer<'Budokan'> = {
  MsgEnterBudokanRsp(state, message) {
    const { budokanId = null } = state
    if (budokanId !== message.budokanId)
      state.oldBudokanId = message.budokanId === FIRST_GYM ? null : budokanId
    return merge(state, message)
  },
  MsgUpdateOccupiersData(state, { data }) {
    for (const occupier of data) replace(state.data, occupier, 'budokanId')
  },
}
