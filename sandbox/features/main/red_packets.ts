import type { RedPacket } from '../../../src/protocol'
import { HOUR, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { state } from '../../player'
import { refusal } from '../../refusals'
import { COINS, rewards } from '../../rewards'
import type { Commands } from '../gm/commands'
import { reward } from '../item/goods'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'

const SUMS = [188, 666, 888, 1888]
const GONE = refusal('红包已被抢完', 'That red packet is gone', '행운 봉투가 벌써 동났습니다')

const SENT = 1

/** The one that falls over the screen, and those that wait in the list. */
const packet = state(() => ({ falls: false }))
const listOf = state((): RedPacket.RedPacketData[] => [])

export const commands: Commands = {
  redpacket(player) {
    packet(player).falls = true
    const list = listOf(player)
    const { roleId, name } = dice.pick(strollers).look
    list.push({
      id: 1,
      roleId,
      uid: list.length + 1,
      name,
      status: SENT,
      expired: now() + HOUR,
      drawList: [],
    })
    player.send('RedPacket.MsgRedPacketRsp', { list })
  },
}

export const messages: Handlers = {
  'RedPacket.MsgRobRedPacketReq'(player) {
    if (!packet(player).falls) return player.refuse(GONE)
    packet(player).falls = false
    reward(player, rewards([COINS, dice.pick(SUMS)]))
  },

  'RedPacket.RobRedPacketReq'(player, { id, roleId, uid }) {
    const wanted = listOf(player).find((each) => each.id === id && each.roleId === roleId && each.uid === uid)
    if (!wanted || wanted.drawList.length > 0 || wanted.expired < now()) return player.refuse(GONE)
    const count = dice.pick(SUMS)
    wanted.drawList.push({ roleId: roleOf(player).roleId, name: roleOf(player).name, count })
    reward(player, rewards([COINS, count]))
    player.send('RedPacket.RobRedPacketRsp', { id, roleId, uid, drawList: wanted.drawList })
  },
}
