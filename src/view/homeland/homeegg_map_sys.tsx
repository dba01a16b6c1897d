import { COINS, DIAMONDS } from '../breeding'
import { common_universal_currency_unit } from '../item/common_universal_currency_unit'
import { HeadUp, HeadUpLayout } from './head_up'

export const layout = <HeadUpLayout title={['饲育屋', 'Nursery', '보금자리']} />

const PURSES = [COINS, DIAMONDS, { id: 7027, itemOpen: true }]

/** Lies over the map of the breeding house. */
export class homeegg_map_sys extends HeadUp {
  override initWidget(): void {
    this.list('svPurses', common_universal_currency_unit).showItem(PURSES)
  }
}
