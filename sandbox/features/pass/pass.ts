import type { BaseType } from '../../../src/protocol'
import { dayStart, weekStart } from '../../clock'
import { measure } from '../../deeds'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, DIAMONDS, rewards } from '../../rewards'
import { watched } from '../../watched'
import { admit, isOpen, windowOf } from '../activity/activities'
import { NOT_REACHED, READY, TAKEN } from '../item/claims'
import { charge, give, reward } from '../item/goods'
import type { Payment } from '../item/payments'
import { buyWare, shopOf } from '../shop/mall'
import {
  ADVANCED,
  DAILY,
  EXP_A_LEVEL,
  FREE,
  LEVEL_PRICE,
  LEVELS,
  PASS,
  PREMIUM,
  PREMIUM_NEED,
  ROWS,
  SHOP,
  TASKS,
  TOKEN,
  WEEKLY,
  wares,
} from './season'

/** `claimed` has, for each row's place, the beginning of the period in which it was claimed. */
const passOf = state(() => ({ exp: 0, active: false, pay: 0, claimed: new Map<number, number>() }))

const levelOf = (player: Player) => Math.min(LEVELS, Math.floor(passOf(player).exp / EXP_A_LEVEL))
const kindAt = (pos: number) => ROWS[pos - 1]?.cond[0]

function periodOf(pos: number): number {
  const kind = kindAt(pos)
  return Math.max(windowOf(PASS).start, kind === DAILY ? dayStart() : kind === WEEKLY ? weekStart() : 0)
}

function entryAt(player: Player, pos: number): BaseType.IntAwdStatus {
  const [, aim, goal = Number(ROWS[pos - 1]!.cond[1])] = TASKS[pos - 1] ?? []
  const value = aim ? measure(player, aim.progress, periodOf(pos)) : levelOf(player)
  const taken = passOf(player).claimed.get(pos) === periodOf(pos)
  return { pos, ...(aim && { value }), status: taken ? TAKEN : value >= goal ? READY : NOT_REACHED }
}

const goodsOf = (player: Player): BaseType.IntAwdStatus[] =>
  shopOf(player, SHOP).list.map(({ id, buyNum = 0 }) => ({
    pos: id,
    value: wares[id]!.limit! - buyNum,
    status: 0,
  }))

function recordOf(player: Player) {
  const { exp, active, pay } = passOf(player)
  const lv = levelOf(player)
  const entries = (kind: number) =>
    ROWS.flatMap(({ cond }, i) => (cond[0] === kind ? entryAt(player, i + 1) : []))
  return {
    data: {
      lv,
      exp: lv < LEVELS ? exp % EXP_A_LEVEL : EXP_A_LEVEL,
      max: EXP_A_LEVEL,
      act: Number(active),
      pay,
    },
    rwdList: entries(FREE),
    buyList: entries(PREMIUM),
    dayTask: entries(DAILY),
    weekTask: entries(WEEKLY),
    highTask: entries(ADVANCED),
    mallList: goodsOf(player),
  }
}

const pass = watched(recordOf, (player, { data, dayTask, weekTask, highTask }) =>
  player.send('Activity.MsgActPassCardStatusUpdate', {
    data,
    list: [dayTask, weekTask, highTask].map((list, i) => ({ type: DAILY + i, list })),
  }),
)

export const { settled } = pass

export function paid(player: Player, { diamonds }: Payment) {
  if (isOpen(PASS)) passOf(player).pay += diamonds
}

export function veteran(player: Player) {
  passOf(player).exp = 3 * EXP_A_LEVEL + 40
  give(player, TOKEN, 80)
}

function canClaim(player: Player, pos: number): boolean {
  const kind = kindAt(pos)
  const isOwn = pos - 1 in TASKS || kind === FREE || (kind === PREMIUM && passOf(player).active)
  return isOwn && entryAt(player, pos).status === READY
}

export const messages: Handlers = {
  'Activity.MsgActPassCardDataReq': (player) =>
    player.send('Activity.MsgActPassCardDataRsp', pass.asked(player)),

  'Activity.MsgActPassCardGetRwdReq'(player, { posList }) {
    if (!admit(player, PASS)) return
    if (!posList.length || !posList.every((pos) => canClaim(player, pos))) return player.refuse()
    const gained = new Map<number, number>()
    for (const pos of new Set(posList)) {
      passOf(player).claimed.set(pos, periodOf(pos))
      passOf(player).exp += TASKS[pos - 1]?.[3] ?? 0
      for (const { id, count } of amountsOf(ROWS[pos - 1]!.reward))
        gained.set(id, count + (gained.get(id) ?? 0))
    }
    reward(player, rewards(...gained))
  },

  'Activity.MsgActPassCardBuyLvReq'(player, { lv }) {
    if (levelOf(player) + lv > LEVELS) return player.refuse()
    if (admit(player, PASS) && charge(player, rewards([DIAMONDS, LEVEL_PRICE]), lv))
      passOf(player).exp += lv * EXP_A_LEVEL
  },

  'Activity.MsgActPassCardActCardReq'(player) {
    const own = passOf(player)
    if (own.active || own.pay < PREMIUM_NEED) player.refuse()
    else own.active = admit(player, PASS)
  },

  'Activity.MsgActPassCardGetGoodsReq'(player, { mallId }) {
    if (!wares[mallId]) return player.refuse()
    if (!buyWare(player, mallId, 1)) return
    player.send('Activity.MsgActPassCardGetGoodsRsp', {
      mall: goodsOf(player).find(({ pos }) => pos === mallId)!,
    })
  },
}
