/*
 * Runs a bingo activity: each ball draws a position on the player's card of 25, finished lines
 * earn prizes, and the number of finished lines opens chests. `cardOf` keeps the drawn positions
 * and the balls bought, and whether a reward is reached is worked out from it afresh each time.
 * The activity's rows must stay in order, line prizes first and chests next, because `sendCard`
 * cuts the statuses by place. Draws and successful claims end by sending the whole card again.
 */
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit, claimRow, statusesOf } from '../activity/activities'
import { ladder, PRIZE, type Prizes, prizes } from '../activity/prizes'
import { drawLots, lot, THIS_WEEK } from '../draws/draws'
import { charge, give, reward } from '../item/goods'
import { about, item } from '../item/items'
import { strollers } from '../map/strollers'
import { CANDLE, CANDY } from '../pumpkin/treats'

const BINGO = 10381
export const BINGO_BALL = 34717
const [PRICE, MOST_BALLS] = [30, 100]
const DRAWS = [1, 10]
const HOW_MANY = -1
/** So often a draw is sure to find a new number. */
const LUCK = 0.4

const FIVE = [0, 1, 2, 3, 4]
const POSITIONS = Array.from({ length: 25 }, (_, at) => at + 1)
/** Rows, the falling diagonal, columns, the rising diagonal; as positions from 1. */
const LINES = [
  ...FIVE.map((row) => FIVE.map((at) => 5 * row + at + 1)),
  FIVE.map((at) => 6 * at + 1),
  ...FIVE.map((column) => FIVE.map((at) => 5 * at + column + 1)),
  FIVE.map((at) => 4 * at + 5),
]
/** Each column has its own fifteen numbers. */
const numberAt = (row: number, column: number) => 15 * column + 1 + ((7 * row + 4 * column + 2) % 15)

const STRAIGHT: Prizes[] = [
  { core: 2 },
  { largeTonic: 3 },
  { diamonds: 80 },
  { mint: 5 },
  { purpleStandIn: 1 },
]
/**
 * Twelve prizes in the order of LINES: five rows, the falling diagonal with the gift box, five
 * columns with the row prizes backwards, and the rising diagonal with the gold prize. A prize
 * belongs to the line at the same index, so both lists must change together.
 */
const LINE_PRIZES = [...STRAIGHT, { giftBox: 1 }, ...STRAIGHT.toReversed(), { goldStandIn: 1 }].map(prizes)
/**
 * The keys are numbers of finished lines; the last, 12, needs the whole card.
 */
const BOXES = ladder(
  {
    1: { diamonds: 50, tonic: 5 },
    3: { lamp: 2 },
    6: { core: 10 },
    9: { diamonds: 500 },
    12: { umbrelle: 1 },
  },
  3,
)
/** Every draw gives one of these. */
const POOL = [lot(4, { coins: 5000 }), lot(3, { whetstone: 3 }), lot(2, [CANDY, 1]), lot(2, [CANDLE, 2])]

/** The middle row lacks one number. */
const cardOf = state(() => ({ drawn: new Set([2, 11, 12, 13, 15, 19]), bought: 0 }))

/**
 * All five positions must be drawn. A new card has 11, 12, 13 and 15, so drawing 14 completes its
 * middle row.
 */
const isComplete = (player: Player, line: number[]) => line.every((at) => cardOf(player).drawn.has(at))
const lineCountOf = (player: Player) => LINES.filter((line) => isComplete(player, line)).length

export const tables: Tables = {
  item: {
    [BINGO_BALL]: item(
      'PROP',
      4,
      'pearl-0',
      ['宾果球', 'Bingo ball', '빙고 볼'],
      about('在幸运宾果中抽取一个数字。', 'Draws one number in the bingo.', '빙고에서 숫자 하나를 뽑습니다.'),
    ),
  },
}

export const activities: Activities = {
  [BINGO]: {
    days: THIS_WEEK,
    begins: 5,
    rows: [
      ...LINE_PRIZES.map((reward, at) => ({ cond: [2, at + 1], reward })),
      ...BOXES,
      { cond: [1, BINGO_BALL, PRICE, MOST_BALLS], reward: [] },
      { cond: [5, PRIZE.umbrelle], reward: [] },
    ],
    // Kind 2 asks for one line, numbered from 1, and kind 3 for a number of finished lines. Rows
    // of kinds 1 and 5 are never reached.
    reached(player, { cond: [kind, value] }) {
      if (kind === 2) return isComplete(player, LINES[Number(value) - 1]!)
      return kind === 3 && lineCountOf(player) >= Number(value)
    },
  },
}

/**
 * `drawNums` holds positions from 1 to 25, not the numbers printed on the card; it is empty when
 * nothing was just drawn.
 */
