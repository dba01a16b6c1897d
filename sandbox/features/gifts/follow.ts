import type { Handlers } from '../../game'
import type { Tables } from '../../tables'
import { prizes } from '../activity/prizes'
import { reward } from '../item/goods'
import { always, button, LEFT } from '../main/button'
import { changeRole, roleOf } from '../role/role'

const GIFT = prizes({ diamonds: 100, blueStandIn: 2, coins: 20_000 })

export const tables: Tables = {
  collectionReward: { 1: { reward: GIFT } },
  buttonsort: { 1710601: button(LEFT, 99, 'bell-0', ['关注礼', 'Follow gift', '팔로우 선물'], always, 309) },
}

export const messages: Handlers = {
  'System.MsgFollowReq'(player) {
    const result = !roleOf(player).followrwd
    if (result) {
      changeRole(player, { followrwd: 1 })
      reward(player, GIFT)
    }
    player.send('System.MsgFollowRsp', { result })
  },
}
