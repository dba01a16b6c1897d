import type { Unmapped } from '../../newReducer'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

interface Building {
  id: number
  lv: number
  /** When the next level stands. */
  lvExpire?: number
  itemList?: unknown[]
}

interface Heard {
  MsgBuildLvUpRsp: { buildId: number }
  MsgQuickBuildLvUpRsp: { buildId: number; time: number }
  MsgBuildLvUpSuccRsp: { buildId: number; buildLv: number }
  MsgBuildRwdUpdate: { list: { buildId: number; itemList: unknown[] }[] }
}

function change(list: Building[] = [], id: number, changes: (building: Building) => Partial<Building>) {
  const building = list.find((one) => one.id === id)
  if (building) Object.assign(building, changes(building))
}

function buildingTime({ id, lv }: Building) {
  const row = zqx.CodeBase.dataOf(Config('maincity'), ['buildid', 'lv'], [id, lv])
  if (!row) console.warn(`maincity has no level ${lv} of building ${id}`)
  return row?.lvcd ?? 0
}

/** The city's buildings: their levels and what they have made. */
export const buildings: Unmapped<{ list: Building[] }, Heard> = {
  MsgBuildLvUpRsp({ list }, { buildId }) {
    change(list, buildId, (building) => ({ lvExpire: zqx.CodeBase.getServTime() + buildingTime(building) }))
  },
  MsgQuickBuildLvUpRsp({ list }, { buildId, time }) {
    change(list, buildId, () => ({ lvExpire: time }))
  },
  MsgBuildLvUpSuccRsp({ list }, { buildId, buildLv }) {
    change(list, buildId, () => ({ lv: buildLv }))
  },
  MsgBuildRwdUpdate({ list }, message) {
    for (const { buildId, itemList } of message.list) change(list, buildId, () => ({ itemList }))
  },
}
