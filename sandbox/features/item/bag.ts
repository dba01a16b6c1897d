import type { BaseType } from '../../../src/protocol'
import { type Player, state } from '../../player'

export const ADD = 1
export const CHANGE = 2
export const REMOVE = 3

export type Entry = BaseType.BagData & { uid: number }

/** One line of a push; bags that add counts up take a `count` of 0 as "this is the whole entry". */
export interface Change {
  opt: number
  item: Entry
}

type Push =
  `Bag.Msg${'MapBag' | 'Chip' | 'StoneBag' | 'PetBag' | 'CarryBag' | 'AlliBag' | 'SlateBag'}ItemDataUpdate`

/** Uids never repeat, in whichever bag. */
const uidsOf = state(() => ({ last: 0 }))

/** How many of an item lie on one stack. */
const stackOf = state(() => ({ most: Infinity }))

/** One of the bags that every player has. Each change is pushed to the client. */
export class Bag {
  readonly of = state((): Entry[] => [])
  #collected?: Change[]

  constructor(
    private readonly push: Push,
    private readonly addsCounts: boolean,
  ) {}

  find(player: Player, uid: number) {
    return this.of(player).find((entry) => entry.uid === uid)
  }

  /** The entries of an item that are neither worn nor placed. */
  free(player: Player, id: number) {
    return this.of(player).filter((entry) => entry.id === id && !entry.enter)
  }

  /** An entry of its own, as a piece of gear or a pet is. */
  add(player: Player, thing: Partial<BaseType.BagData> & { id: number }): Entry {
    const entry = { count: 1, equipdata: [], cultureAttr: [], ...thing, uid: ++uidsOf(player).last }
    this.of(player).push(entry)
    this.#tell(player, ADD, entry)
    return entry
  }

  /** More of an item, onto those that are there. */
  stack(player: Player, id: number, count: number) {
    const { most } = stackOf(player)
    let rest = count
    for (const entry of this.free(player, id)) {
      const share = Math.max(0, Math.min(rest, most - entry.count))
      this.#recount(player, entry, share)
      rest -= share
    }
    for (; rest > 0; rest -= most) this.add(player, { id, count: Math.min(rest, most) })
  }

  /** Takes some of an entry, or all; an empty one goes. */
  take(player: Player, entry: Entry, count = entry.count) {
    if (count < entry.count) return this.#recount(player, entry, -count)
    const entries = this.of(player)
    if (!entries.includes(entry)) return
    entries.splice(entries.indexOf(entry), 1)
    this.#tell(player, REMOVE, entry)
  }

  /** Tells the client of an entry whose fields have changed. */
  changed(player: Player, entry: Entry) {
    this.#tell(player, CHANGE, this.addsCounts ? { ...entry, count: 0 } : entry)
  }

  /** Whatever happens to this bag meanwhile goes out in one push. */
  together(player: Player, change: () => void) {
    const list: Change[] = []
    this.#collected = list
    try {
      change()
    } finally {
      this.#collected = undefined
    }
    if (list.length > 0) player.send(this.push, { list })
  }

  #recount(player: Player, entry: Entry, difference: number) {
    if (difference === 0) return
    entry.count += difference
    this.#tell(player, CHANGE, this.addsCounts ? { ...entry, count: difference } : entry)
  }

  #tell(player: Player, opt: number, item: Entry) {
    if (this.#collected) this.#collected.push({ opt, item: structuredClone(item) })
    else player.send(this.push, { list: [{ opt, item }] })
  }
}

/** The bags by their names in messages; creatures have a roster of their own. */
export const bags = {
  mapBag: new Bag('Bag.MsgMapBagItemDataUpdate', true),
  chipBag: new Bag('Bag.MsgChipItemDataUpdate', true),
  alliBag: new Bag('Bag.MsgAlliBagItemDataUpdate', true),
  slateBag: new Bag('Bag.MsgSlateBagItemDataUpdate', true),
  stoneBag: new Bag('Bag.MsgStoneBagItemDataUpdate', false),
  petBag: new Bag('Bag.MsgPetBagItemDataUpdate', false),
  carryBag: new Bag('Bag.MsgCarryBagItemDataUpdate', false),
}

/** As on servers whose stacks are full at some time; here they never are unless a test wants it. */
export function limitStacks(player: Player, most: number) {
  stackOf(player).most = most
  for (const entry of [...bags.mapBag.of(player)]) {
    const excess = entry.count - most
    if (excess <= 0) continue
    bags.mapBag.take(player, entry, excess)
    bags.mapBag.stack(player, entry.id, excess)
  }
}

/** The bag of ordinary items. */
export const itemsOf = bags.mapBag.of
