/*
 * Turns the bounty's points into places and its tokens into goods. The ranking orders players by
 * the score that the fights add up and pays by place when the event ends, while the shop takes the
 * tokens. Both are tied to the same activity, whose rows list the prizes and the wares.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import type { Activities } from '../activity/activities'
import { PRIZE, prizes } from '../activity/prizes'
import { MEADOW_TICKET, SURE_BALL } from '../hunting/gear'
import { give } from '../item/goods'
import { type Rankings, rankingOf } from '../rank/ranks'
import type { Shops, Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { BOUNTY, TOKEN } from './bosses'
import { bountyOf } from './fights'

// What the bounty's points and tokens bring.

const SHOP = 24
const RANKING = 1510401
/**
 * The first number of a row's `cond`, which tells the rows of ranks from those of goods.
 */
const [RANK_ROW, GOODS_ROW] = [1, 3]

/**
 * The first three places get 3, 2 and 1 of `goldStandIn` on top of the diamonds, the others a
 * chest. The length of this list is also the number of places in the ranking.
 */
const BY_PLACE = [1000, 700, 500, 300, 300, 200, 200, 100, 100, 100].map((diamonds, at) =>
  prizes({ diamonds, ...(at < 3 ? { goldStandIn: 3 - at } : { chest: 1 }) }),
)

export const wares: Wares = shelf(SHOP, 1510411, [
  [PRIZE.largeTonic, 5, TOKEN, 20, { limit: 10 }],
  [MEADOW_TICKET, 5, TOKEN, 40, { limit: 5 }],
  [PRIZE.core, 2, TOKEN, 60, { limit: 5 }],
  [PRIZE.lamp, 2, TOKEN, 80, { limit: 3 }],
  [SURE_BALL, 1, TOKEN, 200, { limit: 2 }],
  [PRIZE.goldStandIn, 1, TOKEN, 500, { limit: 1 }],
])

export const shops: Shops = { [SHOP]: { activity: BOUNTY } }

/**
 * The ware rows are made from the keys of `wares`, so new goods show up here by themselves. They
 * carry no reward, only the id.
 */
export const activities: Activities = {
  [BOUNTY]: {
    begins: 28,
    shownFor: 1,
    // The place of a rank's row is its rank.
    rows: [
      ...BY_PLACE.map((reward, at) => ({ cond: [RANK_ROW, at + 1], reward })),
      ...Object.keys(wares).map((id) => ({ cond: [GOODS_ROW, Number(id)], reward: [] })),
    ],
  },
}

export const rankings: Rankings = {
  [RANKING]: {
    merit: (player) => [bountyOf(player).score],
    // The strangers' scores go down in steps of 225: 1500, 1275, 1050 and so on.
    stranger: (_, i) => [1500 - 225 * i],
    places: BY_PLACE.length,
    pays: { event: BOUNTY },
  },
}

export const i18n: Texts = {
  1003890: ['赏金徽记不足', 'Not enough bounty tokens', '현상금 증표가 부족합니다'],
}

export const messages: Handlers = {
  'Activity.MsgActBountyBossRankReq'(player) {
    // The merit is a list with the score alone, so the first rank value is the score.
    const rank = rankingOf(RANKING).map(({ roleId, name, head, rankValue }) => ({
      roleId,
      name,
      head,
      score: rankValue[0]!,
    }))
    player.send('Activity.MsgActBountyBossRankRsp', { rank })
  },
}

export const veteran = (player: Player) => give(player, TOKEN, 50)
