/*
 * Rewards the spending of diamonds through two ladders, DAILY and CASHBACK, that both take their
 * progress from 'spent'. The pushes join that progress with the boxes, whose thresholds are read
 * back from the rows. Claims name a box by its position in the ladder, so a step added in between
 * shifts those after it.
 */
import { did } from '../../deeds'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Activities, claimRow, progressOf, statusesOf } from './activities'
import { ladder } from './prizes'

const [DAILY, CASHBACK] = [10217, 10169]

/**
 * 200 is enough for the first step of either ladder, 100 and 200.
 */
export const veteran = (player: Player) => did(player, 'spent', 200)

/**
 * Positions start at 1 and rows at 0. The threshold is the last number of cond in both ladders:
 * position 3 of DAILY has [0, 1500] and gives 1500.
 */
const boxesOf = (player: Player, actId: number) =>
  statusesOf(player, actId).map(({ pos, status }) => ({
    key: pos,
    status,
    cond: Number(activities[actId]!.rows[pos - 1]!.cond.at(-1)),
  }))

const pushDaily = (player: Player) =>
  player.send('Activity.MsgDailyConsumeRsp', {
    totalConsume: progressOf(player, DAILY),
    rwdStatus: boxesOf(player, DAILY),
  })

const pushCashback = (player: Player) =>
  player.send('Activity.MsgCostRebateRsp', {
    costgold: progressOf(player, CASHBACK),
    rwdStatus: boxesOf(player, CASHBACK),
  })

/**
 * The diamonds in CASHBACK are a tenth of the step, such as 300 for 3,000.
 */
export const activities: Activities = {
  [DAILY]: {
    rows: ladder(
      {
        100: { tonic: 5, coins: 10_000 },
        500: { glimmothFragment: 5, whetstone: 30, stardust: 20, coins: 30_000 },
        1500: { blueStandIn: 1, mint: 10, largeTonic: 5, coins: 60_000 },
        4000: { glimmoth: 1, core: 8, chest: 1, coins: 100_000 },
        8000: { purpleStandIn: 2, lamp: 4, giftBox: 1, coins: 200_000 },
      },
      0,
    ),
    progress: 'spent',
    daily: true,
    changed: pushDaily,
  },
  [CASHBACK]: {
    rows: ladder({
      200: { diamonds: 20, coins: 10_000 },
      1000: { diamonds: 100, stardust: 30, coins: 30_000 },
      3000: { diamonds: 300, mint: 20, chest: 1 },
      8000: { diamonds: 800, core: 15, purpleStandIn: 1 },
      20000: { diamonds: 2000, clangbug: 1, giftBox: 2 },
      50000: { diamonds: 5000, grovestag: 1, giftBox: 5 },
    }),
    progress: 'spent',
    changed: pushCashback,
  },
}

export const messages: Handlers = {
  'Activity.MsgDailyConsumeInfoReq': pushDaily,
  'Activity.MsgDailyConsumeRewardReq': (player, { pos }) => void claimRow(player, DAILY, pos),
  'Activity.MsgCostRebateInfoReq': pushCashback,
  'Activity.MsgCostRebateRwdReq': (player, { pos }) => void claimRow(player, CASHBACK, pos),
}
