import { zqx } from '../../zqx'
import { anyOf } from './forms'
import type { RedPoints } from './predicates'

/**
 * The red points of buttons that lead to several features. A list is for tables that give its button no `viewpos`: with
 * one, as 1021, 1026 and 1044 have it in the stand-in world, its members light it by themselves.
 */
export const redPoints: RedPoints = {
  getLimitActivitiesRepoint: anyOf(
    'getDailyConsumptionRedPoint',
    'getDailyTiredFillingRedPoint',
    'getAccumulatedRechargeRedPoint',
    'getLifeAccumulatedRedPoint',
    'getOnceRechargeRedPoint',
    'getDailyRechargeRedPoint',
    'getPremiumGiftBagRedPoint',
    'getLimitedInvestmentRedPoint',
    'getGroupPurchaseRedPoint',
    'getlimitGodBeastRedPoint',
    'getTovanixParkRedPoint',
    'getLanternFestivalFundRedPoint',
    'getSevenGoalsPoint',
    'getSevenDayLoginRedPoint',
    'getMysteriousExchangeRedPoint',
    'getlimitHolidaySignInRedPoint',
    '_getContinuousrechargeRed',
    'getTimeTaskPoint',
    'getlimitTimeGodBeastRedPoint',
    '_getCarnivalRedPoint',
    '_getLuckBingoRedPoint',
    '_getFortuneCatRedPoint',
    'getPumpkin_2_RedPoint',
    '_getYXChangeRedPoint',
  ),
  getwelfareRepoint: anyOf(
    'getGrowthFundRedPoint',
    'getPassGiftBagRedPoint',
    'getWealCardRedPoint',
    'getSpeedCardRedPoint',
    'getlifeCardRedPoint',
    'getPassRewardRedPoint',
    'getDailyAttendanceRedPoint',
  ),
  getActivityRepoint: anyOf('getFirstRechargeRedPoint', 'getConsumeActRedPoint'),
  getAdventureRed: anyOf('getAdvenDailyRed', 'getAdvenChallengRed', 'getLimitTimePoint'),
  getAdvenDailyRed: anyOf('getDailycopyRed', 'getEvlesTravelRed'),
  getAdvenChallengRed: anyOf('getCaveBattleRed', 'getDaoguanRed'),
  getLimitTimePoint: anyOf('getGuildCopyPoint', 'getBossCrossServerRedPoint'),
  getActivePoint: anyOf('getActiveTaskPoint', 'getActiveQuestPoint'),
  actBtnsRed: (key) => zqx.DataMgr.getDataInst('MainBtn').actBtnsRed(key),
}
