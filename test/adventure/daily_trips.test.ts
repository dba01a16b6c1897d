import { expect, test } from 'vitest'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import {
  answer,
  asked,
  cell,
  closeAll,
  inside,
  nodeOf,
  onlyAsked,
  picture,
  play,
  player,
  reconnect,
  rows,
  seconds,
  sees,
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'
import { win } from './fights'

const COIN_TRIPS = 14

const stage = (index: number, button: string) => inside(cell('stages', index), button)
const isMarked = (type: number) => nodeOf(cell('types', type)).find(({ name }) => name === 'ndRed')!.active

async function openCoinTrips() {
  await tap('Adventure')
  await tap('Daily dungeons')
  await tap(cell('types', 1))
}

test('a stage is fought, then swept; with the last use the mark goes', async () => {
  await play('veteran')
  await openCoinTrips()
  await picture('coin trips')
  await tap(stage(0, 'Clear first'))
  await told('You can’t do that right now')
  const coins = roleOf(player).coin
  await tap(stage(0, 'Battle'))
  await win()
  const prize = roleOf(player).coin - coins
  expect(rows('stages')[0]).toContain(String(prize))
  expect(isMarked(1)).toBe(true)

  spoil('DailyCopy.MsgMopUpReq', 'late')
  await tap(stage(0, 'Skip'), { times: 2 })
  await answer()
  await until(() => !isMarked(1))
  expect([asked('DailyCopy.MsgMopUpReq').length, roleOf(player).coin - coins]).toEqual([1, 2 * prize])
  await picture('swept')
  await closeAll()
  await openCoinTrips()
  await tap(stage(0, 'Battle'))
  await told('No attempts left today')
  expect(isMarked(0)).toBe(true)
})

test('a won stage can be swept, also where the world tells so only when it is asked', async () => {
  await play('veteran')
  await openCoinTrips()
  onlyAsked('DailyCopy.MsgGetCopyStatuRsp')
  await tap(stage(0, 'Battle'))
  await win()
  await tap(stage(0, 'Skip'))
  await until(() => !isMarked(1))
})

test('a sweep whose answer was lost is not made again by a new connection', async () => {
  await play('veteran', { prepare: (player) => addCount(player, COIN_TRIPS, 2) })
  await openCoinTrips()
  await tap(stage(0, 'Battle'))
  await win()
  spoil('DailyCopy.MsgMopUpReq', 'unanswered')
  await tap(stage(0, 'Skip'))
  await reconnect()
  expect(countOf(player, COIN_TRIPS).today).toBe(2)
  await tap(stage(0, 'Skip'))
  await until(() => countOf(player, COIN_TRIPS).today === 1)
})

test('a sweep needs its VIP level, a stage beyond the trainer has none, and the way back leads to the hub', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { vip: 0 }) })
  changeRole(player, { power: 20_000 })
  await openCoinTrips()
  expect(rows('stages')[4]).toEqual(expect.not.arrayContaining(['Skip']))
  await tap(stage(1, 'Battle'))
  await win()
  await tap(stage(1, 'From VIP 1'))
  await told('You need VIP 1 for that')
  await tap('btnBack')
  await sees('Travel agency')
  await tap('btnBack')
  await seconds(1)
  expect(views()).toEqual([])
})
