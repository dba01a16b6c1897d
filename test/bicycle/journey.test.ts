import { expect, onTestFinished, test } from 'vitest'
import { BOOST_PRICE, RACES } from '../../sandbox/features/bicycle/race'
import { activate, plateOf } from '../../sandbox/features/guild_research/stone_plate'
import { STONES } from '../../sandbox/features/guild_research/stones'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { charge, held } from '../../sandbox/features/item/goods'
import type { Player } from '../../sandbox/player'
import { amountsOf, COINS, rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  slow,
  spoil,
  tap,
  texts,
  told,
  type,
  until,
  views,
} from '../play'

const ENTRY = 242
const BOOST = 'Bicycle.MsgAddOilReq'

async function enterRace(prepare?: (player: Player) => void) {
  await play('veteran', { prepare })
  await open(ENTRY)
  await picture('entry')
  spoil('Bicycle.MsgGetBicycleBurrStoneReq', 'late')
  await tap('Enter the race')
  await sees('Back a rider')
  await answer()
}

async function back(...lanes: number[]) {
  await tap('Back a rider')
  for (const lane of lanes) await tap(inside(cell('riders', lane - 1), 'Pick'))
  await sees('ndTick')
  await picture('backing')
  await tap('ndCloseBtn')
}

async function start() {
  await tap('Start')
  await picture('countdown')
  await until('Boost')
}

test('a rider is backed and boosted, the prize shown is paid, and the next race is bought', async () => {
  await enterRace((player) => addCount(player, RACES, 1 - countOf(player, RACES).today))
  await tap('Start')
  await told('Back a rider first')
  await picture('on the line')
  await back(2, 4)
  await start()
  const coins = held(player, COINS)
  spoil(BOOST, 'late')
  await tap('btnBoost2')
  await seconds(1)
  await tap('btnBoost4')
  await answer()
  expect(held(player, COINS)).toBe(coins - amountsOf(BOOST_PRICE)[0]!.count)
  await seconds(18)
  await picture('racing')
  const before = new Map<number, number>([1, 2, 6034, 6036, 6038].map((id) => [id, held(player, id)]))
  await until('Race over')
  await picture('prize')
  const gains = [...before].map(([id, had]) => held(player, id) - had).filter(Boolean)
  expect(gains.length).toBeGreaterThan(0)
  expect(gains.map((gain) => `${zqx.CodeBase.formatNumToBig(gain, 0)}`)).toEqual(
    expect.arrayContaining(texts('prize')),
  )
  const [{ numberOnePos = 0 } = {}, ...more] = asked('Bicycle.MsgGameOverReq')
  expect(more).toEqual([])
  await sees(
    [2, 4].includes(numberOnePos)
      ? `Your rider in lane ${numberOnePos} came in at number 1`
      : /lane [24] came in at number [2-4]/,
  )
  await tap('Take the prize')
  await picture('over')

  await tap('Race again')
  await tap('Buy')
  await sees('Back a rider', '00:00:00')
  await seesNo('Race again', 'ndRank', 'ndBacked')
  expect(countOf(player, RACES)).toMatchObject({ today: 0, buy: 1 })
  await back(5)
})

test('a backing that is granted after its pop-up has closed still counts, and two are the most', async () => {
  await enterRace()
  await tap('Back a rider')
  spoil('Bicycle.MsgSupportReq', 'late')
  await tap(inside(cell('riders', 0), 'Pick'))
  await tap('ndCloseBtn')
  await answer()
  await tap('Back a rider')
  await sees('ndTick')
  expect(count('Pick')).toBe(4)
  await tap(inside(cell('riders', 2), 'Pick'))
  await seesNo('Pick')
})

test.each<[string, typeof STONES, picks: number, price: number]>([
  ['without the plate’s stones', [], 0, 1000],
  ['with all stones', STONES, 4, 0],
])('%s %#: riders left to back, and a boost’s price', async (_, stones, picks, price) => {
  await enterRace((player) => {
    plateOf(player).active.clear()
    activate(player, stones)
  })
  await tap('Back a rider')
  await tap(inside(cell('riders', 0), 'Pick'))
  await sees('ndTick')
  expect(count('Pick')).toBe(picks)
  await tap('ndCloseBtn')
  await start()
  const coins = held(player, COINS)
  await tap('Boost')
  await seconds(1)
  expect([coins - held(player, COINS), asked(BOOST).length]).toEqual([price, 1])
})

test('a boost needs coins, and a running race is left through the question', async () => {
  await enterRace((player) => charge(player, rewards([COINS, held(player, COINS)])))
  await back(1)
  await start()
  await tap('Boost')
  await told('Not enough coins')
  await tap(inside('bicycleRace_game_sys', 'btnBack'))
  await tap('OK')
  await seconds(1)
  expect(views().filter((name) => /bicycle|out_pop/.test(name))).toEqual([])
  expect([asked(BOOST), asked('Bicycle.MsgGameOverReq')]).toEqual([[], []])
})

