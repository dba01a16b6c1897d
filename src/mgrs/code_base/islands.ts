import type { Island, VarrowenIsland } from '../../protocol'
import { Config } from '../../tables'
import type { Cell } from '../../tables/columns'
import { zqx } from '../../zqx'

// The islands of the beasts

export const BeastStatus = { absent: 0, free: 1, fought: 2, defeated: 3 } as const

export const beastIslands = () => zqx.NewStore.getData('IslandData').list ?? []

export const beastsOf = (id: number | undefined) =>
  beastIslands().find(({ islandId }) => islandId === id)?.bossList ?? []

export const islandOfScene = (sceneId: number) =>
  Object.values(Config('island') ?? {}).find(({ sceneid }) => sceneid === sceneId)

export const cellOfBeast = ({ pos: [x = 0, y = 0] }: Island.BeastData): Cell => [x, y]

/** The latest record of that beast, which is known by its cell; without one, the record itself. */
export const afresh = (beast: Island.BeastData, islandId: number) =>
  beastsOf(islandId).find(({ pos: [x, y] }) => x === beast.pos[0] && y === beast.pos[1]) ?? beast

// The islands that are explored

export const PointType = { trait: 1, box: 2, monster: 3, boss: 4 } as const

export interface PlacedPoint {
  point: VarrowenIsland.PointData
  pos: Cell
}

export const explorer = () => zqx.NewStore.getData('VarrowenIslandData').islandData
export const islandRun = () => explorer()?.sceneData
export const mapOfRun = () => Config('varrowenmap')?.[islandRun()?.mapId ?? 0]

/** It is picked up, not fought. */
export const isFind = ({ type }: VarrowenIsland.PointData) =>
  type === PointType.trait || type === PointType.box

/** A new login replaces the entries, so a point is known by its number. */
export const stillStands = (point: VarrowenIsland.PointData) =>
  !!islandRun()?.point.some(({ pos }) => pos === point.pos)

/** What is left in that scene; nothing when the run is somewhere else. */
export function pointsIn(sceneId: number): PlacedPoint[] {
  if (mapOfRun()?.mapID !== sceneId) return []
  return (islandRun()?.point ?? []).flatMap((point) => {
    const pos = Config('map')?.[sceneId]?.point?.[point.pos - 1]
    if (!pos) console.error(`The scene ${sceneId} has no point ${point.pos}`)
    return pos ? { point, pos } : []
  })
}
