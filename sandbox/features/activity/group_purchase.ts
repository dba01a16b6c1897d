import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { trainers } from '../role/role'
import { type Activities, claimRow, dayOf, progressOf, statusesOf } from './activities'
import { prizes } from './prizes'

const GROUP = 10229

const TOO_FEW = refusal(
  '团购人数还不够',
  'Not enough trainers have joined yet',
  '아직 참여 인원이 부족합니다',
)

const rows = [
  { cond: [60, 10], reward: prizes({ diamonds: 30, tonic: 10 }) },
  { cond: [60, 30], reward: prizes({ diamonds: 60, whetstone: 30, coins: 30_000 }) },
  { cond: [300, 30], reward: prizes({ chest: 2, stardust: 60, coins: 60_000 }) },
  { cond: [300, 50], reward: prizes({ purpleStandIn: 1, giftBox: 1, mint: 20, diamonds: 150 }) },
  { cond: [600, 70], reward: prizes({ glimmoth: 1, core: 15, diamonds: 300 }) },
  { cond: [1200, 100], reward: prizes({ goldStandIn: 1, lamp: 6, giftBox: 2, diamonds: 600 }) },
]

/** A dozen strangers join each day. */
const buyers = () => 12 * dayOf(GROUP) + trainers().filter((player) => progressOf(player, GROUP) > 0).length

const ownOf = (player: Player) => ({
  recharge: progressOf(player, GROUP),
  rwdStatus: statusesOf(player, GROUP),
})

export const activities: Activities = {
  [GROUP]: {
    rows,
    progress: 'recharged',
    reached: (player, { cond }) => progressOf(player, GROUP) >= Number(cond[0]),
    changed(player) {
      player.send('Activity.MsgActGroupBuyingDataUpdate', ownOf(player))
      const count = buyers()
      for (const each of trainers()) each.send('Activity.MsgActGroupBuyingCountUpdate', { count })
    },
  },
}

export const messages: Handlers = {
  'Activity.MsgActGroupBuyingDataReq': (player) =>
    player.send('Activity.MsgActGroupBuyingDataRsp', { count: buyers(), ...ownOf(player) }),
  'Activity.MsgActGroupBuyingRewardReq'(player, { pos }) {
    if (buyers() < (rows[pos - 1]?.cond[1] ?? 0)) player.refuse(TOO_FEW)
    else claimRow(player, GROUP, pos)
  },
}
