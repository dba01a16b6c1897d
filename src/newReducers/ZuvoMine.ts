import type { Reducer, State } from '../newReducer'
import { Proto_MAP, type ZuvoMine } from '../protocol'
import { Config } from '../tables'
import type { MineRow } from '../tables/rows/mine'
import { zqx } from '../zqx'
import { replace } from './forms'

declare module '../newReducer' {
  interface States {
    MineList: ZuvoMine.MsgMineGetListRsp
    MineInfo: ZuvoMine.MsgMineGetInfoRsp & {
      /** The mine's row in table `mine`. */
      item: MineRow | undefined
    }
  }
}

declare module '../newStore' {
  interface DesignEvents {
    /** The state of the mines while it is being stored. */
    update_mine_data: State<'MineList'> | State<'MineInfo'>
  }
}

/** Tells the mine scene at once. */
function tell<Mine extends State<'MineList'> | State<'MineInfo'>>(state: Mine): Mine {
  zqx.NewStore.dispatchEvent('update_mine_data', state)
  return state
}

const mineRow = (id?: number) => Object.values(Config('mine') ?? {}).find((row) => row.id === id)

export const reducer: Reducer<'ZuvoMine'> = {
  MsgMineGetListRsp: (_, message) => tell(message),
  MsgMineGetInfoRsp: (_, message) => tell(Object.assign(message, { item: mineRow(message.id) })),
  MsgMineInfoUpdate(state, { mine }) {
    if (mine) replace(state.mineList, mine, 'pos')
    state.item = mineRow(state.id)
    tell(state)
    zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetListReq)
    return state
  },
}
