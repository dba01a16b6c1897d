import type { RankList } from '../../../src/protocol'
import type { Handlers } from '../../game'
import type { Tables } from '../../tables'
import { strollers } from './strollers'

type Cell = readonly [x: number, y: number]

/** Where the champions of the city below stand: south of the fountain, where no button of the main screen lies. */
const STATUES: Cell[] = [
  [50, 56],
  [46, 58],
  [54, 58],
]

export const tables: Tables = {
  configvalue: { 10370: { content: JSON.stringify(STATUES) } },
}

const champions = strollers.slice(0, STATUES.length).map(
  ({ look, lv }, i): RankList.RankData => ({
    roleId: look.roleId,
    name: look.name,
    head: look.head,
    sex: look.sex,
    title: look.title,
    wardrobeid: look.wardrobe,
    lv,
    rankValue: [60 - 7 * i],
  }),
)

export const messages: Handlers = {
  'Dungeons.MsgGetStatueDataReq': (player) =>
    player.send('Dungeons.MsgGetStatueDataRsp', { statueData: champions }),
}

export const placeholder = true
