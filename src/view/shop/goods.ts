// What a row of `mall` is and how it is told of.
import { type Amount, amountsOf } from '../../core/kit'
import { lang } from '../../global'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { getConfigRealStr } from '../../mgrs/code_base/texts'
import { Config } from '../../tables'
import type { Bonus } from '../../tables/columns'
import type { MallRow } from '../../tables/rows/mall'
import type { BuyEntry } from './prices'

const CONTAINS = 1001971
/** These say what their item says, whatever it is. */
const PLAINLY_TOLD = [16001, 16002]

/** In the order of their ids. */
export const rowsOfShop = (type: number) =>
  Object.values(Config('mall') ?? {}).filter((row) => row.type === type)

/** What one purchase gives. */
export const itemOf = (row: MallRow, entry?: BuyEntry): Amount | undefined =>
  entry?.item ? { id: entry.item.id, count: 1 } : amountsOf(row.itemModelId)[0]

/** Without discounts. */
export const priceOf = ({ costtype = 0, cost = 0 }: MallRow): Amount => ({ id: costtype, count: cost })

function bonusLine([attribute, value, ...share]: Bonus): string {
  return `${lang.EquipMentType[attribute] ?? ''}+${share.length ? `${(value / 100).toFixed(2)}%` : value}`
}

export function descriptionOf(row: MallRow, entry?: BuyEntry): string {
  const shown = itemOf(row, entry)
  const [own = shown] = PLAINLY_TOLD.includes(row.id) ? [] : amountsOf(row.id)
  const item = own && Config('item')?.[own.id]
  if (!item) return ''
  if (!PLAINLY_TOLD.includes(row.id)) {
    const bonuses = item.type === 'WARDROBE' && Config('wardrobe')?.[own.id]?.attr1
    if (bonuses) return bonuses.map(bonusLine).join('\n')
    if (item.type === 'PET') return text(CONTAINS, itemName(own.id), own.count)
  }
  return getConfigRealStr(Config('item')?.[shown?.id ?? 0] ?? item, 'describe')
}
