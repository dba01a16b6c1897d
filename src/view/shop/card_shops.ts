import type { Translated } from '../../core/kit'
import { Config } from '../../tables'
import { itemOf } from './goods'

export interface CardShop {
  name: Translated
  line: Translated
  currency: number
  /** Count group of its free refreshes. */
  freeRefreshes: number
  /** Type of the rows of `mall` that it can offer. */
  type: number
}

export const CARD_SHOPS: CardShop[] = [
  {
    name: ['林地', 'Woodland', '숲속'],
    line: ['可靠的伙伴在等你', 'Trusty friends await', '든든한 친구가 기다려요'],
    currency: 8168,
    freeRefreshes: 46,
    type: 11,
  },
  {
    name: ['暮色', 'Twilight', '황혼'],
    line: ['只在黄昏现身的精灵', 'Seen only at dusk', '해 질 녘에만 나타나요'],
    currency: 8169,
    freeRefreshes: 47,
    type: 12,
  },
  {
    name: ['星空', 'Starlight', '별빛'],
    line: ['传说中的神兽', 'The stuff of legends', '전설 속의 신수'],
    currency: 8170,
    freeRefreshes: 48,
    type: 13,
  },
]

/** The creature that a row of `mall` sells; its item has the same id. */
export function creatureOf(goodsId: number): number | undefined {
  const row = Config('mall')?.[goodsId]
  return row && itemOf(row)?.id
}
