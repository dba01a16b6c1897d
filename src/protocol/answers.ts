import type { Messages } from './generated/types'

type Name = keyof Messages

/** Answers whose names don't follow from those of their requests. */
const ANSWERS: Partial<Record<Name, readonly Name[]>> = {
  'Activity.MsgActBountyBossRewardUpdate': ['Activity.MsgActBountyBossGetRewardReq'],
  'Activity.MsgActPassCardStatusUpdate': [
    'Activity.MsgActPassCardBuyLvReq',
    'Activity.MsgActPassCardGetRwdReq',
    'Activity.MsgActPassCardActCardReq',
  ],
  'Activity.MsgActPassCardDataRsp': [
    'Activity.MsgActPassCardBuyLvReq',
    'Activity.MsgActPassCardGetRwdReq',
    'Activity.MsgActPassCardActCardReq',
  ],
  'Activity.MsgActGroupBuyingDataUpdate': ['Activity.MsgActGroupBuyingRewardReq'],
  'Activity.MsgActYXCrazeBoxInfoRsp': [
    'Activity.MsgGetActYXCrazeBoxReq',
    'Activity.MsgGetActYXCrazeBoxRwdReq',
  ],
  'Activity.MsgBuyActBingoDrawItemCountRsp': ['Activity.MsgBuyActBingoDrawItemReq'],
  'Activity.MsgCostRebateRsp': ['Activity.MsgCostRebateInfoReq', 'Activity.MsgCostRebateRwdReq'],
  'Activity.MsgCrossWheelUpdate': [
    'Activity.MsgCrossWheelInfoReq',
    'Activity.MsgCrossWheelDrawReq',
    'Activity.MsgCrossWheelCashReq',
  ],
  'Activity.MsgDailyConsumeRsp': ['Activity.MsgDailyConsumeInfoReq', 'Activity.MsgDailyConsumeRewardReq'],
  'Activity.MsgDailyLimitBuyRsp': ['Activity.MsgDailyLimitBuyInfoReq', 'Activity.MsgDailyLimitBuyRwdReq'],
  'Activity.MsgDailySumCumSingleRsp': [
    'Activity.MsgGetDailyRechargeInfoReq',
    'Activity.MsgGetSumRechargeInfoReq',
    'Activity.MsgCumulativeInfoReq',
    'Activity.MsgGetSingleRechargeInfoReq',
    'Activity.MsgGetDailyRechargeAwdReq',
    'Activity.MsgGetSumRechargeAwdReq',
    'Activity.MsgCumulativeRwdReq',
    'Activity.MsgGetSingleRechargeAwdReq',
  ],
  'Activity.MsgDoubleRechargeInfoRsp': ['Activity.MsgGetDoubleRechargeReq'],
  'Activity.MsgDrawInfoRsp': ['Activity.MsgNormalDrawReq'],
  'Activity.MsgExchangeItemRsp': ['Activity.MsgExchangeInfoReq', 'Activity.MsgGetExcRwdReq'],
  'Activity.MsgFirstRechargeInfoRsp': ['Activity.MsgGetFirstRechargeRwdReq'],
  'Activity.MsgGetActBingoDataRsp': ['Activity.MsgActBingoDrawReq', 'Activity.MsgGetActBingoRwdReq'],
  'Activity.MsgGetActYXBlessBagInfoRsp': ['Activity.MsgGetActYXBlessBagRwdReq'],
  'Activity.MsgGetActYXCrazeShopRsp': ['Activity.MsgGetActYXCrazeShopRwdReq'],
  'Activity.MsgGetActYXFundInfoRsp': ['Activity.MsgGetActYXFundRwdReq', 'Activity.MsgActYXFundReq'],
  'Activity.MsgGetContinueRechargeDataRsp': ['Activity.MsgGetContinueRechargeRwdReq'],
  'Activity.MsgGetDrawCardBeastRwdInfoRsp': ['Activity.MsgGetDrawCardBeastRwdReq'],
  'Activity.MsgGetFortuneCatMainDataRsq': ['Activity.MsgGetFortuneCatMainDataReq'],
  'Activity.MsgGetGrowthFundRsp': ['Activity.MsgGetGrowthFundInfoReq', 'Activity.MsgGetGrowthFundAwdReq'],
  'Activity.MsgGetYXLoginInfoRsp': ['Activity.MsgGetYXLoginRwdReq'],
  'Activity.MsgGoodCardShopInfoRsp': [
    'Activity.MsgGoodCardShopBugCardReq',
    'Activity.MsgGoodCardShopRefreshReq',
  ],
  'Activity.MsgHolidaySignUpdate': [
    'Activity.MsgHolidaySignInfoReq',
    'Activity.MsgHolidaySignRwdReq',
    'Activity.MsgHolidayActiveRwdReq',
  ],
  'Activity.MsgMakepActYXCrazePropMultipleRsp': ['Activity.MsgMakepActYXCrazePropReq'],
  'Activity.MsgOnLineInfo': ['Activity.MsgOnLineRwdReq'],
  'Activity.MsgSeniorDrawInfoRsp': ['Activity.MsgSeniorDrawReq', 'Activity.MsgRefreshBitRwdReq'],
  'Activity.MsgSuperRebateSignRsp': [
    'Activity.MsgSignSuperRebateSignReq',
    'Activity.MsgGetSuperRebateRwdReq',
  ],
  'Activity.MsgUpDataActDailySign': ['Activity.MsgActDailySignReq', 'Activity.MsgActDailyRepairSignReq'],
  'Activity.MsgUpDataActDailyTotalSign': ['Activity.MsgActDailyTotalSignReq'],
  'Activity.MsgUpdateFestivalWelfareRsp': ['Activity.MsgGetFestivalWelfareRwdReq'],
  'Activity.MsgValuePackRsp': ['Activity.MsgValuePackAwdReq'],
  'Activity.MsgWeekLoginUpdate': ['Activity.MsgWeekLoginInfoReq', 'Activity.MsgWeekLoginRwdReq'],
  'Activity.MsgWeekLogin2Update': ['Activity.MsgWeekLogin2InfoReq', 'Activity.MsgWeekLogin2RwdReq'],
  'AlliFight.MsgGetAlliFightCountRwdStatusRsp': ['AlliFight.MsgGetAlliFightCountRwdReq'],
  'Bag.MsgChipBagRsp': ['Bag.MsgChipBagDataReq'],
  'Battle.MsgBattleActionUpdate': ['Battle.MsgUnitActionReq'],
  'Battle.MsgBattleDataUpdate': [
    'AllianceSweep.MsgBattleBossReq',
    'AllianceSweep.MsgBattleMurnikReq',
    'Battle.MsgWatchHistoryReq',
    'Budokan.MsgStartBattleReq',
    'Budokan.MsgVieReq',
    'CrossBoss.MsgBattleBossReq',
    'Dungeons.MsgFightReq',
    'MainPass.MsgMainPassFightReq',
    'WorldBoss.MsgBossBattleReq',
    'VarrowenIsland.MsgVarrowenIslandPointReq',
    'ZuvoArena.MsgBattleLadderReq',
    'ZuvoArena.MsgBattleMasterReq',
    'ZuvoArena.MsgBattleSingleReq',
  ],
  'Battle.MsgBattleResultRsp': ['Battle.MsgBattleQuitReq', 'Battle.MsgMultiBattleResultReq'],
  'Budokan.MsgUpdateOccupiersData': ['Budokan.MsgVieReq'],
  'CardAtlas.MsgAtlasInfoRsp': ['CardAtlas.MsgCardAtlasInfoReq'],
  'Chat.MsgAMUpdate': ['Chat.MsgSendAMReq'],
  'Chat.MsgPMUpdate': ['Chat.MsgSendPMReq'],
  'Chat.MsgWorldChatUpdate': ['Chat.MsgSendWorldChatReq'],
  'Compensate.MsgCompensateExpRsp': [
    'Compensate.MsgCompensateGetExpStatusReq',
    'Compensate.MsgCompensateGetExpReq',
  ],
  'Compensate.MsgCompensateExpTrainerLimitRsp': ['Compensate.MsgCompensateGetExpReq'],
  'Compensate.MsgCompensateRewardRsp': [
    'Compensate.MsgCompensateGetRewardStatusReq',
    'Compensate.MsgCompensateGetRewardReq',
  ],
  'Duel.MsgCheckIsOnlineUpdate': ['Duel.MsgInviteReq'],
  'Dungeons.MsgGetTasksInfoRsp': ['Dungeons.MsgRefreshTaskReq', 'Dungeons.MsgGetTaskRewardReq'],
  'Equip.MsgEquipInfoRsp': ['Equip.MsgRequestEquipReq'],
  'Equip.MsgMakeEquipRsp': ['Equip.MsgEquipSmeltReq'],
  'Equip.MsgStrengEquipRsp': ['Equip.MsgStrengEquipLvReq'],
  'Exam.MsgQuestionRsp': ['Exam.MsgStartExamReq', 'Exam.MsgNextQuestionReq'],
  'Friend.MsgCommendFriendListRsp': ['Friend.MsgSearchRoleReq'],
  'Friend.MsgUpdatePointStatusRsp': ['Friend.MsgGiveFriendPointReq', 'Friend.MsgGetFriendPointReq'],
  'HomeBuild.MsgHomeBuildUpdate': [
    'HomeBuild.MsgBuildReq',
    'HomeBuild.MsgUpgradeReq',
    'HomeBuild.MsgDemolishReq',
    'HomeBuild.MsgGetResourceReq',
  ],
  'Mail.MsgMailUpdate': ['Mail.MsgMailDataReq', 'Mail.MsgGetAllRwdReq'],
  'MainPass.MsgMainPassLvUpdate': ['MainPass.MsgMainPassLvReq', 'MainPass.MsgQuickPassReq'],
  'RankList.MsgAllianceRankListRsp': ['RankList.MsgGetRankListReq'],
  'RankList.MsgGetRankListRsp': ['RankList.MsgGetRankListReq'],
  'Role.MsgRoleAttrUpdate': ['Role.MsgChangeHeadReq', 'RoleHead.MsgChangeHeadReq'],
  'RoleHead.MsgHeadListRsp': ['RoleHead.MsgHeadListInfoReq'],
  'RoleHead.MsgUpdateListRsp': ['RoleHead.MsgUnlockHeadReq'],
  'Scene.MsgMapRwdUpdate': ['Scene.MsgGetMapRwdReq'],
  'TaskDaily.MsgDailyRewardUpdate': ['TaskDaily.MsgTaskDailyInfoReq', 'TaskDaily.MsgGetDailyRewardReq'],
  'TaskDaily.MsgChapterTaskStatusUpdate': [
    'TaskDaily.MsgGetChapterTaskInfoReq',
    'TaskDaily.MsgGetChapterTaskRwdReq',
  ],
  'Title.MsgTitleUpdate': ['Title.MsgTitleDress'],
  'VelkariTravel.MsgTravelBattleRsp': ['VelkariTravel.MsgTravelBattelReq'],
  'VipSystem.MsgVipDataInfoRsp': ['VipSystem.MsgVipInfoReq', 'VipSystem.MsgBuyVipGiftReq'],
  'CardTeam.MsgUpdateOneCardDataRsp': [
    'CardTeam.MsgChangeFormPosReq',
    'CardTeam.MsgChangeFormPosListReq',
    'CardTeam.MsgReplaceCardReq',
    'CardTeam.MsgReplaceCardListReq',
  ],
  'VarrowenIsland.MsgVarrowenIslandPointRsp': ['VarrowenIsland.MsgVarrowenIslandPointReq'],
  'Wardrobe.MsgWardrobeUpdate': ['Wardrobe.MsgWardrobeDressReq'],
  'ZuvoArena.MsgGetLadderDataRsp': ['ZuvoArena.MsgRefreshLadderBattleDataReq'],
  'ZuvoArena.MsgGetSingleDataRsp': ['ZuvoArena.MsgRefreshSingleBattleDataReq'],
  'ZuvoArena.MsgGetWeeklyRewardDataRsp': ['ZuvoArena.MsgGetWeeklyRewardReq'],
  'ZuvoMine.MsgMineGetRewardRsp': ['ZuvoMine.MsgMineStopReq'],
  'ZuvoMine.MsgMineInfoUpdate': ['ZuvoMine.MsgOccupyMineReq', 'ZuvoMine.MsgMineStopReq'],
}

