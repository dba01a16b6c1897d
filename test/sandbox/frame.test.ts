import { beforeEach, describe, expect, test, vi } from 'vitest'
import { clock, DAY, HOUR, after as later, now, secondOfDay, today, weekday } from '../../sandbox/clock'
import { total } from '../../sandbox/deeds'
import { gather } from '../../sandbox/feature'
import { addFeatures } from '../../sandbox/features'
import { bags } from '../../sandbox/features/item/bag'
import { charge, give, held, singlyIn } from '../../sandbox/features/item/goods'
import { countPayment } from '../../sandbox/features/item/payments'
import { createRole } from '../../sandbox/features/role/role'
import { connect } from '../../sandbox/game'
import { forgetPlayers, type Player, playerOf } from '../../sandbox/player'
import { ownRefusals } from '../../sandbox/refusals'
import { COINS, DIAMONDS, rewards } from '../../sandbox/rewards'
import { newToken } from '../../sandbox/tokens'
import { type Messages, type Payloads, packBatch } from '../../src/protocol'
import { expectError } from '../play/slips'
import { outgoing, read } from './client'

const SWORD = 999_100
const WHETSTONE = 6022
const midnights: number[] = []
const paid = vi.fn()

addFeatures({
  listener: {
    newDay: () => midnights.push(secondOfDay()),
    paid,
    goods: {
      sword: singlyIn(
        bags.carryBag,
        (id) => id === SWORD,
        () => ({ lock: 1 }),
      ),
    },
    messages: {
      'Bag.MsgSellReq': { when: ({ type }) => type >= 98, answer: (player) => give(player, COINS, 98) },
    },
  },
  rival: { messages: { 'Bag.MsgSellReq': { when: ({ type }) => type === 99, answer() {} } } },
})

let player: Player

beforeEach(() => {
  forgetPlayers()
  clock.hold()
  midnights.length = 0
  player = playerOf('tess')
  createRole(player, 'Tess', 2)
})

type Request = { [Name in keyof Messages]: [Name, Payloads[Name]] }[keyof Messages]

/** Logs in and sends one batch; gives all that comes back. */
async function talk(...requests: Request[]) {
  const frames: Uint8Array[] = []
  const line = connect(1, { send: (frame) => frames.push(frame), close() {} })
  const login = { accountId: 'tess', token: newToken('tess'), serverId: 1, platform: '', subplat: '' }
  line.receive(
    packBatch([
      outgoing('Login.MsgLoginReq', login),
      ...requests.map(([name, record]) => outgoing(name, record)),
    ]),
  )
  await Promise.resolve()
  line.closed()
  const all = frames.flatMap(read)
  return <Name extends keyof Messages>(name: Name) =>
    all.filter((one) => one.name === name).map(({ message }) => message as Messages[Name])
}

describe('the clock', () => {
  test('runs each timer at its own time, in order, unless it was called off', () => {
    const start = now()
    const rung: string[] = []
    const ring = (name: string) => () => rung.push(`${name} ${now() - start}`)
    later(5, ring('late'))
    later(2, () => later(1, ring('chained')))
    later(5, ring('later'))
    later(4, ring('off'))()
    later(11, ring('beyond'))
    clock.pass(10)
    expect(rung).toEqual(['chained 3', 'late 5', 'later 5'])
  })

  test('jumps forward only, and stops at each midnight', () => {
    clock.set(3, '11:30')
    expect([today(), weekday(), secondOfDay()]).toEqual([7, 3, 11.5 * HOUR])
    expect(midnights).toEqual([0, 0, 0, 0, 0, 0, 0])
  })

  test('does not grind through a repeating timer when it jumps', () => {
    let stop = () => {}
    const beat = vi.fn(() => {
      stop = later(0.5, beat)
    })
    beat()
    clock.skip(2 * DAY)
    stop()
    expect(beat).toHaveBeenCalledTimes(4)
  })
})

