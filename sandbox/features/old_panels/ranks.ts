import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Rankings, rankingOf } from '../rank/ranks'
import { roleOf } from '../role/role'

const ASCENT = 104
const LEVELS = 10

export const rankings: Rankings = {
  [ASCENT]: { merit: (player) => [roleOf(player).riselv], stranger: ({ lv }) => [Math.floor(lv / 12)] },
}

export const i18n: Texts = { 1001693: ['无公会', 'No guild', '길드 없음'] }

/** Nobody fights in this arena any more; its points go by the level. */
const pointsAt = (lv = 0) => 10 * Math.max(0, lv - 10)

export const joined = (player: Player) =>
  player.send('Arena.MsgArenaInfoRsp', { point: pointsAt(roleOf(player).lv) })

export const messages: Handlers = {
  'Arena.MsgRankListReq'(player) {
    const list = rankingOf(LEVELS).map((entry) => ({ ...entry, point: pointsAt(entry.lv), rankValue: [] }))
    joined(player)
    player.send('Arena.MsgRankListRsp', { list: list.filter(({ point }) => point > 0) })
  },
}
