import { beforeEach, expect, it } from 'vitest'
import type { BaseType, Payload } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { newStore, say } from './client'

type Item = Payload<BaseType.BagData>

const creature = (uid: number, id: number): Payload<BaseType.CardInfo> => ({
  uid,
  id,
  count: 1,
  power: 0,
  clCount: 0,
  character: 1,
  sex: 0,
  cultureAttr: [{ type: 1 }],
})

const bags = () => zqx.NewStore.getData('bagInfo')

beforeEach(() => {
  newStore()
  say('Bag.MsgBagDataRsp', {
    cardBag: [creature(1, 100)],
    mapBag: [
      { uid: 1, id: 5, count: 3 },
      { uid: 2, id: 5, count: 0 },
      { uid: 3, id: 6, count: 1, enter: true },
    ],
    stoneBag: [{ uid: 1, id: 7, count: 3, lock: 1 }],
    chipBag: [{ uid: 1, id: 8, count: 4 }],
  })()
})

it('counts what is free, over all bags', () => {
  expect(bags().countMgr).toEqual({ 100: 1, 5: 4, 7: 3, 8: 4 })
  expect(bags().cardUidData?.[1]).toBe(bags().cardBag?.[0])
  expect(bags().cardBag?.[0]?.cultureAttr).toEqual([{ type: 1, value: 0 }])
})

const map = (opt: number, item: Item) => say('Bag.MsgMapBagItemDataUpdate', { list: [{ opt, item }] })
const stone = (opt: number, item: Item) => say('Bag.MsgStoneBagItemDataUpdate', { list: [{ opt, item }] })

it.each<[what: string, change: () => void, id: number, free: number | undefined, stored: object | undefined]>(
  [
    ['a count adds up', map(2, { uid: 1, id: 5, count: 2, lock: 1 }), 5, 6, { uid: 1, id: 5, count: 5 }],
    ['a negative count uses up', map(2, { uid: 1, id: 5, count: -3 }), 5, 1, { uid: 1, id: 5, count: 0 }],
    ['a new item is one', map(1, { uid: 9, id: 5, count: 0 }), 5, 5, { uid: 9, id: 5, count: 1 }],
    ['a known item is not new', map(1, { uid: 1, id: 5, count: 9 }), 5, 4, { uid: 1, id: 5, count: 3 }],
    ['put on', map(2, { uid: 1, id: 5, count: 0, enter: true }), 5, 1, { uid: 1, count: 3, enter: true }],
    ['taken off', map(2, { uid: 3, id: 6, count: 0 }), 6, 1, { uid: 3, id: 6, count: 1 }],
    ['gone', map(3, { uid: 3, id: 6, count: 0 }), 6, undefined, undefined],
    ['an unknown item changes nothing', map(2, { uid: 77, id: 5, count: 2 }), 5, 4, undefined],
    ['a stone is replaced', stone(2, { uid: 1, id: 7, count: 2 }), 7, 2, { uid: 1, id: 7, count: 2 }],
    ['a stone keeps its count', stone(2, { uid: 1, id: 7, count: 0 }), 7, 3, { uid: 1, id: 7, count: 3 }],
  ],
)('%s', (_, change, id, free, stored) => {
  change()
  expect(bags().countMgr?.[id]).toBe(free)
  const all = [...bags().mapBag!, ...bags().stoneBag!]
  if (stored) expect(all).toContainEqual(expect.objectContaining(stored))
  expect(bags().stoneBag).toHaveLength(1)
})

it('knows creatures by uid as long as they are there', () => {
  const change = (opt: number, item: Payload<BaseType.CardInfo>) =>
    say('Bag.MsgUpdateCardBagRsp', { list: [{ opt, item }] })()
  change(1, creature(2, 100))
  change(2, { ...creature(1, 100), power: 50 })
  expect(bags().cardUidData?.[1]?.power).toBe(50)
  expect(bags().countMgr?.[100]).toBe(2)
  change(1, { ...creature(1, 100), power: 60 })
  expect(bags().cardUidData?.[1]).toBe(bags().cardBag?.[0])
  expect([bags().cardBag?.[0]?.power, bags().countMgr?.[100]]).toEqual([60, 2])
  change(3, creature(1, 100))
  expect(Object.keys(bags().cardUidData!)).toEqual(['2'])

  say('Bag.MsgBagDataUpdate', { bagTypes: [1, 99], cardBag: [creature(3, 101)], mapBag: [] })()
  expect(bags().countMgr).toEqual({ 101: 1, 5: 4, 7: 3, 8: 4 })
  expect(Object.keys(bags().cardUidData!)).toEqual(['3'])
})

it('counts fragments in both places', () => {
  const change = (opt: number, uid: number, count: number) =>
    say('Bag.MsgChipItemDataUpdate', { list: [{ opt, item: { uid, id: 8, count } }] })()
  change(1, 2, 5)
  expect(bags().countMgr?.[8]).toBe(9)
  say('Bag.MsgChipBagRsp', { list: [{ uid: 1, id: 8, count: 4 }] })()
  change(2, 1, 6)
  change(1, 3, 1)
  expect(zqx.NewStore.getData('chipBagInfo').list?.map(({ count }) => count)).toEqual([10, 1])
  expect(bags().chipBag?.map(({ count }) => count)).toEqual([10, 5, 1])
  expect(bags().countMgr?.[8]).toBe(16)
  say('Bag.MsgBagDataUpdate', { bagTypes: [3], chipBag: [{ uid: 1, id: 8, count: 30 }] })()
  change(2, 1, 6)
  expect([zqx.NewStore.getData('chipBagInfo').list, bags().chipBag]).toMatchObject(
    Array(2).fill([{ uid: 1, count: 36 }]),
  )
})

it('takes no change before the bags have come', () => {
  newStore()
  map(1, { uid: 1, id: 5, count: 1 })()
  say('Bag.MsgBagDataUpdate', { bagTypes: [2], mapBag: [{ uid: 1, id: 5, count: 1 }] })()
  expect(bags()).toEqual({})
})
