import type { Player } from '../../player'
import { amountsOf, rewards } from '../../rewards'
import { tables } from '../../tables'
import type { Creature } from '../elves/creature'
import { creatureOf, settled as restate } from '../elves/roster'
import { type Bag, bags, type Entry } from '../item/bag'
import { reward } from '../item/goods'

export function putOn(
  piece: Entry,
  { uid, etype = 1 }: Creature,
  { pos, key }: { pos: number; key: number },
) {
  Object.assign(piece, { enter: true, owner: uid, etype, pos, key })
}

export function takeOff(piece: Entry) {
  for (const field of ['enter', 'owner', 'etype', 'pos', 'key'] as const) delete piece[field]
}

export const wornBy = (player: Player, bag: Bag, uid: number) =>
  bag.of(player).filter(({ enter, owner }) => enter && owner === uid)

/** Tells of gear that has changed: first its wearers, then the pieces, last that all has been told. */
export function pushGear(player: Player, bag: Bag, pieces: readonly Entry[]) {
  restate(player)
  bag.together(player, () => {
    for (const piece of pieces) bag.changed(player, piece)
  })
  player.send('Card.MsgCardEquipListRsp', {})
}

/** The pieces of these uids, if each is named once, fits, and is neither worn nor locked; else none. */
export function sparesOf(player: Player, bag: Bag, uids: readonly number[], fits: (piece: Entry) => boolean) {
  const spares = bag
    .of(player)
    .filter((piece) => uids.includes(piece.uid) && !piece.enter && !piece.lock && fits(piece))
  return spares.length === uids.length ? spares : []
}

export function useUp(player: Player, bag: Bag, pieces: readonly Entry[], then?: () => void) {
  bag.together(player, () => {
    for (const piece of pieces) bag.take(player, piece)
    then?.()
  })
}

/** Takes the pieces, and shows what they yield: each kind of gear yields one thing. */
export function decompose(player: Player, bag: Bag, pieces: readonly Entry[]) {
  const yields = pieces.flatMap(({ id }) => amountsOf(tables.item[id]?.sellreturn ?? []))
  if (!yields[0]) return player.refuse()
  useUp(player, bag, pieces)
  reward(player, rewards([yields[0].id, yields.reduce((sum, { count }) => sum + count, 0)]))
}

export function lockGear(player: Player, bag: Bag, { uid, lock = 0 }: { uid: number; lock?: number }) {
  const piece = bag.find(player, uid)
  if (!piece) return player.refuse()
  piece.lock = lock
  bag.changed(player, piece)
}

/** A creature that leaves its trainer leaves its gear behind. */
export function settled(player: Player) {
  for (const bag of [bags.mapBag, bags.stoneBag]) {
    const left = bag.of(player).filter(({ owner }) => owner && !creatureOf(player, owner))
    for (const piece of left) takeOff(piece)
    if (left.length > 0) pushGear(player, bag, left)
  }
}
