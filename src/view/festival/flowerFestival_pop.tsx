/*
 * Gives the login gift a flower fair's look and its own way of writing the dates; claiming and
 * closing are inherited.
 */
import { zqx } from '../../zqx'
import { activityReward_pop, LoginGift } from './activityReward_pop'
import { datesLine } from './dates'
import { LOGIN_GIFT } from './festivals'

export const layout = (
  <LoginGift
    title={['花会赠礼', 'A gift from the flower fair', '꽃 축제 선물']}
    wash="leaf"
    hero="moth"
    things={['flower-7', 'flower-2']}
  />
)

/** The login gift during the flower fair. */
export class flowerFestival_pop extends activityReward_pop {
  protected override dates(): string {
    const { getYMDByTimeString, getMDByTime } = zqx.CodeBase
    // The days stay those of the gift's 'Show' window; the function passed replaces only how they
    // are written.
    return datesLine(
      LOGIN_GIFT,
      (start, end) => `${getYMDByTimeString(start, false)}-${getMDByTime(end, false, true)}`,
    )
  }
}
