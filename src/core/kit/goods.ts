import { consumeDefsOf, getItemDataAtStr, getRewardItemData } from '../../mgrs/code_base/rewards'
import { Config } from '../../tables'
import type { RewardEntry } from '../../tables/columns'

/** An item and how many, as messages and `getItemDataAtStr` have it; `rawCount` holds over a shortened `count`. */
export interface Counted {
  id?: number | undefined
  count?: number | string | undefined
  rawCount?: number | undefined
}

type Entry = RewardEntry | Counted

/** Rewards or costs as they come: the id of a row of `reward`, a table's list or its JSON text, records, or one of them. */
export type Goods = number | string | Entry | readonly Entry[] | null | undefined

/** An item with its plain count. */
export interface Amount {
  id: number
  count: number
}

/** A message's reward may name its kind as well, but has its id apart. */
const isOfTable = (entry: Entry): entry is RewardEntry =>
  'type' in entry &&
  typeof entry.type === 'string' &&
  entry.rawCount === undefined &&
  !(entry.id && entry.value === undefined)

function recordsOf(goods: Goods): readonly Counted[] {
  if (!goods) return []
  if (typeof goods === 'number') return getRewardItemData(goods, false)
  if (typeof goods === 'string')
    return Number(goods) ? recordsOf(Number(goods)) : getItemDataAtStr(goods, false)
  const entries: readonly Entry[] = [goods].flat().filter((entry) => entry instanceof Object)
  return entries.flatMap((entry): Counted[] =>
    isOfTable(entry) ? getItemDataAtStr([entry], false) : [entry],
  )
}

/** These are shown as items, everything else that is a creature as one. */
const ITEM_TYPES = ['PROP', 'CHIP', 'SMALLITEM']

export const isCreature = (id: number) =>
  !ITEM_TYPES.includes(Config('item')?.[id]?.type ?? '') && !!Config('card')?.[id]

/** Entries that name no item are left out; what else a record says stays with it. */
export function amountsOf(goods: Goods): Amount[] {
  return recordsOf(goods).flatMap((record) => {
    const id = Number(record.id)
    return id ? { ...record, id, count: Number(record.rawCount ?? record.count) || 0 } : []
  })
}

/** All that a row of `consume` names. */
export const costsOf = (consumeId: number): Amount[] =>
  consumeDefsOf(consumeId).flatMap((cost) => amountsOf(cost))

const worth = ({ id }: Amount) =>
  isCreature(id) ? 100 + (Config('card')?.[id]?.quality ?? 0) : (Config('item')?.[id]?.quality ?? 0)

/** Creatures come before things, and the finest of each first. */
export const bestFirst = (rewards: readonly Amount[]) => rewards.toSorted((a, b) => worth(b) - worth(a))
