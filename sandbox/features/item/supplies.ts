/*
 * Hands out items in bulk, as a starter set, as a far richer set, or through commands that add
 * items and clear bags. Gifts pass through the goods helpers, while clearing takes entries
 * straight out of each bag. Command arguments are text, so ids and counts are converted to numbers
 * here.
 */
import type { Player } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { tables } from '../../tables'
import type { Commands } from '../gm/commands'
import { bags, type Entry } from './bag'
import { give, giveAll } from './goods'

/** Everybody starts with a little. */
export const newcomer = (player: Player) =>
  giveAll(player, rewards([6022, 20], [6034, 10], [6051, 5], [6061, 1], [6081, 5], [8101, 1]))

export function veteran(player: Player) {
  giveAll(player, rewards([DIAMONDS, 20_000], [COINS, 5_000_000]))
  giveAll(player, rewards([6022, 500], [6034, 300], [6038, 200], [6036, 100], [6051, 99]))
  giveAll(player, rewards([6063, 3], [6081, 1]))
}

export const commands: Commands = {
  additem: (player, id, count = '1') =>
    tables.item[Number(id)] && Number(count) > 0 ? give(player, Number(id), Number(count)) : player.refuse(),

  /** So many of everything but creatures and currencies. */
  addallitem(player, count = '1') {
    for (const [id, { type }] of Object.entries(tables.item))
      if (type !== 'CARD' && type !== 'SMALLITEM') give(player, Number(id), Number(count))
  },

  /** 1 empties all bags, 2 takes only the trainer's equipment; what is worn or placed stays. */
  cleanbag(player, what) {
    // With any `what` but '2', or none, the type is ignored and entries go unless `enter` is set.
    const goes = ({ id, enter }: Entry) => !enter && (what !== '2' || tables.item[id]?.type === 'EQUIPMENT')
    for (const bag of Object.values(bags))
      bag.together(player, () => {
        // `filter` builds a separate array, so taking entries can't upset the walk.
        for (const entry of bag.of(player).filter(goes)) bag.take(player, entry)
      })
  },
}
