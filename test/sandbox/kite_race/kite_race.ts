import { dice } from '../../../sandbox/dice'
import {
  type Activities,
  admit,
  claimRow,
  progressOf,
  statusesOf,
} from '../../../sandbox/features/activity/activities'
import type { Commands } from '../../../sandbox/features/gm/commands'
import { type Counts, useCount } from '../../../sandbox/features/item/counts'
import { give } from '../../../sandbox/features/item/goods'
import { item } from '../../../sandbox/features/item/items'
import { always, button, during, LEFT } from '../../../sandbox/features/main/button'
import type { Rankings } from '../../../sandbox/features/rank/ranks'
import type { Tasks } from '../../../sandbox/features/tasks/tasks'
import type { Handlers } from '../../../sandbox/game'
import type { Player } from '../../../sandbox/player'
import { COINS, DIAMONDS, rewards } from '../../../sandbox/rewards'
import { type Tables, words } from '../../../sandbox/tables'

// An event that the game does not have, written as any feature's folder is.
export const RACE = 19_999
export const FLIGHTS = 999
export const BEST_FLIERS = 999
export const BUTTON = 1999
export const TASK = 999_001
export const KITE = 999_002
export const FEE = 30

export const tables: Tables = {
  item: { [KITE]: item('PROP', 3, 'kite', ['风筝', 'Kite', '연']) },
  buttonsort: {
    [BUTTON]: button(LEFT, 0, 'kite', ['风筝赛', 'Kite race', '연날리기 대회'], always, 25, during(RACE)),
  },
}

export const activities: Activities = {
  [RACE]: {
    days: [0, 2],
    shownFor: 1,
    rows: [
      { cond: [2], reward: rewards([COINS, 500]) },
      { cond: [4], reward: rewards([COINS, 2000], [KITE, 1]) },
    ],
    progress: `count ${FLIGHTS}`,
    changed: (player) => player.send('Activity.MsgDailyRechargeInfoUpdate', stateOf(player)),
  },
}

export const counts: Counts = {
  [FLIGHTS]: { name: words('放飞', 'flights', '날리기'), daily: 2, prices: [10, 25] },
}

export const rankings: Rankings = {
  [BEST_FLIERS]: { merit: (player) => [progressOf(player, RACE)], stranger: (_, i) => [3 - i], places: 3 },
}

export const tasks: Tasks = {
  [TASK]: {
    type: 6,
    text: words('放飞${str0}次风筝', 'Fly a kite ${str0} times', '연을 ${str0}번 날리기'),
    goal: 2,
    reward: rewards([COINS, 100]),
    progress: `count ${FLIGHTS}`,
    daily: true,
  },
}

export const veteran = (player: Player) => give(player, KITE, 5)

export const commands: Commands = { kites: (player, count) => give(player, KITE, Number(count)) }

const stateOf = (player: Player) => ({
  actId: RACE,
  recharge: progressOf(player, RACE),
  awdStatus: statusesOf(player, RACE),
})

export const messages: Handlers = {
  // A flight costs a fee and a kite, which may come back.
  'Activity.MsgActMakeItemReq': {
    when: ({ index }) => index === RACE,
    answer(player) {
      if (!admit(player, RACE) || !useCount(player, FLIGHTS, rewards([DIAMONDS, FEE], [KITE, 1]))) return
      if (dice.chance(0.1)) give(player, KITE, 1)
      player.send('Activity.MsgActMakeItemRsp', {})
    },
  },
  'Mall.MsgBuyMallItemReq': {
    when: ({ actId }) => actId === RACE,
    answer(player, { id }) {
      if (claimRow(player, RACE, id)) player.send('Mall.MsgBuyMallItemRsp', { shop: { type: 0 } })
    },
  },
}
