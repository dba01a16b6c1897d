import { ClaimStatus, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import type { Thresholds } from './threshold_page'

const BUYERS_NEEDED = [
  '还需要${str0}位训练师参团',
  '${str0} more trainers have to join first',
  '트레이너 ${str0}명이 더 참여해야 합니다',
] as const

/** Four activities share one record and its messages. */
const paid = (actId: number): Pick<Thresholds, 'actId' | 'standing'> => ({
  actId,
  standing() {
    const record = zqx.NewStore.getData('dRechargeUpInfo')[actId]
    // The amount travels as a 32-bit float, in which 0.99 is not 0.99.
    return [record && Number(record.recharge.toFixed(2)), record?.awdStatus]
  },
})

/** The pages of thresholds. */
export const THRESHOLDS = {
  single: {
    ...paid(10042),
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgGetSingleRechargeAwdReq, { pos }),
    title: 1002116,
    captions: [1002117, 1002118],
    go: openRecharge,
  },
  accumulated: {
    ...paid(10043),
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgGetSumRechargeAwdReq, { pos }),
    title: 1002097,
    progress: 1002098,
    captions: [1002099, 1002100],
    sorted: true,
  },
  lifetime: {
    ...paid(10186),
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgCumulativeRwdReq, { pos }),
    title: 1002106,
    progress: 1002107,
    captions: [1002108, 1002109],
    go: openRecharge,
  },
  daily: {
    ...paid(10215),
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgGetDailyRechargeAwdReq, { pos }),
    title: 1002078,
    progress: 1002079,
    captions: [1002080, 1002081],
    go: openRecharge,
  },
  dailySpending: {
    actId: 10217,
    standing() {
      const { totalConsume, rwdStatus } = zqx.NewStore.getData('DailyConsume')
      return [totalConsume, rwdStatus?.map(({ key, status }) => ({ pos: key, status }))]
    },
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgDailyConsumeRewardReq, { pos }),
    goalAt: 1,
    title: 1002071,
    progress: '${str0}/${str1}',
    captions: [undefined, 1001669, 1001671],
    sorted: true,
    vary: () => ({ waits: true }),
  },
  dailyPlus: {
    actId: 10225,
    standing() {
      const { recharge, rwdStatus } = zqx.NewStore.getData('DailyRechargePlus')
      return [recharge, rwdStatus]
    },
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgDailyRechargePlusRwdReq, { pos }),
    title: 1002128,
    progress: 1002129,
    captions: [1002124, 1002125],
    go: openRecharge,
    vary: ({ cfg }) => (Number(cfg.cond[0]) ? {} : { title: 1002127, progress: undefined }),
  },
  premiumBag: {
    actId: 10335,
    standing() {
      const { recharge, awdStatus } = zqx.NewStore.getData('ValuePackData')
      return [recharge, awdStatus]
    },
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgValuePackAwdReq, { pos }),
    title: 1003040,
    captions: [1002108, 1002109],
    go: openRecharge,
    sorted: true,
  },
  groupPurchase: {
    actId: 10229,
    standing() {
      const { count, rwdStatus } = zqx.NewStore.getData('GroupBuyingData')
      return [count, rwdStatus]
    },
    claim: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgActGroupBuyingRewardReq, { pos }),
    title: 1003077,
    captions: [1002108, 1002109],
    go: openRecharge,
    sorted: true,
    vary({ cfg, count, status }) {
      const [own = 0, buyers = 0] = cfg.cond
      const missing = Number(buyers) - count
      const title = text(1003077, `${count}/${buyers}`, own)
      if (status !== ClaimStatus.ready || missing <= 0) return { title }
      // The player has paid: to pay again would change nothing.
      return {
        title,
        status: ClaimStatus.unreached,
        texts: undefined,
        go: undefined,
        why: worded(BUYERS_NEEDED, missing),
      }
    },
  },
} satisfies Record<string, Thresholds>
