import type { Messages } from './generated/types'

/** Requests that only ask: a login may repeat them, whatever was refused meanwhile. It asks its own anew anyway. */
const QUESTIONS: ReadonlySet<string> = new Set<keyof Messages>([
  'Activity.MsgSeniorDrawInfoReq',
  'Activity.MsgGoodCardShopInfoReq',
  'Activity.MsgMonkeyPumpkinInfoReq',
  'Activity.MsgActCrossConsumeDataReq',
  'Activity.MsgGetFortuneCatBroadcastReq',
  'Activity.MsgActBountyBossRankReq',
  'Activity.MsgGetActYXCrazeShopReq',
  'Activity.MsgGetActBingoBroadcastReq',
  'Activity.MsgDrawInfoReq',
  'AlliArea.MsgAlliAreaRankReq',
  'AlliFight.MsgGetAlliFightMainDataReq',
  'AlliFight.MsgGetAlliFightBuffDataReq',
  'AlliFight.MsgStrongHoldDefenseDataReq',
  'AlliFight.MsgGetAlliFightHistoryReq',
  'AlliFight.MsgGetAlliFightListReq',
  'AlliFight.MsgGetAlliFightLogReq',
  'AlliFight.MsgGetAlliFightTreasureChestReq',
  'AlliFight.MsgGetAlliFightCountRwdStatusReq',
  'AlliFight.MsgCheckInFightReq',
  'AlliFight.MsgGetAlliInTimeReq',
  'Alliance.MsgAllianceListReq',
  'Alliance.MsgAllianceMemberListReq',
  'Alliance.MsgRequestListReq',
  'Alliance.MsgAlliLogReq',
  'AllianceRun.MsgRunInfoReq',
  'AllianceSweep.MsgGetSweepCountReq',
  'AllianceSweep.MsgGetMurnikStatusReq',
  'AllianceSweep.MsgGetBossDamageReq',
  'AncientRuins.MsgGetMopInfoReq',
  'Arena.MsgRankListReq',
  'Bicycle.MsgRewardStatusReq',
  'Bicycle.MsgGetBicycleBurrStoneReq',
  'Brannocks.MsgBrannocksRankReq',
  'Brannocks.MsgBrannocksMateReq',
  'Brannocks.MsgBrannocksLogReq',
  'Budokan.MsgGetPassCountReq',
  'CardTeam.MsgGetFormationInfoReq',
  'CrossBoss.MsgGetClientDataReq',
  'CrossBoss.MsgGetHpReq',
  'Dungeons.MsgGetAttrReq',
  'Dungeons.MsgGetStatueDataReq',
  'Dungeons.MsgGetDungeonsAttrDataReq',
  'Dungeons.MsgGetTasksInfoReq',
  'Friend.MsgCommendFriendListReq',
  'Friend.MsgSearchRoleReq',
  'History.MsgCheckHistoryReq',
  'Island.MsgIslandDataReq',
  'Mail.MsgMailDataReq',
  'Mall.MsgMallBuyInfoReq',
  'Mall.MsgMallBuyInfoListReq',
  'OpenFunction.MsgOpenRedPointReq',
  'OtherPeople.MsgOtherPeopleDataReq',
  'OtherPeople.MsgOtherPeopleSceneLookReq',
  'RankList.MsgGetRankListReq',
  'RankList.MsgRefreshRankListReq',
  'Role.MsgGetDailyRechargeListReq',
  'Role.MsgGetVoucheUseCountReq',
  'WorldBoss.MsgWorldBossInfoReq',
  'Zodiac.MsgZodiacDataReq',
  'ZuvoArena.MsgGetLadderDataReq',
  'ZuvoArena.MsgGetSingleDataReq',
  'ZuvoArena.MsgGetMasterAllDataReq',
  'ZuvoArena.MsgGetMasterSeriesDataReq',
  'ZuvoArena.MsgGetRankMasterReq',
  'ZuvoArena.MsgGetWeeklyRewardDataReq',
  'ZuvoMine.MsgMineGetListReq',
  'ZuvoMine.MsgMineGetInfoReq',
])

export const onlyAsks = (fullName: string): boolean => QUESTIONS.has(fullName)

/** Each one of these counts: steps, words, moves of a game, and choices that can be taken back. */
const FREE = [
  /^(Login|System|Scene|Battle|Chat|Setting|Wardrobe)\./,
  /^CardTeam\.(?!MsgUpgradeForm)/,
  /\.Msg(ChangeHead|TitleDress|Lock|ModAskRule)/,
  /\.Msg(MoveGrid|FlopGrid|GridEvent|PlayGetPoker|BankerGetPoker|SelectAnswer|NextQuestion|UpdateRunInfo)Req$/,
  // A ball that is open isn't opened again.
  /(SelectRwd|TreasureChestRwd)Req$/,
]

/** All others go out only once at a time. */
export const costsNothing = (fullName: string): boolean =>
  onlyAsks(fullName) || FREE.some((each) => each.test(fullName))

/** Fights and the way into a run: who asks twice gets them once. */
const ONCE = /(Battle|Battel|Fight|Combat|Vie|CurPassData)(Boss|Murnik|Desert|Ladder|Single|Master)?Req$/

export const comesOnce = (fullName: string): boolean => ONCE.test(fullName)

/** What the client tells by itself, and the developers' console. */
const UNREFUSED = /UpdatePosition|AddGuide|ChangeSetting|LoginWorldChat|GmReq|Red(Point)?Req$/

export const isNeverRefused = (fullName: string): boolean => UNREFUSED.test(fullName)
