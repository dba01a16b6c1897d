/*
 * Raises a creature's ancient form up to level 10 by giving up other creatures, goods and coins.
 * Level 0 is the activation and has stricter rules than the levels after it. The same function
 * prices the table and the request, so the client sees the cost that is charged. The handler
 * checks everything given before anything is taken, and then lets the roster apply the change.
 */
import { Growth } from '../../../src/rules/growth'
import type { Handlers } from '../../game'
import { COINS, onAll, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { charge } from '../item/goods'
import { type Creature, track } from './creature'
import { fodderFor, NOT_READY } from './fodder'
import { creatureOf, grow } from './roster'
import { card } from './species'
import { RELIC, STAND_INS } from './step_goods'

const TOP = 10
/** What may be given after the activation: creatures of this grade, stand-ins of this quality, and relics. */
const LEAST_GRADE = 8
const LEAST_STAND_IN = 5
const ITEMS = [...STAND_INS.slice(LEAST_STAND_IN - 1), RELIC]

/**
 * The activation takes 1 creature and 30000 coins. From level 1 it takes 3 and 60000, and from
 * level 9 it takes 11 and 300000.
 */
const next = (level: number) => ({
  cardnum: level ? level + 2 : 1,
  consume: rewards([COINS, 30000 * (level + 1)]),
})

export const tables: Tables = {
  configvalue: { 10376: { content: `${LEAST_GRADE}|${LEAST_STAND_IN}` } },
  superancient: Object.fromEntries(
    Array.from({ length: TOP + 1 }, (_, level) => [
      level,
      { attr: level ? onAll(150 * level, 1) : [], ...(level < TOP && next(level)) },
    ]),
  ),
}

export const messages: Handlers = {
  'Card.MsgArchaizeReq'(player, { uid, uidList, itemList }) {
    const creature = creatureOf(player, uid)
    if (!creature) return player.refuse()
    const level = track(creature, Growth.ANCIENT)
    if (!card[creature.id]!.superancient || level.value >= TOP) return player.refuse(NOT_READY)
    const { cardnum, consume } = next(level.value)
    // Creatures and goods count alike towards the required number, so the sum starts from the
    // creatures.
    const given = itemList.reduce((sum, { count }) => sum + count, uidList.length)
    // At level 0 any item at all fails the test, and an empty list passes, so the activation takes
    // creatures only.
    if (given !== cardnum || !itemList.every(({ id }) => level.value && ITEMS.includes(id)))
      return player.refuse()
    // The activation wants the creature's own species; later levels take any species of grade 8 or
    // above.
    const fits = ({ id }: Creature) => (level.value ? card[id]!.assess >= LEAST_GRADE : id === creature.id)
    const gone = fodderFor(player, creature, uidList, fits)
    const items = rewards(...itemList.map(({ id, count }): [number, number] => [id, count]))
    if (!gone || !charge(player, [...consume, ...items])) return
    grow(player, creature, () => level.value++, { gone, reply: () => player.send('Card.MsgArchaizeRsp', {}) })
  },
}
