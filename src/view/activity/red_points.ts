import { roleData } from '../../mgrs/code_base/role'
import { buttonOpen, claimable, levelReached, rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { beastOffers, rebateOffers } from './offers'

const paidFor = (actId: number) => claimable('dRechargeUpInfo', (records) => records[actId]?.awdStatus)

export const redPoints: RedPoints = {
  getOnceRechargeRedPoint: paidFor(10042),
  getAccumulatedRechargeRedPoint: paidFor(10043),
  getLifeAccumulatedRedPoint: paidFor(10186),
  getDailyTiredFillingRedPoint: paidFor(10215),
  getDailyConsumptionRedPoint: claimable('DailyConsume', 'rwdStatus'),
  getConsumeActRedPoint: claimable('costglod', 'rwdStatus'),
  _getContinuousrechargeRed: claimable('ActContinueRechargeData', 'rwdStatus'),
  getDailyRechargeRedPoint: claimable('DailyRechargePlus', 'rwdStatus'),
  getLimitedInvestmentRedPoint: claimable('LimitInvest', 'rwdStatus'),

  getSevenDayLoginRedPoint: claimable('ActWeekLogin', 'weekInfo', { gate: levelReached(1158) }),
  _getContinuousLoginRedPoint: claimable('ActWeekLogin2', 'weekInfo', { gate: rowsHeld(10406) }),
  getlimitHolidaySignInRedPoint: claimable(
    'ActHolidaySign',
    ({ activeInfo, holidayInfo }) => [
      activeInfo?.map(({ signStatus }) => signStatus),
      holidayInfo?.map(({ taskList }) => taskList),
    ],
    { gate: buttonOpen(1160) },
  ),

  getGroupPurchaseRedPoint: claimable('GroupBuyingData', 'rwdStatus', { gate: rowsHeld(10229) }),
  getPremiumGiftBagRedPoint: claimable('ValuePackData', 'awdStatus'),
  getPassRewardRedPoint: claimable('RushPass', 'rwdStatus'),
  getlimitGodBeastRedPoint() {
    const { point = 0 } = zqx.NewStore.getData('ExchangeItem')
    return beastOffers().some(({ left, price }) => left > 0 && point >= price)
  },
  getSuperRebateRedPoint: () =>
    rebateOffers().some(({ left, price }) => left > 0 && (roleData().superrebate ?? 0) > price),
}
