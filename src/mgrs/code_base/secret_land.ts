import type { Adventureland } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** A plot's record with its number; one that the server hasn't sent has only that. */
export type Plot = Partial<Adventureland.GridData> & { pos: number }

/** The land that is being explored. */
export const curLand = () => zqx.NewStore.getData('Adventureland').curLandInfo

export const plotAt = (pos: number): Plot => ({
  ...curLand()?.gridInfo.find(({ index }) => index === pos),
  pos,
})

/** The upper left cell of a plot. */
export function plotCorner(sceneId: number, pos: number) {
  const cell = Config('adventurelandmap')?.[sceneId]?.point[pos - 1]
  return cell && { x: cell[0], y: cell[1] }
}
