import { expect, test } from 'vitest'
import { HOUR, now } from '../../sandbox/clock'
import { SUNSTEEL } from '../../sandbox/features/equip/pieces'
import { bags } from '../../sandbox/features/item/bag'
import { centreOf } from '../../sandbox/features/training/training'
import { atTheBag } from '../bag/trainer'
import { BLAZEFOX, dismiss, openTab, pick, subTab } from '../elves/steps'
import {
  asked,
  cell,
  command,
  count,
  heard,
  inside,
  open,
  play,
  reconnect,
  seconds,
  sees,
  slow,
  spoil,
  type Target,
  tap,
} from '../play'
import { goBelow } from '../underground/below'

interface Deed {
  request: Parameters<typeof spoil>[0]
  /** Leads to its button. */
  reach(): Promise<unknown>
  press(): Promise<unknown>
  /** What the screen says of it after the new connection. */
  done: Target[]
  /** The way to the same button once more, where another deed can follow. */
  again?(): Promise<unknown>
}

const taps =
  (...targets: Target[]) =>
  async () => {
    for (const target of targets) await tap(target)
  }
const stays = async () => {}

const VOUCHER = 1610201

const DEEDS: Deed[] = [
  {
    request: 'Card.MsgCardRankReq',
    async reach() {
      await openTab('tab3', BLAZEFOX)
      await subTab(2)
      await pick(0)
    },
    press: taps('btnPay'),
    done: ['0/1'],
    again: () => pick(0),
  },
  {
    request: 'Card.MsgArchaizeReq',
    async reach() {
      await openTab('tab4', BLAZEFOX)
      await command('stoneplate')
      await tap('Ancient')
      await pick(0)
    },
    press: taps('btnPay'),
    done: ['Ancient Lv.1', '0/3'],
    async again() {
      // Who taps before the news come is told of the first time.
      if (count('Ancient power!')) await dismiss('Ancient power!')
      await pick(0, 1, 2)
    },
  },
  {
    request: 'Equip.MsgEquipRankReq',
    async reach() {
      await atTheBag([SUNSTEEL])
      await taps('ndEquip1', 'Advance')()
    },
    press: taps('btnPay'),
    done: ['Completed'],
  },
  {
    request: 'Activity.MsgExchangePropReq',
    async reach() {
      await play('veteran', { prepare: (player) => bags.mapBag.add(player, { id: VOUCHER, count: 35 }) })
      await open(79)
      await tap('Shop')
    },
    press: taps(inside(cell('offers', 0), 'Trade')),
    done: ['My points: 25'],
    again: stays,
  },
  {
    request: 'Activity.MsgLimitInvestReq',
    async reach() {
      await play('veteran')
      await open(98)
    },
    press: taps('Invest'),
    done: ['Claim'],
  },
  {
    request: 'Activity.MsgActPassCardGetGoodsReq',
    async reach() {
      await play('veteran')
      await open(140)
      await tap('tabShop')
    },
    press: taps(inside(cell('goods', 5), 'Buy')),
    done: [],
    again: stays,
  },
  {
    request: 'Training.MsgTrainingTreatReq',
    async reach() {
      const injuredList = [2, 3].map((uid) => ({ uid, recover: now() + HOUR, delay: HOUR }))
      await play('veteran', { prepare: (player) => Object.assign(centreOf(player), { injuredList }) })
      await open(131)
      await tap('Treat')
    },
    press: taps(inside(cell('patients', 0), 'btnTreat')),
    done: ['Injured creatures: 1'],
    again: stays,
  },
  {
    request: 'Dungeons.MsgAcceptTaskReq',
    async reach() {
      await goBelow()
      await taps('Treasure', inside(cell('tasks', 2), 'Prepare'), 'Auto-fill')()
    },
    press: taps('Send out'),
    done: ['Under way', '200/400'],
  },
  {
    request: 'VelkariTravel.MsgEnterForTravelingReq',
    async reach() {
      await play('veteran')
      await open(108)
      await tap(inside(cell('slots', 2), 'Book'))
    },
    press: taps('Set off'),
    done: ['Trips left: 2', inside(cell('slots', 2), 'Speed up')],
  },
]

test.each(DEEDS)(
  '$request is done once when the line breaks before its answer',
  async ({ request, reach, press, done, again }) => {
    await reach()
    spoil(request, 'unanswered')
    await press()
    await reconnect()
    await seconds(1)
    for (const sight of done) await sees(sight)
    expect([asked(request).length, heard('System.MsgError')]).toEqual([1, []])
    if (!again) return
    await again()
    await press()
    expect(asked(request)).toHaveLength(2)
  },
)

test.each(DEEDS.filter(({ again }) => again))(
  '$request is not done again while a slow line still owes the news of the first time',
  async ({ request, reach, press, done, again }) => {
    await reach()
    spoil(request, 'unanswered')
    await press()
    slow(4)
    await reconnect()
    await press()
    await seconds(15)
    for (const sight of done) await sees(sight)
    expect([asked(request).length, heard('System.MsgError')]).toEqual([1, []])
    await again!()
    await press()
    expect(asked(request)).toHaveLength(2)
  },
)
