/*
 * Hands out the two extra rewards of the war: three balls with shuffled prizes, and boxes for the
 * number of challenges made today. The balls live in a map from which opened ones are deleted, so
 * its size tells both the status and the next price. The boxes rest on the challenge count
 * recorded since the start of the day.
 */
import { dayStart } from '../../clock'
import { total } from '../../deeds'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { amountsOf } from '../../rewards'
import { claims, READY, TAKEN } from '../item/claims'
import { charge, give } from '../item/goods'
import { enlisted } from './challenges'
import { BALL_PRICES, BOXES, CHALLENGES, CHEST } from './rules'

const BALLS = [1, 2, 3]
const MAY_PICK = 1

/** What lies in the balls that are still shut. */
const ballsOf = daily(() => new Map(dice.shuffled(amountsOf(CHEST)).map((prize, at) => [at + 1, prize])))

const challengesMade = (player: Player) => total(player, `count ${CHALLENGES}`, dayStart())

const boxes = claims({
  reached: (player, id) => challengesMade(player) >= BOXES[id]!.challenge,
  reward: (id) => BOXES[id]?.reward,
  daily: true,
})

function sendBoxes(player: Player) {
  const rwdStatus = Object.keys(BOXES)
    .map(Number)
    .map((pos) => ({ pos, status: boxes.status(player, pos) }))
  player.send('AlliFight.MsgGetAlliFightCountRwdStatusRsp', { count: challengesMade(player), rwdStatus })
}

export const messages: Handlers = {
  'AlliFight.MsgGetAlliFightTreasureChestReq'(player) {
    if (!enlisted(player)) return
    // There is one status for the whole chest, and it changes with the first ball opened.
    const status = ballsOf(player).size < BALLS.length ? TAKEN : READY
    const rwd = amountsOf(CHEST).map((rwdInfo) => ({ status, rwdInfo }))
    player.send('AlliFight.MsgGetAlliFightTreasureChestRsp', { win: MAY_PICK, rwd })
  },

  'AlliFight.MsgGetAlliFightTreasureChestRwdReq'(player, { pos }) {
    if (!enlisted(player)) return
    const balls = ballsOf(player)
    // Opening everything takes exactly the list 1, 2, 3 in that order, and only while all are
    // shut. Otherwise a single shut ball is accepted, so 1, 1 is refused for its length.
    const all = pos.join() === BALLS.join()
    if (!(all || pos.length === 1) || !pos.every((ball) => balls.has(ball))) return player.refuse()
    // With two balls left, one has been opened and the next costs 20. If the charge fails, the
    // balls stay as they are.
    if (!charge(player, [BALL_PRICES[all ? BALLS.length : BALLS.length - balls.size]!])) return
    // The prizes must be read before the balls are deleted from the map.
    const rwdInfo = pos.map((ball) => balls.get(ball)!)
    for (const ball of pos) balls.delete(ball)
    for (const { id, count } of rwdInfo) give(player, id, count)
    player.send('AlliFight.MsgGetAlliFightTreasureChestRwdRsp', { pos, rwdInfo })
  },

  'AlliFight.MsgGetAlliFightCountRwdStatusReq': sendBoxes,

  'AlliFight.MsgGetAlliFightCountRwdReq'(player, { pos }) {
    if (boxes.claim(player, pos)) sendBoxes(player)
  },
}
