import { globals } from '../../global'
import type { Request } from '../../newStore'
import { entryOf, type Messages, type Payloads } from '../../protocol'
import { zqx } from '../../zqx'
import { WATCHED_SHOPS } from '../code_base/watched_shops'

/** Asks the server for all that the views draw from; the activities' own requests wait for their configuration. */
export function requestAllData(): void {
  if (globals.RoleId) {
    const { NewStore, Net } = zqx
    console.log('请求所有协议')
    const requests = allRequests(globals.RoleId)
    Net.requestList(NewStore.getOpenProto(NewStore.checkActiveProto(requests)))
  }
  zqx.Net.online = zqx.Net.linked
}

/** None for a message that the server's map does not know. */
function ask<Name extends keyof Messages>(name: Name, payload?: Payloads[Name]): Request[] {
  const entry = entryOf(name)
  if (entry) return [[entry, payload as object]]
  console.error('the message-id map has no', name)
  return []
}

/** In the order in which the server expects them. */
const allRequests = (roleId: number): Request[] =>
  [
    ask('Role.MsgRoleDataReq', { roleId }),
    ask('Bag.MsgBagDataReq', { roleId }),
    ask('Bag.MsgChipBagDataReq'),
    ask('Activity.MsgActListReq', { roleId }),
    ask('RoleHead.MsgHeadListInfoReq'),
    ask('Count.MsgAllCountReq', { roleid: roleId }),
    ask('Task.MsgTaskListReq', { roleid: roleId }),
    ask('Setting.MsgGetSettingListReq'),
    ask('Mail.MsgMailListReq', { roleId }),
    ask('Wardrobe.MsgWardrobeReq', { roleid: roleId }),
    ask('VipSystem.MsgVipInfoReq'),
    ask('Friend.MsgFriendListReq', { roleId }),
    ask('Setting.MsgGetGuideListReq', { roleId }),
    ask('Friend.MsgApplyListReq', { roleId }),
    ask('CardAtlas.MsgCardAtlasInfoReq'),
    ask('Spelunk.MsgSpelunkDataReq'),
    ask('Dungeons.MsgGetDungeonsInfoReq'),
    ask('VarrowenIsland.MsgVarrowenIslandDataReq'),
    ask('MainPass.MsgMainPassLvReq'),
    ask('Budokan.MsgGetOccupiersDataReq'),
    ask('Budokan.MsgEnterBudokanReq'),
    ask('Budokan.MsgGetAllPassBudokanIdReq'),
    ask('Title.MsgTitleReq', { roleid: roleId }),
    ask('Activity.MsgNewRechargeInfoReq'),
    ask('Activity.MsgCostRebateInfoReq'),
    ask('Activity.MsgGetDoubleRechargeReq'),
    ask('Activity.MsgDrawInfoReq', { actId: 10210 }),
    ask('Activity.MsgDailyConsumeInfoReq'),
    ask('Activity.MsgGetDailyRechargeInfoReq'),
    ask('Activity.MsgGetSumRechargeInfoReq'),
    ask('Activity.MsgCumulativeInfoReq'),
    ask('Activity.MsgGetSingleRechargeInfoReq'),
    ask('Activity.MsgDailyRechargePlusInfoReq'),
    ask('Activity.MsgLevelBonusInfoReq'),
    ask('Hunting.MsgHuntingListReq'),
    ask('Activity.MsgLimitInvestInfoReq'),
    ask('Activity.MsgGetGrowthFundInfoReq'),
    ask('DailyCopy.MsgGetCopyStatuReq'),
    ask('NestVenture.MsgAllPassInfoReq'),
    ask('Activity.MsgGetMyCostReq'),
    ask('Activity.MsgGetMyCostCrossReq'),
    ask('Activity.MsgDailyLimitBuyInfoReq'),
    ask('VelkariTravel.MsgTravelAgencyInfoReq'),
    ask('Mall.MsgMallBuyInfoListReq', { type: WATCHED_SHOPS }),
    ask('Activity.MsgActBountyBossReq'),
    ask('WorldBoss.MsgWorldBossInfoReq', { id: 1 }),
    ask('Training.MsgTrainingDataReq'),
    ask('Scene.MsgMapRwdInfoReq'),
    ask('CardTeam.MsgGetAllFormationInfoReq'),
    ask('Activity.MsgActPassCardDataReq'),
    ask('Contest.MsgContestDataReq'),
    ask('SinglePass.MsgPassedListReq'),
    ask('Compensate.MsgCompensateGetExpStatusReq'),
    ask('Compensate.MsgCompensateGetRewardStatusReq'),
    ask('Activity.MsgValuePackReq'),
    ask('Activity.MsgActWealCardDataReq'),
    ask('Activity.MsgRushPassInfoReq'),
    ask('Activity.MsgActGroupBuyingDataReq'),
    ask('Activity.MsgFirstRechargeInfoReq'),
    ask('Activity.MsgOnLineRwdReq'),
    ask('Activity.MsgActDailySignInfoReq'),
    ask('Activity.MsgGoldenEggInfoReq'),
    ask('Activity.MsgExchangeInfoReq'),
    ask('Brannocks.MsgBrannocksDataReq'),
    ask('Activity.MsgTovanixParkInfoReq'),
    ask('Activity.MsgGetActYXFundInfoReq'),
    ask('TaskDaily.MsgTaskDailyInfoReq'),
    ask('TaskDaily.MsgGetChapterTaskInfoReq'),
    ask('Task.MsgGetTaskCompletedReq', { roleId }),
    ask('AlliArea.MsgAlliAreaDataReq'),
    ask('Adventureland.MsgLandInfoReq'),
    ask('AlliArchaeology.MsgAlliArchaeologyInfoReq'),
    ask('AllianceSweep.MsgGetBossDataReq'),
    ask('Exam.MsgCheckStatusReq'),
    ask('Activity.MsgGetWeekTaskInfoReq'),
    ask('PetHouse.MsgPetHouseDataReq'),
    ask('HomeBuild.MsgHomelandInfoReq'),
    ask('AlliArchaeology.MsgFossilDataReq'),
    ask('AlliBurrstone.MsgBurrstoneInfoReq'),
    ask('CrossBoss.MsgGetCountRwdDataReq'),
    ask('Activity.MsgWeekLoginInfoReq'),
    ask('Activity.MsgCrossWheelInfoReq'),
    ask('Activity.MsgHolidaySignInfoReq'),
    ask('Activity.MsgGetFestivalWelfareReq'),
    ask('Activity.MsgGetContinueRechargeDataReq'),
    ask('Activity.MsgSuperRebateSignReq'),
    ask('Activity.MsgGetDrawCardBeastRwdInfoReq'),
    ask('Activity.MsgActCountGetInfoReq'),
    ask('Activity.MsgGetYXLoginInfoReq'),
    ask('Activity.MsgGetActRechargeItemShopInfoReq'),
    ask('Activity.MsgGetActYXCrazeBoxReq'),
    ask('Activity.MsgGetActYXBlessBagInfoReq'),
    ask('Activity.MsgGetActBingoDataReq'),
    ask('Activity.MsgGetFortuneCatMainDataReq'),
    ask('Activity.MsgGetActRechargeItemShopTwoReq'),
    ask('Activity.MsgActGroupBuyingSuperReq', { key: 0 }),
    ask('Activity.MsgActDrawCardSuperReq', { type: 0 }),
    ask('Activity.MsgActFlipPokerReq', { type: 1, num: 0 }),
    ask('Activity.MsgActMonkeyPumpkin2Req', { type: 1, num: 0 }),
    ask('Activity.MsgActRechargeSignReq', { type: 1, key: 1 }),
    ask('Activity.MsgWeekLogin2InfoReq'),
  ].flat()
