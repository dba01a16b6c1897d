/*
 * Lists the diamond packages of the recharge shop and a gift box beside them. It has no purchase
 * logic of its own: `takePayment` reads `diamonds` and `row.times` from here, which is how a first
 * purchase comes to be doubled.
 */
import { rewards } from '../../rewards'
import { words } from '../../tables'
import { type Activities, ALWAYS } from '../activity/activities'
import { reward } from '../item/goods'
import { DIAMONDS_FOR_ONE, type Product, type Products } from './products'

const DOUBLED = 10048
const GIFT_PACKAGE = 4

const PACKAGES: [
  id: number,
  price: number,
  name: Parameters<typeof words>,
  corner?: Parameters<typeof words>,
][] = [
  [103, 1, ['一把钻石', 'Handful', '다이아 한 줌']],
  [104, 5, ['一堆钻石', 'Pile', '다이아 더미']],
  [105, 10, ['一袋钻石', 'Pouch', '다이아 주머니'], ['热卖', 'Popular', '인기']],
  [106, 20, ['一桶钻石', 'Barrel', '다이아 통']],
  [107, 50, ['一箱钻石', 'Chest', '다이아 상자']],
  [108, 100, ['钻石宝库', 'Hoard', '다이아 보물 더미']],
]

/**
 * Package 105 costs 10 and holds 600 diamonds, or 1200 the first time through `times: 2`. The
 * corner label goes into the row's `name`, which replaces the empty one that `derivedTables` sets
 * first.
 */
const packages = PACKAGES.map(([id, price, name, corner], i): [number, Product] => [
  id,
  {
    name: words(...name),
    price,
    diamonds: price * DIAMONDS_FOR_ONE,
    row: {
      isshow: 10 + i,
      icon: `diamonds/${i + 1}`,
      type: 1,
      times: 2,
      newtimes: 3,
      ...(corner && { name: words(...corner) }),
    },
  },
])

export const products: Products = {
  ...Object.fromEntries(packages),
  109: {
    name: words('旅人礼盒', 'Traveller’s gift', '여행자 선물'),
    price: 3,
    diamonds: 180,
    // Comes on top of the 180 diamonds, which `takePayment` gives by itself. Without `times` in
    // its row, the box is not doubled.
    grant: (player) => reward(player, rewards([6061, 3])),
    row: { isshow: 20, icon: 'gift', type: GIFT_PACKAGE, titlename: 'stars/3' },
  },
}

/** The first purchase of each package counts twice. */
export const activities: Activities = {
  [DOUBLED]: { days: ALWAYS, rows: PACKAGES.map(([id]) => ({ cond: [id, 1], reward: [] })) },
}
