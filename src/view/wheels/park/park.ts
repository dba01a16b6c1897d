import type { LightStep } from '../../../core/kit'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A run in the park begins. */
    tovanixPark_list_item_hideGuan: undefined
    /** Its prize has been shown. */
    tovanixPark_aniMove_showEnd: undefined
  }
}

export const PARK = 10226
/** Kinds of its rows. */
export const [PASS_ROW, FLOOR_ROW] = [1, 2]

export const parkState = () => zqx.NewStore.getData('TovanixPark')

/** The light's way to the cell won, both from 1: a lap that gathers speed, fast laps, and two that slow down. */
export function marquee(cells: number, won: number): LightStep[] {
  const laps = (steps: number) => Array.from({ length: steps }, (_, at) => (at % cells) + 1)
  const end = [...laps(2 * cells + won), won]
  return [
    ...laps(cells).map((cell, at) => ({ cell, after: 0.1 - (0.05 / cells) * at })),
    ...laps(cells * (cells - 1)).map((cell) => ({ cell, after: 0.05 })),
    ...end.map((cell, at) => ({ cell, after: 0.05 + (0.1 / end.length) * at })),
  ]
}
