import { DIAMONDS, type RewardList, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import type { Activities, ActivityRow } from '../activity/activities'
import { PRIZE, type Prizes, prizes } from '../activity/prizes'
import { about, item } from '../item/items'
import type { Shops, Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { AIMS, type Aim, textOf } from '../tasks/aims'

export const PASS = 10330
export const TOKEN = 8147
export const SHOP = 110
export const LEVELS = 30
export const EXP_A_LEVEL = 100
/** Diamonds: the price of a level, and what has to be topped up for the premium pass. */
export const [LEVEL_PRICE, PREMIUM_NEED] = [60, 300]
export const [DAILY, WEEKLY, ADVANCED, FREE, NEED, PREMIUM, PRICE, SEASON, GOODS] = [
  1, 2, 3, 4, 6, 7, 8, 9, 10,
]

/** They are the first rows, so a task's place is also its row of `generalorder`. */
export const TASKS: [kind: number, Aim, goal: number, exp: number][] = [
  [DAILY, AIMS.visit, 1, 20],
  [DAILY, AIMS.battles, 3, 30],
  [DAILY, AIMS.training, 1, 20],
  [DAILY, AIMS.tasks, 5, 30],
  [WEEKLY, AIMS.spending, 200, 80],
  [WEEKLY, AIMS.battles, 15, 120],
  [WEEKLY, AIMS.gifts, 5, 80],
  [WEEKLY, AIMS.shopping, 5, 100],
  [ADVANCED, AIMS.stage, 50, 150],
  [ADVANCED, AIMS.quick, 5, 200],
  [ADVANCED, AIMS.tasks, 50, 250],
  [ADVANCED, AIMS.spending, 2000, 300],
]

const SMALL: Prizes[] = [{ coins: 10_000 }, { tonic: 10 }, { whetstone: 20 }, { stardust: 15 }]
const LARGE: Prizes[] = [{ largeTonic: 5 }, { mint: 8 }, { core: 4 }, { chest: 2 }]
const MILESTONES: Prizes[] = [
  { purpleStandIn: 1, lamp: 1 },
  { glimmoth: 1, lamp: 2 },
  { giftBox: 1, lamp: 2 },
  { clangbug: 1, lamp: 3 },
  { goldStandIn: 1, lamp: 3 },
  { umbrelle: 1, goldStandIn: 1 },
]

const withTokens = (tokens: number, gift: Prizes | undefined) => [
  ...prizes(gift ?? {}),
  ...rewards([TOKEN, tokens]),
]
const track = (kind: number, rewardOf: (level: number) => RewardList): ActivityRow[] =>
  Object.values(rows(LEVELS, (level) => ({ cond: [kind, level], reward: rewardOf(level) })))

export const wares: Wares = shelf(
  SHOP,
  1611001,
  (
    [
      [PRIZE.largeTonic, 3, TOKEN, 20, 2],
      [PRIZE.stardust, 30, TOKEN, 30, 5],
      [PRIZE.core, 5, TOKEN, 60, 5],
      [PRIZE.lamp, 1, TOKEN, 120, 3],
      [PRIZE.grovestag, 1, TOKEN, 600, 1],
      [PRIZE.giftBox, 1, DIAMONDS, 280, 2],
    ] as const
  ).map(([id, num, currency, price, limit]) => [id, num, currency, price, { limit, row: { num } }]),
)

export const shops: Shops = { [SHOP]: { activity: PASS } }

export const ROWS: ActivityRow[] = [
  ...TASKS.map(([kind, , goal, exp], i) => ({ cond: [kind, i + 1, goal, exp], reward: [] })),
  ...track(FREE, (level) =>
    level % 5 ? withTokens(10, SMALL[(level % 5) - 1]) : withTokens(30, { diamonds: 50 }),
  ),
  ...track(PREMIUM, (level) =>
    level % 5
      ? withTokens(20, { diamonds: 30, ...LARGE[(level % 5) - 1] })
      : withTokens(60, MILESTONES[level / 5 - 1]),
  ),
  { cond: [NEED, PREMIUM_NEED], reward: prizes({ glimmoth: 1, clangbug: 1, umbrelle: 1, goldStandIn: 2 }) },
  { cond: [PRICE, LEVEL_PRICE], reward: [] },
  { cond: [SEASON, '1'], reward: [] },
  ...Object.keys(wares).map((id) => ({ cond: [GOODS, id], reward: [] })),
]

export const activities: Activities = { [PASS]: { rows: ROWS } }

export const tables: Tables = {
  generalorder: Object.fromEntries(
    TASKS.map(([, aim, goal], i) => [i + 1, { title: aim.name, text: textOf(aim, goal) }]),
  ),
  item: {
    [TOKEN]: item(
      'PROP',
      4,
      'badge-4',
      ['旅途徽记', 'Trail tokens', '여정 증표'],
      about(
        '旅途手册的奖励，可在手册商店使用。',
        'Earned with the journey pass, and spent in its shop.',
        '여정 패스 상점에서 사용합니다.',
      ),
    ),
  },
}
