import { priceAfter } from '../../mgrs/code_base/counts'
import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import type { Mall } from '../../protocol'
import { Config } from '../../tables'

/** The shops whose goods change. */
export const REFRESHING = [16, 17, 18]

/** Of the shop's next refresh. */
export const refreshPrice = ({ type, refreshCount = 0 }: Mall.ShopData) =>
  priceAfter(getItemDataAtStr(Config('shopitem')?.[type]?.refreshcost, false), refreshCount)
