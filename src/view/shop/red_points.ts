import { limitedShop } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { REFRESHING, refreshPrice } from './refreshing'

export const redPoints: RedPoints = {
  bigShopPoint_2() {
    const shops = zqx.NewStore.getData('MallInfoList').list ?? []
    return shops.some((shop) => REFRESHING.includes(shop.type) && refreshPrice(shop)?.rawCount === 0)
  },
  getMysteriousExchangeRedPoint: limitedShop(22),
}
