/*
 * Runs a card game on a board of eight cards, where each turn draws a prize that is not yet on the
 * board. One request type serves all steps: it shows the board, buys tickets, turns a card or
 * deals a new board, and the reply carries the board as it is after that step. Each player's board
 * is changed in place and moves through three prize pools in turn. The counts of bought and used
 * tickets sit beside it and outlast each new deal, as the purchase limit and the ranking rest on
 * them.
 */
import { HOUR, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit } from '../activity/activities'
import { drawLots, lot, rankRows, THIS_WEEK, tenBest } from '../draws/draws'
import { charge, give, reward } from '../item/goods'
import { about, item } from '../item/items'
import { CANDLE, CANDY } from '../pumpkin/treats'
import type { Rankings } from '../rank/ranks'

const FLOP_GIFT = 10399
export const FLIP_TICKET = 1810401
const [TICKET_PRICE, MOST_TICKETS, REFRESH_PRICE] = [40, 50, 20]
/**
 * Equal to the size of each pool, three lots of its own and five common ones. A smaller pool would
 * run out of lots before the board is full.
 */
const CARDS = 8
/** The card that is doubled, and the one that holds the premium prize at the latest. */
const [DOUBLED, LATEST] = [3, 5]

const COMMON = [
  lot(10, { coins: 15_000 }),
  lot(10, { whetstone: 10 }),
  lot(10, { stardust: 10 }),
  lot(8, [CANDY, 3]),
  lot(8, [CANDLE, 6]),
]
/** The first of each is its premium prize. */
const POOLS = [
  [lot(5, { goldStandIn: 1 }), lot(6, { core: 2 }), lot(8, { mint: 4 }), ...COMMON],
  [lot(5, { giftBox: 1 }), lot(6, { lamp: 1 }), lot(8, { largeTonic: 2 }), ...COMMON],
  [lot(5, { glimmothFragment: 20 }), lot(6, { purpleStandIn: 1 }), lot(8, { diamonds: 60 }), ...COMMON],
]

/**
 * The function gives [1, 3, 3, 20] for place 3 and [1, 4, 4, 5] for place 4: the last number drops
 * after the third place.
 */
const PLACES = rankRows({ clangbug: 1 }, 'stardust', 200, (place) => [1, place, place, place <= 3 ? 20 : 5])
/**
 * The first pass numbers the pools from 1 and marks the lot at place 0 as premium. The second runs
 * over the flat list, so that keys go on across pools. Since the ranks come first in the rows, a
 * key is also the lot's place there: the first of pool 2 gets PLACES.length + 9.
 */
const LOTS = POOLS.flatMap((pool, at) =>
  pool.map((each, place) => ({ ...each, pool: at + 1, premium: !place })),
).map((each, at) => ({ ...each, key: PLACES.length + at + 1 }))

/**
 * A key of 0 marks a card that lies face down, which is free to use because the lots' keys start
 * above it. Each card is an object of its own, as turning one changes it in place.
 */
const newBoard = (poolNum = 1) => ({
  poolNum,
  pokerList: Array.from({ length: CARDS }, () => ({ key: 0, count: 0 })),
  refreshTime: now() + HOUR,
  freeRefresh: 0,
})
/**
 * These two counts are kept out of newBoard, so a new deal doesn't reset them.
 */
const boardOf = state(() => ({ ...newBoard(), buyCount: 0, filpCount: 0 }))
type Board = ReturnType<typeof boardOf>

const turnedOf = ({ pokerList }: Board) => pokerList.filter(({ key }) => key).length
/**
 * With two cards turned the next is the third, which is doubled.
 */
const nextIsDoubled = (board: Board) => turnedOf(board) + 1 === DOUBLED
/**
 * Pool 1 leads to 2, 2 to 3, and 3 back to 1. Assigning into the same object keeps the counts, and
 * the caller's reference stays valid for the reply.
 */
const renew = (board: Board) => Object.assign(board, newBoard((board.poolNum % POOLS.length) + 1))

export const tables: Tables = {
  item: {
    [FLIP_TICKET]: item(
      'PROP',
      4,
      'ticket-7',
      ['翻牌券', 'Flip ticket', '뒤집기 티켓'],
      about(
        '在翻牌有礼中翻开一张牌。',
        'Turns over one card in the card flip.',
        '카드 뒤집기에서 카드 한 장을 뒤집습니다.',
      ),
    ),
  },
}

