import type { Reducer, Unmapped } from '../newReducer'
import type { Activity } from '../protocol'
import { Config } from '../tables'
import { granted, keep, logged, merge, put, replace, set, takeStatus, wrap } from './forms'

declare module '../newReducer' {
  interface States {
    actListInfo: { actDataList: Activity.MsgActListRsp }
    /** By activity id. */
    dRechargeUpInfo: Record<number, Activity.MsgDailySumCumSingleRsp>
    monthInfo: Activity.MsgMonthCardInfoRsp
    DailyRechargePlus: Activity.MsgDailyRechargePlusInfoRsp
    LevelBonus: Activity.MsgLevelBonusInfoRsp
    LimitInvest: Activity.MsgLimitInvestInfoRsp
    newRechargeInfo: { rechargeInfo: Activity.MsgNewRechargeInfoRsp }
    DoubleRecharge: Activity.MsgDoubleRechargeInfoRsp
    GoldenEgg: Activity.MsgGoldenEggInfoRsp & {
      hitResult: boolean
      rwdList: Activity.MsgOpenGoldenEggRsp['rwdList']
      buyResult: boolean
    }
    GroupBuyingData: Activity.MsgActGroupBuyingDataRsp
    RushPass: Activity.MsgRushPassInfoRsp
    ActDailySign: Activity.MsgActDailySignInfoRsp
    TovanixPark: Activity.MsgTovanixParkInfoRsp & Partial<Activity.MsgRushPassRsp>
    ActWeekGoals: Activity.MsgGetWeekTaskInfoRsp
    FestivalWelfareData: Activity.MsgGetFestivalWelfareRsp
    ActBountyBossData: Activity.MsgActBountyBossRsp
    ActCount: Activity.MsgActCountGetInfoRsp
    PassCard: Activity.MsgActPassCardDataRsp
    ActDrawCardSuper: Activity.MsgActDrawCardSuperRsp & Activity.MsgActDrawCardSuperRwdListRsp
    ActMonkeyPumpkin2Data: Activity.MsgGetActMonkeyPumpkin2MainDataRsp
  }
}

type UnmappedMethods = Unmapped<{ count: number }, { MsgBuyActBingoDrawItemCountRsp: { count: number } }>

const CLAIMED = 2

