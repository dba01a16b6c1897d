import { TimeLeft } from '../../core/kit'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'
import { discountShop_pop, PackNotice } from '../recharge'

export const layout = (
  <PackNotice
    title={['欢乐特惠', 'Merry offers', '행복 특가']}
    wash="spark"
    hero="toadstool"
    things={['balloon-0', 'gift']}
  />
)

const MERRY_OFFERS = 10397

/** The notice of the daily packs during the merry days, which have dates of their own. */
export class aprilFoolsDay_discountShop_pop extends discountShop_pop {
  override initWidget(): void {
    const days = windowOf(MERRY_OFFERS, 'Show').map((stamp) => zqx.CodeBase.getMDByTime(stamp))
    this.part('dates', TimeLeft).say(days.join(' - '))
  }
}
