import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { PRIZE } from '../activity/prizes'
import { lineupOf, TeamType } from '../formation/teams'
import { charge, give, held, reward } from '../item/goods'
import { CANDLE, CANDY } from '../pumpkin/treats'
import { BEST, bankerDraws, beats, CARDS, FULL_HAND, pointsOf, totalOf } from './blackjack'

export const HOME_COINS = 8
const [LOST, WON] = [1, 2]
/** Of the stake, on top of a win. */
const PET_BONUS = 0.1

const TIERS = [
  { condition: 50, base: 50 },
  { condition: 500, base: 200 },
  { condition: 3000, base: 1000 },
]

const GOALS = [
  { deed: 'played', name: words('完成对局', 'Play hands', '게임 하기'), num: 5, pays: rewards([CANDY, 3]) },
  { deed: 'won', name: words('赢得对局', 'Win hands', '승리하기'), num: 3, pays: rewards([CANDLE, 6]) },
  { deed: 'best', name: words('拿到21点', 'Reach 21', '21 만들기'), num: 1, pays: rewards([DIAMONDS, 20]) },
] as const

/** The last of them is still to be found. */
const LUCKY_CARDS = [1, 20, 38, 52, 7]
/** Whoever has played so many hands today is dealt it. */
const HANDS_TO_LUCK = 3
const CONSOLATION = { id: PRIZE.coins, count: 5000 }
const LUCKY_PRIZE = { id: DIAMONDS, count: 100 }

interface Hand {
  stake: number
  deck: number[]
  own: number[]
  banker: number[]
}

interface Seat {
  hand?: Hand | undefined
  /** The last hand, until its result has been seen. */
  due?: { winnings: number; total: number } | undefined
  losses: number
  boxes: number
  /** Today's and those of other days, until they are opened. */
  luckyBoxes: number
}

const seatOf = state((): Seat => ({ losses: 0, boxes: 0, luckyBoxes: 0 }))
const todayOf = daily(() => ({
  played: 0,
  won: 0,
  best: 0,
  lucky: new Set(LUCKY_CARDS.slice(0, -1)),
}))

export const tables: Tables = {
  casino: rows(TIERS.length, (id) => TIERS[id - 1]!),
  casinoTask: rows(GOALS.length, (id) => ({ name: GOALS[id - 1]!.name, num: GOALS[id - 1]!.num })),
  poker: rows(CARDS.length, (id) => ({ num: pointsOf(id) })),
}

const goalsOf = (player: Player) =>
  GOALS.map(({ deed, num }, at) => {
    const count = Math.min(num, todayOf(player)[deed])
    return { taskId: at + 1, count, status: Number(count === num) }
  })

/** They stay found until their chest is opened: by them alone the client knows that it waits. */
const luckyCardsOf = (player: Player) =>
  LUCKY_CARDS.map((id) => ({
    id,
    status: Number(seatOf(player).luckyBoxes > 0 || todayOf(player).lucky.has(id)),
  }))
const allFound = (player: Player) => todayOf(player).lucky.size === LUCKY_CARDS.length

const tellGoals = (player: Player) => player.send('Casino.UpDataTasksData', { tasksData: goalsOf(player) })
const tellLuckyCards = (player: Player) =>
  player.send('Casino.MsgLuckyCardRsp', { luckyCardData: luckyCardsOf(player) })

export function midnight(player: Player) {
  tellGoals(player)
  tellLuckyCards(player)
}

function deckFor(player: Player): number[] {
  const { played, lucky } = todayOf(player)
  const top = played >= HANDS_TO_LUCK ? LUCKY_CARDS.filter((card) => !lucky.has(card)) : []
  return [...top, ...dice.shuffled(CARDS.filter((card) => !top.includes(card)))]
}

function decide(player: Player, { stake, own, banker }: Hand) {
  const seat = seatOf(player)
  const today = todayOf(player)
  const won = beats(own, banker)
  const bonus = lineupOf(player, TeamType.casino, 1)?.pet ? PET_BONUS * stake : 0
  const winnings = won ? 2 * stake + bonus : 0
  seat.hand = undefined
  seat.due = { winnings, total: totalOf(own) }
  if (!won && ++seat.losses % 2 === 0) seat.boxes++
  const hadAll = allFound(player)
  for (const card of own) if (LUCKY_CARDS.includes(card)) today.lucky.add(card)
  if (!hadAll && allFound(player)) seat.luckyBoxes++
  if (seat.boxes) player.send('Casino.MsgLoserRewardRsp', {})
  if (!hadAll || seat.luckyBoxes) tellLuckyCards(player)
  player.send('Casino.MsgCasinoRewardRsp', {
    status: won ? WON : LOST,
    reward: { id: HOME_COINS, count: winnings || stake },
  })
}

function payOut(player: Player) {
  const seat = seatOf(player)
  const { due } = seat
  if (!due) return
  seat.due = undefined
  give(player, HOME_COINS, due.winnings)
  const did = { played: true, won: due.winnings > 0, best: due.total === BEST }
  for (const { deed, num, pays } of GOALS)
    if (did[deed] && ++todayOf(player)[deed] === num) reward(player, pays)
  tellGoals(player)
}

const TOO_POOR = refusal('家园币不足', 'Not enough home coins', '홈 코인이 부족합니다')

