/*
 * Runs a card game in two editions that share their rules but differ in price, messages and last
 * level. On each level a player chooses a big prize, pays to turn cards until it appears, and may
 * then go on. edition keeps the level for each player and offers these three steps; the handlers
 * call them and send a reply only when a step succeeds. The editions keep separate progress.
 */
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type RewardList, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { THIS_WEEK } from '../draws/draws'
import { charge, giveAll, held, reward } from '../item/goods'
import { CANDLE, CANDY } from './treats'

const CARDS = 20
/** The big prize is never the first card, and at the latest this one. */
const LATEST = 5
/**
 * Being neither 0 nor a place in SMALL, it can share the cards list with both. It is also truthy,
 * so it counts as turned.
 */
const BIG_PRIZE = -1

const SMALL = (
  [
    { coins: 8000 },
    { whetstone: 5 },
    { stardust: 5 },
    { tonic: 3 },
    { mint: 2 },
    { diamonds: 20 },
  ] satisfies Prizes[]
).map(prizes)

/** The levels take turns with these. */
const OFFERS = (
  [
    [{ glimmothFragment: 10 }, { core: 5 }, { purpleStandIn: 2 }, { diamonds: 200 }],
    [{ giftBox: 1 }, { lamp: 2 }, { largeTonic: 10 }, { diamonds: 300 }],
    [{ duskoil: 1 }, { goldStandIn: 1 }, { core: 10 }, { diamonds: 400 }],
  ] satisfies Prizes[][]
).map((offer) => offer.map(prizes))

/**
 * Level 4 gets the first offer again.
 */
const offerAt = (level: number) => OFFERS[(level - 1) % OFFERS.length]!

/** `cards` holds 0 for one that lies face down, `BIG_PRIZE`, or the place from 1 in `SMALL`. */
const newLevel = (number = 1) => ({ number, chosen: 0, cards: Array<number>(CARDS).fill(0) })
type Level = ReturnType<typeof newLevel>

const isFinished = ({ cards }: Level) => cards.includes(BIG_PRIZE)

/** The rules of both editions. Each step refuses by itself. */
function edition(actId: number, price: RewardList, pay: typeof reward, lastLevel = Infinity) {
  const levelOf = state(() => newLevel())

  function may(player: Player, possible: boolean): boolean {
    // When admit says no, nothing further is refused here; possible only matters once the player
    // is let in.
    if (!admit(player, actId)) return false
    if (!possible) player.refuse()
    return possible
  }

  return {
    levelOf,

    choose(player: Player, pos: number): boolean {
      const level = levelOf(player)
      // The choice is final for the level, and pos must point at one of its offers, counted from
      // 1.
      if (!may(player, !level.chosen && !!offerAt(level.number)[pos - 1])) return false
      level.chosen = pos
      return true
    },

    /** Tells what the card holds; 0 when refused. */
    turn(player: Player, pos: number): number {
      const level = levelOf(player)
      // Charging comes last, so a card already turned or a pos outside the list costs nothing.
      // Such a pos reads undefined, which is not 0.
      if (!may(player, !!level.chosen && level.cards[pos - 1] === 0) || !charge(player, price)) return 0
      const turned = level.cards.filter(Boolean).length
      // With one card turned the chance is 1/4, then 1/3, 1/2 and 1, so the second to fifth cards
      // are equally likely to be the one. Once it is found, isFinished stops the sum before it
      // could divide by zero.
      const big = !isFinished(level) && turned > 0 && dice.chance(1 / (LATEST - turned))
      const card = big ? BIG_PRIZE : 1 + dice.below(SMALL.length)
      level.cards[pos - 1] = card
      // chosen can't be 0 here, since the check above demands a choice.
      pay(player, big ? offerAt(level.number)[level.chosen - 1]! : SMALL[card - 1]!)
      return card
    },

    next(player: Player): boolean {
      const level = levelOf(player)
      // The big prize is enough to go on; the other cards may still lie face down.
      if (!may(player, isFinished(level))) return false
      // Overwrites the same object, which clears the choice and the cards. With three levels, 3 %
      // 3 + 1 leads back to 1; with Infinity the remainder is the number itself, so it simply
      // rises.
      Object.assign(level, newLevel((level.number % lastLevel) + 1))
      return true
    },
  }
}

const [FIRST, SECOND] = [10143, 10402]
const CANDY_PRICE = rewards([CANDY, 1])
const CANDLES = 2
const first = edition(FIRST, CANDY_PRICE, giveAll)
const second = edition(SECOND, rewards([CANDLE, CANDLES]), reward, OFFERS.length)

