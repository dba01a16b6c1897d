import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { state } from '../../player'
import { refusal } from '../../refusals'
import { COINS, rewards } from '../../rewards'
import type { Commands } from '../gm/commands'
import { reward } from '../item/goods'

const SUMS = [188, 666, 888, 1888]
const GONE = refusal('红包已被抢完', 'That red packet is gone', '이미 사라진 홍바오입니다')

const packet = state(() => ({ falls: false }))

export const commands: Commands = {
  redpacket(player) {
    packet(player).falls = true
    player.send('RedPacket.MsgRedPacketRsp', { list: [] })
  },
}

export const messages: Handlers = {
  'RedPacket.MsgRobRedPacketReq'(player) {
    if (!packet(player).falls) return player.refuse(GONE)
    packet(player).falls = false
    reward(player, rewards([COINS, dice.pick(SUMS)]))
  },
}
