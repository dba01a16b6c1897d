import type { Reducer, State } from '../newReducer'
import type { VelkariTravel } from '../protocol'
import { granted, inPlace, logged, merge } from './forms'

type Claim = VelkariTravel.MsgTravelRwdRsp

declare module '../newReducer' {
  interface States {
    VelkariTravelData: VelkariTravel.MsgTravelAgencyInfoRsp &
      Pick<Claim, 'eventId' | 'velkariUid' | 'velkariId' | 'cardRwd'> & {
        /** The travel pool reached a new level. */
        isPopView: boolean
        /** Outcome of the battle on the way. */
        warResult: boolean
        rwdList: VelkariTravel.MsgTravelBattleRsp['rwdList']
      }
  }
}

const HIGHEST_POOL_LEVEL = 4

const setSlots = inPlace(
  (state: State<'VelkariTravelData'>, { travelInfo }: { travelInfo: VelkariTravel.TravelSlot[] }) =>
    merge(state, { travelAgencyInfo: travelInfo }),
)

const setTravel = inPlace(
  (state: State<'VelkariTravelData'>, { travelInfo, velkariStatus }: VelkariTravel.MsgSpeedUpRsp) =>
    merge(state, { travelAgencyInfo: travelInfo, velkariStatus }),
)

export const reducer: Reducer<'VelkariTravel'> = {
  MsgUpdateTravelAgencyRsp: granted(setSlots),
  MsgUpdateTravelBentoRsp: logged('MsgUpdateTravelBentoRsp', granted(setSlots)),
  MsgEnterForTravelingRsp: logged('MsgEnterForTravelingRsp', granted(setTravel)),
  MsgSpeedUpRsp: logged('MsgSpeedUpRsp', granted(setTravel)),
  MsgTravelRwdRsp: logged(
    'MsgTravelRwdRsp',
    granted(
      inPlace((state, { result, travelInfo, cardRwd, ...rest }) => {
        const level = rest.poolInfo.poolLevel
        const known = state.poolInfo?.poolLevel ?? level
        state.isPopView = level !== known && level < HIGHEST_POOL_LEVEL
        state.cardRwd = cardRwd
        merge(state, { travelAgencyInfo: travelInfo, ...rest })
      }),
    ),
  ),
  MsgTravelInfoUpdate: inPlace(merge),
  MsgTravelBattleRsp: inPlace((state, { result, rwdList }) => merge(state, { warResult: result, rwdList })),
  MsgViewEventRsp: inPlace(merge),
  MsgVelkariStatusUpdate: inPlace(merge),
}
