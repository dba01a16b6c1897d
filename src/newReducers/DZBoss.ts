import type { Reducer } from '../newReducer'
import type { DZBoss } from '../protocol'
import { merge } from './forms'

declare module '../newReducer' {
  interface States {
    dzBossInfo: {
      bossInfo: DZBoss.BossData[]
      /** Battles left today, and how many were bought. */
      count: number
      buyCount: number
      inspire: number
    }
  }
}

export const reducer: Reducer<'DZBoss'> = {
  MsgUpdateDZBossDataPsp: (state, { list }) => merge(state, { bossInfo: list }),
  MsgBossCountRsp: (state, { count, inspire }) => merge(state, { count, inspire, buyCount: 0 }),
  MsgDZBossBattleRsp: (state, { bossCount }) => merge(state, { count: bossCount }),
  MsgDZBossInspireRsp: (state, { count }) => merge(state, { inspire: count }),
  MsgDZBuyCountRsp: (state, { count, total }) => merge(state, { buyCount: count, count: total }),
}
