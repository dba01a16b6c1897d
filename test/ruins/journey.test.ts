import { expect, test } from 'vitest'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { held } from '../../sandbox/features/item/goods'
import { DESERT, finish, PAGODA, puzzleOf } from '../../sandbox/features/ruins/ruins'
import { COINS, DIAMONDS } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import * as games from '../../src/view/ruins/games'
import { type Board, boardOf, GOAL, slid } from '../../src/view/ruins/sliding'
import { zqx } from '../../src/zqx'
import {
  asked,
  closeAll,
  heard,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  textOf,
  tips,
  told,
  views,
} from '../play'

const HUB = 228
const dealt = () => boardOf(heard('AncientRuins.MsgDesertRuinsInfoRsp').at(-1)!)
const slides = () => asked('AncientRuins.MsgMoveGridReq').map(({ pos }) => pos)

/** The positions to tap, found within so many slides. */
function solution(board: Board, most = 11, last = -1): number[] | undefined {
  const misplaced = board.filter((tile, at) => tile && tile !== GOAL[at]).length
  if (!misplaced) return []
  if (misplaced > most) return undefined
  for (const at of board.keys()) {
    const next = at === last ? undefined : slid(board, at)
    const rest = next && solution(next, most - 1, board.indexOf(0))
    if (rest) return [at + 1, ...rest]
  }
  return undefined
}

async function slide(positions: number[]) {
  for (const pos of positions) {
    await tap(`place${pos}`)
    await seconds(0.2)
  }
}

async function enterGame(name: string) {
  await open(HUB)
  await tap(name)
  await tap('Challenge')
}

/** The positions of each pair. */
function pairs(): number[][] {
  const { gridInfo } = heard('AncientRuins.MsgTowerBattleRsp').at(-1)!
  const ids = new Set(gridInfo.map(({ gridId }) => gridId))
  return [...ids].map((id) => gridInfo.filter(({ gridId }) => gridId === id).map(({ pos }) => pos))
}

async function turn(...positions: number[]) {
  for (const pos of positions) await tap(`card${pos}`)
  await seconds(0.8)
}

test('the card leads to the ruins: ranking, reward table, and sweeps until the tries are gone', async () => {
  await play('veteran', { prepare: (player) => addCount(player, PAGODA.count, -2) })
  await tap('Adventure')
  await scrollTo('Ancient ruins')
  await picture('card')
  await tap('Ancient ruins')
  await sees('Attempts left today: 3')
  await picture('hub')
  await tap('Rankings')
  await sees(inside('own', '52s'), '14s')
  player.send('RankList.MsgGetRankListRsp', { type: PAGODA.ranking, list: [] })
  await seconds(1)
  await sees('14s')
  await picture('ranking')
  await tap('ndCloseBtn')
  await tap('Pagoda ruins')
  await tap('All rewards')
  await sees('28', '80')
  await picture('tiers')
  await tap('ndCloseBtn')
  const coins = held(player, COINS)
  await tap('Skip', { times: 2 })
  await sees('Attempts left today: 0')
  expect(held(player, COINS)).toBe(coins + 3000)
  await tap('Skip')
  await told('No attempts left today')
  await tap('Challenge')
  expect(asked('AncientRuins.MsgRuinsMopUpReq')).toEqual([{ type: 2 }])
  expect(views()).toContain('ancientRuins_pop')
})

test('who has solved nothing is unranked and has no sweep', async () => {
  await play('new')
  await open(HUB)
  await sees('Challenge')
  await seesNo('Skip')
  await tap('Rankings')
  await sees(inside('own', 'Unranked'), inside('own', '0'))
  expect([60, 61, 300, 301].map((time) => games.tierFor(games.DESERT, time)?.time[1])).toEqual([
    60,
    120,
    300,
    undefined,
  ])
})

test('the mural is restored, pays its tier, and leads back to the ruins', async () => {
  await play('veteran')
  await enterGame('Desert ruins')
  await sees('Start', '00:52')
  await picture('dealt')
  const way = solution(dealt())!
  await slide(way.slice(0, 1))
  await tap('Start')
  await tap('See the goal')
  await picture('goal')
  await tap(inside('goal', `place${way[0]}`), { force: true })
  await tap('ndCloseBtn')
  await slide([dealt().indexOf(0) + 1])
  expect(slides()).toEqual([])
  await skip(31)
  const diamonds = held(player, DIAMONDS)
  await slide(way)
  await sees('Solved!', 'ndUp', inside('rewards', '20'))
  await picture('solved', 4)
  expect(slides()).toEqual(way)
  expect(held(player, DIAMONDS)).toBe(diamonds + 20)
  await tap('Done')
  await sees('Attempts left today: 2')
  expect(views()).not.toContain('ancientRuins_desert_game_sys')
})

test('a refused start stops the clock, and the puzzle can still be solved', async () => {
  await play('veteran')
  await enterGame('Desert ruins')
  spoil('AncientRuins.MsgBattleDesertReq', 'refused')
  await tap('Start')
  await seconds(3)
  expect(textOf('txtTime')).toBe('00:00')
  await tap('Start')
  await skip(400)
  await slide(solution(dealt())!)
  await sees('Not enough for a reward this time')
  expect(countOf(player, DESERT.count).today).toBe(2)
})

