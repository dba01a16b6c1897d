import type { Reducer, State, StoreData } from '../newReducer'
import type { Bag, BaseType } from '../protocol'
import { zqx } from '../zqx'
import { keep, logged, patch, set } from './forms'

declare module '../newReducer' {
  interface States {
    bagInfo: Bag.MsgBagDataRsp & {
      /** How many of each item or creature id are free, over all bags. */
      countMgr: Record<number, number>
      /** The records of `cardBag` by uid. */
      cardUidData: Record<number, BaseType.CardInfo>
    }
    chipBagInfo: Bag.MsgChipBagRsp
    lastRoll: Bag.MsgPracticeRsp
  }
}

type Bags = StoreData['bagInfo']

/** The bags by their number in messages, from 1. */
const bagNames = [
  'cardBag',
  'mapBag',
  'chipBag',
  'stoneBag',
  'petBag',
  'carryBag',
  'alliBag',
  'slateBag',
] as const
type BagName = (typeof bagNames)[number]

interface Item {
  uid?: number
  id: number
  count: number
  /** Worn or placed, so not free. */
  enter?: boolean
}

function addFree({ countMgr }: Bags, { id, count, enter }: Item, sign: 1 | -1) {
  if (enter) return
  const free = (countMgr[id] ?? 0) + sign * count
  if (free) countMgr[id] = free
  else delete countMgr[id]
}

/** Counts an item that now lies in a bag. */
function enterBag(bags: Bags, name: BagName, item: Item) {
  addFree(bags, item, 1)
  if (name !== 'cardBag') return
  const creature = item as BaseType.CardInfo
  for (const growth of [...creature.cultureAttr, ...creature.effortAttr]) growth.value ??= 0
  bags.cardUidData[creature.uid] = creature
}

function leaveBag(bags: Bags, name: BagName, item: Item) {
  addFree(bags, item, -1)
  if (name === 'cardBag') delete bags.cardUidData[item.uid!]
}

/** An item of which none is said to be there is one. */
function arrive(bags: Bags, name: BagName, item: Item) {
  item.count ||= 1
  enterBag(bags, name, item)
}

const isLoaded = (bags: State<'bagInfo'>): bags is Bags => !!bags.countMgr

/**
 * Applies the changes of one bag. A count is added to the stored one, or comes with the whole new record. A known
 * creature may come as new once more.
 */
function changeBag(
  state: State<'bagInfo'>,
  name: BagName,
  changes: { opt: number; item: Item }[],
  addsCounts: boolean,
): undefined {
  if (!isLoaded(state)) return
  const list: Item[] = state[name]
  for (const { opt, item } of changes) {
    const at = list.findIndex(({ uid }) => uid === item.uid)
    const stored = list[at]
    if (!stored) {
      if (opt !== 1) continue
      list.push(item)
      arrive(state, name, item)
    } else if (opt === 2 || (opt === 1 && name === 'cardBag')) {
      leaveBag(state, name, stored)
      if (item.count && addsCounts) stored.count += item.count
      else list[at] = item
      item.count ||= stored.count
      enterBag(state, name, list[at]!)
    } else if (opt === 3) {
      leaveBag(state, name, stored)
      list.splice(at, 1)
      stored.count = 0
    }
  }
}

const changes =
  (name: BagName, { addsCounts = false } = {}) =>
  (state: State<'bagInfo'>, { list }: { list: { opt: number; item: Item }[] }) =>
    changeBag(state, name, list, addsCounts)

export const reducer: Reducer<'Bag'> = {
  MsgBagDataRsp(_, message) {
    const bags = { ...message, countMgr: {}, cardUidData: {} }
    for (const name of bagNames) for (const item of bags[name]) arrive(bags, name, item)
    return bags
  },

  MsgBagDataUpdate(state, message) {
    if (!isLoaded(state)) return
    for (const type of message.bagTypes) {
      const name = bagNames[type - 1]
      if (!name) continue
      for (const item of state[name]) leaveBag(state, name, item)
      Object.assign(state, { [name]: message[name] })
      for (const item of state[name]) arrive(state, name, item)
      if (name === 'chipBag')
        zqx.NewStore.note('chipBagInfo', (chips) => {
          chips.list = structuredClone(message.chipBag)
        })
    }
  },

  MsgBuyGridRsp: set('buygridcount'),
  MsgBuyPracticeCountRsp: logged('..........宠物购买次数', keep),

  MsgUpdateCardBagRsp: changes('cardBag'),
  MsgStoneBagItemDataUpdate: changes('stoneBag'),
  MsgPetBagItemDataUpdate: logged('..........宠物背包宠物背包宠物背包', changes('petBag')),
  MsgCarryBagItemDataUpdate: changes('carryBag'),
  MsgMapBagItemDataUpdate: changes('mapBag', { addsCounts: true }),
  MsgAlliBagItemDataUpdate: changes('alliBag', { addsCounts: true }),
  MsgSlateBagItemDataUpdate: changes('slateBag', { addsCounts: true }),

  MsgChipItemDataUpdate({ list }, message) {
    // composing takes the chips from the bag; both lists count on their own
    zqx.NewStore.note('bagInfo', (bag) => changeBag(bag, 'chipBag', structuredClone(message.list), true))
    for (const { opt, item } of message.list) {
      const stored = list?.find(({ uid }) => uid === item.uid)
      if (opt === 2 && stored) stored.count += item.count
      else if (list && opt !== 2) patch(list, opt, item, 'uid')
    }
  },
}
