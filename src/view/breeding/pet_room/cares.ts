import { amountsOf } from '../../../core/kit'
import { Care, CareFor } from '../../../rules/breeding'
import type { PieceName } from '../../../skin/piece'
import { Config } from '../../../tables'
import type { CareRow } from '../../../tables/rows/interact'
import { isEgg, type Resident } from './residents'

/** The picture of each care, and its movement in the skeleton of the effects. */
export const LOOKS: Record<number, { icon: PieceName; effect: string }> = {
  [Care.feed]: { icon: 'icon-cake', effect: 'weishi' },
  [Care.toy]: { icon: 'icon-plush', effect: 'xiaohuangya' },
  [Care.clean]: { icon: 'icon-feather', effect: 'dasao' },
  [Care.cure]: { icon: 'icon-tonic', effect: 'shengbing' },
  [Care.stroke]: { icon: 'icon-gloves', effect: 'mo_dan' },
  [Care.polish]: { icon: 'icon-pearl', effect: 'ca_dan' },
}

export const caresFor = (resident: Resident): CareRow[] =>
  Object.values(Config('interact') ?? {}).filter(
    ({ use }) => use?.[0] === CareFor[isEgg(resident) ? 'egg' : 'pet'],
  )

export const priceOfCare = ({ cost }: CareRow) => amountsOf(cost).slice(0, 1)
