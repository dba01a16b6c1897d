import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'

/** Types of rankings. */
export const [MEMBERS, GUILDS] = [130, 131]
export const NOT_RANKED = 1002337

/** What the ranking pop-up shows. */
export const Board = { guilds: 1, members: 2, prizes: 3 } as const

export const askRanking = (type: number) => zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type })
