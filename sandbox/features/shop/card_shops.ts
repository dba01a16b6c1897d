/*
 * Runs three shops that sell creatures for tokens, each offering up to four cards drawn from its
 * own six. SHOPS yields the table rows, the free refresh counts, the tokens in the general store
 * and the draws, so ids and prices agree among them. A card's id is also its reward row, which is
 * how buying one hands over the creature. The handlers all work on stocksOf and, when they
 * succeed, end by sending the whole stock.
 */
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { type Counts, countOf, useCount } from '../item/counts'
import { charge, giveAll, reward } from '../item/goods'
import { about, item } from '../item/items'
import { roleOf } from '../role/role'
import type { Wares } from './mall'
import { shelf } from './shelves'

const SLOTS = 4
const REFRESH = rewards([DIAMONDS, 50])

/** Each has six creatures; its last one comes only from a level on. */
const SHOPS = [
  {
    token: ['橡果币', 'Acorn token', '도토리 토큰'],
    icon: 'seed-9',
    creatures: [1012, 1022, 1032, 1071, 1081, 1111],
    from: 20,
  },
  {
    token: ['暮色币', 'Dusk token', '황혼 토큰'],
    icon: 'moon-7',
    creatures: [1013, 1023, 1033, 1072, 1082, 1091],
    from: 40,
  },
  {
    token: ['星光币', 'Starlight token', '별빛 토큰'],
    icon: 'star-5',
    creatures: [1073, 1083, 1091, 1101, 1111, 1121],
    from: 50,
  },
].map(({ token: [zh = '', en = '', kr = ''], icon, creatures, from }, i) => ({
  currency: 8168 + i,
  freeRefreshes: 46 + i,
  token: item(
    'PROP',
    3 + i,
    icon,
    [zh, en, kr],
    about(
      '可在神兽商店兑换精灵。',
      'Buys creatures in the divine shop.',
      '신수 상점에서 정령과 교환할 수 있습니다.',
    ),
  ),
  cards: creatures.map((creature, at) => ({
    cardId: 1710401 + 10 * i + at,
    type: 11 + i,
    creature,
    cost: 40 + 10 * at,
    level: at === creatures.length - 1 ? from : 1,
  })),
}))

/**
 * Each shop has ten card ids to itself: 1710401 + 10 * 2 + 5 = 1710426 is the last card of the
 * third, and costs 40 + 10 * 5 = 90 tokens.
 */
const allCards = SHOPS.flatMap(({ cards }) => cards)

export const tables: Tables = {
  item: Object.fromEntries(SHOPS.map(({ currency, token }) => [currency, token])),
  consume: { 17: { consumeDefs: REFRESH } },
  reward: Object.fromEntries(
    allCards.map(({ cardId, creature }) => [cardId, { rewardDefs: rewards([creature, 1]) }]),
  ),
  mall: Object.fromEntries(
    allCards.map(({ cardId, type, cost, level }) => [
      cardId,
      { type, itemModelId: cardId, cost, levellimit: [level] },
    ]),
  ),
}

export const counts: Counts = Object.fromEntries(
  SHOPS.map(({ freeRefreshes }) => [
    freeRefreshes,
    { name: words('免费刷新', 'free refreshes', '무료 새로고침'), daily: 1, buyable: 0 },
  ]),
)

/** The general store sells their tokens. */
export const wares: Wares = shelf(
  1,
  1710441,
  SHOPS.map(({ currency }, i) => [currency, 10, DIAMONDS, 100 * 2 ** i]),
)

/**
 * These ids are the currencies 8168 + i of SHOPS written out, so the two must change together.
 */
export const veteran = (player: Player) => giveAll(player, rewards([8168, 200], [8169, 120], [8170, 30]))

/**
 * Filters by level before cutting to four, so a trainer below the last card's level still gets
 * four of the other five. The map makes new objects, so marking one as sold leaves SHOPS alone.
 */
const draw = (player: Player, { cards }: (typeof SHOPS)[number]) =>
  dice
    .shuffled(cards.filter(({ level }) => level <= roleOf(player).lv))
    .slice(0, SLOTS)
    .map(({ cardId, cost }) => ({ cardId, cost, status: true }))

const stocksOf = daily((player) => SHOPS.map((shop, i) => ({ shopId: i + 1, cardList: draw(player, shop) })))

const push = (player: Player) => player.send('Activity.MsgGoodCardShopInfoRsp', { info: stocksOf(player) })

export const midnight = push

export const messages: Handlers = {
  'Activity.MsgGoodCardShopInfoReq': push,

  'Activity.MsgGoodCardShopRefreshReq'(player, { shopId }) {
    const shop = SHOPS[shopId - 1]
    if (!shop) return player.refuse()
    // Looked up first so that a free refresh is used before diamonds are.
    const free = countOf(player, shop.freeRefreshes).today > 0
    if (!(free ? useCount(player, shop.freeRefreshes) : charge(player, REFRESH))) return
    // This is a full new draw, so cards already bought can turn up for sale again.
    stocksOf(player)[shopId - 1]!.cardList = draw(player, shop)
    push(player)
  },

  'Activity.MsgGoodCardShopBugCardReq'(player, { shopId, cardId }) {
    // Looks only in the player's own stock, so a card that wasn't drawn, or is already sold, is
    // refused before any payment.
    const card = stocksOf(player)[shopId - 1]?.cardList.find((each) => each.cardId === cardId)
    if (!card?.status) return player.refuse()
    if (!charge(player, rewards([SHOPS[shopId - 1]!.currency, card.cost]))) return
    // Comes after the charge, so a failed payment leaves the card on sale.
    card.status = false
    reward(player, cardId)
    push(player)
  },
}
