import type { Messages } from './generated/types'

type Name = keyof Messages

/** What a login asks for and is answered under a name of its own. */
const NAMED_OTHERWISE: Partial<Record<Name, Name>> = {
  'Bag.MsgChipBagDataReq': 'Bag.MsgChipBagRsp',
  'RoleHead.MsgHeadListInfoReq': 'RoleHead.MsgHeadListRsp',
  'VipSystem.MsgVipInfoReq': 'VipSystem.MsgVipDataInfoRsp',
  'CardAtlas.MsgCardAtlasInfoReq': 'CardAtlas.MsgAtlasInfoRsp',
  'MainPass.MsgMainPassLvReq': 'MainPass.MsgMainPassLvUpdate',
  'Compensate.MsgCompensateGetExpStatusReq': 'Compensate.MsgCompensateExpRsp',
  'Compensate.MsgCompensateGetRewardStatusReq': 'Compensate.MsgCompensateRewardRsp',
  'TaskDaily.MsgTaskDailyInfoReq': 'TaskDaily.MsgDailyRewardUpdate',
  'TaskDaily.MsgGetChapterTaskInfoReq': 'TaskDaily.MsgChapterTaskStatusUpdate',
  'Activity.MsgCostRebateInfoReq': 'Activity.MsgCostRebateRsp',
  'Activity.MsgGetDoubleRechargeReq': 'Activity.MsgDoubleRechargeInfoRsp',
  'Activity.MsgDailyConsumeInfoReq': 'Activity.MsgDailyConsumeRsp',
  'Activity.MsgGetDailyRechargeInfoReq': 'Activity.MsgDailySumCumSingleRsp',
  'Activity.MsgGetSumRechargeInfoReq': 'Activity.MsgDailySumCumSingleRsp',
  'Activity.MsgCumulativeInfoReq': 'Activity.MsgDailySumCumSingleRsp',
  'Activity.MsgGetSingleRechargeInfoReq': 'Activity.MsgDailySumCumSingleRsp',
  'Activity.MsgGetGrowthFundInfoReq': 'Activity.MsgGetGrowthFundRsp',
  'Activity.MsgDailyLimitBuyInfoReq': 'Activity.MsgDailyLimitBuyRsp',
  'Activity.MsgOnLineRwdReq': 'Activity.MsgOnLineInfo',
  'Activity.MsgExchangeInfoReq': 'Activity.MsgExchangeItemRsp',
  'Activity.MsgWeekLoginInfoReq': 'Activity.MsgWeekLoginUpdate',
  'Activity.MsgCrossWheelInfoReq': 'Activity.MsgCrossWheelUpdate',
  'Activity.MsgHolidaySignInfoReq': 'Activity.MsgHolidaySignUpdate',
  'Activity.MsgGetActYXCrazeBoxReq': 'Activity.MsgActYXCrazeBoxInfoRsp',
  'Activity.MsgGetFortuneCatMainDataReq': 'Activity.MsgGetFortuneCatMainDataRsq',
  'Activity.MsgActGroupBuyingSuperReq': 'Activity.MsgActGroupBuyingSuperDataRsp',
  'Activity.MsgActMonkeyPumpkin2Req': 'Activity.MsgGetActMonkeyPumpkin2MainDataRsp',
  'Activity.MsgWeekLogin2InfoReq': 'Activity.MsgWeekLogin2Update',
}

/** The message that answers a request, as far as its name tells. */
export const answerTo = (request: string): string =>
  NAMED_OTHERWISE[request as Name] ?? request.replace(/Req$/, 'Rsp')
