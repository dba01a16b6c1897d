import type { Amount } from '../../core/kit'
import { globals } from '../../global'
import type { VelkariTravel } from '../../protocol'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { zqx } from '../../zqx'

export type Slot = VelkariTravel.TravelSlot

export const [FREE, TRAVELLING, BACK] = [0, 1, 2]
export const Count = { refreshes: 21, trips: 22, bentos: 23 }
export const Way = {
  levelUp: 109,
  enrol: 110,
  speedUp: 111,
  album: 112,
  postcard: 113,
  area: 114,
  battle: 115,
}

/** What the postcard and its battle are opened with. */
export interface Homecoming {
  cfg: TravelEventRow
  /** The traveller's species. */
  elvelsId: number
  isShowReward: boolean
  /** Its battle is still to come. */
  isHappen: boolean
  /** It begins only when the player says so. */
  isPatient?: boolean
  attrRwd: readonly VelkariTravel.AttrReward[]
  cardRwd: VelkariTravel.CardReward | undefined
}

export const agency = () => zqx.NewStore.getData('VelkariTravelData')
export const slotAt = (pos: number | undefined) => agency().travelAgencyInfo?.find((slot) => slot.pos === pos)
export const diamonds = (count: number): Amount => ({ id: 1, count })
export const travelPicture = (name: string) => `${globals.ResNetPath}travel/${name}`
export const clockTime = (seconds: number) => zqx.CodeBase.getStringBySecond(seconds) || '00:00:00'