test('pairs leave the table, others turn back, and the last pair pays', async () => {
  await play('veteran')
  await enterGame('Pagoda ruins')
  await sees('card16')
  const all = pairs()
  const [[a = 0] = [], [b = 0] = [], [c = 0, d = 0] = []] = all
  await turn(a)
  await turn(a)
  await turn(b)
  // Both are turning back now.
  await tap(`card${a}`)
  await seconds(2)
  expect(textOf('txtSteps')).toBe('2')
  await turn(c, d, a)
  await turn(c)
  await picture('one pair gone')
  expect(textOf('txtSteps')).toBe('5')
  const diamonds = held(player, DIAMONDS)
  await turn(...all.flat().filter((pos) => ![a, c, d].includes(pos)))
  await sees('Solved!', inside('ndPagoda', '18'))
  await picture('cleared', 4)
  expect(held(player, DIAMONDS)).toBe(diamonds + 30)
  await tap('Done')
  await tap('Pagoda ruins')
  await sees('Attempts left today: 2')
})

test.each(['Desert ruins', 'Pagoda ruins'])(
  '%s: leaving asks first, a new connection leads back',
  async (name) => {
    await play('veteran')
    await enterGame(name)
    await tap('btnHelp')
    await sees(/you can skip the game/)
    await tap('ndCloseBtn')
    await tap('btnBack')
    await tap('Cancel')
    await tap('btnBack')
    await tap('OK')
    await seconds(1)
    expect(views().filter((view) => view.startsWith('ancientRuins'))).toEqual([])
    await enterGame(name)
    await reconnect()
    await sees('Challenge')
    expect(views().filter((view) => view.startsWith('ancientRuins'))).toEqual(['ancientRuins_pop'])
  },
)

test.each([
  ['Skip', 'AncientRuins.MsgRuinsMopUpReq'],
  ['Challenge', 'AncientRuins.MsgTowerBattleReq'],
] as const)('%s takes one try though its answer is lost', async (button, request) => {
  await play('veteran')
  await open(HUB)
  await tap('Pagoda ruins')
  spoil(request, 'unanswered')
  await tap(button)
  await seconds(1)
  await reconnect()
  await tap('Pagoda ruins')
  await sees('Attempts left today: 2')
  expect(countOf(player, PAGODA.count).today).toBe(2)
  await tap('Skip')
  await sees('Attempts left today: 1')
})

const lostLine = { btnHelp: /you can skip the game/, 'See the goal': 'The whole mural' }

test('what lies over a game goes with it at a new connection, so the next result is seen', async () => {
  await play('veteran')
  for (const [button, shown] of Object.entries(lostLine)) {
    await enterGame('Desert ruins')
    await tap(button)
    await sees(shown)
    await reconnect()
    await sees('Challenge')
    await seesNo(shown)
    await closeAll()
  }
  await enterGame('Desert ruins')
  await tap('Start')
  await slide(solution(dealt())!)
  await sees('Solved!')
  await reconnect()
  await seesNo('Solved!')
  await tap('Challenge')
  await tap('Start')
  await skip(400)
  await slide(solution(dealt())!)
  await sees('Not enough for a reward this time')
})

test('after a refused slide the board is the server’s, and the same try solves it', async () => {
  await play('veteran')
  await enterGame('Desert ruins')
  await tap('Start')
  const [first = 0, second = 0] = solution(dealt())!
  await slide([first])
  spoil('AncientRuins.MsgMoveGridReq', 'refused')
  await slide([second])
  await seconds(1)
  await slide(solution(dealt())!)
  await sees('Solved!')
  expect([slides().slice(0, 3), countOf(player, DESERT.count).today]).toEqual([[first, second, second], 2])
})

test('a server that knows of no game ends it with a word', async () => {
  await play('veteran')
  await enterGame('Desert ruins')
  await tap('Start')
  puzzleOf(player).since = undefined
  for (const _ of ['a refusal', 'another one']) await slide(solution(dealt())!.slice(0, 1))
  await told(/^Something got mixed up/)
  await sees('Challenge')
})

test('after a refused flip the game ends with a word', async () => {
  await play('veteran')
  await enterGame('Pagoda ruins')
  spoil('AncientRuins.MsgFlopGridReq', 'refused')
  await turn(1)
  await told(/^Something got mixed up/)
  await sees('Challenge')
  expect(views()).not.toContain('ancientRuins_pagoda_game_sys')
})

test('on a slow line the refusal of something else ends no game', async () => {
  await play('veteran')
  await enterGame('Pagoda ruins')
  await sees('card16')
  slow(3)
  spoil('Role.MsgChangeNameReq', 'refused')
  for (const card of [1, 2, 3, 4, 5, 6, 7, 8]) {
    if (card === 4) zqx.Net.request(Proto_MAP.Role.MsgChangeNameReq, { name: 'Ann' })
    await tap(`card${card}`, { force: true })
    await seconds(0.6)
  }
  await seconds(8)
  expect([views().at(-1), tips()]).toEqual([
    'ancientRuins_pagoda_game_sys',
    ['That isn’t possible right now'],
  ])
})

test('the late end of one pair game doesn’t end the next', async () => {
  await play('veteran')
  await enterGame('Pagoda ruins')
  await seconds(1)
  player.send('AncientRuins.MsgFlopGridRsp', { flop: 1, steps: 16, isFinish: true })
  await seconds(1)
  await seesNo('Solved!')
})

test('results that earn no prize allow no sweep', async () => {
  await play('new', {
    prepare(player) {
      finish(player, DESERT, 400)
      finish(player, PAGODA, 90)
    },
  })
  await open(HUB)
  await sees('Challenge')
  await seesNo('Skip')
})
