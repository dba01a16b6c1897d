import { buttonFlags } from './active/button_flags'
import * as limitedTimes from './active/limited_times'
import * as rechargeShop from './active/recharge_shop'
import { rewardRows } from './active/reward_rows'
import * as windows from './active/windows'

declare module '../data_mgr' {
  interface Models {
    Active: ReturnType<typeof make>
  }
}

/** Knows the time-limited activities. */
export const make = () => ({
  ...windows,
  ...rewardRows(),
  ...buttonFlags(),
  ...limitedTimes,
  ...rechargeShop,
})
