export { discountShop_pop, PackNotice } from './discountShop_pop'
export { FormerPrice } from './former_price'
export { priceText } from './price'
