/*
 * Lets players climb a park of five floors, where runs cost tickets and each wins a prize of the
 * current floor. Winning a floor's first prize raises a single counter, from which both the floor
 * and the goals are worked out. A run checks the request, takes tickets and any diamonds for
 * missing ones, draws, moves the player up and hands out the prizes, then answers with the new
 * standing.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit, claimRow, statusesOf } from '../activity/activities'
import { ladder, type Prizes } from '../activity/prizes'
import { drawLots, handOut, lot, THIS_WEEK } from '../draws/draws'
import { charge, give, held } from '../item/goods'
import { about, item } from '../item/items'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

const PARK = 10226
export const TICKET = 8082
const PRICE = 50
/** Prizes of one run and of ten. */
const RUNS = [1, 10]

/** The first prize of a floor glows, and leads up. */
const floorOf = (tickets: number, ...prizes: Prizes[]) => ({
  tickets,
  pool: prizes.map((prize, at) => lot(at ? 2 : 3, prize)),
})

/**
 * The first prize has weight 3 against 2 for each other, so the way up comes with 3 in 13 on the
 * lowest floor and 3 in 7 on the top one, which has fewer prizes.
 */
const FLOORS = [
  floorOf(
    1,
    { blueStandIn: 1 },
    { coins: 10_000 },
    { whetstone: 10 },
    { tonic: 5 },
    { stardust: 5 },
    { mint: 3 },
  ),
  floorOf(1, { purpleStandIn: 1 }, { coins: 20_000 }, { largeTonic: 2 }, { stardust: 10 }, { mint: 5 }),
  floorOf(2, { giftBox: 1 }, { diamonds: 80 }, { core: 3 }, { glimmothFragment: 5 }),
  floorOf(2, { goldStandIn: 1 }, { diamonds: 120 }, { core: 5 }, { lamp: 1 }),
  floorOf(3, { umbrelle: 1 }, { diamonds: 200 }, { lamp: 2 }),
]

const GOALS = ladder(
  {
    1: { diamonds: 50, coins: 20_000 },
    3: { diamonds: 100, core: 3 },
    5: { diamonds: 200, lamp: 1, giftBox: 1 },
    10: { diamonds: 400, goldStandIn: 1, core: 10 },
    20: { clangbug: 1, diamonds: 800 },
  },
  1,
)

const climbOf = state(() => ({ passed: 0 }))
/**
 * The place in FLOORS, from 0. After 7 climbs it is 2, the third floor on the second way up. The
 * counter itself never goes back, so goals beyond the fifth floor can be reached.
 */
const floorAt = (player: Player) => climbOf(player).passed % FLOORS.length

export const tables: Tables = {
  tovanixpark: rows(FLOORS.length, (floor) => {
    // Each prize is listed as id, count and a mark that is 1 only for the first, the glowing one.
    const { tickets, pool } = FLOORS[floor - 1]!
    return {
      cost: RUNS.map((runs) => runs * tickets),
      reward: pool.flatMap(({ reward }, at) =>
        amountsOf(reward).map(({ id, count }) => [id, count, at ? 0 : 1]),
      ),
    }
  }),
  item: {
    [TICKET]: item(
      'PROP',
      4,
      'ticket-7',
      ['乐园门票', 'Park ticket', '놀이공원 입장권'],
      about('用来在吉祥乐园闯关。', 'Pays for runs in the park.', '행운 놀이공원에서 도전할 때 씁니다.'),
    ),
  },
}

export const wares: Wares = shelf(21, 21001, [[TICKET, 1, DIAMONDS, PRICE]])

export const activities: Activities = {
  [PARK]: {
    days: THIS_WEEK,
    rows: [
      ...GOALS,
      ...FLOORS.map(({ pool }, at) => ({ cond: [2, at + 1], reward: pool.flatMap(({ reward }) => reward) })),
    ],
    // Only the goals can be reached. The floor rows are of kind 2 and just show what a floor
    // holds.
    reached: (player, { cond: [kind, goal] }) => kind === 1 && climbOf(player).passed >= Number(goal),
  },
}

