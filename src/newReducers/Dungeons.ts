import type { Reducer } from '../newReducer'
import type { Dungeons, RankList } from '../protocol'
import { inPlace, merge } from './forms'

declare module '../newReducer' {
  interface States {
    dungeonsData: Dungeons.MsgGetDungeonsInfoRsp &
      Dungeons.MsgGetAttrRsp &
      Dungeons.MsgGetFateRingRewardIdRsp &
      Dungeons.MsgGetTasksInfoRsp &
      Dungeons.MsgGetDungeonsAttrDataRsp & {
        /** The floor changed with the last answer. */
        nextFloor: boolean
        /** The way to the next floor is open. */
        isNext: boolean
        battleResult: boolean
        /** The fate wheel waits to be shown. */
        isPopView: boolean
        /** The season, floors and reward that the settlement names; `season` is the one that runs. */
        endSeason: number
        beforePassIdCount: number
        endRewardId: number
        RankListData: RankList.RankData[]
      }
  }
}

export const reducer: Reducer<'Dungeons'> = {
  MsgGetDungeonsInfoRsp: (state, message) =>
    merge(state, { ...message, nextFloor: state.passId !== message.passId, isNext: false }),
  MsgGetAttrRsp: inPlace(merge),
  MsgGetFateRingRewardIdRsp: inPlace(merge),
  MsgBattleResRsp: inPlace((state, { res, getFateCount, passAll }) => {
    if (getFateCount) state.fateCount = (state.fateCount ?? 0) + 1
    merge(state, { battleResult: res, isNext: res, isPopView: getFateCount, passAll })
  }),
  MsgGetTasksInfoRsp: inPlace(merge),
  MsgAcceptTaskRsp({ task = [] }, message) {
    const accepted = task.find(({ id }) => id === message.id)
    if (accepted) merge(accepted, message)
  },
  MsgSendRwdByPlayerRsp: (state, { beforePassIdCount, season, rewardId }) =>
    merge(state, { beforePassIdCount, endSeason: season, endRewardId: rewardId }),
  MsgGetRwdByPlayerRsp: inPlace((state, { stauts }) => merge(state, { seasonReward: !stauts })),
  MsgGetStatueDataRsp: inPlace((state, { statueData }) => merge(state, { RankListData: statueData })),
  MsgGetDungeonsAttrDataRsp: inPlace(merge),
}
