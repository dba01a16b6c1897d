import type { Events } from '../../../newStore'
import { zqx } from '../../../zqx'

const ONLINE_REWARDS = 10077
const LIFETIME_RECHARGE = 10186
const CLAIMED = 2

const data = ((key) => zqx.NewStore.getData(key)) as typeof zqx.NewStore.getData
/** Without any, they are still to come. */
const allClaimed = (list: readonly { status: number }[] = []) =>
  list.length > 0 && list.every(({ status }) => status === CLAIMED)

/** Undefined: the message decides nothing. */
type Decision = boolean | undefined
const closedWhen = (over: boolean): Decision => (over ? false : undefined)

/** What server messages decide about buttons, beyond their unlock rules. */
const decisions: { on: (keyof Events)[]; buttons: number[]; open: () => Decision }[] = [
  {
    on: ['MsgNewRechargeInfoRsp', 'MsgGetNewRechargeRwdRsp'],
    buttons: [1021, 1022],
    open: () => closedWhen(data('newRechargeInfo').rechargeInfo?.status?.[0] === CLAIMED),
  },
  {
    on: ['MsgDailyRechargeInfoUpdate', 'MsgDailySumCumSingleRsp'],
    buttons: [1039],
    // These messages also tell of three other activities, and may do so first.
    open: () => closedWhen(allClaimed(data('dRechargeUpInfo')[LIFETIME_RECHARGE]?.awdStatus)),
  },
  {
    on: ['MsgCompensateExpRsp', 'MsgCompensateRewardRsp'],
    buttons: [1100],
    open() {
      const { expStatus, expData, msg } = data('CompensateData')
      return !!(expStatus && expData) || !!msg?.length
    },
  },
  {
    on: ['MsgLevelBonusInfoRsp', 'MsgLevelBonusRwdRsp', 'MsgLevelBonusUpdate'],
    buttons: [1045],
    open: () => closedWhen(allClaimed(data('LevelBonus').rwdStatus)),
  },
  {
    on: ['MsgFirstRechargeInfoRsp'],
    buttons: [1112],
    open() {
      const { status, rwdStatus } = data('FirstRecharge')
      return closedWhen(status === 1 && rwdStatus === CLAIMED)
    },
  },
  {
    on: ['MsgOnLineInfo', 'LOGIN_INFO'],
    buttons: [1118],
    open() {
      const { index, status } = data('onlineInfo')
      const rewards = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(ONLINE_REWARDS).data?.length ?? 0
      return !(index === rewards && status === CLAIMED)
    },
  },
  {
    on: ['MsgGetGrowthFundRsp'],
    buttons: [1053],
    open: () => closedWhen(allClaimed(data('GrowthFundInfo').awdStatus)),
  },
  {
    on: ['MsgWeekLoginUpdate'],
    buttons: [1158, 1159],
    open: () => data('ActWeekLogin').weekInfo?.some(({ status }) => status !== CLAIMED) ?? false,
  },
  {
    on: ['MsgGetYXLoginInfoRsp'],
    buttons: [1190, 1228],
    open: () => data('YXLoginInfo').rwdStatus === 1,
  },
  {
    on: ['MsgActRechargeSignRsp'],
    buttons: [1230],
    open: () => data('ActRechargeSign').rwdList?.some(({ status }) => status < CLAIMED) ?? false,
  },
]

/** Tells `show` whenever a message decides about a button; answers how to stop that. */
export function hearDecisions(show: (id: number, open: boolean) => void): () => void {
  const handles = decisions.flatMap(({ on, buttons, open }) => {
    const decide = () => {
      const state = open()
      if (state !== undefined) for (const id of buttons) show(id, state)
    }
    return on.map((name) => zqx.NewStore.addStateLister(decide, name))
  })
  return () => {
    for (const handle of handles) zqx.NewStore.removeStateLister(handle)
  }
}
