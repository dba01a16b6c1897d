/*
 * Sells one or ten hatchings for diamonds, with a rare prize sure by the hundredth. A single
 * counter per player holds the draws since the last rare prize; it is sent when the player joins
 * and again after a purchase. The pool also feeds the client's table of prizes, so both follow the
 * same list.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit } from '../activity/activities'
import { charge } from '../item/goods'
import { drawLots, handOut, type Lot, lot, THIS_WEEK } from './draws'

const HATCHERY = 10157
/** A rare prize is sure within so many draws. */
const LIMIT = 100
const DRAWS = {
  7: { consume: rewards([DIAMONDS, 80]) },
  8: { consume: rewards([DIAMONDS, 720]), limitid: LIMIT },
}

/**
 * The pool holds these same objects, not copies, and the checks for a rare prize rely on that
 * identity.
 */
const RARE = [lot(1, { grovestag: 1 }), lot(1, { lakeshell: 1 })]
const POOL = [
  ...RARE,
  lot(3, { glimmoth: 1 }),
  lot(3, { duskoil: 1 }),
  lot(6, { purpleStandIn: 1 }),
  lot(6, { lamp: 1 }),
  lot(10, { core: 2 }),
  lot(10, { mint: 5 }),
  lot(15, { stardust: 10 }),
  lot(15, { largeTonic: 2 }),
  lot(15, { whetstone: 10 }),
  lot(15, { coins: 20_000 }),
]

const counterOf = state(() => ({ fLowTimes: 0 }))

/**
 * Keyed by the id of the goods, so two lots giving the same goods would leave only the later one
 * in the table.
 */
export const tables: Tables = {
  draw: DRAWS,
  limitdraw: Object.fromEntries(
    POOL.flatMap((each, index) =>
      amountsOf(each.reward).map(({ id, count }) => [
        id,
        { num: count, index, quality: RARE.includes(each) ? 5 : 2 },
      ]),
    ),
  ),
}

export const activities: Activities = { [HATCHERY]: { days: THIS_WEEK, rows: [] } }

const pushCounter = (player: Player) =>
  player.send('Activity.MsgDrawCardInfoUpdate', { ...counterOf(player) })

export const joined = pushCounter

/**
 * The counter goes up before the draw. After 99 draws without a rare prize, the next makes it 100
 * and draws from the rare lots alone. A rare prize won by luck resets it as well.
 */
function hatch(player: Player): Lot {
  const counter = counterOf(player)
  counter.fLowTimes += 1
  const won = drawLots(counter.fLowTimes < LIMIT ? POOL : RARE)[0]!
  if (RARE.includes(won)) counter.fLowTimes = 0
  return won
}

export const messages: Handlers = {
  'Activity.MsgDrawCardReq'(player, { id }) {
    if (id !== 7 && id !== 8) return player.refuse()
    if (!admit(player, HATCHERY) || !charge(player, DRAWS[id].consume)) return
    // Drawn singly, so the guarantee can fall on any of the ten and the count restarts right after
    // it.
    const won = Array.from({ length: id === 8 ? 10 : 1 }, () => hatch(player))
    const list = handOut(player, won)
    pushCounter(player)
    player.send('Activity.MsgDrawCardRsp', { list })
  },
}

export const i18n: Texts = {
  1002288: [
    '次。再抽${str0}次内必得稀有奖品',
    'drawn. Star prize guaranteed within ${str0}',
    '회 뽑음. ${str0}회 안에 희귀 경품 확정',
  ],
}
