import type { Reducer } from '../newReducer'

export const reducer: Reducer<'Card'> = {
  MsgUpdateBookletRsp: ({ list = [] }, message) => ({ list: [...list, ...message.list] }),
}
