/*
 * Pays a one-time prize for each of seven marks in the number returned by stagesOf, from 5 to 100.
 * The activity rows hold marks and prizes, claimRow decides each claim, and both the update and
 * the info answer are built from the same standing.
 */
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Activities, ALWAYS, claimRow, statusesOf } from '../activity/activities'
import { ladder } from '../activity/prizes'
import { TAKEN } from '../item/claims'
import { stagesOf } from '../stages/stages'

const STAGE_BONUS = 10224
const STAGE = 1

const standingOf = (player: Player) => ({
  curPassLv: stagesOf(player),
  rwdStatus: statusesOf(player, STAGE_BONUS),
})

export const activities: Activities = {
  [STAGE_BONUS]: {
    days: ALWAYS,
    rows: ladder(
      {
        5: { diamonds: 30, tonic: 10, coins: 5000 },
        20: { diamonds: 60, blueStandIn: 2, whetstone: 20 },
        45: { diamonds: 100, stardust: 30, largeTonic: 10 },
        65: { diamonds: 150, chest: 3, core: 10 },
        75: { diamonds: 200, purpleStandIn: 2, lamp: 3 },
        85: { diamonds: 300, giftBox: 1, coins: 200_000 },
        100: { diamonds: 500, lakeshell: 1, goldStandIn: 1 },
      },
      STAGE,
    ),
    progress: stagesOf,
    // Sends the stage number and the statuses together, so a newly reached row shows without a
    // request.
    changed: (player) => player.send('Activity.MsgLevelBonusUpdate', standingOf(player)),
  },
}

export const messages: Handlers = {
  'Activity.MsgLevelBonusInfoReq'(player) {
    const standing = standingOf(player)
    // Becomes 1 only when each row is TAKEN; a single prize still open or unclaimed keeps it at 0.
    const isFinished = Number(standing.rwdStatus.every(({ status }) => status === TAKEN))
    player.send('Activity.MsgLevelBonusInfoRsp', { ...standing, isFinished })
  },
  'Activity.MsgLevelBonusRwdReq'(player, { pos }) {
    if (claimRow(player, STAGE_BONUS, pos)) player.send('Activity.MsgLevelBonusRwdRsp', { result: true, pos })
  },
}
