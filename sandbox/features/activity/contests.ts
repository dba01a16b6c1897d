import type { Handlers } from '../../game'
import type { Player } from '../../player'
import type { Stroller } from '../map/strollers'
import { type Ranking, type Rankings, rankingOf } from '../rank/ranks'
import { roleOf } from '../role/role'
import { type Activities, progressOf } from './activities'
import { type Prizes, prizes } from './prizes'

const [SPENDING, REALM_SPENDING, TOP_TEN] = [10222, 10386, 10351]
const [POWER, LEVEL, RECHARGE, REALM_RECHARGE] = [10353, 10352, 10365, 10366]
/** The top ten have a message of their own, so no client asks for this type. */
const TOP_TEN_RANKING = 1611201
const [TO_ENTER, FOR_A_MEDAL] = [200, 5000]

/** The winner's prize, and less of the goods for each place after. */
const places = (count: number, winner: Prizes, goods: keyof Prizes, most: number, ...cond: number[]) =>
  Array.from({ length: count }, (_, i) => {
    const share = (all: number) => Math.ceil(all / (i + 1))
    const extra: Prizes = i === 0 ? winner : i < 3 ? { giftBox: 1 } : {}
    return {
      cond: [...cond, i + 1],
      reward: prizes({ ...extra, diamonds: 50 * share(20), [goods]: share(most) }),
    }
  })

const pushSpent = (player: Player) =>
  player.send('Activity.MsgGetMyCostRsp', { costGlodCount: progressOf(player, SPENDING) })
const pushRealmSpent = (player: Player) =>
  player.send('Activity.MsgGetMyCostCrossRsp', { costGlodCount: progressOf(player, REALM_SPENDING) })

export const activities: Activities = {
  [SPENDING]: { rows: places(10, { clangbug: 1 }, 'core', 40), progress: 'spent', changed: pushSpent },
  [REALM_SPENDING]: {
    rows: places(10, { umbrelle: 1 }, 'lamp', 20),
    progress: 'spent',
    changed: pushRealmSpent,
  },
  [POWER]: { rows: places(20, { grovestag: 1 }, 'stardust', 300) },
  [LEVEL]: { rows: places(10, { duskoil: 1 }, 'largeTonic', 60) },
  [RECHARGE]: { rows: places(5, { lakeshell: 1 }, 'mint', 90), progress: 'recharged' },
  [REALM_RECHARGE]: { rows: places(10, { umbrelle: 1 }, 'goldStandIn', 6), progress: 'recharged' },
  [TOP_TEN]: {
    rows: [
      ...[TO_ENTER, FOR_A_MEDAL].map((need) => ({ cond: ['1', 0, need], reward: [] })),
      ...places(10, { grovestag: 1 }, 'chest', 10, 2),
    ],
    progress: 'spent',
  },
}

/** What strangers pay, for each VIP level; the same in every ranking. */
const [TOPPED_UP, SPENT] = [200, 1500]

/** `every` second or third stranger takes part. */
const byPurse = (actId: number, scale: number, every = 1, from = 0): Ranking => ({
  merit: (player) => [progressOf(player, actId)],
  stranger: ({ vip, lv }: Stroller, i) => [i % every ? 0 : vip * (scale + 10 * lv)],
  pays: { event: actId, from },
})

export const rankings: Rankings = {
  106: byPurse(SPENDING, SPENT, 2),
  143: byPurse(REALM_SPENDING, SPENT),
  134: {
    merit: (player) => [roleOf(player).power],
    stranger: ({ power }) => [power],
    pays: { event: POWER },
  },
  135: { merit: (player) => [roleOf(player).lv], stranger: ({ lv }) => [lv], pays: { event: LEVEL } },
  139: byPurse(RECHARGE, TOPPED_UP, 2),
  140: byPurse(REALM_RECHARGE, TOPPED_UP),
  [TOP_TEN_RANKING]: byPurse(TOP_TEN, SPENT, 2, 2),
}

/** Who has not spent enough for a medal stands behind the three, also while they are empty. */
function topTen() {
  let rank = 0
  return rankingOf(TOP_TEN_RANKING)
    .map(({ roleId, name, head = 0, servid = 1, rankValue: [consume = 0] }) => {
      rank = Math.max(rank + 1, consume < FOR_A_MEDAL ? 4 : 1)
      return { rank, roleId, name, head, servId: servid, consume }
    })
    .filter(({ rank, consume }) => rank <= 10 && consume >= TO_ENTER)
}

export const messages: Handlers = {
  'Activity.MsgGetMyCostReq': pushSpent,
  'Activity.MsgGetMyCostCrossReq': pushRealmSpent,
  'Activity.MsgActCrossConsumeDataReq': (player) =>
    player.send('Activity.MsgActCrossConsumeDataRsp', { rankList: topTen() }),
}
