/*
 * Holds what the sliding puzzle and the game of pairs share: tiers, prizes, daily attempts, best
 * results and rankings. Lower results are better in both, seconds in one and flips in the other.
 * The games call finish, which keeps the best and pays the tier; the sweep later pays the tier of
 * that best without a game. A best of 0 means none yet, so results have to start from 1.
 */
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import { DAILY, type Modes } from '../adventure/modes'
import { type Counts, useCount } from '../item/counts'
import { giveAll, reward } from '../item/goods'
import { button, level, NOWHERE } from '../main/button'
import type { Ranking, Rankings } from '../rank/ranks'

/** A game: its type, its count group, its ranking, and the most seconds or flips of each tier. */
export const DESERT = { type: 1, count: 32, ranking: 121, bounds: [30, 60, 120, 300] }
export const PAGODA = { type: 2, count: 33, ranking: 122, bounds: [28, 36, 48, 80] }
type Game = typeof DESERT
const GAMES = [DESERT, PAGODA]

const BUTTON = 1_513_101
const STARDUST = 6034
const TRIES = 3

/**
 * In the order of the bounds, best first; there has to be a prize for every bound.
 */
const PRIZES = [
  rewards([DIAMONDS, 30], [STARDUST, 10], [COINS, 8000]),
  rewards([DIAMONDS, 20], [STARDUST, 6], [COINS, 5000]),
  rewards([STARDUST, 3], [COINS, 3000]),
  rewards([COINS, 1500]),
]

/**
 * A tier starts one past the bound before it; the -1 makes the first start at 0. For the desert: 0
 * to 30, 31 to 60, 61 to 120, 121 to 300.
 */
const tiersOf = ({ type, bounds }: Game) =>
  bounds.map((bound, at): Rows['ruinsReward'] => ({
    type,
    time: [(bounds[at - 1] ?? -1) + 1, bound],
    reward: PRIZES[at]!,
  }))

export const tables: Tables = {
  ruinsReward: Object.fromEntries(GAMES.flatMap(tiersOf).map((tier, at) => [at + 1, tier])),
  buttonsort: {
    [BUTTON]: button(NOWHERE, 0, 'rune-2', ['远古遗迹', 'Ancient ruins', '고대 유적'], level(15), 228),
  },
}

export const counts: Counts = {
  [DESERT.count]: { name: words('沙漠遗迹', 'desert puzzles', '사막 유적'), daily: TRIES },
  [PAGODA.count]: { name: words('宝塔遗迹', 'pagoda games', '보탑 유적'), daily: TRIES },
}

export const modes: Modes = {
  2: {
    tab: DAILY,
    button: BUTTON,
    name: ['远古遗迹', 'Ancient ruins', '고대 유적'],
    line: [
      '拼壁画、翻对子，赢取钻石。',
      'Restore a mural and match pairs for diamonds.',
      '벽화와 짝을 맞추고 다이아를 받으세요.',
    ],
    rules: [
      '沙漠遗迹是限时拼图，宝塔遗迹是翻牌配对，每天各可挑战3次。成绩越好，奖励越多。',
      'The desert ruins hold a sliding puzzle, the pagoda a game of pairs. You can play each three times a day. The better your result, the bigger the reward.',
      '사막 유적은 슬라이드 퍼즐, 보탑 유적은 짝 맞추기입니다. 하루에 각각 3번 도전할 수 있으며 기록이 좋을수록 보상이 큽니다.',
    ],
    picture: 'mist_column_snail',
  },
}

/** By the game's type. */
const bestsOf = state(() => new Map<number, number>())

/** 0 before the first game. */
export const bestOf = (player: Player, game: Game) => bestsOf(player).get(game.type) ?? 0

export function veteran(player: Player) {
  // Second tier in the desert and third in the pagoda, so a veteran may sweep both.
  bestsOf(player).set(DESERT.type, 52).set(PAGODA.type, 40)
}

/**
 * Takes the first bound that the result doesn't exceed: 52 in the desert gives the second prize.
 * Past the last bound the index is -1 and there is no prize.
 */
const prizeFor = (game: Game, result: number) =>
  PRIZES[game.bounds.findIndex((bound) => bound >= result)] ?? []

/** Keeps the result if it is the best, and pays its tier; the client tells of the reward. */
export function finish(player: Player, game: Game, result: number) {
  // Without the fallback a first result would lose to the 0 that stands for none.
  bestsOf(player).set(game.type, Math.min(result, bestOf(player, game) || result))
  giveAll(player, prizeFor(game, result))
}

/** The client reads the second merit. */
const ranked = (game: Game, best: number, step: number): Ranking => ({
  merit: (player) => [bestOf(player, game), bestOf(player, game)],
  // An i of 0, 1 and 2 gives 14, 23 and 32 seconds in the desert.
  stranger: (_, i) => [best + i * step, best + i * step],
  rising: true,
  places: 20,
})

export const rankings: Rankings = {
  [DESERT.ranking]: ranked(DESERT, 14, 9),
  [PAGODA.ranking]: ranked(PAGODA, 24, 4),
}

/** `since` is there while the clock runs. */
export const puzzleOf = state((): { tiles: number[]; since?: number | undefined } => ({ tiles: [] }))

/** Both games were solved well enough for a prize. */
const maySweep = (player: Player) =>
  GAMES.every((game) => bestOf(player, game) && prizeFor(game, bestOf(player, game)).length)

export const messages: Handlers = {
  /** Whoever is back outside has given up the puzzle. */
  'AncientRuins.MsgGetMopInfoReq'(player) {
    puzzleOf(player).since = undefined
    player.send('AncientRuins.MsgGetMopInfoRsp', { isMopUp: Number(maySweep(player)) })
  },

  'AncientRuins.MsgRuinsMopUpReq'(player, { type }) {
    const game = GAMES.find((each) => each.type === type)
    if (!game || !maySweep(player)) return player.refuse()
    // Comes after the checks, so that a refused sweep costs no attempt.
    if (!useCount(player, game.count)) return
    reward(player, prizeFor(game, bestOf(player, game)))
    player.send('AncientRuins.MsgRuinsMopUpRsp', { result: 1 })
  },
}
