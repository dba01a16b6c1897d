import type { ZuvoMine } from '../protocol'
import type { Cell } from '../tables/columns'
import type { MineRow } from '../tables/rows/mine'
import { zqx } from '../zqx'

/** A vein at its cell, in the mine of that row. */
export interface PlacedVein {
  pos: Cell
  item: MineRow
  list: ZuvoMine.Vein
}

/** The veins of the mine that is being visited; one without a spot in the table is left out. */
export function placedVeins(sceneId: number): PlacedVein[] {
  const { item, mineList = [] } = zqx.NewStore.getData('MineInfo')
  if (item?.cjid !== sceneId) return []
  return mineList.flatMap((list) => {
    const spot = item.mineral.find(({ id }) => id === list.pos)
    return spot ? [{ pos: spot.pos, item, list }] : []
  })
}
