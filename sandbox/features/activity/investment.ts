/*
 * Runs an event in which a player pays diamonds once and gets more back over seven days. Topping
 * up unlocks the payment, which moves stakeOf from NOT_INVESTED to INVESTED; a separate request
 * then hands out AT_ONCE and moves it to DONE. The daily gifts go through claimRow and depend on
 * the day stored at payment, not on that state.
 */
import { now, today } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { charge, reward } from '../item/goods'
import { type Activities, admit, claimRow, dayOf, progressOf, statusesOf } from './activities'
import { type Prizes, prizes } from './prizes'
import { HANDFUL } from './top_ups'

const INVESTMENT = 10148
const TIER = 1
const INVESTING_DAYS = 5
const PRICE = rewards([DIAMONDS, 680])
const AT_ONCE = prizes({ diamonds: 300, purpleStandIn: 1, chest: 2 })
/**
 * Together these give 1,200 diamonds, so with the 300 of AT_ONCE the 680 paid bring back 1,500.
 * The index decides the day of a gift, so the order matters.
 */
const DAYS: Prizes[] = [
  { diamonds: 100, tonic: 20 },
  { diamonds: 120, whetstone: 40 },
  { diamonds: 140, stardust: 50 },
  { diamonds: 160, mint: 15 },
  { diamonds: 180, core: 10 },
  { diamonds: 200, lamp: 3 },
  { diamonds: 300, giftBox: 1 },
]
const [NOT_INVESTED, INVESTED, DONE] = [0, 1, 2]

const TOO_LATE = refusal('投资已经截止', 'It’s too late to invest', '투자 기간이 끝났습니다')

export const tables: Tables = { consume: { 19: { consumeDefs: PRICE } } }

/**
 * Infinity as the day keeps the daily gifts out of reach until the player has paid.
 */
const stakeOf = state(() => ({ isInvest: NOT_INVESTED, investTime: 0, day: Infinity }))

const daysOf = (player: Player) => statusesOf(player, INVESTMENT).slice(0, DAYS.length)
const hasPaid = (player: Player) => progressOf(player, INVESTMENT) >= HANDFUL

function push(player: Player) {
  const { isInvest, investTime } = stakeOf(player)
  player.send('Activity.MsgLimitInvestInfoRsp', {
    isRecharge: Number(hasPaid(player)),
    isInvest,
    investTime,
    rwdStatus: daysOf(player),
    nearInvestNum: 0,
    investType: TIER,
    diamonds: progressOf(player, INVESTMENT),
  })
}

export const activities: Activities = {
  [INVESTMENT]: {
    rows: [
      ...DAYS.map((gift) => ({ cond: [1, 0], reward: prizes(gift) })),
      { cond: [2, TIER, HANDFUL, INVESTING_DAYS], reward: [] },
      { cond: [0, -1], reward: AT_ONCE },
    ],
    progress: 'recharged',
    // An investment on day 20 opens position 1 at once, position 3 on day 22 and position 7 on day
    // 26. Positions 8 and 9 fail the first test.
    reached: (player, _, pos) => pos <= DAYS.length && today() >= stakeOf(player).day + pos - 1,
    changed: push,
  },
}

export const messages: Handlers = {
  'Activity.MsgLimitInvestInfoReq': push,
  'Activity.MsgLimitInvestReq'(player) {
    if (!admit(player, INVESTMENT)) return
    if (dayOf(INVESTMENT) > INVESTING_DAYS) return player.refuse(TOO_LATE)
    if (!hasPaid(player) || stakeOf(player).isInvest !== NOT_INVESTED) return player.refuse()
    if (!charge(player, PRICE)) return
    Object.assign(stakeOf(player), { isInvest: INVESTED, investTime: now(), day: today() })
    player.send('Activity.MsgLimitInvestRsp', { result: true, isInvest: INVESTED, investTime: now() })
  },
  'Activity.MsgInvestRwdReq'(player) {
    if (stakeOf(player).isInvest !== INVESTED) return player.refuse()
    // Set before the prizes go out, so that a repeated request is refused.
    stakeOf(player).isInvest = DONE
    reward(player, AT_ONCE)
    player.send('Activity.MsgInvestRwdRsp', { result: true, isInvest: DONE })
  },
  'Activity.MsgLimitInvestRwdReq'(player, { pos }) {
    if (claimRow(player, INVESTMENT, pos))
      player.send('Activity.MsgLimitInvestRwdRsp', { result: true, rwdStatus: daysOf(player) })
  },
}