export const reducer: Reducer<'Activity'> & UnmappedMethods = {
  MsgActListRsp: wrap('actDataList'),
  MsgActListUpdate(state, message) {
    state.actDataList ??= { list: [] }
    const { list } = state.actDataList
    for (const { opt, data } of message.list) {
      // 1 adds, 2 removes, 3 replaces
      const at = list.findIndex(({ actId }) => actId === data.actId)
      if (at >= 0 && (opt === 2 || opt === 3)) list.splice(at, 1)
      if (opt === 1 || (at >= 0 && opt === 3)) list.push(data)
    }
    return state
  },
  MsgActCountUpdate(state, message) {
    state.list ??= []
    for (const count of message.list) put(state.list, count, 'actId', 'type')
    return state
  },

  // Recharging and spending
  MsgDailySumCumSingleRsp(state, message) {
    const stored = state[message.actId]
    if (stored) {
      stored.recharge = message.recharge
      takeStatus(stored.awdStatus, message.awdStatus, 'pos')
    } else state[message.actId] = message
    return state
  },
  MsgDailyRechargeInfoUpdate(state, message) {
    state[message.actId] = message
    return state
  },
  MsgMonthCardRwdRsp(state, { type }) {
    state[type === 1 ? 'monStatus' : 'superStatus'] = CLAIMED
    return state
  },
  MsgExchangePropRsp: keep,
  MsgDailyRechargePlusRwdRsp: granted(merge),
  MsgNewRechargeInfoRsp: wrap('rechargeInfo'),
  MsgGetNewRechargeRwdRsp: granted(({ rechargeInfo }, { pos }) => {
    if (rechargeInfo) rechargeInfo.status[pos - 1] = CLAIMED
  }),
  MsgDoubleRechargeUpdate(state, { opt, list: changes }) {
    state.list ??= []
    for (const change of changes) {
      // 1 adds, 2 removes, 3 replaces
      const at = state.list.findIndex(({ id }) => id === change.id)
      if (opt === 1) state.list.push(change)
      else if (opt === 2 && at >= 0) state.list.splice(at, 1)
      else if (opt === 3 && at >= 0) state.list[at] = change
    }
    return state
  },
  MsgRushPassRwdRsp: granted(set('rwdStatus')),
  MsgRushRankUpdate: merge,
  MsgActWealCardDataRsp: merge,
  MsgGetContinueRechargeDataRsp: merge,
  MsgGetActRechargeItemShopInfoRsp: merge,
  MsgGetActRechargeItemShopTwoRsp: merge,
  MsgActRechargeSignRsp: merge,

  // Investing
  MsgLevelBonusRwdRsp: granted(({ rwdStatus }, { pos }) => {
    takeStatus(rwdStatus, [{ pos, status: CLAIMED }], 'pos')
  }),
  MsgLevelBonusUpdate: merge,
  MsgLimitInvestUpdate: merge,
  MsgLimitInvestRsp: granted(set('investTime', 'isInvest')),
  MsgInvestRwdRsp: granted(set('isInvest')),
  MsgLimitInvestRwdRsp: granted(set('rwdStatus')),

  // Golden eggs
  MsgGoldenEggInfoRsp: merge,
  // A hit that was dealt and tells no hammers has left none.
  MsgOpenGoldenEggRsp: (state, { result, ...rest }) =>
    merge(state, { hitResult: result, ...(result && { curItemNum: undefined }), ...rest }),
  MsgBuyGoldenHarmmerRsp: (state, { result, curItemNum }) => merge(state, { buyResult: result, curItemNum }),

  // Group buying
  MsgActGroupBuyingDataUpdate(state, { recharge, rwdStatus }) {
    state.recharge = recharge
    takeStatus(state.rwdStatus, rwdStatus, 'pos')
    return state
  },
  MsgActGroupBuyingCountUpdate: set('count'),

  // Signing in
  MsgOnLineInfo: merge,
  MsgUpDataActDailySign(state, { sign }) {
    takeStatus(state.sign, sign, 'day')
    return state
  },
  MsgUpDataActDailyTotalSign(state, { totalSign }) {
    takeStatus(state.totalSign, totalSign, 'num')
    return state
  },
  MsgHolidaySignUpdate: logged('holiday sign', (state, { holidayInfo, activeInfo }) => {
    // an empty list says nothing about its half
    if (holidayInfo.length) state.holidayInfo = holidayInfo
    if (activeInfo.length) state.activeInfo = activeInfo
    return state
  }),

  // The park, whose floors begin again after the last
  MsgRushPassRsp: granted((state, message) => {
    const floors = Object.keys(Config('tovanixpark') ?? {}).length || Infinity
    // The state may have told of the new floor already.
    const isNew = message.isPassed === 1 && message.totalPassNum !== state.totalPassNum
    const next = (state.curPass ?? 1) + (isNew ? 1 : 0)
    return Object.assign(message, { curPass: next > floors ? 1 : next })
  }),
  MsgRushRwdRsp: granted(merge),

  // The week's goals
  MsgGetWeekTaskInfoRsp: merge,
  MsgWeekTaskStatusUpdate: merge,
  MsgGetWeekTaskRewardRsp: set('taskInfo'),

  // The pass card
  MsgActPassCardStatusUpdate(state, { list: groups }) {
    for (const slot of groups.flatMap(({ list }) => list))
      for (const tasks of [state.weekTask, state.highTask, state.dayTask]) replace(tasks, slot, 'pos')
    return state
  },

  // Festival welfare, by day
  MsgGetFestivalWelfareRsp: merge,
  MsgUpdateFestivalWelfareRsp(state, { dailyData, taskData, exchangeData, shopData }) {
    if (dailyData) put(state.dailyData ?? [], dailyData, 'day')
    if (taskData) put(state.taskData ?? [], taskData, 'day')
    if (exchangeData) put(state.exchangeData ?? [], exchangeData, 'day')
    if (shopData) put(state.shopData ?? [], shopData, 'day')
    return state
  },

  // The bounty boss
  MsgActBountyBossBattleRsp: logged('bounty boss', set('data')),
  MsgActBountyBossRefreshRsp: logged('bounty boss', (state, { boss }) => {
    if (state.data) state.data.boss = boss
    return state
  }),
  MsgActBountyBossRewardUpdate: logged('bounty boss', (state, { rwdStatus: [slot] }) => {
    if (slot) replace(state.rwdStatus, slot, 'pos')
    return state
  }),

  // Draws
  MsgCrossWheelUpdate: merge,
  MsgGetActBingoDataRsp: merge,
  MsgGetActBingoBroadcastRsp: merge,
  MsgBuyActBingoDrawItemCountRsp: set('count'),
  MsgActDrawCardSuperRsp: merge,
  MsgActDrawCardSuperRefreshRsp: merge,
  MsgActDrawCardSuperRwdListRsp: merge,
  MsgUpdateMonkeyPumpkin2BigRwdRsp: logged('pumpkins', set('bigRwdKey')),
  MsgUpdateMonkeyPumpkin2RwdListRsp: logged('pumpkins', (state, { num, rwd }) => {
    if (state.rwdList) state.rwdList[num - 1] = rwd
    return state
  }),
}
