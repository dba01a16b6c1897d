import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import type { Creature } from '../elves/creature'
import { creatureOf, creaturesOf, grow } from '../elves/roster'
import { bags, type Entry } from '../item/bag'
import { charge, type Goods, give, singlyIn } from '../item/goods'
import { CLASP, cardcarry, GOLDEN, LOCKS, PRICES, THRESHOLDS, treasure, trinket, WAX } from './kinds'

export const CARRIED = 6
const SLOTS = 9
const bag = bags.carryBag

export const goods: Goods = {
  carried: singlyIn(
    bag,
    (id) => id in cardcarry,
    () => ({ cultureAttr: [{ type: 1, value: 0 }] }),
  ),
}

const CLOSED = refusal('该栏位尚未开启', 'That golden slot isn’t open yet', '아직 열리지 않은 슬롯입니다')
const NOTHING_TO_SWAP = refusal(
  '双方都没有可交换的携带物',
  'Neither of them has an item to swap',
  '교환할 소지품이 없습니다',
)

const itemsAt = (player: Player, uids: readonly number[]) =>
  uids.flatMap((uid) => bag.find(player, uid) ?? [])

/** Without a creature it goes back into the bag. */
function handTo(player: Player, item: Entry, creature?: Creature) {
  Object.assign(item, { enter: !!creature, owner: creature?.uid ?? 0, lock: creature ? (item.lock ?? 0) : 0 })
  bag.changed(player, item)
}

/** Puts an item, or none, into one of a creature's rows, at a place from 0. */
function put(player: Player, creature: Creature, row: number[], at: number, item?: Entry) {
  grow(player, creature, () =>
    bag.together(player, () => {
      const old = bag.find(player, row[at] ?? 0)
      while (row.length < at) row.push(0)
      row[at] = item?.uid ?? 0
      if (old) handTo(player, old)
      if (item) handTo(player, item, creature)
    }),
  )
}

/** The next slot; with nine, any that is not locked. */
function slotFor(player: Player, { carryitem }: Creature) {
  if (carryitem.length < SLOTS) return carryitem.length
  return dice.pick(itemsAt(player, carryitem).flatMap(({ lock }, at) => (lock ? [] : at)))
}

/** What a creature carried comes back when it leaves. */
export function settled(player: Player) {
  for (const item of bag.of(player))
    if (item.enter && !creatureOf(player, item.owner ?? 0)) handTo(player, item)
}

export const messages: Handlers = {
  'Card.MsgAddCarryItemReq'(player, { uid, carryUid, pos }) {
    const creature = creatureOf(player, uid)
    const item = bag.find(player, carryUid)
    if (!creature || !item) return player.refuse()
    const golden = cardcarry[item.id]?.quality === GOLDEN
    const row = golden ? creature.supercarry : creature.carryitem
    const move = (at: number, into?: Entry) => {
      put(player, creature, row, at, into)
      player.send('Card.MsgAddCarryItemRsp', { type: golden ? 2 : 1, pos: at + 1, new: item })
    }
    if (golden && !pos && row.includes(carryUid)) {
      if (charge(player, PRICES.golden)) move(row.indexOf(carryUid))
    } else if (item.enter || golden !== !!pos || itemsAt(player, row).some(({ id }) => id === item.id))
      player.refuse()
    else if (!pos) move(slotFor(player, creature), item)
    else if (!row[pos - 1] && creature.carryitem.length < (THRESHOLDS[pos - 1] ?? Infinity))
      player.refuse(CLOSED)
    else if (!row[pos - 1] || charge(player, PRICES.golden)) move(pos - 1, item)
  },

  'Bag.MsgLockReq': {
    when: ({ bagType }) => bagType === CARRIED,
    answer(player, { uid, lock = 0 }) {
      const items = itemsAt(
        player,
        creaturesOf(player).find(({ carryitem }) => carryitem.includes(uid))?.carryitem ?? [],
      )
      const item = items.find((each) => each.uid === uid)
      const full = items.filter((each) => each.lock).length >= LOCKS[items.length]!
      if (!item || (lock && (item.lock || full))) return player.refuse()
      if (lock && !charge(player, PRICES.lock)) return
      item.lock = lock
      bag.changed(player, item)
    },
  },

  'Card.MsgInheritCarryItemReq'(player, { uid, taruid }) {
    const [heir, donor] = [uid, taruid].map((each) => creatureOf(player, each))
    if (!heir || !donor || heir === donor || donor.enter) return player.refuse()
    if (!heir.carryitem.length && !donor.carryitem.length) return player.refuse(NOTHING_TO_SWAP)
    if (!charge(player, PRICES.inherit)) return
    const swap = () => {
      ;[heir.carryitem, donor.carryitem] = [donor.carryitem, heir.carryitem]
      for (const creature of [heir, donor])
        for (const item of itemsAt(player, creature.carryitem)) handTo(player, item, creature)
    }
    grow(player, heir, () => bag.together(player, swap), { also: [donor] })
  },
}

const ATTRIBUTES = [1, 2, 3, 4, 5, 6]
const trinkets = (quality: number, count: number) =>
  ATTRIBUTES.slice(0, count).map((attribute) => trinket(quality, attribute))

/** Boulderon carries nine, the idle Umbrelle three; there are spares to fuse, and golden twins for a star. */
export function veteran(player: Player) {
  const carriers = { 1053: [...trinkets(2, 6), ...trinkets(3, 3)], 1121: trinkets(4, 3) }
  for (const [species, ids] of Object.entries(carriers)) {
    const creature = creaturesOf(player).find(({ id }) => id === Number(species))!
    for (const [at, id] of ids.entries())
      put(player, creature, creature.carryitem, at, bag.add(player, { id }))
  }
  const spares = [
    ...trinkets(2, 6),
    ...trinkets(3, 6),
    ...trinkets(4, 2),
    ...trinkets(5, 3),
    ...[0, 0, 1].map(treasure),
  ]
  for (const id of spares) give(player, id, 1)
  for (const id of [WAX, CLASP]) give(player, id, 8)
}
