import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

/** The shops with a red point. */
export const WATCHED_SHOPS = [16, 17, 18, 22, 24]

/** For their red points. An answer replaces the stored list, so the shops are asked for together. */
export const askWatchedShops = () =>
  zqx.Net.request(Proto_MAP.Mall.MsgMallBuyInfoListReq, { type: WATCHED_SHOPS })
