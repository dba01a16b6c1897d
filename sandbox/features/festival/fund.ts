/*
 * Runs a fund whose levels open with the days of the festival, the same for all players. Each
 * level has an ordinary reward and a premium one, and the premium ones wait until the player has
 * recharged enough and activated the fund. Points are worked out from the day when they are
 * needed, while activation and the taken rewards are remembered for each player. One request
 * collects all that is due, and another activates the fund and brings its gift.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { rewards } from '../../rewards'
import {
  type Activities,
  type ActivityRow,
  admit,
  claimsOf,
  dayOf,
  progressOf,
  statusesOf,
} from '../activity/activities'
import { PRIZE, type Prizes, prizes } from '../activity/prizes'
import { READY } from '../item/claims'
import { reward } from '../item/goods'
import { FESTIVAL, PAPER } from './goods'

const FUND = 10376
const [ORDINARY, PREMIUM, ACTIVATION, SHOWCASE] = [1, 2, 3, 4]
const RECHARGE_NEEDED = 300
const RECHARGE_TEXT = 1811501
const POINTS_A_LEVEL = 20
/** Levels that are reached before its first day; each day adds one. */
const HEAD_START = 3

const LEVELS: [ordinary: Prizes, premium: Prizes][] = [
  [{ coins: 5000 }, { diamonds: 60, largeTonic: 2 }],
  [{ tonic: 5 }, { diamonds: 60, stardust: 30 }],
  [{ whetstone: 10 }, { diamonds: 80, core: 3 }],
  [{ coins: 10_000 }, { diamonds: 80, largeTonic: 3 }],
  [{ blueStandIn: 1 }, { diamonds: 100, glimmothFragment: 10, core: 3 }],
  [{ tonic: 10 }, { diamonds: 100, stardust: 50 }],
  [{ stardust: 20 }, { diamonds: 120, core: 5 }],
  [{ coins: 20_000 }, { diamonds: 120, largeTonic: 5 }],
  [{ mint: 5 }, { diamonds: 150, goldStandIn: 1 }],
  [{ purpleStandIn: 1 }, { diamonds: 200, umbrelle: 1, core: 8 }],
]
const ACTIVATION_GIFT = [...prizes({ diamonds: 100, chest: 1 }), ...rewards([PAPER, 20])]

/**
 * Two rows for each level, so level n holds places 2n - 1 and 2n. Level 3 has the terms [3, 60]
 * and stands at places 5 and 6.
 */
const LEVEL_ROWS: ActivityRow[] = LEVELS.flatMap(([ordinary, premium], at) => {
  const terms = [at + 1, (at + 1) * POINTS_A_LEVEL]
  return [
    { cond: [ORDINARY, ...terms], reward: [...prizes(ordinary), ...rewards([PAPER, 4])] },
    { cond: [PREMIUM, ...terms], reward: prizes(premium) },
  ]
})

const fundOf = state(() => ({ activated: false }))
/**
 * On a day for which dayOf gives 1, this is (3 + 1) * 20 = 80 points, enough for levels 1 to 4.
 * The tenth level needs 200 points, so it opens when dayOf gives 7.
 */
const points = () => (HEAD_START + dayOf(FUND)) * POINTS_A_LEVEL
/**
 * Cuts off the activation and showcase rows, which works because the level rows lead the
 * activity's list.
 */
const levelStatuses = (player: Player) => statusesOf(player, FUND).slice(0, LEVEL_ROWS.length)

const push = (player: Player) =>
  player.send('Activity.MsgGetActYXFundInfoRsp', {
    actPoint: points(),
    rwdStatus: levelStatuses(player),
    fundStatus: Number(fundOf(player).activated),
    diamonds: progressOf(player, FUND),
  })

/**
 * The level rows must stay in front: collecting uses a status's place as an index into LEVEL_ROWS.
 */
export const activities: Activities = {
  [FUND]: {
    ...FESTIVAL,
    rows: [
      ...LEVEL_ROWS,
      { cond: [ACTIVATION, 0, RECHARGE_NEEDED, RECHARGE_TEXT], reward: ACTIVATION_GIFT },
      ...[PRIZE.umbrelle, PRIZE.goldStandIn, PRIZE.core].map((id) => ({ cond: [SHOWCASE, id], reward: [] })),
    ],
    progress: 'recharged',
    // The goal is the third part of the condition, after kind and level. Activation and showcase
    // rows give false, and the activation gift is handed out by its own request.
    reached: (player, { cond: [kind, , goal] }) =>
      (kind === ORDINARY || (kind === PREMIUM && fundOf(player).activated)) && points() >= Number(goal),
    changed: push,
  },
}

const TOP_UP_FIRST = refusal('充值还不够', 'You haven’t topped up enough yet', '충전 금액이 부족합니다')

export const messages: Handlers = {
  'Activity.MsgGetActYXFundInfoReq': push,

  'Activity.MsgGetActYXFundRwdReq'(player) {
    if (!admit(player, FUND)) return
    const due = levelStatuses(player).filter(({ status }) => status === READY)
    if (!due.length) return player.refuse()
    // Every due place is marked as taken before the rewards go out, so that a later request
    // doesn't find it ready again.
    for (const { pos } of due) claimsOf(FUND).takenOf(player).add(pos)
    reward(
      player,
      due.flatMap(({ pos }) => LEVEL_ROWS[pos - 1]!.reward),
    )
  },

  'Activity.MsgActYXFundReq'(player) {
    if (!admit(player, FUND)) return
    // A second activation is refused before the recharge is looked at, so the gift comes once. A
    // recharge of 299 is too little and 300 is enough.
    if (fundOf(player).activated) return player.refuse()
    if (progressOf(player, FUND) < RECHARGE_NEEDED) return player.refuse(TOP_UP_FIRST)
    // From here the premium rows of levels already reached count as reached too, not just those of
    // later days.
    fundOf(player).activated = true
    reward(player, ACTIVATION_GIFT)
  },
}

export const i18n: Texts = {
  [RECHARGE_TEXT]: [
    '活动期间充值钻石即可激活：${str0}',
    'Diamonds topped up: ${str0}',
    '축제 기간에 충전한 다이아: ${str0}',
  ],
}
