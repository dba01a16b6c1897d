import { DAY, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import type { Tables } from '../../tables'

/** Until the cards are sold: the veteran has the month card and the lifelong one. */
export const placeholder = true

const PRODUCTS: Record<number, number> = { 1: 118, 2: 117, 3: 105, 4: 119 }
const FOR_EVER = -1

export const tables: Tables = {
  welfarecard: Object.fromEntries(Object.entries(PRODUCTS).map(([id, rechargeId]) => [id, { rechargeId }])),
}

/** When each card ends. */
export const cardsOf = state(() => new Map<number, number>())

export const holdsCard = (player: Player, rechargeId: number) =>
  [...cardsOf(player)].some(([id, end]) => PRODUCTS[id] === rechargeId && (end === FOR_EVER || end > now()))

export function veteran(player: Player) {
  cardsOf(player)
    .set(1, now() + 20 * DAY)
    .set(4, FOR_EVER)
}

export const messages: Handlers = {
  'Activity.MsgActWealCardDataReq'(player) {
    const list = [...cardsOf(player)].map(([id, endTime]) => ({ id, endTime, status: 2, buyCount: 1 }))
    player.send('Activity.MsgActWealCardDataRsp', { list })
  },
}
