import type { Reducer } from '../newReducer'
import type { Count } from '../protocol'

/** Today's uses of a limited action; `oldtoday` are the uses left before the last change. */
export type CountRecord = Count.TypeCount & { oldtoday?: number }

declare module '../newReducer' {
  interface States {
    countInfo: { data: Record<number, CountRecord> }
  }
}

export const reducer: Reducer<'Count'> = {
  MsgAllCountRsp(state, { data }) {
    state.data ??= {}
    for (const count of data) state.data[count.type] = count
    return state
  },
  MsgCountUpdate(state, { data: count }) {
    state.data ??= {}
    state.data[count.type] = Object.assign(count, { oldtoday: state.data[count.type]?.today })
    return state
  },
}
