import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { getCountDownByTimeStamp } from './clock'
import { usesLeft } from './counts'

/** The count group of the underground city's fights. */
export const FIGHTS = 34
export const [NO_FIGHTS, SEASON_OVER] = [1002519, 1002694]
/** The seconds before a season's end in which nothing is begun. */
const CLOSING = 10359

export const cityData = () => zqx.NewStore.getData('dungeonsData')

export const cityFloor = () => Config('dungeonpass')?.[cityData().passId ?? 1]

export const seasonTimeLeft = () => getCountDownByTimeStamp(cityData().seasonEndTime ?? 0)

export const isSeasonOver = () => seasonTimeLeft() <= configNumber(CLOSING)

export const fightsLeft = () => usesLeft(FIGHTS)

/** The id of the text that says why the floor's monster can't be fought now. */
export const whyNoFight = () => (fightsLeft() <= 0 ? NO_FIGHTS : isSeasonOver() ? SEASON_OVER : undefined)