const byRequest = new Map<string, string[]>()
for (const [answer, requests] of Object.entries(ANSWERS))
  for (const request of requests) byRequest.set(request, [...(byRequest.get(request) ?? []), answer])

/** The bag of the creatures. */
const CREATURES = 1

/** Requests for several things by their type; each has an answer of its own. */
const BY_WISH: Record<string, (asked: { type: number; key: number; bagType: number }) => string> = {
  // Who locks a piece knows the signs.
  'Bag.MsgLockReq': ({ bagType }) => (bagType === CREATURES ? 'Bag.MsgUpdateCardBagRsp' : ''),
  'Activity.MsgActDrawCardSuperReq': ({ type }) =>
    `Activity.MsgActDrawCardSuper${['', 'RwdList', 'RwdList', 'Refresh'][type]}Rsp`,
  'Activity.MsgActGroupBuyingSuperReq': ({ key }) =>
    `Activity.MsgActGroupBuyingSuper${key < 0 ? 'Draw' : 'Data'}Rsp`,
  'Activity.MsgActMonkeyPumpkin2Req': ({ type }) =>
    `Activity.Msg${['', '', 'UpdateMonkeyPumpkin2RwdList', 'UpdateMonkeyPumpkin2BigRwd'][type] || 'GetActMonkeyPumpkin2MainData'}Rsp`,
}