test('the race waits for a player whose page was hidden', async () => {
  await enterRace()
  await back(1)
  await start()
  await inClient(({ ViewMgr }) => ViewMgr.getUIJsByName('bicycleRace_game_sys')?.update(600))
  await seconds(1)
  expect(asked('Bicycle.MsgGameOverReq')).toEqual([])
})

test('there is no race for one who has used and bought them all', async () => {
  await play('veteran', { prepare: (player) => Object.assign(countOf(player, RACES), { today: 0, buy: 99 }) })
  await open(ENTRY)
  await sees('Attempts left: 0')
  await tap('Enter the race')
  await told('No purchases left today')
})

test.each([undefined, -1])('with a limit of %s another race can always be bought', async (costCount) => {
  await play('veteran', { prepare: (player) => Object.assign(countOf(player, RACES), { today: 0, buy: 7 }) })
  const row = Config('globalcount')![RACES]!
  const { costCount: usual } = row
  onTestFinished(() => void Object.assign(row, { costCount: usual }))
  Object.assign(row, { costCount })
  await open(ENTRY)
  await tap('Enter the race')
  await sees(/^Buy one more attempt/)
})

test('without a limit on races none is sold', async () => {
  await play('veteran', { prepare: (player) => Object.assign(countOf(player, RACES), { today: -1 }) })
  await open(ENTRY)
  await seesNo(/^Attempts left/)
  await tap('Enter the race')
  await until(() => asked('Bicycle.MsgRunDataReq').length === 1)
})

test.each([
  ['the entry is closed before the answer', 'late', () => closeAll().then(answer)],
  ['the answer is lost', 'unanswered', reconnect],
  ['the answer is lost and the entry closed', 'unanswered', () => closeAll().then(() => reconnect())],
] as const)('a race that was paid for is run when %s', async (_, mishap, then) => {
  await play('veteran')
  await open(ENTRY)
  spoil('Bicycle.MsgRunDataReq', mishap)
  await tap('Enter the race')
  await then()
  await back(1)
  await start()
  expect([asked('Bicycle.MsgRunDataReq').length, countOf(player, RACES).today]).toEqual([1, 2])
  expect(views()).not.toContain('bicycleRace_pop')
})

test('no second race is paid for before a slow login has told of the first', async () => {
  await play('veteran')
  await open(ENTRY)
  spoil('Bicycle.MsgRunDataReq', 'unanswered')
  await tap('Enter the race')
  slow(3)
  await reconnect()
  await tap('Enter the race')
  await sees('Back a rider')
  await seconds(6)
  expect([asked('Bicycle.MsgRunDataReq').length, countOf(player, RACES).today]).toEqual([1, 2])
})

test('a race that nobody has heard of is not begun, and can be entered again', async () => {
  await play('veteran')
  await open(ENTRY)
  spoil('Bicycle.MsgRunDataReq', 'lost')
  await tap('Enter the race')
  await reconnect()
  await seconds(1)
  await tap('Enter the race')
  await sees('Back a rider')
  expect(countOf(player, RACES).today).toBe(2)
})

test('the next race begins though it was bought and its answer lost', async () => {
  await enterRace((player) => addCount(player, RACES, 1 - countOf(player, RACES).today))
  await back(1)
  await start()
  await until('Race over')
  await tap('Take the prize')
  await tap('Race again')
  spoil('Bicycle.MsgRunDataReq', 'unanswered')
  await tap('Buy')
  await reconnect()
  await sees('Back a rider', '00:00:00')
  await seesNo('Race again')
  expect(countOf(player, RACES)).toMatchObject({ today: 0, buy: 1 })
})

test('an unanswered boost is paid once, and its button lives on', async () => {
  await enterRace()
  await back(1)
  await start()
  const coins = held(player, COINS)
  spoil(BOOST, 'unanswered')
  await tap('Boost')
  await reconnect()
  await tap('Boost')
  expect(coins - held(player, COINS)).toBe(2 * amountsOf(BOOST_PRICE)[0]!.count)
})

test('a new trainer races on a track shortened in the tuning panel', async () => {
  await play('new', { settings: { LOCAL_DEBUG: true } })
  await show('bicycleRace_pop')
  await type('editLength', '600')
  await picture('tuning')
  await tap('Enter the race')
  await back(3)
  await start()
  await until('Race over', 10)
})

test('the race waits while the chat lies over it', async () => {
  await enterRace()
  await back(1)
  await start()
  await tap('common_mapchat_unit')
  await seconds(60)
  expect(asked('Bicycle.MsgGameOverReq')).toEqual([])
})
