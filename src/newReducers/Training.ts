import type { Reducer } from '../newReducer'
import type { Training } from '../protocol'
import { inPlace, merge } from './forms'

declare module '../newReducer' {
  interface States {
    TrainingData: Training.MsgTrainingDataRsp & Pick<Training.MsgTrainingDiceRsp, 'gridList'>
  }
}

export const reducer: Reducer<'Training'> = {
  MsgTrainingDiceRsp: inPlace((state, { type, gridList, log, injured }) => {
    merge(state, { type, gridList, [type === 1 ? 'lowGridList' : 'highGridList']: gridList })
    if (log) {
      state.diceNum = log.diceNum
      state.logList = [...(state.logList ?? []), log]
    }
    if (injured)
      state.injuredList = [...(state.injuredList ?? []).filter(({ uid }) => uid !== injured.uid), injured]
  }),
  MsgTrainingTreatRsp: inPlace(merge),
}
