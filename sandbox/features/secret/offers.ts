/*
 * Keeps for each player the list of lands on offer and the mood that raises the gear bonus, and
 * takes payment for changing either. The list is rolled when landsOf first needs it and then stays
 * until refreshLands replaces it; the replies carry that stored list together with the mood.
 * Payment comes before the new roll, so a player who can't pay keeps what they had.
 */
import type { Adventureland } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { equipmentId } from '../gear/equipment_kinds'
import { type Counts, countOf, useCount } from '../item/counts'
import { charge, held } from '../item/goods'
import { roleOf } from '../role/role'
import { LANDS } from './lands'
import { FRESH_MAP } from './things'

export const [POINTS, FREE_REFRESHES] = [7, 44]
export const [OPEN, WON, LOST] = [0, 1, 2]
const [BY_COINS, BEST_MOOD] = [1, 5]
const [COIN_PRICE, DIAMOND_PRICE, REFRESH_PRICE] = [5000, 20, 20]
/** Percent for each level of mood. */
const BONUS = 5

export const counts: Counts = {
  [POINTS]: { name: words('探索点', 'exploration points', '탐험 포인트'), daily: 30 },
  [FREE_REFRESHES]: {
    name: words('秘境刷新', 'free refreshes', '무료 새로고침'),
    daily: 2,
    prices: [REFRESH_PRICE],
  },
}

export const tables: Tables = {
  configvalue: {
    10331: { content: `${COIN_PRICE}` },
    10332: { content: `${DIAMOND_PRICE}` },
    10346: { content: `${FRESH_MAP}` },
  },
}

/** Three lands for a trainer of the first degree, one more for each degree after it. */
const rollLands = (player: Player): Adventureland.LandListData[] =>
  LANDS.slice(0, 2 + roleOf(player).trainerlv).map(({ power, bosses }, at) => ({
    passId: at + 1,
    passPower: power,
    bossIndex: 1 + dice.below(bosses.length),
    equipId: equipmentId(1 + dice.below(3), Math.min(5, at + 1 + dice.below(2))),
    status: OPEN,
  }))

const boardOf = state((): { lands?: Adventureland.LandListData[] | undefined; mood: number } => ({ mood: 0 }))

/**
 * Returns the stored list itself, so a caller that sets an entry's status changes the board. A
 * trainer who gains a degree sees more lands only after the next refresh, since a list that exists
 * isn't rolled again.
 */
export function landsOf(player: Player) {
  const board = boardOf(player)
  board.lands ??= rollLands(player)
  return board.lands
}

/**
 * Mood 3 gives 15 percent; the best mood, 5, gives 25.
 */
export const bonusOf = (player: Player) => BONUS * boardOf(player).mood
const feelOf = (player: Player) => [boardOf(player).mood, bonusOf(player)]

export const tellLands = (player: Player) =>
  player.send('Adventureland.MsgLandInfoRsp', { landList: landsOf(player), feel: feelOf(player) })

/** A good mood lasts for one land. */
export function spendMood(player: Player) {
  boardOf(player).mood = 0
}

/** The land at the place `kept` was paid for and waits for its trainer. */
export function refreshLands(player: Player, kept = 0) {
  // A map is preferred to diamonds, but this price is charged only when no free refresh is left.
  const price = held(player, FRESH_MAP) ? rewards([FRESH_MAP, 1]) : rewards([DIAMONDS, REFRESH_PRICE])
  const paid =
    countOf(player, FREE_REFRESHES).today > 0 ? useCount(player, FREE_REFRESHES) : charge(player, price)
  if (!paid) return
  // Places count from 1, so the default 0 keeps none.
  const landList = rollLands(player).map((land, at) => (at + 1 === kept ? landsOf(player)[at]! : land))
  boardOf(player).lands = landList
  player.send('Adventureland.MsgRefreshLandListRsp', { result: true, landList, feel: feelOf(player) })
}

export const messages: Handlers = {
  'Adventureland.MsgRenewFeelingReq'(player, { type }) {
    const board = boardOf(player)
    // Comes before the charge so that nobody pays when the mood can't rise.
    if (board.mood >= BEST_MOOD) return player.refuse()
    if (
      !charge(player, type === BY_COINS ? rewards([COINS, COIN_PRICE]) : rewards([DIAMONDS, DIAMOND_PRICE]))
    )
      return
    // Coins replace the mood with 1 to 5, which may be lower than before; diamonds add 2 up to the
    // cap, so 4 becomes 5.
    board.mood = type === BY_COINS ? 1 + dice.below(BEST_MOOD) : Math.min(BEST_MOOD, board.mood + 2)
    player.send('Adventureland.MsgRenewFeelingRsp', { result: true, feel: feelOf(player) })
  },
}
