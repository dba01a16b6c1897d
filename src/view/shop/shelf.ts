// The main shop's kinds, and its goods as they lie on the shelf.
import type { Amount } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import type { Mall } from '../../protocol'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { warnOnce } from '../../tables/warn_once'
import { rowsOfShop } from './goods'
import { type BuyEntry, FULL_PRICE, ownDiscount, shelfPrice } from './prices'

/** The server says what these sell; the others are listed from the table. */
export const SERVER_MANAGED = [3, 5, 7, 8, 9, 16, 17, 18]
const MARKET = 16
const ALWAYS_TAGGED = [3, 5]
const TAGGED_WHEN_CHEAPER = [6, 7, 16, 18]
/** The tag for a tenth of the price; the next nine texts follow it. */
const ONE_TENTH = 1002298

export interface Shelved {
  row: MallRow
  entry?: BuyEntry | undefined
  price: Amount
  /** Id of the text on its tag. */
  tag?: number | undefined
  /** While its cell is locked: the VIP level that opens it. */
  vipOpen?: number | undefined
}

function tagOf(row: MallRow, entry: BuyEntry | undefined, own: number | undefined): number | undefined {
  const server = entry?.discount || FULL_PRICE
  const tagged =
    ALWAYS_TAGGED.includes(row.type) || (server !== FULL_PRICE && TAGGED_WHEN_CHEAPER.includes(row.type))
  const tenths = row.discountId?.[0] ?? own ?? (tagged ? server : undefined)
  return tenths && ONE_TENTH + tenths - 1
}

/** The lowest level that has so many cells, unless the player's has. */
function vipFor(place: number): number | undefined {
  const levels = Config('vip') ?? {}
  if (place < (levels[roleData().vip ?? 0]?.buynum ?? Infinity)) return undefined
  const ids = Object.keys(levels).map(Number)
  return ids.find((level) => levels[level]!.buynum > place) ?? ids.at(-1)
}

function shelve(goods: { row: MallRow; entry?: BuyEntry }[]): Shelved[] {
  const own = ownDiscount(goods[0]?.row)
  return goods.map(({ row, entry }, place) => ({
    row,
    entry,
    price: { id: row.costtype ?? 0, count: shelfPrice(row, entry, own) },
    tag: tagOf(row, entry, own),
    vipOpen: entry && row.type === MARKET ? vipFor(place) : undefined,
  }))
}

export const localShelf = (type: number) =>
  shelve(
    rowsOfShop(type)
      .sort((a, b) => (a.index ?? 0) - (b.index ?? 0))
      .map((row) => ({ row })),
  )

export function serverShelf({ list }: Mall.ShopData): Shelved[] {
  const goods = list.flatMap((entry) => {
    const row = Config('mall')?.[entry.id]
    if (!row) warnOnce('The table mall has no goods', entry.id)
    return row ? [{ row, entry }] : []
  })
  return shelve(goods.sort((a, b) => a.row.id - b.row.id))
}
