import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { reward } from '../item/goods'
import { type Activities, admit, progressOf } from './activities'
import { type Prizes, prizes } from './prizes'

const GOD_BEAST = 10213

export const SOLD_OUT = refusal('已经兑换完了', 'That’s sold out', '모두 교환했습니다')
const TOO_FEW = refusal('积分不足', 'Not enough points', '포인트가 부족합니다')

const OFFERS: { gift: Prizes; price: number; limit: number }[] = [
  { gift: { umbrelle: 1 }, price: 12_000, limit: 1 },
  { gift: { largeTonic: 3 }, price: 100, limit: 2 },
  { gift: { stardust: 50 }, price: 300, limit: 5 },
  { gift: { core: 10 }, price: 800, limit: 5 },
  { gift: { lamp: 2 }, price: 1200, limit: 3 },
  { gift: { goldStandIn: 1 }, price: 3000, limit: 2 },
]

const tradesOf = state(() => OFFERS.map(() => 0))

/** A point for each diamond spent. */
const pointsOf = (player: Player) =>
  OFFERS.reduce(
    (points, { price }, i) => points - price * tradesOf(player)[i]!,
    progressOf(player, GOD_BEAST),
  )

const push = (player: Player) =>
  player.send('Activity.MsgExchangeItemRsp', {
    list: tradesOf(player).map((count, i) => ({ key: i + 1, count })),
    point: pointsOf(player),
  })

export const activities: Activities = {
  [GOD_BEAST]: {
    rows: OFFERS.map(({ gift, price, limit }) => ({ cond: [1, 0, price, limit], reward: prizes(gift) })),
    progress: 'spent',
    changed: push,
  },
}

export const messages: Handlers = {
  'Activity.MsgExchangeInfoReq': push,
  'Activity.MsgGetExcRwdReq'(player, { key, count }) {
    const offer = OFFERS[key - 1]
    if (!offer || count < 1) return player.refuse()
    if (!admit(player, GOD_BEAST)) return
    if (tradesOf(player)[key - 1]! + count > offer.limit) return player.refuse(SOLD_OUT)
    if (pointsOf(player) < offer.price * count) return player.refuse(TOO_FEW)
    tradesOf(player)[key - 1]! += count
    reward(player, prizes(offer.gift), count)
    push(player)
  },
}
