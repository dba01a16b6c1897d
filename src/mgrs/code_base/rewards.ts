import { MoneyId } from '../../global'
import { readJson } from '../../lib/json'
import { Config, tableNamed } from '../../tables'
import type { RewardEntry, RewardList } from '../../tables/columns'
import { formatNumToBig } from './texts'

/** A reward as views show it and checks read it. */
export interface ItemRecord {
  id?: number
  /** For display: a large count is shortened. */
  count: number | string
  /** The count itself. */
  rawCount: number
  lv?: number
  hideName?: boolean
  EXCELLENCE?: string
  [extra: string]: unknown
}

const extras = ['expire', 'ENHANCE', 'ADD', 'LUCKY', 'BAPTIZERE', 'BAPTIZEREFAIL', 'CAST']

const whole = (value: unknown) => Math.floor(Number(value ?? 0))

/** A currency by its id, or by its key in any case. */
const currencyId = (name = '') => (Number(name) >= 0 ? Number(name) : Number(MoneyId[name.toLowerCase()]))

/** Id, count and level of an entry. */
function readEntry({ type, value, id, count }: RewardEntry): { id?: number; count: number; lv?: number } {
  const parts = value || value === 0 ? String(value).split(':') : undefined
  switch (String(type).toLowerCase()) {
    case 'currency':
      return parts ? { id: currencyId(parts[0]), count: whole(parts[1]) } : { id, count: whole(count) }
    case 'exp':
      return { id: 3, count: whole(value) }
    case 'item':
      if (!parts) return { id, count: count ?? 0 }
      return { id: whole(parts[0]), count: whole(parts[1]), ...(parts[2] && { lv: whole(parts[2]) }) }
    case 'times':
    case 'count':
      return { count: whole(parts ? parts[0] : count) }
    default:
      return { count: Number.NaN }
  }
}

/** The entries of a list that may still be JSON text. */
function readList<Entry = RewardEntry>(list: Entry[] | string): Entry[] {
  const entries = typeof list === 'string' ? readJson(list) : list
  if (Array.isArray(entries)) return entries
  console.error('This is no list of rewards or costs:', list)
  return []
}

/** Reads a reward list; `format` shortens the counts for display. */
export function getItemDataAtStr(list?: RewardList | null, format = true, showNames = true): ItemRecord[] {
  if (!list) return []
  return readList(list)
    .filter(Boolean)
    .map((entry) => {
      const { count, ...rest } = readEntry(entry)
      const record: ItemRecord = {
        ...rest,
        count: format ? formatNumToBig(count, 0, 100000) : count,
        rawCount: count,
        hideName: !showNames,
      }
      for (const name of extras) if (entry[name]) record[name] = entry[name]
      if (entry.EXCELLENCEID) record.EXCELLENCE = Config('excellencerate')?.[entry.EXCELLENCEID]?.text1
      return record
    })
}

/** A row of `consume`: one cost, or a cost for each purchase in turn. */
export const consumeDefsOf = (id: number) =>
  readList<RewardEntry | RewardList>(Config('consume')?.[id]?.consumeDefs || [])

/** The records of a row of `reward`. */
export function getRewardItemData(
  row: number | { rewardDefs: RewardList } | undefined,
  format?: boolean,
  showNames?: boolean,
) {
  const reward = typeof row === 'object' ? row : Config('reward')?.[row ?? 0]
  return getItemDataAtStr(reward?.rewardDefs, format, showNames)
}

/** Records of a reward row or a list, their counts shortened as asked. */
export function getItemsAtStr(source?: {
  id?: number
  reward?: RewardList
  showname?: boolean
  convert?: boolean
  myriad?: number
  decimal?: number
}) {
  if (!source) return undefined
  const records = source.reward
    ? getItemDataAtStr(source.reward, false, source.showname)
    : getRewardItemData(source.id, false, source.showname)
  if (source.convert) {
    for (const record of records)
      record.count = formatNumToBig(record.rawCount, source.decimal ?? 0, source.myriad ?? 100000)
  }
  return records
}

export const getDrawCostById = (id: number) => getItemDataAtStr(Config('draw')?.[id]?.consume, false)

/** Adds a list's counts to those collected so far. */
export function countCostItem(collected: { id: number; count: number }[], list: RewardList) {
  for (const { id = 0, rawCount } of getItemDataAtStr(list, false)) {
    const known = collected.find((cost) => cost.id === id)
    if (known) known.count += rawCount
    else collected.push({ id, count: rawCount })
  }
  return collected
}

/** The price of a payment: the amount of its first currency. */
export function getPriceAtPayId(id: number, table = 'recharge') {
  const row = tableNamed(table)?.[id] as { currency?: string } | undefined
  return row?.currency?.split('|')[0]?.split(':')[1] ?? ''
}

/** What one purchase of the item in the diamond shop gives, and its price. */
export function getMallDiamond(itemId: number) {
  for (const { type, itemModelId, cost } of Object.values(Config('mall') ?? {})) {
    if (type !== 99) continue
    const [first] = getRewardItemData(itemModelId, false)
    if (first?.id === itemId) return { count: first.rawCount, cost }
  }
  return undefined
}

/** By how much a reward is multiplied. */
export const getRatioAdd = (_kind: number) => 1
