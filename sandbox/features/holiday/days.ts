/*
 * Lays out the offers of a seven-day holiday: gifts for topping up, small tasks, trades for shells
 * and packs for diamonds. Every day has the same sixteen offers in the same order, some with
 * amounts that grow by the day. The first two kinds point to task rows, which are built from the
 * same lists and shared by all seven days.
 */
import { COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { PRIZE, type Prizes, prizes } from '../activity/prizes'
import { about, item } from '../item/items'
import { AIMS, type Aim, numbered, textOf } from '../tasks/aims'

export const [EVERY_DAY, TASK, EXCHANGE, PACK] = [1, 2, 3, 4]
export const DAYS = [1, 2, 3, 4, 5, 6, 7]
export const SHELL = 8488

const FIRST_TASK = 1610801
/** No page of tasks lists this type. */
const TASK_TYPE = 108

/** By the diamonds topped up on the day. */
const TOP_UPS: [goal: number, shells: number, Prizes][] = [
  [0, 10, { coins: 5000, tonic: 5 }],
  [60, 20, { diamonds: 20, whetstone: 20 }],
  [300, 50, { diamonds: 60, stardust: 30, chest: 1 }],
  [600, 100, { diamonds: 150, core: 5, purpleStandIn: 1 }],
]
const CHORES: [Aim, goal: number, shells: number, Prizes][] = [
  [AIMS.spending, 100, 15, { mint: 3 }],
  [AIMS.battles, 3, 10, { tonic: 10 }],
  [AIMS.training, 2, 10, { coins: 8000 }],
  [AIMS.gifts, 1, 5, { diamonds: 10 }],
]

const FREE_GIFT = words('今日假日赠礼', 'A gift for dropping by', '오늘의 접속 선물')
const TOP_UP = words('当日充值${str0}钻石', 'Top up ${str0} diamonds', '다이아 ${str0}개 충전')
/**
 * The order, top-ups before chores, must be that of the ids in `OFFERS`: the third chore there
 * points to FIRST_TASK + 4 + 2, the seventh row here. A goal of 0 marks the gift that needs no
 * top-up.
 */
const NAMED = [
  ...TOP_UPS.map(([goal]) => ({ goal, name: goal ? TOP_UP : FREE_GIFT })),
  ...CHORES.map(([aim, goal]) => ({ goal, name: textOf(aim, goal) })),
]

export interface Offer {
  kind: number
  day: number
  /** The places of `cond` from the fourth on. */
  terms: number[]
  reward: RewardList
  /** Of what is earned. */
  goal?: number
  /**
   * Left out for the top-up gifts, which have a goal alone.
   */
  aim?: Aim
  /** Of what is bought. */
  price?: RewardList
  limit?: number
}

const withShells = (shells: number, gift: Prizes) => [...rewards([SHELL, shells]), ...prizes(gift)]

type Cost = [id: number, count: number]
/**
 * The terms are the limit and then both costs as id and count, so the first trade starts with 2,
 * SHELL, 10. The type asks for exactly two costs, which keeps the list at five places.
 */
const trade = (gift: Prizes, limit: number, ...costs: [Cost, Cost]) => ({
  kind: EXCHANGE,
  terms: [limit, ...costs.flat()],
  reward: prizes(gift),
  price: rewards(...costs),
  limit,
})

/**
 * Shells are a tenth of the price, so 180 diamonds bring 18 and prices should be multiples of ten.
 * `former` goes into the terms only and doesn't touch what is paid.
 */
const pack = (gift: Prizes, diamonds: number, former: number) => ({
  kind: PACK,
  terms: [diamonds, former],
  reward: withShells(diamonds / 10, gift),
  price: rewards([DIAMONDS, diamonds]),
  limit: 1,
})

/** In the order of their rows. */
export const OFFERS: Offer[] = DAYS.flatMap((day) =>
  [
    ...TOP_UPS.map(([goal, shells, gift], i) => ({
      kind: EVERY_DAY,
      terms: [FIRST_TASK + i],
      reward: withShells(shells, gift),
      goal,
    })),
    ...CHORES.map(([aim, goal, shells, gift], i) => ({
      kind: TASK,
      terms: [FIRST_TASK + TOP_UPS.length + i],
      reward: withShells(shells, gift),
      goal,
      aim,
    })),
    trade({ largeTonic: 1 + day }, 2, [SHELL, 10], [COINS, 2000]),
    trade({ stardust: 15 + 5 * day }, 5, [SHELL, 20], [COINS, 5000]),
    trade({ core: 2 + day }, 3, [PRIZE.whetstone, 30], [SHELL, 5]),
    trade(day % 2 ? { giftBox: 1 } : { duskoil: 1 }, 1, [SHELL, 150], [DIAMONDS, 100]),
    pack({ tonic: 20, coins: 10_000 * day }, 60, 200),
    pack({ whetstone: 50, mint: 5 + day, chest: 1 }, 180, 450),
    pack({ lamp: 2, stardust: 60, blueStandIn: 2 }, 380, 900),
    pack({ goldStandIn: 1, core: 10 + day, giftBox: 1 }, 880, 2000),
  ].map((offer) => ({ ...offer, day })),
)

export const tables: Tables = {
  task: numbered(
    FIRST_TASK,
    NAMED.map(({ goal, name }) => ({
      type: TASK_TYPE,
      taskname: name,
      param: [goal],
      exeVal: goal,
      desc: 0,
      rewardDefs: 0,
    })),
  ),
  item: {
    [SHELL]: item(
      'PROP',
      4,
      'shell-7',
      ['假日贝壳', 'Holiday shells', '휴일 조개'],
      about(
        '假日里收集，可兑换礼物。',
        'Gathered during the holiday, and traded for gifts.',
        '휴일에 모아 선물로 교환합니다.',
      ),
    ),
  },
}
