import type { Reducer, Unmapped } from '../newReducer'
import type { Contest } from '../protocol'
import { granted, keep, set } from './forms'

declare module '../newReducer' {
  interface States {
    ContestData: Contest.MsgContestDataRsp
  }
}

/** Notes for each player of the preliminaries how far the last match brought him. */
function setWinStages({ nomal, nomalHis }: Contest.Division) {
  for (const { stage, oneId, twoId, winner } of nomalHis)
    for (const player of nomal?.list ?? [])
      if (player.roleId === oneId || player.roleId === twoId)
        player.winStage = player.roleId === winner ? stage : stage + 1
}

type UnmappedMethods = Unmapped<object, { MsgContestLookInfoRsp: object }>

export const reducer: Reducer<'Contest'> & UnmappedMethods = {
  MsgContestDataRsp(_, message) {
    message.stage.forEach(setWinStages)
    return message
  },
  MsgContestSignUpRsp(state, { signUp, syncDelay }) {
    if (signUp) state.signUp = signUp
    if (syncDelay.length) state.syncDelay = syncDelay
    return state
  },
  MsgContestGetRewardRsp: granted(set('hasRwd')),
  MsgContestGuessRsp: set('guessList'),
  MsgContestSyncPowerRsp: granted(set('syncDelay')),
  MsgContestWorshipRsp({ stage }, { placeLv, worship, worshipNum }) {
    const division = stage?.[placeLv - 1]
    if (division) Object.assign(division, { worship, worshipNum })
  },

  MsgContestLookInfoRsp: keep,
}
