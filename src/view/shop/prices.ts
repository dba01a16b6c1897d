// What goods cost. Discounts are the tenths of the price that are still paid.
import { DIAMONDS } from '../../global'
import { roleField } from '../../mgrs/code_base/role'
import type { Mall } from '../../protocol'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'

/** What the server says of one goods. */
export type BuyEntry = Mall.ShopGoods

export const FULL_PRICE = 10

/** The player's own discount for a goods; none at full price. */
export function ownDiscount(row: MallRow | undefined): number | undefined {
  const tenths = Number(row?.disattr && roleField(row.disattr))
  return tenths > 0 && tenths !== FULL_PRICE ? tenths : undefined
}

function equipmentPrice({ costtype }: MallRow, entry: BuyEntry | undefined): number {
  const piece = Config('equipment')?.[entry?.item?.id ?? 0]
  return (costtype === DIAMONDS ? piece?.shopdoller : piece?.shopmoney) ?? 0
}

const plainPrice = (row: MallRow, entry: BuyEntry | undefined): number =>
  row.cost || row.originalcost ? (row.cost ?? row.originalcost ?? 0) : equipmentPrice(row, entry)

/** The price on the shelf: the player's own discount takes the place of the server's. */
export function shelfPrice(row: MallRow, entry: BuyEntry | undefined, own: number | undefined): number {
  const { cost, originalcost } = row
  const plain = plainPrice(row, entry)
  if (!cost && !originalcost) return plain
  if (own) return Math.floor((plain * own) / 10)
  const discount = entry?.discount || FULL_PRICE
  return Math.ceil(discount === FULL_PRICE ? plain : ((originalcost ?? plain) * discount) / 10)
}

/** The price at the counter: the player's own discount comes on top of the server's. */
export function totalPrice(row: MallRow, entry: BuyEntry | undefined, quantity: number): number {
  const plain = plainPrice(row, entry)
  const tenths = plain * (entry?.discount || FULL_PRICE)
  const own = ownDiscount(row) ?? FULL_PRICE
  return own < FULL_PRICE ? Math.floor((tenths * own) / 100) * quantity : (tenths * quantity) / 10
}
