import type { Reducer } from '../newReducer'

export const reducer: Reducer<'Duel'> = {}
