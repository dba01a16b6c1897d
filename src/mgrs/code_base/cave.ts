import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'

const TOP_FLOOR = 10306

/** The states of a floor's box; any other means that it waits. */
const [NO_BOX, BOX_TAKEN] = [0, 2]

export const caveData = () => zqx.NewStore.getData('SpelunkData').data

/** Whoever has climbed beyond the top sees the top floor. */
export const shownFloor = () => Math.min(caveData()?.floor ?? 1, configNumber(TOP_FLOOR))

export const shownFloorRow = () => Config('spelunk')?.[shownFloor()]

export function hasReachedTop(): boolean {
  const { floor = 1, pass } = caveData() ?? {}
  return floor + Number(!!pass) > configNumber(TOP_FLOOR)
}

export const boxWaits = () => ![NO_BOX, BOX_TAKEN].includes(caveData()?.getex ?? NO_BOX)

export const boxWasTaken = () => caveData()?.getex === BOX_TAKEN