/**
 * Statuses are matched to goals by place, which works because the goals are the first rows of the
 * activity.
 */
const standingOf = (player: Player) => ({
  curItemNum: held(player, TICKET),
  totalPassNum: climbOf(player).passed,
  rwdStatus: GOALS.map(({ cond }, at) => ({ ...statusesOf(player, PARK)[at]!, cond: cond[1]! })),
})

const stateOf = (player: Player) => ({ curPass: floorAt(player) + 1, ...standingOf(player) })

export const messages: Handlers = {
  'Activity.MsgTovanixParkInfoReq': (player) =>
    player.send('Activity.MsgTovanixParkInfoRsp', stateOf(player)),

  'Activity.MsgRushPassReq'(player, { type, autoBuy }) {
    // Taken before the counter moves, so price, prizes and the check for a climb all use the floor
    // the run started on.
    const floor = FLOORS[floorAt(player)]!
    const runs = RUNS[type - 1]
    // Ten runs are refused on the top floor, as is a type that is not in RUNS.
    if (!runs || (runs > 1 && floor === FLOORS.at(-1))) return player.refuse()
    if (!admit(player, PARK)) return
    const tickets = runs * floor.tickets
    // Ten runs on the third floor need 20 tickets. With 12 in the bag, auto-buy pays 400 diamonds
    // for the other 8 and the charge takes only the 12. With enough tickets nothing is bought.
    const bought = autoBuy ? Math.max(0, tickets - held(player, TICKET)) : 0
    if (!charge(player, rewards([DIAMONDS, bought * PRICE], [TICKET, tickets - bought]))) return
    // The light stops on the first, so the way up comes first.
    const won = drawLots(floor.pool, runs).sort((a, b) => b.weight - a.weight)
    // The glowing prize is the heaviest, so after sorting it is first if it was won at all. Ten
    // runs that win it several times still climb just one floor.
    const isPassed = won[0] === floor.pool[0] ? 1 : 0
    climbOf(player).passed += isPassed
    const rwdList = handOut(player, won)
    const run = { result: true, isPassed, showRewardId: rwdList[0]!.id, rwdList }
    player.send('Activity.MsgRushPassRsp', { ...run, ...standingOf(player) })
  },

  'Activity.MsgRushRwdReq'(player, { pos }) {
    if (claimRow(player, PARK, pos))
      player.send('Activity.MsgRushRwdRsp', { result: true, pos, ...stateOf(player) })
  },
}

export function veteran(player: Player) {
  give(player, TICKET, 3)
}

export const i18n: Texts = {
  1003246: ['吉祥乐园', 'The park', '행운 놀이공원'],
  1003250: ['累计登楼${str0}层', 'Floors climbed: ${str0}', '누적 ${str0}층 오르기'],
  1003251: [
    '每次闯关消耗门票，必得本层的一份奖品。\n抽中发光的奖品即可登上一层，通过顶层后回到第一层。\n十连闯关在本层抽取十份奖品，顶层不可使用。\n勾选自动购买后，缺少的门票会用钻石补齐。',
    'Each run takes tickets and wins one prize of your floor.\nThe glowing prize takes you one floor up; after the top you begin again.\nA run of ten wins ten prizes of one floor, and isn’t open at the top.\nWith auto-buy, any tickets you lack are paid for in diamonds.',
    '도전할 때마다 입장권을 쓰고 현재 층의 경품 하나를 받습니다.\n빛나는 경품이 나오면 한 층 오르고, 꼭대기 다음은 다시 1층입니다.\n10회 도전은 한 층의 경품 10개를 받으며 꼭대기에서는 할 수 없습니다.\n자동 구매를 켜면 부족한 입장권을 다이아로 삽니다.',
  ],
}
