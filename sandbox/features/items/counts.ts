/*
 * Sets up the activities that have a limited number of tries and keeps each player's counters for
 * them. `COUNTS` feeds both the `globalcount` rows and the players' state, so an id added there
 * turns up in both. A purchase changes the counter, sends the changed row, and then confirms.
 */
import type { Handlers } from '../../game'
import { state } from '../../player'
import { type Tables, words } from '../../tables'
import { give } from './bag'

declare module '../../tables' {
  interface Rows {
    /** What can be done only so often a day. */
    globalcount: {
      name: Words
      show: Words
      costCount: number
      vipBuyCount?: string
      /** 1 and 4: a row of `consume`; 3: a row of `configvalue`. */
      buyType: number
      buyconsume?: number
      otherconsume?: number
      countshow: number
    }
    vip: { name: string; [column: string]: string | number }
  }
}

const COUNTS: [id: number, zh: string, en: string][] = [
  [6, '快速战斗', 'quick battles'],
  [7, '竞技场', 'arena fights'],
  [13, '每日副本', 'daily trips'],
  [22, '狩猎', 'hunts'],
  [25, '首领战', 'boss fights'],
]

/**
 * VIP rows run from 0 to 12 and each level adds one to every number: level 3 has `fightimes` 4 and
 * `saveitem` 11.
 */
export const tables: Tables = {
  globalcount: Object.fromEntries(
    COUNTS.map(([id, zh, en]) => [
      id,
      {
        name: words(zh, en),
        show: words(zh, en),
        costCount: 3,
        buyType: 1,
        buyconsume: 2,
        otherconsume: 1,
        countshow: 1,
      },
    ]),
  ),
  vip: Object.fromEntries(
    Array.from({ length: 13 }, (_, level) => [
      level,
      { name: `VIP ${level}`, fightimes: 1 + level, saveitem: 8 + level, savespell: 8 + level },
    ]),
  ),
}

const DAILY = 5
const PRICE = 20
const DIAMONDS = 1

/**
 * Built by a function, so that players don't share the row objects that a purchase changes.
 */
const countsOf = state(() => COUNTS.map(([type]) => ({ type, today: DAILY, todayall: DAILY, buy: 0 })))

export const messages: Handlers = {
  'Count.MsgAllCountReq': (player) => player.send('Count.MsgAllCountRsp', { data: countsOf(player) }),

  'Count.MsgCountBuyReq'(player, { groupId, count }) {
    const bought = countsOf(player).find(({ type }) => type === groupId)
    // An unknown group is answered before anything is charged.
    if (!bought) return player.send('Count.MsgCountBuyRsp', { result: false })
    // A negative amount takes diamonds away: a count of 3 gives -60.
    give(player, DIAMONDS, -PRICE * count)
    bought.today += count
    bought.buy += count
    player.send('Count.MsgCountUpdate', { data: bought })
    player.send('Count.MsgCountBuyRsp', { result: true })
  },
}
