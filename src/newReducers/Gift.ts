import type { Unmapped } from '../newReducer'

type LevelGift = { id: number } & Record<string, unknown>

type Gifts = Unmapped<{ list: LevelGift[] }, { MsgGetLevelGiftRewardRsp: { list: LevelGift } }> &
  Unmapped<{ list: number[] }, { MsgGetDailyGiftRsp: object }>

export const reducer: Gifts = {
  MsgGetLevelGiftRewardRsp(state, { list: gift }) {
    if (!state.list?.length) state.list = [gift]
    const stored = state.list.find(({ id }) => id === gift.id)
    if (stored) for (const field of Object.keys(stored)) stored[field] = gift[field]
    return state
  },
  MsgGetDailyGiftRsp(state) {
    state.list ??= [0, 0]
    state.list[1] = 1
    return state
  },
}
