import type { Reducer } from '../newReducer'
import type { Island } from '../protocol'
import { inPlace, merge } from './forms'

declare module '../newReducer' {
  interface States {
    IslandData: Island.MsgIslandDataRsp & {
      catchResult: boolean
      rwdList: Island.MsgIslandCatchRsp['rwdList']
      battleResult: boolean
    }
  }
}

function putBoss(list: Island.BeastData[], boss: Island.BeastData) {
  const at = list.findIndex(({ pos: [x, y] }) => x === boss.pos[0] && y === boss.pos[1])
  if (at < 0) list.push(boss)
  else list[at] = boss
}

export const reducer: Reducer<'Island'> = {
  MsgIslandDataRsp: merge,
  MsgIslandDataUpdate: inPlace((state, { list }) => {
    if (!state.list?.length) state.list = list
    for (const { islandId, bossList, firstBoss } of list) {
      const island = state.list.find((one) => one.islandId === islandId)
      if (!island) continue
      for (const boss of bossList) putBoss(island.bossList, boss)
      if (firstBoss) island.firstBoss = firstBoss
    }
  }),
  MsgIslandCatchRsp: inPlace((state, { result, rwdList }) => merge(state, { catchResult: result, rwdList })),
  MsgIslandBattleRsp: inPlace((state, { result, delay }) => merge(state, { battleResult: result, delay })),
}
