import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards, rows } from '../../rewards'
import { constant, type Tables } from '../../tables'
import { creatureRoomPrice } from '../elves/texts'
import { bags } from '../item/bag'
import { charge } from '../item/goods'

const CREATURES = 1
const ITEMS = 2
/** Pages that everybody has, and those that a bag can have. */
const FREE = 5
const MOST = 20
const CELLS = 20
/** Those that the veteran has bought. */
const VETERANS = 10

const priceOf = (open: number) => 50 * (open - FREE + 1)

export const tables: Tables = {
  // The most pages, the cells of each, and how many pages everybody has.
  configvalue: { 10004: constant(MOST), 10005: constant(CELLS), 10006: constant(FREE) },
  bagopen: rows(MOST, (id) => ({ type: ITEMS, count: id, cost: priceOf(id + 2) })),
}

export const i18n: Texts = {
  1001082: [
    '花费${str0}钻石开启新的一页背包？',
    'Unlock another bag page for ${str0} diamonds?',
    '다이아 ${str0}개로 가방을 한 페이지 늘릴까요?',
  ],
  1001999: [
    '装备已经强化到当前等级上限',
    'Your gear is as strong as your level allows',
    '현재 레벨에서는 장비를 더 강화할 수 없습니다',
  ],
  1002120: ['所有装备都已强化到顶级', 'All your gear is fully enhanced', '모든 장비를 최대로 강화했습니다'],
}

/** More room by the number of its bag: how often it can be bought, and for how much. */
const offers: Record<number, { most: number; priceOf: (bought: number) => number }> = {
  [CREATURES]: { most: 40, priceOf: creatureRoomPrice },
  [ITEMS]: { most: MOST - FREE, priceOf: (bought) => priceOf(FREE + bought) },
}

const bought = state(() => new Map<number, number>())

export function veteran(player: Player) {
  bought(player).set(ITEMS, VETERANS)
}

/** How often the player has bought room, for each bag. */
export const purchasesOf = (player: Player) =>
  [CREATURES, ITEMS].map((type) => ({ type, count: bought(player).get(type) ?? 0 }))

/** Whether more of an item would fit into the bag; what is worn takes no room there. */
export function hasRoomFor(player: Player, id: number): boolean {
  const pages = FREE + (bought(player).get(ITEMS) ?? 0)
  const stacks = bags.mapBag.of(player).filter(({ enter }) => !enter)
  return bags.mapBag.free(player, id).length > 0 || stacks.length < pages * CELLS
}

export const messages: Handlers = {
  'Bag.MsgBuyGridReq'(player, { type }) {
    const count = bought(player).get(type) ?? 0
    const offer = offers[type]
    if (!offer || count >= offer.most) return player.refuse()
    if (!charge(player, rewards([DIAMONDS, offer.priceOf(count)]))) return
    bought(player).set(type, count + 1)
    player.send('Bag.MsgBuyGridRsp', { buygridcount: purchasesOf(player) })
  },
}
