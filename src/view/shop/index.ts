export { descriptionOf, itemOf, priceOf, rowsOfShop } from './goods'
export { GoodsDetail } from './goods_detail'
export { GoodsFace } from './goods_face'
