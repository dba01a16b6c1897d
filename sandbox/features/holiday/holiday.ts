import { DAY } from '../../clock'
import { measure, total } from '../../deeds'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { differ, watched } from '../../watched'
import { type Activities, admit, claimRow, claimsOf, dayOf, windowOf } from '../activity/activities'
import { visitsOf } from '../activity/logins'
import { series } from '../common/series'
import { NOT_REACHED, READY, TAKEN } from '../item/claims'
import { charge, give, reward } from '../item/goods'
import { DAYS, EVERY_DAY, EXCHANGE, OFFERS, type Offer, PACK, SHELL, TASK } from './days'

const HOLIDAY = 10360
const CLOSED = 3

const midnightOf = (day: number) => windowOf(HOLIDAY).start + (day - 1) * DAY
const toppedUp = (player: Player, day: number) =>
  total(player, 'recharged', midnightOf(day), midnightOf(day + 1))

/** A task counts from its day on. */
const progressOf = (player: Player, { day, aim }: Offer) =>
  aim ? measure(player, aim.progress, midnightOf(day)) : toppedUp(player, day)

export const activities: Activities = {
  [HOLIDAY]: {
    begins: 20,
    rows: OFFERS.map(({ kind, day, terms, reward }) => ({ cond: [kind, day, 0, ...terms], reward })),
    reached(player, _, pos) {
      const offer = OFFERS[pos - 1]!
      if (offer.kind === EVERY_DAY && !visitsOf(player).has(midnightOf(offer.day))) return false
      return offer.goal !== undefined && progressOf(player, offer) >= offer.goal
    },
  },
}

/** By the places of their rows. */
const purchasesOf = state(() => new Map<number, number>())

function recordOf(player: Player) {
  const status = (pos: number) => claimsOf(HOLIDAY).status(player, pos)
  const bought = (pos: number) => purchasesOf(player).get(pos) ?? 0
  const byDay = <Entry>(kind: number, entryOf: (pos: number, offer: Offer) => Entry) =>
    DAYS.map((day) => ({
      day,
      rwdData: OFFERS.flatMap((offer, i) =>
        offer.kind === kind && offer.day === day ? [entryOf(i + 1, offer)] : [],
      ),
    }))
  return {
    unLockDay: Math.min(DAYS.length, dayOf(HOLIDAY)),
    dailyData: byDay(EVERY_DAY, (cond, { day }) => ({
      cond,
      status: status(cond) === NOT_REACHED && day < dayOf(HOLIDAY) ? CLOSED : status(cond),
    })).map((entry) => ({ ...entry, recharge: 100 * toppedUp(player, entry.day) })),
    taskData: byDay(TASK, (pos, offer) => ({
      pos,
      condition: progressOf(player, offer),
      status: status(pos),
    })),
    exchangeData: byDay(EXCHANGE, (key) => ({ key, count: bought(key) })),
    shopData: byDay(PACK, (cond) => ({ cond, status: bought(cond) ? TAKEN : READY })),
  }
}

const holiday = watched(recordOf, (player, record, before) => {
  if (record.unLockDay !== before.unLockDay) return player.send('Activity.MsgGetFestivalWelfareRsp', record)
  for (const day of DAYS) {
    const ofDay = ({ dailyData, taskData, exchangeData, shopData }: typeof record) => ({
      day,
      dailyData: dailyData[day - 1]!,
      taskData: taskData[day - 1]!,
      exchangeData: exchangeData[day - 1]!,
      shopData: shopData[day - 1]!,
    })
    if (differ(ofDay(record), ofDay(before)))
      player.send('Activity.MsgUpdateFestivalWelfareRsp', ofDay(record))
  }
})

export const { settled } = holiday

/** Has had what the first two days gave for coming and for spending. */
export function veteran(player: Player) {
  for (const [i, { day, goal, aim }] of OFFERS.entries())
    if (day < dayOf(HOLIDAY) && (goal === 0 || aim?.progress === 'spent'))
      claimsOf(HOLIDAY)
        .takenOf(player)
        .add(i + 1)
  give(player, SHELL, 25)
}

export const messages: Handlers = {
  'Activity.MsgGetFestivalWelfareReq': (player) =>
    player.send('Activity.MsgGetFestivalWelfareRsp', holiday.asked(player)),

  'Activity.MsgGetFestivalWelfareRwdReq'(player, { type, day, pos }) {
    const offer = OFFERS[pos - 1]
    if (offer?.kind !== type || offer.day !== day || day > dayOf(HOLIDAY)) return player.refuse()
    if (!offer.price) return void claimRow(player, HOLIDAY, pos)
    const bought = purchasesOf(player).get(pos) ?? 0
    if (bought >= (offer.limit ?? 0)) return player.refuse()
    if (!admit(player, HOLIDAY) || !charge(player, offer.price)) return
    purchasesOf(player).set(pos, bought + 1)
    reward(player, offer.reward)
  },
}

export const i18n: Texts = {
  ...series(1003874, [
    ['每日福利', 'Daily gifts', '매일 혜택'],
    ['假日任务', 'Tasks', '휴일 임무'],
    ['贝壳兑换', 'Shell trade', '조개 교환'],
    ['特惠礼包', 'Packs', '특가 패키지'],
  ]),
  1002131: ['兑换', 'Trade', '교환'],
  1003883: ['已兑完', 'Sold out', '교환 완료'],
  1003880: ['完成度：${str0}', '${str0} done', '달성도: ${str0}'],
  1003899: ['七天假期，天天有礼', 'Seven days by the sea', '7일간의 바닷가 휴가'],
  1003879: [
    '1. 每天开启新的一天，已开启的日子可随时查看。\n2. 每日福利只计算当天的充值。\n3. 假日任务从开启当天起计数。\n4. 用假日贝壳兑换礼物；每个礼包限购一次。',
    '1. A new day opens every midnight, and you can always go back to an earlier one.\n2. Daily gifts count only what you top up on their own day.\n3. Tasks count from the day they open.\n4. Trade your holiday shells for gifts. Each pack can be bought once.',
    '1. 매일 자정에 새로운 날이 열리며, 지난 날도 볼 수 있습니다.\n2. 매일 혜택은 당일 충전만 계산합니다.\n3. 임무는 열린 날부터 계산합니다.\n4. 휴일 조개를 선물로 교환하세요. 패키지는 한 번씩 구매할 수 있습니다.',
  ],
}
