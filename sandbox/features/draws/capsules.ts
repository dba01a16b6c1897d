/*
 * Runs three kinds of capsule: a free daily one with a cool-down, one for friend points, and a
 * senior one paid by a free daily turn, tickets or diamonds. Daily counts live in one state, and
 * the cool-down, the chosen grand prize, the draws since it was last won and the kinds already
 * opened live in another. A request checks and pays first, then draws, hands out the prizes and
 * answers with the refreshed standing. The senior pool is rebuilt for each draw because luck
 * changes its weights, and the odds shown in the texts are reckoned from the same pools.
 */
import { MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { type amountsOf, DIAMONDS, rewards } from '../../rewards'
import type { Said, Tables } from '../../tables'
import { type Activities, ALWAYS, admit } from '../activity/activities'
import { charge, give, held } from '../item/goods'
import { about, item } from '../item/items'
import type { Wares } from '../shop/mall'
import { drawLots, handOut, type Lot, lot, THIS_WEEK } from './draws'
import { isCreature, poolRows } from './pools'

const [NORMAL, SENIOR, FRIENDSHIP] = [10210, 10209, 10214]
export const TICKET = 8057
const FRIEND_POINTS = 7

const FREE_NORMAL = 5
const COOL_DOWN = MINUTE
/** The grand prize is sure within so many draws, and so many times as likely as another rare creature. */
const [LIMIT, BOOST] = [50, 3]
/** Each draw brings luck, and so much luck makes the grand prize as much likelier as one rare creature is. */
const [LUCK, LUCK_STEP] = [5, 50]
/** The first is never asked. */
const REROLLS = [0, 20, 40, 60, 100]

/**
 * The keys are the ids that requests send: 1 and 3 come with the normal request, 2 and 4 with the
 * senior one.
 */
const DRAWS = {
  1: { activity: NORMAL, consume: [], times: 1 },
  2: { activity: SENIOR, consume: rewards([DIAMONDS, 200]), times: 1, limitid: LIMIT },
  3: { activity: FRIENDSHIP, consume: rewards([FRIEND_POINTS, 100]), times: 1 },
  4: { activity: SENIOR, consume: rewards([DIAMONDS, 1800]), times: 10 },
}

const species = (weight: number, ...ids: number[]) => ids.map((id) => lot(weight, [id, 1]))

const NORMAL_POOL = [
  ...species(20, 1041, 1051, 1061),
  lot(4, { blueStandIn: 1 }),
  lot(6, { stardust: 5 }),
  lot(8, { whetstone: 5 }),
  lot(8, { tonic: 5 }),
  lot(14, { coins: 5000 }),
]
/** Whoever begins with a daily capsule finds a Pebblin. */
const FIRST_POOL = species(1, 1051)
const FRIEND_POOL = [
  ...species(18, 1011, 1021, 1031),
  lot(8, { glimmothFragment: 2 }),
  lot(10, { mint: 3 }),
  lot(12, { largeTonic: 1 }),
  lot(16, { coins: 10_000 }),
]
/** One of these is the grand prize. */
const RARE = species(0.5, 1121, 1091, 1101, 1111)
/**
 * These weights add up to 97. The four rare lots bring the other 3 when luck is 0: 1.5 for the
 * grand prize and 0.5 for each of the rest.
 */
const SENIOR_REST = [
  ...species(12, 1071, 1081),
  ...species(10, 1012, 1022, 1032),
  lot(3, { goldStandIn: 1 }),
  lot(6, { purpleStandIn: 1 }),
  lot(8, { lamp: 1 }),
  lot(12, { core: 3 }),
  lot(14, { largeTonic: 3 }),
]
/**
 * The id of the first rare row. Adding an index of RARE gives that creature's row, so RARE has to
 * stay at the front of the senior rows and in the same order.
 */
const FIRST_RARE = 1811020

/**
 * Only the grand lot is copied with a new weight. At luck 0 it weighs 0.5 × 3 = 1.5, and at luck
 * 100 it weighs 0.5 × (3 + 2) = 2.5. RARE comes first, so an index into RARE is also an index into
 * this pool.
 */
const seniorPool = (grand: number, luck: number): Lot[] => [
  ...RARE.map((each, at) =>
    at === grand ? { ...each, weight: each.weight * (BOOST + luck / LUCK_STEP) } : each,
  ),
  ...SENIOR_REST,
]

export const tables: Tables = {
  treasure: DRAWS,
  treasurepool: {
    ...poolRows(1, 1811001, NORMAL_POOL),
    ...poolRows(2, FIRST_RARE, [...RARE, ...SENIOR_REST]),
    ...poolRows(3, 1811050, FRIEND_POOL),
  },
  configvalue: { 10208: { content: REROLLS.join('|') } },
  item: {
    [TICKET]: item(
      'PROP',
      5,
      'capsule-4',
      ['高级扭蛋券', 'Capsule ticket', '고급 캡슐권'],
      about('可抽一次高级扭蛋。', 'Good for one grand capsule.', '고급 캡슐을 한 번 뽑을 수 있습니다.'),
    ),
  },
}

export const wares: Wares = {
  1811001: {
    shop: 1,
    gives: rewards([TICKET, 1]),
    price: [DIAMONDS, 160],
    daily: 1,
    row: { activity: [SENIOR] },
  },
}

export const activities: Activities = {
  [NORMAL]: { days: ALWAYS, rows: [] },
  [FRIENDSHIP]: { days: ALWAYS, rows: [] },
  [SENIOR]: {
    days: THIS_WEEK,
    rows: RARE.map(({ reward }, at) => ({ cond: [1, 0, FIRST_RARE + at, 0, 0, LIMIT, BOOST], reward })),
  },
}

/**
 * The first two are free turns left, counting down; rerolls counts those already made, going up.
 */
const dayOf = daily(() => ({ normal: FREE_NORMAL, senior: 1, rerolls: 0 }))
/**
 * Here grand is an index into RARE, and times counts senior draws since the grand prize was last
 * won. Luck isn't stored but worked out as 5 × times, so resetting times resets the luck too.
 */
const luckOf = state(() => ({ freeCd: 0, grand: 0, times: 0, opened: new Set<number>() }))

type Won = ReturnType<typeof amountsOf>

/**
 * An empty list makes this a plain status message; after a draw it carries the prizes as well.
 */
const pushNormal = (player: Player, rwdList: Won = []) =>
  player.send('Activity.MsgDrawInfoRsp', {
    actId: NORMAL,
    free: dayOf(player).normal,
    freeCd: luckOf(player).freeCd,
    rwdList,
  })

function pushSenior(player: Player, rwdList: Won = []) {
  const { grand, times } = luckOf(player)
  const { senior: free, rerolls: flushTimes } = dayOf(player)
  const bitRwd = FIRST_RARE + grand
  player.send('Activity.MsgSeniorDrawInfoRsp', {
    lucknum: LUCK * times,
    free,
    bitRwd,
    flushTimes,
    times,
    rwdList,
  })
}

/** The first of each kind holds a creature: its trainer has been promised a new friend. */
function openCapsule(
  player: Player,
  kind: number,
  pool: readonly Lot[],
  first = pool.filter(isCreature),
): Lot {
  // Kinds are told apart by activity id, so a player's first capsule of one kind doesn't use up
  // the first of another. The normal kind passes its own first pool instead of the creatures of
  // its pool.
  const { opened } = luckOf(player)
  const lots = opened.has(kind) ? pool : first
  opened.add(kind)
  return drawLots(lots)[0]!
}

/**
 * The pool is built from the luck before this draw, and then the draw is counted. The 49th in a
 * row without the grand prize still goes by weight, with luck 240 and a grand weight of 3.9; the
 * 50th takes the grand lot outright.
 */
function drawSenior(player: Player): Lot {
  const luck = luckOf(player)
  const pool = seniorPool(luck.grand, LUCK * luck.times)
  luck.times += 1
  const won = luck.times < LIMIT ? openCapsule(player, SENIOR, pool) : pool[luck.grand]!
  // Lots are compared by identity. That works because the prize was picked from this very pool,
  // and filtering it for creatures keeps the same objects. Comparing with a freshly built pool
  // would never match.
  if (won === pool[luck.grand]) luck.times = 0
  return won
}

/**
 * The free turn pays for a single draw and goes before tickets. Otherwise tickets must cover the
 * whole purchase: with 4 tickets, a tenfold draw costs the full 1800 diamonds and the tickets
 * stay.
 */
function paySenior(player: Player, { times, consume }: (typeof DRAWS)[2 | 4]): boolean {
  if (times > 1 || !dayOf(player).senior)
    return charge(player, held(player, TICKET) >= times ? rewards([TICKET, times]) : consume)
  dayOf(player).senior -= 1
  return true
}

export const messages: Handlers = {
  'Activity.MsgDrawInfoReq': {
    when: ({ actId }) => actId === NORMAL,
    answer: (player) => pushNormal(player),
  },
  'Activity.MsgSeniorDrawInfoReq': (player) => pushSenior(player),

  'Activity.MsgNormalDrawReq'(player, { id }) {
    // Friend capsules have neither a daily count nor a cool-down; the points are their only limit.
    if (id === 3) {
      if (charge(player, DRAWS[3].consume))
        pushNormal(player, handOut(player, [openCapsule(player, FRIENDSHIP, FRIEND_POOL)]))
      return
    }
    // The client's button is back a second early.
    if (id !== 1 || !dayOf(player).normal || now() < luckOf(player).freeCd - 1) return player.refuse()
    // Both the count and the cool-down are written before the answer is sent, since pushNormal
    // reads them back for the client.
    dayOf(player).normal -= 1
    luckOf(player).freeCd = now() + COOL_DOWN
    pushNormal(player, handOut(player, [openCapsule(player, NORMAL, NORMAL_POOL, FIRST_POOL)]))
  },

  'Activity.MsgSeniorDrawReq'(player, { id }) {
    if (id !== 2 && id !== 4) return player.refuse()
    if (!admit(player, SENIOR) || !paySenior(player, DRAWS[id])) return
    // The ten are drawn one after another because each changes the luck of the next. Winning the
    // grand prize midway starts the count again for those that remain.
    const won = Array.from({ length: DRAWS[id].times }, () => drawSenior(player))
    pushSenior(player, handOut(player, won))
  },

  'Activity.MsgRefreshBitRwdReq'(player) {
    // Read one ahead of the rerolls made: the first costs 20, then 40, 60 and 100. Past the end of
    // the list the last price stays.
    const price = REROLLS[dayOf(player).rerolls + 1] ?? REROLLS.at(-1)!
    if (!admit(player, SENIOR) || !charge(player, rewards([DIAMONDS, price]))) return
    const luck = luckOf(player)
    dayOf(player).rerolls += 1
    // The step is 1 to 3 places around four creatures, so the grand prize always changes. From
    // index 2 with a roll of 1 it goes to (2 + 1 + 1) % 4 = 0. The count of draws is left alone,
    // so luck carries over to the new creature.
    luck.grand = (luck.grand + 1 + dice.below(RARE.length - 1)) % RARE.length
    pushSenior(player)
  },
}

/**
 * Both standings hold daily counts, so both are sent again.
 */
export function midnight(player: Player) {
  pushNormal(player)
  pushSenior(player)
}

export function veteran(player: Player) {
  give(player, TICKET, 12)
  give(player, FRIEND_POINTS, 300)
}

/** The weights of each pool add up to 100. */
const share = (lots: readonly Lot[]) =>
  `<color=#7A3FC4>${lots.reduce((sum, { weight }) => sum + weight, 0)}%</color>`

/**
 * Splits a pool into creatures and everything else, as one text per language. The weights serve
 * directly as percentages, which holds only while the pool's total is 100.
 */
function odds(pool: readonly Lot[]): Said {
  const [creatures, items] = [share(pool.filter(isCreature)), share(pool.filter((each) => !isCreature(each)))]
  return [
    `精灵：${creatures}\n道具：${items}`,
    `A creature: ${creatures}\nItems: ${items}`,
    `정령: ${creatures}\n아이템: ${items}`,
  ]
}

/**
 * Taken at luck 0 with the first rare creature as the grand prize, which gives 1.5%. Another
 * choice gives the same figure, as the four base weights are equal.
 */
const GRAND_SHARE = share(seniorPool(0, 0).slice(0, 1))
const RARE_SHARE = share(RARE.slice(1))
/**
 * The rare lots are left out because the text lists them apart: 54% creatures and 43% items,
 * beside 1.5% and 1.5%.
 */
const SENIOR_ODDS = odds(SENIOR_REST)

export const i18n: Texts = {
  1001636: ['每天都能免费抽', 'On the house, every day', '매일 무료로 뽑아요'],
  1001638: ['本期大奖', 'Featured', '이번 대박'],
  1001639: ['稀有精灵等着你', 'Rare creatures await', '희귀 정령이 기다려요'],
  1001640: [
    '再抽<color=#7A3FC4>${str0}</color>次内必得',
    'Guaranteed within <color=#7A3FC4>${str0}</color> draws',
    '<color=#7A3FC4>${str0}</color>회 안에 확정',
  ],
  1001641: ['${str1} 概率${str0}倍', '${str1}, ${str0}× as likely', '${str1} 확률 ${str0}배'],
  1001642: [
    '幸运值 <color=#7A3FC4>${str0}</color>',
    'Luck <color=#7A3FC4>${str0}</color>',
    '행운 <color=#7A3FC4>${str0}</color>',
  ],
  1001643: ['现在可以抽了', 'A free capsule is ready', '지금 뽑을 수 있어요'],
  1001653: odds(NORMAL_POOL),
  1001654: [
    `本期大奖：${GRAND_SHARE}\n其他稀有精灵：${RARE_SHARE}\n${SENIOR_ODDS[0]}\n\n幸运值越高，越容易抽中大奖；${LIMIT}次内必得。`,
    `The featured creature: ${GRAND_SHARE}\nAnother rare one: ${RARE_SHARE}\n${SENIOR_ODDS[1].replace('A ', 'Any other ')}\n\nLuck improves your odds of the featured creature, and it’s guaranteed within ${LIMIT} draws.`,
    `이번 대박: ${GRAND_SHARE}\n다른 희귀 정령: ${RARE_SHARE}\n${SENIOR_ODDS[2]}\n\n행운이 높을수록 대박 확률이 오르며 ${LIMIT}회 안에 확정됩니다.`,
  ],
  1001655: odds(FRIEND_POOL),
  1001656: ['好友的心意', 'A little something from friends', '친구들의 마음'],
  1001994: [`每天免费${FREE_NORMAL}次`, `${FREE_NORMAL} free draws every day`, `매일 ${FREE_NORMAL}회 무료`],
  1001995: ['再抽${str0}次内必得大奖', 'Top prize within ${str0} draws', '${str0}회 안에 대박 확정'],
  1001996: ['用友情点来抽', 'Spend your friend points here', '우정 포인트로 뽑아요'],
  1002003: ['今天的免费次数用完了', 'No free draws left today', '오늘의 무료 횟수를 모두 썼습니다'],
  1002005: ['明天再来吧', 'Come back tomorrow', '내일 다시 오세요'],
  1002006: ['友情点不足', 'Not enough friend points', '우정 포인트가 부족합니다'],
  1003212: [
    '高级扭蛋${str1}次内必得${str0}，\n概率是其他稀有精灵的${str2}倍。',
    '${str0} is guaranteed within ${str1} grand capsules and is ${str2} times as likely as any other rare creature.',
    '고급 캡슐 ${str1}회 안에 ${str0} 확정! 확률은 다른 희귀 정령의 ${str2}배입니다.',
  ],
}
