import type { Reducer, State } from '../newReducer'
import type { Spelunk } from '../protocol'
import { inPlace, merge, set } from './forms'

declare module '../newReducer' {
  interface States {
    SpelunkData: Spelunk.MsgSpelunkDataRsp
  }
}

/** What these messages carry are parts of the cave run. */
function mergeRun({ data }: State<'SpelunkData'>, message: Partial<Spelunk.CaveData>): undefined {
  if (data) merge(data, message)
}

export const reducer: Reducer<'Spelunk'> = {
  MsgSpelunkDataRsp: set('data'),
  MsgSpelunkBattleRsp: inPlace(set('data')),
  MsgSpelunkNextFloorRsp: inPlace(set('data')),
  MsgSpelunkBuffOutRsp: mergeRun,
  MsgSpelunkRefreshBuffRsp: mergeRun,
  MsgSpelunkPassNumUpdate: mergeRun,
  MsgSpelunkGetExtraRewardRsp: mergeRun,
}