/** The messages that may answer a request, as far as one can tell by what was asked. */
export const answersTo = (request: string, asked: object = {}): readonly string[] =>
  (BY_WISH[request] && [BY_WISH[request](asked as never)]) ??
  byRequest.get(request) ?? [
    request.replace(/Req$/, 'Rsp'),
    ...(/BattleReq$/.test(request) ? ['Battle.MsgBattleDataUpdate', 'Battle.MsgMultiBattleDataUpdate'] : []),
  ]

interface Thing {
  readonly uid?: number
  readonly lock?: number
}

interface Content {
  readonly rwdList?: readonly unknown[]
  readonly drawNums?: readonly unknown[]
  readonly list?: readonly { readonly opt?: number; readonly roleId?: number; readonly item?: Thing }[]
  /** Of the trainer. */
  readonly data?: readonly { readonly name: string }[]
  readonly team?: { readonly teamType?: number; readonly index: number; readonly info?: readonly Thing[] }
  readonly msgList?: readonly { readonly msg: { readonly roleId: number } }[]
  readonly roleId?: number
}

/** An entry of a list has changed; others come and go. */
const CHANGED = 2

interface Asked extends Thing {
  readonly teamType?: number
  readonly index?: number
  /** False takes the creature out of the team. */
  readonly replace?: boolean
}

/**
 * What would answer the request tells of others: a draw has won something, a letter that is read stays, and what the
 * player says comes back in his name. Creatures and teams tell of all that changes them.
 */
export function isOtherNews(
  request: string,
  content: Content,
  player: number | null,
  { uid, lock = 0, teamType = 1, index, replace }: Asked = {},
): boolean {
  const { rwdList, drawNums, list, msgList = [], data, team } = content
  if (request.endsWith('.MsgChangeHeadReq')) return !data?.some(({ name }) => name === 'head')
  if (request === 'Bag.MsgLockReq')
    return !list?.some(({ item }) => item?.uid === uid && (item?.lock ?? 0) === lock)
  if (team) {
    const isIn = !!team.info?.some((member) => member.uid === uid)
    return team.index !== index || (team.teamType ?? 1) !== teamType || isIn !== (replace ?? isIn)
  }
  if (request === 'Mail.MsgMailDataReq') return !list?.some(({ opt }) => opt === CHANGED)
  if (request.startsWith('Chat.MsgSend'))
    return ![content, ...(list ?? []), ...msgList.map(({ msg }) => msg)].some(
      ({ roleId }) => roleId === player,
    )
  return request.endsWith('DrawReq') && (rwdList ?? drawNums)?.length === 0
}
