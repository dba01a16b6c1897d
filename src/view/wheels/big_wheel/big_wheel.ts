import type { Counting } from '../../../core/kit'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The tab of the big wheel that is shown. */
    bigTurnt_updateSelect: number
    /** Whether its light runs. */
    bigTurnt_runing: boolean
    bigTurnt_hideDes: undefined
    /** The wheel points of a purchase that was asked for. */
    save_changeCost: number
  }
}

export const BIG_WHEEL = 10356
/** Kinds of its rows. */
export const [PRIZE_ROW, PRICE_ROW, WARE_ROW] = [3, 4, 5]

const TIME_LEFT = 1002075

/** Only its last minute is counted by seconds. */
export const COUNTDOWN: Counting = {
  text: TIME_LEFT,
  format(seconds) {
    const { getOne3LimiTime, getSecondToByTimeString } = zqx.CodeBase
    return seconds < 60 ? getOne3LimiTime(seconds) : getSecondToByTimeString(seconds)
  },
}

export const wheelState = () => zqx.NewStore.getData('ActCrossWheel')
