/*
 * Lets a trainer claim experience that was held back and rewards of missed days. Both debts sit in
 * `owedTo`, one state per player that starts out empty. A claim checks the debt first, then
 * charges diamonds, and only then pays out and clears it, before sending the client what is left.
 */
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { tables as all, type Tables, words } from '../../tables'
import { prizes } from '../activity/prizes'
import { charge, reward } from '../item/goods'
import { EXPERIENCE } from '../role/levels'
import { roleOf } from '../role/role'

/** Each tier's diamonds, and how many times the experience it gives. */
const TIERS = [
  { price: 0, times: 1 },
  { price: 50, times: 1.5 },
  { price: 120, times: 2 },
  { price: 250, times: 3 },
]
/**
 * One price for a whole kind of play, however many days were missed.
 */
const RETRIEVAL = rewards([DIAMONDS, 30])

/** What one missed day of each kind of play would have brought. */
const MISSED: Record<string, RewardList> = {
  mine: prizes({ whetstone: 15, coins: 20_000 }),
  dailyCopy: prizes({ largeTonic: 4, stardust: 10, coins: 40_000 }),
  singlePass: prizes({ core: 3, chest: 1 }),
  dailyTask: prizes({ blueStandIn: 1, tonic: 10 }),
}

/**
 * Prices come from TIERS, giving '0|50|120|250', so what is shown matches what is charged. The
 * four names must keep the order of TIERS.
 */
export const tables: Tables = {
  configvalue: {
    10267: { content: TIERS.map(({ price }) => price).join('|') },
    10268: { content: words('普通|白银|黄金|至尊', 'Basic|Silver|Gold|Royal', '기본|실버|골드|로열') },
    10272: { content: '5' },
  },
  consume: { 30: { consumeDefs: RETRIEVAL } },
}

/** Experience that is held back, and missed days by their kind. */
const owedTo = state(() => ({ exp: 0, days: new Map<string, number>() }))

export function veteran(player: Player) {
  // Gives the kinds 1, 2, 3 and again 1 missed days, in the order of MISSED.
  const days = new Map(Object.keys(MISSED).map((name, i) => [name, 1 + (i % 3)]))
  Object.assign(owedTo(player), { exp: 24_000, days })
}

function pushExp(player: Player) {
  const { exp } = owedTo(player)
  // `pos` counts from 1. An owed 24,000 is offered as 24,000, 36,000, 48,000 and 72,000; with
  // nothing owed the list is empty.
  const expData = exp ? TIERS.map(({ times }, i) => ({ pos: i + 1, exp: exp * times })) : []
  player.send('Compensate.MsgCompensateExpRsp', { expStatus: exp > 0, expData })
}

const pushMissed = (player: Player) =>
  player.send('Compensate.MsgCompensateRewardRsp', {
    msg: [...owedTo(player).days].map(([name, count]) => ({
      name,
      count,
      rewardData: amountsOf(MISSED[name]!, count),
    })),
  })

export const messages: Handlers = {
  'Compensate.MsgCompensateGetExpStatusReq': pushExp,
  'Compensate.MsgCompensateGetRewardStatusReq': pushMissed,

  'Compensate.MsgCompensateGetExpReq'(player, { pos }) {
    const owed = owedTo(player)
    const tier = TIERS[pos - 1]
    if (!tier || !owed.exp) return player.refuse()
    // A level without `exp` in its row can't take more, so this must come before the charge or
    // diamonds would be spent for nothing.
    if (!all.protagonist[roleOf(player).lv]?.exp)
      return player.send('Compensate.MsgCompensateExpTrainerLimitRsp', {})
    if (!charge(player, rewards([DIAMONDS, tier.price]))) return
    reward(player, rewards([EXPERIENCE, owed.exp * tier.times]))
    // Any tier uses up the whole debt, so a second claim is refused.
    owed.exp = 0
    pushExp(player)
  },

  'Compensate.MsgCompensateGetRewardReq'(player, { name }) {
    const count = owedTo(player).days.get(name)
    if (!count) return player.refuse()
    if (!charge(player, RETRIEVAL)) return
    owedTo(player).days.delete(name)
    reward(player, MISSED[name]!, count)
    pushMissed(player)
  },
}
