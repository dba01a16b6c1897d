/*
 * Holds the data of the bounty: its bosses, the milestones for fights fought, the price of a new
 * boss and the two items it pays in. The fights read the same objects that fill the tables, so
 * both sides show the same numbers.
 */
import { COINS, rewards } from '../../rewards'
import type { Rows, Tables } from '../../tables'
import { type Prizes, prizes } from '../activity/prizes'
import { beings, native } from '../elves/natives'
import { about, item } from '../item/items'

export const BOUNTY = 10361
export const [TOKEN, POINTS] = [8162, 8811]

/**
 * Everything grows with the stars: 3 stars give 25 tokens, 6,000 coins and 125 points, 10 stars
 * give 60 tokens, 20,000 coins and 300 points.
 */
const boss = (star: number, picture: Parameters<typeof native>[0]): Rows['wantedboss'] => ({
  name: beings[native(picture)]!.name,
  star,
  cardid: native(picture),
  reward: rewards([TOKEN, 10 + 5 * star], [COINS, 2_000 * star]),
  integral: 50 + 25 * star,
})

/**
 * The keys are the ids kept in a player's bounty. A new bounty starts with boss 1, so that id has
 * to exist.
 */
export const BOSSES: Record<number, Rows['wantedboss']> = {
  1: boss(3, 'rockjaw'),
  2: boss(2, 'quickfoot'),
  3: boss(4, 'storm-thief'),
  4: boss(6, 'iron-bully'),
  5: boss(8, 'lamp-eater'),
  6: boss(10, 'dusk-queen'),
}

/**
 * The place in this list gives the `pos`, counted from 1: 10 fights are `pos` 3. A row put in
 * between shifts those after it.
 */
const BY_FIGHTS: [fights: number, Prizes][] = [
  [1, { diamonds: 30, tonic: 5 }],
  [5, { diamonds: 60, stardust: 20 }],
  [10, { diamonds: 100, core: 3 }],
  [20, { diamonds: 200, lamp: 3, chest: 1 }],
  [35, { diamonds: 400, purpleStandIn: 1, giftBox: 1 }],
]

/** By their `pos`. */
export const MILESTONES: Record<number, Rows['wantedreward']> = Object.fromEntries(
  BY_FIGHTS.map(([count, gives], at) => [at + 1, { count, reward: prizes(gives) }]),
)

export const REFRESH_PRICE = 50

export const tables: Tables = {
  wantedboss: BOSSES,
  wantedreward: MILESTONES,
  configvalue: { 10410: { content: String(REFRESH_PRICE) } },
  item: {
    [TOKEN]: item(
      'PROP',
      4,
      'badge-1',
      ['赏金徽记', 'Bounty token', '현상금 증표'],
      about(
        '挑战悬赏首领获得，可在赏金商店使用。',
        'Earned from bounty bosses. Spend it at the bounty shop.',
        '현상금 보스에게서 얻어 현상금 상점에서 씁니다.',
      ),
    ),
    [POINTS]: item(
      'PROP',
      5,
      'target-0',
      ['悬赏积分', 'Bounty points', '현상금 포인트'],
      about(
        '决定你在悬赏排行中的名次。',
        'They decide your place in the bounty rankings.',
        '현상금 랭킹의 순위를 정합니다.',
      ),
    ),
  },
}
