/*
 * Runs a bicycle race in which a player backs riders and wins a prize if one of them comes first.
 * Starting a race spends one use of the daily count and draws a stake for each lane; then the
 * player backs lanes, may pay for boosts, and the end of the race pays out. The state in `raceOf`
 * carries this from one request to the next, and backing, boosting and finishing are refused when
 * the step before them is lacking.
 */
import { imageRow } from '../../art/figures'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { state } from '../../player'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { DAWN_DEW, RANK_CORE, STARDUST } from '../elves/step_goods'
import { type Counts, useCount } from '../item/counts'
import { charge, giveAll } from '../item/goods'

export const RACES = 39
export const BOOST_PRICE = rewards([COINS, 1000])
/**
 * The client gets this less one, as `doubleSupport`, so 2 goes out as 1.
 */
const MOST_BACKED = 2
/**
 * Lanes are added to this from 1: lane 1 has image 1312201 and lane 5 has 1312205, in the riders'
 * rows and in the image table alike.
 */
const FIRST_IMAGE = 1_312_200

const RIDERS: [figure: string, zh: string, en: string, kr: string][] = [
  ['m15', '疾风阿奇', 'Dash', '대시'],
  ['f21', '邮差佩妮', 'Penny', '페니'],
  ['m32', '爬坡王罗洛', 'Rollo', '롤로'],
  ['f18', '铃铛贝尔', 'Belle', '벨'],
  ['m29', '老将格斯', 'Gus', '거스'],
]
/**
 * A stake is a place in this list counted from 1, and every rider's row shows the same list, so
 * its order matters on both sides.
 */
const PRIZES = [
  rewards([DIAMONDS, 30], [COINS, 12_000]),
  rewards([STARDUST, 10], [COINS, 12_000]),
  rewards([RANK_CORE, 2], [DAWN_DEW, 1]),
]
const CONSOLATION = rewards([COINS, 4000])

const SETTINGS = {
  rewardShow: [
    rewards([DIAMONDS, 30], [STARDUST, 10]),
    rewards([RANK_CORE, 2], [DAWN_DEW, 1], [COINS, 12_000]),
  ],
  ...{ inception: [14, 16, 18, 22], time: 2 },
  ...{ continue: 3, speed: 22, consume: BOOST_PRICE },
}

export const counts: Counts = {
  [RACES]: {
    name: words('比赛', 'races', '경주'),
    daily: 3,
    prices: [20, 40, 60],
    pricesIn: ['consume', 42],
  },
}

export const tables: Tables = {
  cardSchool: rows(RIDERS.length, (lane) => {
    const [, ...name] = RIDERS[lane - 1]!
    const rider = {
      npcname: words(...name),
      wardrobeID: FIRST_IMAGE + lane,
      reward: PRIZES,
      basics: CONSOLATION,
    }
    // Only the first lane's row carries the settings; for the others `false` is spread, which adds
    // nothing.
    return { ...rider, ...(lane === 1 && SETTINGS) }
  }),
  image: Object.fromEntries(RIDERS.map(([figure], at) => [FIRST_IMAGE + at + 1, imageRow(`bike-${figure}`)])),
  configvalue: { 10303: { content: '10000|20' }, 10364: { content: '2500|2500|2500|2500' } },
}

/** `stakes` says by lane which prize its win pays, from 1; it is empty while no race is on. */
const raceOf = state(() => ({ stakes: [] as number[], backed: new Set<number>() }))

export const messages: Handlers = {
  'Bicycle.MsgGetBicycleBurrStoneReq': (player) =>
    player.send('Bicycle.MsgGetBicycleBurrStoneRsp', { addOil: 0, doubleSupport: MOST_BACKED - 1 }),

  'Bicycle.MsgRunDataReq'(player) {
    if (!useCount(player, RACES)) return
    // Lanes are drawn independently, so two may carry the same prize.
    raceOf(player).stakes = RIDERS.map(() => 1 + dice.below(PRIZES.length))
    raceOf(player).backed.clear()
    player.send('Bicycle.MsgRunDataRsp', {})
  },

  'Bicycle.MsgRewardStatusReq': (player) =>
    player.send('Bicycle.MsgRewardStatusRsp', {
      npcRewardData: raceOf(player).stakes.map((rewardPos, at) => ({ pos: at + 1, rewardPos })),
    }),

  'Bicycle.MsgSupportReq'(player, { pos }) {
    const { stakes, backed } = raceOf(player)
    // No stake means no race or no such lane. With lanes 1 and 2 backed, lane 3 is refused, but
    // lane 2 passes again because the set doesn't grow.
    if (!stakes[pos - 1] || (!backed.has(pos) && backed.size >= MOST_BACKED)) return player.refuse()
    backed.add(pos)
    player.send('Bicycle.MsgSupportRsp', { pos })
  },

  'Bicycle.MsgAddOilReq'(player) {
    if (raceOf(player).backed.size === 0) return player.refuse()
    if (charge(player, BOOST_PRICE)) player.send('Bicycle.MsgAddOilRsp', { status: 1 })
  },

  'Bicycle.MsgGameOverReq'(player, { numberOnePos }) {
    const { stakes, backed } = raceOf(player)
    if (backed.size === 0) return player.refuse()
    // With stakes 2, 3, 1, 1, 2 and lane 2 backed, a win in lane 2 gives 3, the third prize. A
    // winner that wasn't backed leaves this undefined, which pays the consolation.
    const rewardPos = backed.has(numberOnePos) ? stakes[numberOnePos - 1] : undefined
    // The stake is read before this, as clearing removes it. Once both are empty, a second request
    // for the same race is refused above.
    backed.clear()
    stakes.length = 0
    giveAll(player, rewardPos ? PRIZES[rewardPos - 1]! : CONSOLATION)
    player.send('Bicycle.MsgGameOverRsp', { status: true, rewardPos })
  },
}