export const activities: Activities = {
  [FLOP_GIFT]: {
    days: THIS_WEEK,
    begins: 7,
    rows: [
      ...PLACES,
      ...LOTS.map(({ pool, weight, premium, reward }) => ({
        cond: [3, pool, weight, 0, Number(premium)],
        reward,
      })),
      { cond: [4, FLIP_TICKET, TICKET_PRICE, MOST_TICKETS, 0, REFRESH_PRICE], reward: [] },
    ],
  },
}

export const rankings: Rankings = { 145: tenBest(FLOP_GIFT, (player) => boardOf(player).filpCount, 45) }

/**
 * Returns false so that a step can refuse and end in one statement, and so that it can stand in
 * for an unknown step.
 */
function refused(player: Player): false {
  player.refuse()
  return false
}

function buy(player: Player, board: Board, count: number): boolean {
  // The limit is on all tickets bought so far: after 48, two more are sold and three are refused.
  if (board.buyCount + count > MOST_TICKETS) return refused(player)
  if (!charge(player, rewards([DIAMONDS, TICKET_PRICE]), count)) return false
  board.buyCount += count
  give(player, FLIP_TICKET, count)
  return true
}

function turn(player: Player, board: Board, pos: number): boolean {
  const card = board.pokerList[pos - 1]
  const turned = turnedOf(board)
  // A place off the board finds no card, and a key other than 0 means the card is already turned.
  if (!card || card.key) return refused(player)
  // The first card of each board is free, and the others cost a ticket. Payment comes before any
  // change to the board.
  if (turned && !charge(player, rewards([FLIP_TICKET, 1]))) return false
  // Counts tickets used, not cards: a full board adds 7. The ranking goes by this number.
  if (turned) board.filpCount++
  const left = LOTS.filter(
    ({ pool, key }) => pool === board.poolNum && !board.pokerList.some((each) => each.key === key),
  )
  // From the fifth card on, the premium prize is taken if it is still left. If it came earlier,
  // find gives undefined and the draw goes by lot as before.
  const won = (turned + 1 >= LATEST && left.find(({ premium }) => premium)) || drawLots(left)[0]!
  // Must come before the key is set. Otherwise this card would be counted as turned already, and
  // the second card would be doubled in place of the third.
  card.count = nextIsDoubled(board) ? 2 : 1
  card.key = won.key
  // A full board earns a free new deal, and the fresh board starts with 0 again.
  if (turned + 1 === CARDS) board.freeRefresh = 1
  reward(player, won.reward, card.count)
  return true
}

function refresh(player: Player, board: Board): boolean {
  // With a free deal at hand the charge is skipped, and otherwise 20 diamonds are due.
  if (!board.freeRefresh && !charge(player, rewards([DIAMONDS, REFRESH_PRICE]))) return false
  renew(board)
  return true
}

const INFO = 1
/**
 * The number in the request means a count to buy and a place to turn, while a refresh ignores it.
 */
const STEPS: Record<number, typeof turn> = { 2: buy, 3: turn, 4: refresh }

export const messages: Handlers = {
  'Activity.MsgActFlipPokerReq'(player, { type, num }) {
    const board = boardOf(player)
    if (type === INFO) {
      // Looking at the board deals a new one when its hour is over, free of charge and from the
      // next pool.
      if (now() >= board.refreshTime) renew(board)
    } else if (!admit(player, FLOP_GIFT) || !(STEPS[type] ?? refused)(player, board, num)) return
    player.send('Activity.MsgActFlipPokerRsp', {
      ...board,
      nextDouble: nextIsDoubled(board),
      colourNum: board.poolNum,
    })
  },
}

export function veteran(player: Player) {
  give(player, FLIP_TICKET, 1)
}

export const i18n: Texts = {
  1004078: ['${str0}后刷新', 'New cards in ${str0}', '${str0} 후 새 카드'],
  1004082: [
    '前${str0}名奖励需消耗${str1}张翻牌券，前${str2}名需${str3}张。',
    'Top ${str0} prizes take at least ${str1} flip tickets, top ${str2} at least ${str3}.',
    '상위 ${str0}위 보상은 티켓 ${str1}장, 상위 ${str2}위 보상은 ${str3}장 이상 써야 합니다.',
  ],
}
