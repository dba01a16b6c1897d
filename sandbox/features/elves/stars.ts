/*
 * Raises a creature's stars and awakenings. Each handler checks the species' ceiling and what the
 * step requires, a level for stars and stars for awakenings, then takes the price, and adds to the
 * counter inside `grow` only when that succeeded. The client's tables and the handlers share the
 * same rows and formulas, so shown and charged prices agree.
 */
import { Growth } from '../../../src/rules/growth'
import type { Handlers } from '../../game'
import { COINS, rewards, rows } from '../../rewards'
import type { Rows, Tables } from '../../tables'
import { charge } from '../item/goods'
import { track } from './creature'
import { copiesFor, NOT_READY } from './fodder'
import { chargeOrMakeUp } from './make_up'
import { creatureOf, grow } from './roster'
import { card } from './species'
import { COMET_ORE, DAWN_DEW, STAR_HEART, STARDUST } from './step_goods'

/**
 * A row is the price of reaching that star. Star 5 asks for level 40, 25000 coins, 25 stardust, 10
 * dawn dew and 6 comet ore; from star 9 on, star hearts replace the dew.
 */
const cardstar = rows(10, (star) => ({
  lv: star * 8,
  consume: [
    ...rewards([COINS, 1000 * star * star], [STARDUST, 5 * star]),
    ...(star < 3 ? [] : rewards(star < 9 ? [DAWN_DEW, 2 * star] : [STAR_HEART, star - 8])),
    ...(star < 5 ? [] : rewards([COMET_ORE, 2 * star - 4])),
  ],
  effort: 10 * star,
}))

/**
 * `awaken` is the count before the step: 0 needs 2 stars, 5000 coins and 1 copy, while 3 needs 5
 * stars, 20000 coins and 3 copies.
 */
const awakening = (cardid: number, awaken: number) =>
  ({
    cardid,
    awaken,
    needstar: awaken + 2,
    consumes: rewards([COINS, 5000 * (awaken + 1)]),
    samename: 1 + Math.ceil(awaken / 2),
  }) satisfies Rows['cardawaken']

export const tables: Tables = {
  cardstar,
  cardawaken: Object.fromEntries(
    Object.entries(card).flatMap(([id, { maxawaken = 0 }]) =>
      Array.from({ length: maxawaken }, (_, awaken) => [`${id}${awaken}`, awakening(Number(id), awaken)]),
    ),
  ),
}

export const messages: Handlers = {
  'Card.MsgCardUpStarReq'(player, { uid }) {
    const creature = creatureOf(player, uid)
    if (!creature) return player.refuse()
    const star = track(creature, Growth.STAR)
    // False at the species' ceiling, which the next line refuses together with a level that is too
    // low.
    const row = star.value < card[creature.id]!.maxstar! && cardstar[star.value + 1]
    if (!row || track(creature, Growth.LEVEL).value < row.lv) return player.refuse(NOT_READY)
    if (chargeOrMakeUp(player, row.consume)) grow(player, creature, () => star.value++)
  },

  'Card.MsgCardAwakenReq'(player, { uid, uidList }) {
    const creature = creatureOf(player, uid)
    if (!creature) return player.refuse()
    const awaken = track(creature, Growth.AWAKENING)
    const { needstar, consumes, samename } = awakening(creature.id, awaken.value)
    if (awaken.value >= card[creature.id]!.maxawaken! || track(creature, Growth.STAR).value < needstar)
      return player.refuse(NOT_READY)
    const copies = copiesFor(player, creature, uidList, samename)
    if (copies && charge(player, [...consumes, ...copies.standIns]))
      grow(player, creature, () => awaken.value++, copies)
  },
}
