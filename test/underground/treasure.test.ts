import { expect, test } from 'vitest'
import { HOUR, now } from '../../sandbox/clock'
import { hatch } from '../../sandbox/features/elves/creature'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { seasonBounds } from '../../sandbox/features/underground/season'
import { huntOf } from '../../sandbox/features/underground/treasure_hunt'
import { Growth } from '../../src/rules/growth'
import { kindsMet } from '../../src/rules/treasure_hunt'
import { bestParty } from '../../src/view/underground/treasure/party'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  entries,
  inside,
  picture,
  player,
  reconnect,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  told,
  until,
} from '../play'
import { goBelow } from './below'

const ACCEPT = 'Dungeons.MsgAcceptTaskReq'
const REFRESH = 'Dungeons.MsgRefreshTaskReq'

async function openHunt(...start: Parameters<typeof goBelow>) {
  await goBelow(...start)
  await tap('Treasure')
  await sees('Prepare')
}

const prepare = (row: number) => tap(inside(cell('tasks', row), 'Prepare'))

test('the way to the tasks has a point while a reward waits there', async () => {
  await goBelow()
  await sees('ndFinds')
  await tap('Treasure')
  await tap('Claim')
  await closeAll()
  await seesNo('ndFinds')
})

test('a task is filled by hand and sent; its creature is busy until the task is claimed', async () => {
  await openHunt()
  await picture('tasks')
  await prepare(1)
  await tap('slot1')
  await sees('OK', /^1\/\d$/)
  await picture('picker')
  await tap('OK')
  await tap('Send out')
  await told('Your party doesn’t meet every condition')
  await tap('slot1')
  await sees('Cancel')
  await tap(inside('picker', 'Tidefin'))
  await tap('Replace')
  await sees('(Done)')
  await tap('Send out')
  await sees('Under way', '240/400', /^00:29:/)
  await picture('under way')

  await prepare(2)
  await tap('slot0')
  await tap('Battle')
  await sees('Blazefox')
  await seesNo('Tidefin')
  await tap(inside('pages', 'on'))
  await sees('2/2')
  expect(entries('offers')).toBe(2)
  await closeAll()

  await tap('Treasure')
  await skip(HOUR)
  await until(() => count('Claim') === 2)
  const { gold } = roleOf(player)
  spoil('Dungeons.MsgGetTaskRewardReq', 'late')
  await tap(inside(cell('tasks', 0), 'Claim'), { times: 2 })
  await answer()
  await until(() => entries('tasks') === 4)
  expect([asked('Dungeons.MsgGetTaskRewardReq').length, roleOf(player).gold]).toEqual([1, gold + 10])
})

test('one tap finds a party that the server takes; a slot can be emptied; supplies must be there', async () => {
  await openHunt({}, (player) => changeRole(player, { treasurehunt: 59 }))
  await prepare(2)
  await tap('Auto-fill')
  expect(count('(Done)')).toBe(3)
  await picture('a party')
  await tap('slot0')
  await tap('Cancel')
  await sees('(Not yet)')
  await picture('one removed')
  await tap('Auto-fill')
  await tap('Send out')
  await told('Not enough supplies')
  changeRole(player, { treasurehunt: 60 })
  await sees('60/400')
  await tap('Send out')
  await sees('Under way', '0/400')
  expect(asked(ACCEPT)).toHaveLength(1)
})

test('a refresh is free, then dearer up to the last price, and refused at the season’s end', async () => {
  await openHunt()
  const { gold } = roleOf(player)
  spoil(REFRESH, 'late')
  await tap('Refresh', { times: 2 })
  await answer()
  expect([roleOf(player).gold, huntOf(player).tasks.map(({ id }) => id)]).toEqual([gold, [1, 6, 7, 8, 9]])
  for (const price of ['10', '20', '40', '40']) await tap(inside('btnRefresh', price))
  await until(() => roleOf(player).gold === gold - 110)
  await skip(seasonBounds().end - now() - 300)
  await closeAll()
  await tap('Treasure')
  await tap('Refresh')
  await told('This season is over')
  expect(asked(REFRESH)).toHaveLength(5)
})

test.each([
  ['an element in any place', 1, 5, 5, true],
  ['another element', 1, 4, 4, false],
  ['exactly its stars', 2, 3, 3, true],
  ['fewer stars', 2, 0, 2, false],
  ['its nature', 3, 7, 7, true],
  ['its uid', 4, 12, 12, true],
  ['talent without a limit', 5, 151, -1, true],
  ['talent up to a limit', 5, 100, 150, false],
  ['an unknown kind', 6, 0, -1, false],
])('a condition that asks for %s', (_, id, low, high, met) => {
  const selfAttr = [100, 51].map((value, at) => ({ type: at + 1, value }))
  const creature = { ...hatch(12, 1011, 1, { [Growth.STAR]: 3 }), character: 7, selfAttr }
  expect(kindsMet([{ id, low, high }], creature, [2, 5])).toEqual(met ? [id] : [])
})

type Free = [kinds: number[], quality?: number, level?: number]

test.each<[string, number[], Free[], number[]]>([
  [
    'the best of those who meet all',
    [1, 2],
    [
      [[1], 7],
      [[1, 2], 3, 9],
      [[1, 2], 4],
      [[1, 2], 4],
    ],
    [2],
  ],
  [
    'the best of all without conditions',
    [],
    [
      [[], 2, 5],
      [[], 2, 6],
    ],
    [1],
  ],
  ['who meets most, then who meets the rest', [1, 2, 5], [[[5], 1], [[5], 7], [[1, 2]], [[1], 7]], [2, 1]],
  ['only the first where a fourth is needed', [1, 2, 3, 5], [[[1]], [[2], 2], [[3]], [[5]]], [1]],
  ['only the first where a kind stays unmet', [1, 2, 5], [[[1]], [[2]]], [0]],
  ['nobody where nobody helps', [1], [[[]]], []],
])('one tap chooses %s', (_, kinds, free, party) => {
  const candidates = free.map(([kinds, quality = 1, level = 1], uid) => ({
    uid,
    kinds,
    quality,
    level,
    species: 1,
  }))
  expect(bestParty(kinds, candidates)).toEqual(party)
})

test('after a lost answer and a reconnect the list is the server’s, and can be refreshed again', async () => {
  await openHunt()
  spoil('Dungeons.MsgGetTaskRewardReq', 'unanswered')
  await tap('Claim')
  await reconnect()
  await seesNo('Claim')
  await tap('Refresh')
  await until(() => entries('tasks') === 5, 10)
})
