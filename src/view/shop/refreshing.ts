import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import type { Mall } from '../../protocol'
import { Config } from '../../tables'

/** The shops whose goods change. */
export const REFRESHING = [16, 17, 18]

/** Of the shop's next refresh; the last price repeats. */
export function refreshPrice({ type, refreshCount = 0 }: Mall.ShopData) {
  const prices = getItemDataAtStr(Config('shopitem')?.[type]?.refreshcost, false)
  return prices[refreshCount] ?? prices.at(-1)
}
