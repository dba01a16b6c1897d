/*
 * Sells single and tenfold draws from one pool for diamonds, and gives points with them. The
 * points are held like any other goods; they open the boxes of the ladder and decide the player's
 * place in the ranking. A draw request passes admission, then payment, then points, and the prizes
 * are drawn last. The rows, the draw table and the handlers share the same constants, so what the
 * client shows and what a request costs stay in step.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit, claimRow, statusesOf } from '../activity/activities'
import { ladder, PRIZE } from '../activity/prizes'
import { charge, give, held } from '../item/goods'
import type { Rankings } from '../rank/ranks'
import { drawLots, handOut, lot, rankRows, THIS_WEEK, tenBest } from './draws'
import { poolRows } from './pools'

const BEAST_DRAW = 10368
const POINTS = 24
const [POINTS_A_DRAW, TO_BE_RANKED] = [50, 100]
const POOL_TYPE = 4
const BOX = 3

const [ONE, TEN] = [1811401, 1811402]
const SHOWN = { activity: BEAST_DRAW, rewardshow: POOL_TYPE, legendaryshow: PRIZE.umbrelle }
const DRAWS = [
  { ...SHOWN, consume: rewards([DIAMONDS, 120]), times: 1 },
  { ...SHOWN, consume: rewards([DIAMONDS, 1080]), times: 10 },
]

const POOL = [
  lot(1, { umbrelle: 1 }),
  lot(4, { duskoil: 1 }),
  lot(5, { goldStandIn: 1 }),
  lot(10, { lamp: 1 }),
  lot(15, { core: 2 }),
  lot(20, { mint: 6 }),
  lot(20, { stardust: 15 }),
  lot(25, { largeTonic: 2 }),
]

/**
 * Box statuses are matched with these rows by position, so inserting or moving a row shifts what
 * pushBoxes looks up.
 */
const ROWS = [
  ...rankRows({ umbrelle: 1 }, 'goldStandIn', 6, (place) => [1, place, 0, TO_BE_RANKED]),
  ...ladder(
    {
      500: { stardust: 30, coins: 50_000 },
      1000: { core: 10, largeTonic: 5 },
      3000: { lamp: 3, mint: 30 },
      5000: { goldStandIn: 2, diamonds: 500 },
      10000: { giftBox: 3, core: 40 },
      15000: { umbrelle: 1 },
    },
    BOX,
  ),
  { cond: [4, ONE, TEN], reward: [] },
]

const pointsOf = (player: Player) => held(player, POINTS)

/**
 * Rank rows and the price row are dropped here, and a box gets its point goal from the row at the
 * same index.
 */
const pushBoxes = (player: Player) =>
  player.send('Activity.MsgGetDrawCardBeastRwdInfoRsp', {
    rwdStatus: statusesOf(player, BEAST_DRAW).flatMap((box, at) => {
      const [kind, value] = ROWS[at]!.cond
      return kind === BOX ? { ...box, value: Number(value) } : []
    }),
  })

export const tables: Tables = {
  treasure: { [ONE]: DRAWS[0]!, [TEN]: DRAWS[1]! },
  treasurepool: poolRows(POOL_TYPE, 1811401, POOL),
}

export const activities: Activities = {
  [BEAST_DRAW]: {
    days: THIS_WEEK,
    rows: ROWS,
    // Points reach box rows alone; the rank rows and the price row stay unreached however many
    // points there are.
    reached: (player, { cond: [kind, goal] }) => kind === BOX && pointsOf(player) >= Number(goal),
    changed: pushBoxes,
  },
}

/**
 * Below 100 points the merit is 0. At 50 points a draw, two draws are enough to pass that mark.
 */
export const rankings: Rankings = {
  141: tenBest(BEAST_DRAW, (player) => (pointsOf(player) >= TO_BE_RANKED ? pointsOf(player) : 0), 3600),
}

export const messages: Handlers = {
  'Activity.MsgGetDrawCardBeastRwdInfoReq': pushBoxes,
  'Activity.MsgGetDrawCardBeastRwdReq': (player, { pos }) => void claimRow(player, BEAST_DRAW, pos),
  'Activity.MegDrawCardBeastReq'(player, { type }) {
    // The type counts from 1: type 1 is the single draw, type 2 the ten, and another number finds
    // no entry.
    const draw = DRAWS[type - 1]
    if (!draw) return player.refuse()
    // Admission is asked before payment, so a player who is turned away keeps the diamonds.
    if (!admit(player, BEAST_DRAW) || !charge(player, draw.consume)) return
    give(player, POINTS, POINTS_A_DRAW * draw.times)
    player.send('Activity.MegDrawCardBeastRsp', { rwdList: handOut(player, drawLots(POOL, draw.times)) })
  },
}

export const i18n: Texts = {
  1003935: ['我的积分：${str0}', 'My points: ${str0}', '내 포인트: ${str0}'],
  1003936: [
    '达到${str0}积分即可上榜',
    'Reach ${str0} points to be ranked',
    '${str0} 포인트부터 랭킹에 올라요',
  ],
  1003937: ['我的排名：${str0}', 'My rank: ${str0}', '내 순위: ${str0}'],
}
