import type { Unmapped } from '../newReducer'
import { merge } from './forms'

interface Heard {
  MsgPassRwdInfoRsp: object
  MsgPassRwdUpdate: { pos: number }
}

/** `list` holds the stage rewards that were taken. */
export const reducer: Unmapped<{ list: number[] }, Heard> = {
  MsgPassRwdInfoRsp: merge,
  MsgPassRwdUpdate: (state, { pos }) => merge(state, { list: [...(state.list ?? []), pos] }),
}
