/*
 * Raises a creature's rank in cycles of four steps: three injections that may fail, then a
 * breakthrough that doesn't depend on luck. The rank and the injections done are kept on the
 * creature's rank track, and together they choose the step. One function works out the needs of a
 * step for both the client's table and the request. Both branches check the creatures given, then
 * charge, and then let the roster apply the change.
 */
import { Growth } from '../../../src/rules/growth'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Bonus, COINS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { charge } from '../item/goods'
import { type Creature, track } from './creature'
import { copiesFor, fodderFor, NOT_READY } from './fodder'
import { creatureOf, grow } from './roster'
import { card } from './species'
import { RANK_CORE } from './step_goods'

const FIRST_LEVEL = 20
/** Three injections and the breakthrough. */
const STEPS = 4
/** From 0 to the last, which has only its page. */
const RANKS = 7
/**
 * Counted in ten-thousandths like the success rate, so it adds 10 percentage points.
 */
const KIN_BONUS = 1000

/**
 * At rank 2 after one injection, the creature needs level 20 + 20 + 2 = 42. The injection then
 * costs 6000 coins and 4 cores, takes a creature of quality 3, and succeeds in 8000 - 1000 - 1000
 * = 6000 of 10000 cases.
 */
function step(ranklv: number, exp: number) {
  const lv = FIRST_LEVEL + ranklv * 10 + exp * 2
  const injection = {
    lighten: rewards([COINS, 2000 * (ranklv + 1)], [RANK_CORE, ranklv + exp + 1]),
    inject: Math.min(2 + Math.floor(ranklv / 2), 4),
    successrate: 8000 - 1000 * exp - 500 * ranklv,
    attributes: [1, 2].map((at): Bonus => [2 * exp + at, 100, 1]),
  }
  const breakthrough = {
    change: 1,
    awakening: Math.min(ranklv, 5),
    samename: 1,
    consumes: rewards([COINS, 20000 * (ranklv + 1)]),
    strive: 10,
    nlz: 10,
    qmd: 10,
    shdj: 2,
    qxjnms: 1,
    js: 1,
  }
  return { lv, injection, breakthrough }
}

export const tables: Tables = {
  configvalue: { 10298: { content: `${KIN_BONUS}` }, 10300: { content: `${FIRST_LEVEL}` } },
  cardrank: rows(RANKS * STEPS, (id) => {
    // Ids count from 1, four to a rank: id 6 is rank 1 after one injection, and id 8 is the
    // breakthrough of rank 1.
    const [ranklv, exp] = [Math.floor((id - 1) / STEPS), (id - 1) % STEPS]
    const { lv, injection, breakthrough } = step(ranklv, exp)
    return { ranklv, exp, lv, ...(exp < STEPS - 1 ? injection : breakthrough) }
  }),
}

type Step = ReturnType<typeof step>

/** A failure costs as much as a success. */
function inject(player: Player, creature: Creature, uids: number[], row: Step['injection']) {
  if (uids.length !== 1) return player.refuse()
  // The quality must match exactly; a better creature isn't accepted in its place.
  const gone = fodderFor(player, creature, uids, ({ id }) => card[id]!.quality === row.inject)
  if (!gone || !charge(player, row.lighten)) return
  // One shared attribute is enough for the bonus, and sharing more adds nothing.
  const kin = card[gone[0]!.id]!.attribute!.some((kind) => card[creature.id]!.attribute!.includes(kind))
  // The result is 1 or 0 and is added to the progress as it is, so a failure leaves the progress
  // where it was while the creature and the goods are gone.
  const result = Number(dice.chance((row.successrate + (kin ? KIN_BONUS : 0)) / 10000))
  const reply = () => player.send('Card.MsgCardRankRsp', { result })
  grow(player, creature, () => (track(creature, Growth.RANK).exp += result), { gone, reply })
}

function breakThrough(player: Player, creature: Creature, uids: number[], row: Step['breakthrough']) {
  // Awakening must keep up with the rank, up to 5. It is checked before the copies, so nothing is
  // spent when it falls short.
  if (track(creature, Growth.AWAKENING).value < row.awakening) return player.refuse(NOT_READY)
  const copies = copiesFor(player, creature, uids, row.samename)
  if (!copies || !charge(player, [...row.consumes, ...copies.standIns])) return
  const rank = track(creature, Growth.RANK)
  const reply = () => player.send('Card.MsgCardRankRsp', { result: 1 })
  // The progress goes back to 0 with the new rank, so the next request is an injection again.
  grow(player, creature, () => Object.assign(rank, { value: rank.value + 1, exp: 0 }), { ...copies, reply })
}

export const messages: Handlers = {
  'Card.MsgCardRankReq'(player, { uid, uidList }) {
    const creature = creatureOf(player, uid)
    if (!creature) return player.refuse()
    const { value: rank, exp } = track(creature, Growth.RANK)
    const { lv, injection, breakthrough } = step(rank, exp)
    // The species sets the highest rank, and the level needed rises by 2 with each injection and
    // by 10 with each rank.
    if (rank >= card[creature.id]!.maxrank! || track(creature, Growth.LEVEL).value < lv)
      return player.refuse(NOT_READY)
    if (exp < STEPS - 1) inject(player, creature, uidList, injection)
    else breakThrough(player, creature, uidList, breakthrough)
  },
}
