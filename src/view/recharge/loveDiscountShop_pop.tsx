import { discountShop_pop, PackNotice } from './discountShop_pop'

export const layout = (
  <PackNotice
    title={['甜蜜特惠', 'Sweet offers', '달콤 특가']}
    wash="night"
    hero="hare"
    things={['cake-7', 'candy-0']}
  />
)

/** The notice of the daily packs during the sweet days. */
export class loveDiscountShop_pop extends discountShop_pop {}
