/*
 * Keeps the levels of each player's fossils and suits and handles raising them. Pieces are paid
 * for with fossils and coins, while a suit costs nothing but can't rise above its weakest piece.
 * One record built from both maps answers the client's request and is also offered as a source for
 * stats.
 */
import type { AlliArchaeology } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { rewards } from '../../rewards'
import type { StatSources } from '../elves/stats'
import type { Finds } from '../guild/digging'
import { charge, giveAll } from '../item/goods'
import { PIECES, piecesOf, priceOf, TOP } from './fossil_suits'

/** The levels of suits and of placed pieces. */
export const fossilsOf = state(() => ({
  suits: new Map<number, number>(),
  pieces: new Map<number, number>(),
}))

/**
 * All four suits are listed, with level 0 if not raised yet, but a piece appears only once it is
 * placed.
 */
function recordOf(player: Player): AlliArchaeology.MsgFossilDataRsp {
  const { suits, pieces } = fossilsOf(player)
  return {
    fossilSuitInfo: [1, 2, 3, 4].map((type) => ({
      type,
      level: suits.get(type) ?? 0,
      itemInfo: piecesOf(type).flatMap((itemId) =>
        pieces.has(itemId) ? { itemId, level: pieces.get(itemId)! } : [],
      ),
    })),
  }
}

export const statSources: StatSources = { FossilData: recordOf }

export const finds: Finds = Object.fromEntries(PIECES.map(({ id }) => [id, 3]))

/** The first suit lacks its last piece, which lies in the bag. */
export function veteran(player: Player) {
  // Nine of the ten pieces are at level 1, so placing the tenth is all that the suit's first level
  // still needs.
  const first = piecesOf(1)
  for (const id of first.slice(0, -1)) fossilsOf(player).pieces.set(id, 1)
  giveAll(player, rewards([first.at(-1)!, 3], [first[0]!, 2], [piecesOf(3)[0]!, 1]))
}

export const messages: Handlers = {
  'AlliArchaeology.MsgFossilDataReq': (player) =>
    player.send('AlliArchaeology.MsgFossilDataRsp', recordOf(player)),

  'AlliArchaeology.MsgUpgradeFossilReq'(player, { type, itemId }) {
    const { pieces } = fossilsOf(player)
    // Placing a piece is the same step as raising it, from 0 to 1. The checks come before the
    // charge, so a refused request costs nothing.
    const level = (pieces.get(itemId) ?? 0) + 1
    if (!piecesOf(type).includes(itemId) || level > TOP) return player.refuse()
    if (!charge(player, priceOf(itemId, level))) return
    pieces.set(itemId, level)
    player.send('AlliArchaeology.MsgUpgradeFossilRsp', { type, itemInfo: { itemId, level } })
  },

  'AlliArchaeology.MsgUpgradeFossilSuitReq'(player, { type }) {
    const { suits, pieces } = fossilsOf(player)
    const level = (suits.get(type) ?? 0) + 1
    const ring = piecesOf(type)
    // An unknown type has no pieces, and some() on an empty list is false, hence the test of the
    // length. Pieces stop at level 15, so suits do too.
    if (ring.length === 0 || ring.some((id) => (pieces.get(id) ?? 0) < level)) return player.refuse()
    suits.set(type, level)
    player.send('AlliArchaeology.MsgUpgradeFossilSuitRsp', { type, level })
  },
}
