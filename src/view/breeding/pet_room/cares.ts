import { amountsOf } from '../../../core/kit'
import { Care, CareFor } from '../../../rules/breeding'
import { Config } from '../../../tables'
import type { CareRow } from '../../../tables/rows/interact'
import { isEgg, type Resident } from './residents'

/** The picture of each care, and its movement in the skeleton of the effects. */
export const LOOKS: Record<number, { icon: string; effect: string }> = {
  [Care.feed]: { icon: 'cake-7', effect: 'weishi' },
  [Care.toy]: { icon: 'plush-2', effect: 'xiaohuangya' },
  [Care.clean]: { icon: 'feather-9', effect: 'dasao' },
  [Care.cure]: { icon: 'tonic-3', effect: 'shengbing' },
  [Care.stroke]: { icon: 'gloves-7', effect: 'mo_dan' },
  [Care.polish]: { icon: 'pearl-5', effect: 'ca_dan' },
}

export const caresFor = (resident: Resident): CareRow[] =>
  Object.values(Config('interact') ?? {}).filter(
    ({ use }) => use?.[0] === CareFor[isEgg(resident) ? 'egg' : 'pet'],
  )

export const priceOfCare = ({ cost }: CareRow) => amountsOf(cost).slice(0, 1)
