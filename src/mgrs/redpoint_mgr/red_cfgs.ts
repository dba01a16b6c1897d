import type { Events } from '../../newStore'

/** Who decides whether a red point is lit. He is asked again when something changes that he has read in the store. */
export interface RedCfg {
  func: PredicateName
  /** And at these, which change what isn't there. */
  event: readonly (keyof Events)[]
}

/** Keys, their predicate, its events. */
const ROWS = [
  [[1007], 'getAdventureRed'],
  [[1008], 'getActivePoint'],
  [[1009, 1036], 'bigShopPoint_2'],
  [[1010], 'getGashaponPoint', 'getGashaponPointSys', 'MsgDrawInfoRsp', 'MsgSeniorDrawInfoRsp'],
  [[1011], 'getFriendPoint'],
  [[1012], 'getZuvodexPoint'],
  [[1013], 'getEmalPoint'],
  [[1017], 'getZuvodexFragmentPoint'],
  [[1021], 'getActivityRepoint'],
  [[1022], 'getFirstRechargeRedPoint'],
  [[1024], 'getConsumeActRedPoint'],
  [[1026], 'getLimitActivitiesRepoint', 'hide_bingoRedPoint', 'sevenGoalEnd'],
  [[1030, 1146], 'getSevenGoalsPoint'],
  [[1031], 'getDailyConsumptionRedPoint'],
  [[1034], 'getDailyTiredFillingRedPoint'],
  [[1038], 'getAccumulatedRechargeRedPoint'],
  [[1039], 'getLifeAccumulatedRedPoint'],
  [[1040], 'getOnceRechargeRedPoint'],
  [[1041], 'getDailyRechargeRedPoint'],
  [[1042], 'getEvlesTravelRed'],
  [[1044], 'getwelfareRepoint'],
  [[1045], 'getPassGiftBagRedPoint'],
  [[1046], 'getAdvenDailyRed'],
  [[1047], 'getAdvenChallengRed'],
  [[1048], 'getLimitTimePoint'],
  [[1050], 'getMapArrangementPoint'],
  [[1051], 'getMapFollowRedPoint'],
  [[1052], 'getLimitedInvestmentRedPoint'],
  [[1053], 'getGrowthFundRedPoint'],
  [[1054], 'getDailycopyRed'],
  [[1067], 'getDayFirPoint'],
  [[1082], 'getCaveBattleRed'],
  [[1094], '_getPassCardRedPoint'],
  [[1099], 'getDaoguanRed'],
  [[1102], 'getBrannockTrialRedPoint'],
  [[1105], 'getPremiumGiftBagRedPoint'],
  [[1106], 'getWealCardRedPoint'],
  [[1107], 'getPassRewardRedPoint'],
  [[1108], 'getSpeedCardRedPoint'],
  [[1109], 'getlifeCardRedPoint'],
  [[1113, 1178], 'getGroupPurchaseRedPoint'],
  [[1114], 'getlimitGodBeastRedPoint'],
  [[1115], 'getDailyAttendanceRedPoint'],
  [[1122], 'getTovanixParkRedPoint'],
  [[1123], 'getActiveTaskPoint'],
  [[1124], 'getActiveQuestPoint'],
  [[1136], 'getGuildCopyPoint'],
  [[1150], 'getBossCrossServerRedPoint'],
  [[1158], 'getSevenDayLoginRedPoint'],
  [[1160, 1161], 'getlimitHolidaySignInRedPoint'],
  [[1162, 1177], '_getFortuneCatRedPoint'],
  [[1163], 'getMysteriousExchangeRedPoint'],
  [[1164], 'getOfferBossRedPoint'],
  [[1167], 'getHolidayWelfareRedPoint'],
  [[1168, 1176], '_getContinuousrechargeRed'],
  [[1172], 'getlimitTimeGodBeastRedPoint'],
  [[1173, 1175], 'getSuperRebateRedPoint'],
  [[1174, 1185], 'getTimeTaskPoint'],
  [[1190, 1228], '_getLoginRewardRed'],
  [[1194, 1207], 'getLanternFestivalFundRedPoint'],
  [[1195, 1214], 'getBindRedPoint', 'HideBindRedPoint'],
  [[1197, 1198, 1209, 1210], '_getCarnivalRedPoint'],
  [[1201, 1202], '_getDiamondFortuneBagRed'],
  [[1204], '_getLuckBingoRedPoint', 'hide_bingoRedPoint'],
  [[1213], '_getVelkariFestvalRedPoint'],
  [[1218, 1219], 'getflopGetGiftRedPoint'],
  [[1222, 1223], 'getSuperGroupRedPoint'],
  [[1224, 1225], 'getPumpkin_2_RedPoint'],
  [[1226, 1227], '_getYXChangeRedPoint'],
  [[1230], 'getTwistEggDiscountRedPoint'],
  [[1231, 1232], '_getContinuousLoginRedPoint'],
  [[10000], 'getHeadPoint'],
  [[10001], 'applyFriendPoint'],
  [[10002], 'getPrivateChatRedPoint'],
  [[10003], 'getBudoPoint'],
  [[20000], 'getElvesPoint'],
  [[20001], 'getMapRwdPoint'],
] as const satisfies readonly [readonly number[], string, ...(keyof Events)[]][]

type Row = (typeof ROWS)[number]

/** The last one decides for buttons that gather others. */
export type PredicateName = Row[1] | 'actBtnsRed'

export type TriggerOf<Name> =
  Extract<Row, readonly [unknown, Name, ...unknown[]]> extends readonly [unknown, unknown, ...infer Triggers]
    ? Triggers[number]
    : never

/** By key: mostly the id of the function button that carries the point. The button model replaces some entries. */
export const RedCfgs: Record<number, RedCfg | undefined> = Object.fromEntries(
  ROWS.flatMap(([keys, func, ...event]) => keys.map((key) => [key, { func, event }])),
)