test.each([
  ['one part is missing', rewards([DIAMONDS, 10], [WHETSTONE, 9999]), 1],
  ['an id stands twice', rewards([DIAMONDS, 400], [DIAMONDS, 400]), 1],
  ['it is asked too often', rewards([DIAMONDS, 400]), 2],
  ['it is asked a negative number of times', rewards([DIAMONDS, 10]), -1],
  ['it is no number', rewards([DIAMONDS, Number.NaN]), 1],
])('nothing of a price is taken when %s', (_, price, times) => {
  const before = [held(player, DIAMONDS), held(player, WHETSTONE)]
  expect(charge(player, price, times)).toBe(false)
  expect([held(player, DIAMONDS), held(player, WHETSTONE)]).toEqual(before)
  expect([player.refused, total(player, 'spent')]).toEqual([1, 0])
})

test.each([
  [DIAMONDS, 'Not enough diamonds'],
  [WHETSTONE, 'Not enough Whetstone'],
  [SWORD, 'You don’t have enough for that'],
])('who has too few of %i hears: %s', (id, text) => {
  const send = vi.spyOn(player, 'send')
  charge(player, rewards([COINS, 1], [id, 9999]))
  const { errorId, args: [name] = [] } = send.mock.lastCall![1] as Messages['System.MsgError']
  expect(ownRefusals[errorId]![1].replace('${str0}', name ?? '')).toBe(text)
})

test('goods of a feature come one by one, and a worn one pays for nothing', () => {
  give(player, SWORD, 3)
  const swords = () => bags.carryBag.of(player).filter(({ id }) => id === SWORD)
  const [worn] = swords()
  worn!.enter = true
  expect(charge(player, rewards([SWORD, 3]))).toBe(false)
  expect(charge(player, rewards([SWORD, 2]))).toBe(true)
  expect(swords()).toEqual([{ ...worn, count: 1, lock: 1 }])
})

test('payments are heard, and added up by days', () => {
  const payment = { rechargeId: 0, price: 6, diamonds: 60 }
  countPayment(player, payment)
  clock.skip(DAY)
  countPayment(player, payment)
  expect(paid).toHaveBeenLastCalledWith(player, payment)
  expect([total(player, 'recharged'), total(player, 'paid', now() - secondOfDay())]).toEqual([120, 6])
})

test('a message says how things stood when it was sent', async () => {
  const stones = held(player, WHETSTONE)
  const heard = await talk(
    ['Bag.MsgBagDataReq', { roleId: 1 }],
    ['System.MsgGmReq', { gmcmd: `additem ${WHETSTONE} 1` }],
  )
  expect(heard('Bag.MsgBagDataRsp')[0]!.mapBag.find(({ id }) => id === WHETSTONE)?.count).toBe(stones)
})

test('a shared request goes to the one feature whose share it is; only granted ones are counted', async () => {
  expectError('2 features take')
  const coins = held(player, COINS)
  const heard = await talk(...[98, 97, 99].map((type): Request => ['Bag.MsgSellReq', { type }]))
  expect([held(player, COINS) - coins, total(player, 'Bag.MsgSellReq')]).toEqual([98, 1])
  expect(heard('System.MsgError')).toHaveLength(2)
})

test('an item without a use stays in the bag', async () => {
  const { uid, count } = bags.mapBag.free(player, WHETSTONE)[0]!
  const heard = await talk(['Bag.MsgUseMapBagItemReq', { list: [{ id: uid, count: 1 }] }])
  expect([heard('System.MsgError').length, held(player, WHETSTONE)]).toEqual([1, count])
})

test('a request that nobody answers is logged once, and a word that all objects know is no command', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const odd: Request = ['System.MsgTickRsp', { servtime: 1 }]
  const heard = await talk(odd, odd, ['System.MsgGmReq', { gmcmd: 'constructor' }])
  expect(warn.mock.calls.map(([text]) => text)).toEqual([expect.stringContaining('System.MsgTickRsp')])
  expect(heard('System.MsgError')).toMatchObject([{ args: ['constructor'] }])
})

test('an id that two files claim names both of them', () => {
  const file = { err: { 999: ['', '', ''] as [string, string, string] } }
  expect(() =>
    gather('text', ({ err }) => err, [
      ['one', file],
      ['other', file],
    ]),
  ).toThrow('text 999 stands in one and in other')
})