export const messages: Handlers = {
  'Casino.MsgEnterCasinoReq'(player) {
    payOut(player)
    seatOf(player).hand = undefined
    player.send('Casino.MsgEnterCasinoRsp', {
      tasksData: goalsOf(player),
      luckyCardData: luckyCardsOf(player),
    })
  },

  'Casino.MsgStartGambleReq'(player, { id }) {
    const tier = TIERS[id - 1]
    const seat = seatOf(player)
    if (!tier) return player.refuse()
    payOut(player)
    // A hand that the client never heard of is dealt again, not paid again.
    if (!seat.hand) {
      if (held(player, HOME_COINS) < tier.condition) return player.refuse(TOO_POOR)
      if (!charge(player, rewards([HOME_COINS, tier.base]))) return
      const deck = deckFor(player)
      seat.hand = { stake: tier.base, deck, own: deck.splice(0, 2), banker: deck.splice(0, 2) }
    }
    const { own, banker } = seat.hand
    if (own.length > 2) return player.refuse()
    player.send('Casino.MsgStartGambleRsp', {
      playerPoker: own,
      bankerPoker: banker,
      playerPoint: totalOf(own),
    })
  },

  'Casino.MsgPlayGetPokerReq'(player) {
    const { hand } = seatOf(player)
    if (!hand || hand.own.length >= FULL_HAND) return player.refuse()
    const id = hand.deck.shift()!
    hand.own.push(id)
    player.send('Casino.MsgPlayGetPokerRsp', { id, playerPoint: totalOf(hand.own) })
    if (totalOf(hand.own) > BEST) decide(player, hand)
  },

  'Casino.MsgBankerGetPokerReq'(player) {
    const { hand } = seatOf(player)
    if (!hand) return player.refuse()
    while (bankerDraws(hand.banker)) hand.banker.push(hand.deck.shift()!)
    player.send('Casino.MsgBankerGetPokerRsp', {
      bankerPoker: hand.banker,
      bankerPoint: totalOf(hand.banker),
    })
    decide(player, hand)
  },

  'Casino.MsgGetCasinoRewardReq': payOut,

  'Casino.MsgGetLoserRewardReq'(player) {
    const seat = seatOf(player)
    if (!seat.boxes) return player.refuse()
    seat.boxes--
    give(player, CONSOLATION.id, CONSOLATION.count)
    player.send('Casino.MsgGetLoserRewardRsp', { reward: CONSOLATION })
  },

  'Casino.MsgGetLuckyCardRewardReq'(player) {
    const seat = seatOf(player)
    if (!seat.luckyBoxes) return player.refuse()
    seat.luckyBoxes--
    give(player, LUCKY_PRIZE.id, LUCKY_PRIZE.count)
    player.send('Casino.MsgGetLuckyCardRewardRsp', { reward: LUCKY_PRIZE })
    if (seat.luckyBoxes || !allFound(player)) tellLuckyCards(player)
  },
}

/** The first hands are on the house. */
export const newcomer = (player: Player) => give(player, HOME_COINS, 200)

export const veteran = (player: Player) => give(player, HOME_COINS, 1300)

export const i18n: Texts = {
  1002447: ['获得', 'You receive', '획득'],
  1003474: ['剩余${str0}张', '${str0} left', '${str0}장 남음'],
  1003475: ['你的回合', 'Your turn', '내 차례'],
  1003476: ['庄家回合', 'Dealer’s turn', '딜러 차례'],
  1003477: ['失去', 'You lose', '잃음'],
  1003478: ['宝箱里有', 'Inside you find', '상자 속 보상'],
  1003479: ['底注：${str0}', 'Stake: ${str0}', '판돈: ${str0}'],
  1003504: [
    '持有${str0}家园币才能进入该场次',
    'You need ${str0} home coins to sit at this table',
    '이 테이블에 앉으려면 홈 코인 ${str0}개가 필요합니다',
  ],
  1003505: ['对局中不能更换宠物', 'You can’t change pets during a hand', '게임 중에는 펫을 바꿀 수 없습니다'],
  1003508: [
    '点数比庄家更接近21点即获胜，超过21点则爆牌，平局算庄家赢。\nJ、Q、K算10点，A算1点或11点。五张牌不爆，胜过任何点数。\n获胜得到双倍底注，带上宠物再多得一成。中途离桌会失去底注。\n每输两局可得一个安慰宝箱；集齐今日幸运牌可得幸运宝箱。\n底注用家园币，家园币只在这里使用；打开家园制作的建材包可得到更多。',
    'Get closer to 21 than the dealer without going over. Ties go to the dealer.\nJacks, queens and kings count 10, aces 1 or 11. Five cards without a bust beat any total.\nA win pays twice your stake, and a pet at the table adds a tenth of it. Leave mid-hand and the stake is lost.\nEvery second loss earns a consolation chest. Collect all of today’s lucky cards for a lucky chest.\nStakes are home coins, which are spent only here. The builder’s kits from your homeland hold more.',
    '21을 넘지 않으면서 딜러보다 21에 가까우면 승리합니다. 동점은 딜러의 승리입니다.\nJ, Q, K는 10, A는 1 또는 11입니다. 버스트 없이 다섯 장을 모으면 어떤 점수보다 강합니다.\n이기면 판돈의 두 배를 받고, 펫과 함께라면 판돈의 10%를 더 받습니다. 도중에 떠나면 판돈을 잃습니다.\n두 번 질 때마다 위로 상자를, 오늘의 행운 카드를 모두 모으면 행운 상자를 받습니다.\n판돈은 홈 코인이며, 홈 코인은 여기에서만 씁니다. 마이홈에서 만든 건축 꾸러미를 열면 더 얻습니다.',
  ],
  1003553: ['21点', 'Blackjack', '블랙잭'],
}
