import { DAY, dayStart, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Tables, type Words, words } from '../../tables'
import { type Activities, ALWAYS } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { claims } from '../item/claims'
import { reward } from '../item/goods'
import type { Products } from '../recharge/products'
import { purchasesOf } from '../recharge/purchases'

interface Card {
  name: Words
  product: number
  /** Names it in the activity's rows, where that is not its product. */
  mark?: number
  price: number
  /** Without them it has no end. */
  days?: number
  /** These two come with the payment. */
  diamonds: number
  gift?: Prizes
  daily: Prizes
  /** More experience while the trainer is away, in ten-thousandths. */
  exp?: number
}

const [MONTH, WEEK, SPEED, LIFELONG] = [1, 2, 3, 4]
const CARDS: Record<number, Card> = {
  [MONTH]: {
    name: words('月卡', 'Monthly card', '월간 카드'),
    ...{ product: 118, price: 5, days: 30, diamonds: 300 },
    daily: { diamonds: 100, largeTonic: 2, coins: 10_000 },
  },
  [WEEK]: {
    name: words('周卡', 'Weekly card', '주간 카드'),
    ...{ product: 117, price: 2, days: 7, diamonds: 120 },
    daily: { diamonds: 60, tonic: 5 },
  },
  [SPEED]: {
    name: words('加速卡', 'Speed card', '가속 카드'),
    ...{ product: 121, mark: 105, price: 3, days: 14, diamonds: 180 },
    daily: { largeTonic: 6, stardust: 10, whetstone: 20, coins: 30_000 },
  },
  [LIFELONG]: {
    name: words('终身卡', 'Lifetime card', '평생 카드'),
    ...{ product: 119, price: 20, diamonds: 1200, exp: 2000 },
    gift: { giftBox: 2 },
    daily: { diamonds: 120, chest: 1 },
  },
}

const WELFARE_CARDS = 10219
const [AT_ONCE, DAILY] = [1, 2]
const FOR_EVER = -1

const byId = <Entry>(make: (card: Card, id: number) => [number, Entry]) =>
  Object.fromEntries(Object.entries(CARDS).map(([id, card]) => make(card, Number(id))))

export const tables: Tables = {
  welfarecard: byId(({ product, diamonds, days = 0, daily, exp = 0 }, id) => [
    id,
    { rechargeId: product, total: diamonds + days * (daily.diamonds ?? 0), exp },
  ]),
}

/** When each card that was ever bought ends. */
export const cardsOf = state(() => new Map<number, number>())

function holds(player: Player, id: number): boolean {
  const end = cardsOf(player).get(id) ?? 0
  return end === FOR_EVER || end > now()
}

export const holdsCard = (player: Player, rechargeId: number) =>
  [...cardsOf(player).keys()].some((id) => CARDS[id]?.product === rechargeId && holds(player, id))

/** What the cards make of the experience that is gathered while away. */
export const experienceFactor = (player: Player) =>
  holds(player, LIFELONG) ? 1 + CARDS[LIFELONG]!.exp! / 10_000 : 1

const dailyRewards = claims({
  daily: true,
  reached: holds,
  reward: (id) => CARDS[id] && prizes(CARDS[id].daily),
})

function push(player: Player) {
  const list = [...cardsOf(player)].map(([id, endTime]) => ({
    id,
    endTime,
    status: holds(player, id) ? dailyRewards.status(player, id) : 0,
    buyCount: purchasesOf(player, CARDS[id]!.product) || 1,
  }))
  player.send('Activity.MsgActWealCardDataRsp', { list })
}

export const midnight = push

export const activities: Activities = {
  [WELFARE_CARDS]: {
    days: ALWAYS,
    rows: Object.values(CARDS).flatMap(({ product, mark = product, days = 0, diamonds, gift, daily }) => [
      { cond: [mark, 0, 0, AT_ONCE, 1], reward: prizes({ diamonds, ...gift }) },
      { cond: [mark, 0, 0, DAILY, days], reward: prizes(daily) },
    ]),
  },
}

export const products: Products = byId(({ name, product, price, days, diamonds, gift = {} }, id) => [
  product,
  {
    ...{ name, price, diamonds, row: { isshow: 20 + id, icon: `cards/${id}` } },
    onSale: (player: Player) => cardsOf(player).get(id) !== FOR_EVER,
    grant(player: Player) {
      const from = Math.max(dayStart(), cardsOf(player).get(id) ?? 0)
      cardsOf(player).set(id, days ? from + days * DAY : FOR_EVER)
      reward(player, prizes(gift))
      push(player)
    },
  },
])

export function veteran(player: Player) {
  cardsOf(player)
    .set(MONTH, dayStart() + 21 * DAY)
    .set(LIFELONG, FOR_EVER)
}

export const messages: Handlers = {
  'Activity.MsgActWealCardDataReq': push,
  'Activity.MsgActWealCardRewardReq'(player, { id }) {
    if (!dailyRewards.claim(player, id)) return
    push(player)
    player.send('Activity.MsgActWealCardRewardRsp', { result: true })
  },
}
