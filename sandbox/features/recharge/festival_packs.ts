/*
 * Sells four festival packs whose goods are claimed, not delivered with the payment. Paying only
 * raises the purchase count; that count makes the activity row `reached`, and the player's claim
 * then hands out its reward. This is why the products have no `grant`.
 */
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { words } from '../../tables'
import { type Activities, claimRow, isShown, statusesOf } from '../activity/activities'
import type { Product, Products } from './products'
import { purchasesOf } from './purchases'

const FESTIVAL = 10387
const FIRST_PRODUCT = 211

/**
 * The position gives the product id, 211 to 214, which the rows and the products must share. An
 * eleventh pack would collide with 221, the product of the seven gifts.
 */
const PACKS: [price: number, worth: number, gives: RewardList][] = [
  [1, 10, rewards([DIAMONDS, 180], [6052, 10], [COINS, 100_000])],
  [5, 8, rewards([DIAMONDS, 900], [6034, 100], [6042, 2])],
  [10, 6, rewards([DIAMONDS, 1800], [6038, 80], [6036, 30], [6043, 2])],
  [20, 5, rewards([DIAMONDS, 3200], [1111, 1], [6037, 20], [6044, 2])],
]

const push = (player: Player) =>
  player.send('Activity.MsgGetActRechargeItemShopTwoRsp', {
    buyStatus: statusesOf(player, FESTIVAL).map(({ pos, status }) => ({
      key: pos,
      status,
      count: status ? 1 : 0,
    })),
  })

export const activities: Activities = {
  [FESTIVAL]: {
    begins: 18,
    rows: PACKS.map(([, worth, reward], i) => ({ cond: [1, FIRST_PRODUCT + i, worth], reward })),
    // `cond[1]` is the product id, so each row waits for its own pack to be bought.
    reached: (player, { cond }) => purchasesOf(player, Number(cond[1])) > 0,
    changed: push,
  },
}

export const products: Products = Object.fromEntries(
  PACKS.map(([price], i): [number, Product] => [
    FIRST_PRODUCT + i,
    {
      name: words(`庆典礼包${i + 1}`, `Festival pack ${i + 1}`, `축제 패키지 ${i + 1}`),
      price,
      once: true,
      // Tied to the activity being shown, so that a pack is sold only while its row can be seen.
      onSale: () => isShown(FESTIVAL),
    },
  ]),
)

export const messages: Handlers = {
  'Activity.MsgGetActRechargeItemShopTwoReq'(player, { key }) {
    // Without a key this just asks for the list. With one it claims that row, and the list is sent
    // only if the claim succeeds.
    if (!key || claimRow(player, FESTIVAL, key)) push(player)
  },
}