function sendCard(player: Player, drawNums: number[] = []) {
  const { drawn } = cardOf(player)
  // Statuses are cut in the order of the activity's rows: the first twelve are lines, the next are
  // chests, and the two rows after those are left out.
  const statuses = statusesOf(player, BINGO)
  player.send('Activity.MsgGetActBingoDataRsp', {
    bingoNum: FIVE.map((row) => ({
      num: FIVE.map((column) => ({
        cond: numberAt(row, column),
        status: Number(drawn.has(5 * row + column + 1)),
      })),
    })),
    lineRwd: statuses.slice(0, LINES.length),
    lineCount: lineCountOf(player),
    lineCountRwd: statuses.slice(LINES.length, LINES.length + BOXES.length),
    drawNums,
  })
}

function drawNumber(player: Player): number {
  const { drawn } = cardOf(player)
  const open = POSITIONS.filter((at) => !drawn.has(at))
  // Four times in ten the pick is among open positions only, otherwise among all 25. On a new card
  // with 19 open, that makes 0.4 + 0.6 × 19/25, about 86 percent, for a new number. A full card
  // has nothing open, so it falls back to all positions.
  const position = dice.pick(open.length && dice.chance(LUCK) ? open : POSITIONS)
  // Drawing a position again leaves the set as it was, but the position is still returned and
  // shown.
  drawn.add(position)
  return position
}

export const messages: Handlers = {
  'Activity.MsgGetActBingoDataReq': (player) => sendCard(player),

  'Activity.MsgActBingoDrawReq'(player, { type }) {
    const times = DRAWS[type - 1] ?? 0
    // Admission comes first, so a player who isn't admitted loses no balls, and the balls are paid
    // before anything is drawn.
    if (!admit(player, BINGO) || !charge(player, rewards([BINGO_BALL, 1]), times)) return
    const drawNums = Array.from({ length: times }, () => drawNumber(player))
    // One lot is drawn for the whole request and multiplied: ten balls that hit the coins give
    // 50,000, not ten separate gifts.
    reward(player, drawLots(POOL)[0]!.reward, times)
    sendCard(player, drawNums)
  },

  'Activity.MsgGetActBingoRwdReq'(player, { pos }) {
    if (claimRow(player, BINGO, pos)) sendCard(player)
  },

  'Activity.MsgBuyActBingoDrawItemReq'(player, { num }) {
    const card = cardOf(player)
    // A `num` of -1 buys nothing and only asks how many balls are left to buy.
    if (num !== HOW_MANY) {
      // The limit covers all purchases so far: after 95 balls, 5 more pass and 6 are refused.
      if (card.bought + num > MOST_BALLS) return player.refuse()
      if (!admit(player, BINGO) || !charge(player, rewards([DIAMONDS, PRICE]), num)) return
      // Counted only once the diamonds are paid, so a failed purchase doesn't use up the limit.
      card.bought += num
      give(player, BINGO_BALL, num)
    }
    player.send('Activity.MsgBuyActBingoDrawItemCountRsp', { count: MOST_BALLS - card.bought })
  },

  'Activity.MsgGetActBingoBroadcastReq'(player) {
    // The winners shown are strollers, not players: each line prize is paired with the next name,
    // starting over when the names run out.
    const won = amountsOf(LINE_PRIZES.flat())
    const list = won.map((rwd, at) => ({ name: strollers[at % strollers.length]!.look.name, rwd }))
    player.send('Activity.MsgGetActBingoBroadcastRsp', { list })
  },
}

/**
 * These balls don't count as bought, so the full hundred can still be purchased.
 */
export function veteran(player: Player) {
  give(player, BINGO_BALL, 3)
}

export const i18n: Texts = {
  1002865: ['宝箱奖励', 'Inside this chest', '상자 보상'],
  1004020: ['幸运宾果', 'Bingo', '빙고'],
  1004021: ['${str0}获得${str1}x${str2}', '${str0} won ${str1} x${str2}', '${str0}: ${str1} x${str2} 획득'],
  1004024: ['${str0}线', 'x${str0}', '${str0}줄'],
  1004025: [
    '每个宾果球抽取卡上的一个数字，并附送一份小礼物；数字可能重复。\n横、竖、斜任意五个数字连成一线，即可领取线端的奖励。\n连线越多，可开启的宝箱越多。',
    'Each bingo ball draws a number on your card and comes with a small gift. Numbers can come up again.\nComplete a row, a column or a diagonal to claim the reward at its end.\nThe more lines you complete, the more chests you can open.',
    '빙고 볼 하나로 카드의 숫자 하나를 뽑고 작은 선물을 받습니다. 같은 숫자가 다시 나올 수 있습니다.\n가로, 세로, 대각선 한 줄을 완성하면 줄 끝의 보상을 받습니다.\n완성한 줄이 많을수록 더 많은 상자를 열 수 있습니다.',
  ],
}