/** The first edition names each prize by a row of `reward`. */
const ALL_PRIZES = [...SMALL, ...OFFERS.flat()]
/**
 * The search goes by identity, so only the very lists in ALL_PRIZES are found. The six small
 * prizes take 1810201 to 1810206 and the offers follow; no prize gives 0.
 */
const rowOf = (prize: RewardList | undefined) => (prize ? 1810201 + ALL_PRIZES.indexOf(prize) : 0)

export const tables: Tables = {
  consume: { 20: { consumeDefs: CANDY_PRICE } },
  reward: Object.fromEntries(ALL_PRIZES.map((rewardDefs) => [rowOf(rewardDefs), { rewardDefs }])),
  pumpkinRwd: rows(SMALL.length, (id) => ({ reward: SMALL[id - 1]! })),
}

/**
 * The second edition sends its offers and price as activity rows instead, from the same constants
 * that the rules use.
 */
export const activities: Activities = {
  [FIRST]: { days: THIS_WEEK, rows: [] },
  [SECOND]: {
    days: THIS_WEEK,
    begins: 9,
    rows: [
      ...OFFERS.map((offer, at) => ({ cond: [1, at + 1, CARDS, LATEST], reward: offer.flat() })),
      { cond: ['2', CANDLE, CANDLES], reward: [] },
    ],
  },
}

function firstLevelOf(player: Player) {
  const level = first.levelOf(player)
  const offer = offerAt(level.number)
  // Before a choice this looks up place -1, which gives row 0.
  const bigPrize = rowOf(offer[level.chosen - 1])
  return {
    isSelect: !!level.chosen,
    isFinished: Number(isFinished(level)),
    curItemNum: held(player, CANDY),
    bigPrize,
    bigPrizeList: offer.map(rowOf),
    posInfoList: level.cards.map((card, at) => ({
      pos: at + 1,
      isFlop: !!card,
      rType: Number(card === BIG_PRIZE),
      ...(card ? { rewardId: card === BIG_PRIZE ? bigPrize : rowOf(SMALL[card - 1]) } : {}),
    })),
  }
}

/**
 * Sends the cards just as they are stored, while the first edition spells out each one.
 */
function sendSecondLevel(player: Player) {
  const level = second.levelOf(player)
  player.send('Activity.MsgGetActMonkeyPumpkin2MainDataRsp', {
    storeyNum: level.number,
    bigRwdKey: level.chosen,
    bigRwdStatus: Number(isFinished(level)),
    rwdList: level.cards,
  })
}

/**
 * The second edition has one request for every step, told apart by type; num is the position to
 * turn or choose.
 */
const [INFO, TURN, CHOOSE, NEXT] = [1, 2, 3, 4]

export const messages: Handlers = {
  'Activity.MsgMonkeyPumpkinInfoReq': (player) =>
    player.send('Activity.MsgMonkeyPumpkinInfoRsp', firstLevelOf(player)),

  'Activity.MsgSelBigPrizeReq'(player, { pos }) {
    if (first.choose(player, pos))
      player.send('Activity.MsgSelBigPrizeRsp', { result: true, ...firstLevelOf(player) })
  },

  'Activity.MsgFlopCardReq'(player, { pos }) {
    const card = first.turn(player, pos)
    const isAward = Number(card === BIG_PRIZE)
    // Built after the turn, so the reply already shows the new card. A refused turn gives 0 and
    // sends nothing, while the big prize's -1 still passes.
    if (card) player.send('Activity.MsgFlopCardRsp', { result: true, pos, isAward, ...firstLevelOf(player) })
  },

  'Activity.MsgNextLevelReq'(player) {
    if (first.next(player)) player.send('Activity.MsgNextLevelRsp', firstLevelOf(player))
  },

  'Activity.MsgActMonkeyPumpkin2Req'(player, { type, num }) {
    if (type === INFO) sendSecondLevel(player)
    else if (type === TURN) {
      const rwd = second.turn(player, num)
      if (rwd) player.send('Activity.MsgUpdateMonkeyPumpkin2RwdListRsp', { num, rwd })
    } else if (type === CHOOSE) {
      if (second.choose(player, num))
        player.send('Activity.MsgUpdateMonkeyPumpkin2BigRwdRsp', { bigRwdKey: num })
    } else if (type !== NEXT) player.refuse()
    else if (second.next(player)) sendSecondLevel(player)
  },
}

export const i18n: Texts = {
  1003217: ['剩余：${str0}', '${str0} left', '${str0} 남음'],
}
