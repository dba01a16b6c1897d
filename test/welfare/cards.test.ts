import { expect, test } from 'vitest'
import { DAY, now } from '../../sandbox/clock'
import { held, lit, playBeginner, turnTo } from '../activity/events'
import {
  asked,
  entries,
  inside,
  open,
  pay,
  picture,
  play,
  player,
  relogin,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  tap,
} from '../play'

const CLAIM = 'Activity.MsgActWealCardRewardReq'

async function buy(price: string, product: string, outcome?: 'fail') {
  await tap(`Buy for ${price}`)
  await tap(inside('packages', product))
  await pay(outcome)
  await tap('ndCloseBtn')
}

test('the week and month cards pay each day until they expire', async () => {
  await playBeginner()
  await scrollTo('Perks')
  await tap('Perks')
  await turnTo('Week & month')
  await sees('120 right away', '540 diamonds in all', 'Daily for 30 days')
  await picture('two cards')
  await buy('$2', 'Weekly card', 'fail')
  await buy('$2', 'Weekly card')
  await buy('$5', 'Monthly card')
  await sees(inside('week', 'Days left: 6'), inside('month', 'Days left: 29'))
  expect(lit('getWealCardRedPoint')).toBe(true)
  await picture('both bought')

  const before = held(1)
  await tap(inside('week', 'Claim'))
  await tap(inside('month', 'Claim'))
  await sees(inside('week', 'Claimed'), inside('month', 'Claimed'))
  expect(lit('getWealCardRedPoint')).toBe(false)
  await skip(DAY)
  await sees(inside('week', 'Days left: 5'))
  await tap(inside('week', 'Claim'))
  expect(held(1)).toBe(before + 60 + 100 + 60)

  await skip(6 * DAY)
  await sees('Buy for $2', inside('month', 'Days left: 22'))
  await seesNo(inside('week', /Days left/))
})

test('the speed card and the lifelong card are bought and claimed; the shop sells the latter once', async () => {
  await playBeginner()
  await open(164)
  await sees('Not active')
  await picture('speed card')
  await buy('$3', 'Speed card')
  await sees('Days left: 13')
  expect([lit('getSpeedCardRedPoint'), lit('getlifeCardRedPoint')]).toEqual([true, false])
  await tap('Claim')
  await sees('Claimed')

  await turnTo('Lifetime card')
  await sees('120 a day', '+20% EXP while away')
  expect(entries('rewards')).toBe(4)
  await picture('lifelong card')
  await tap('Buy for $20')
  await sees(inside('packages', 'Lifetime card'))
  await picture('cards in the shop')
  const listed = entries('packages')
  await tap(inside('packages', 'Lifetime card'))
  await pay()
  expect(entries('packages')).toBe(listed - 1)
  await tap('ndCloseBtn')
  await seconds(3)
  expect(entries('rewards')).toBe(2)
  await picture('lifelong card held')
  await tap('Claim')
  expect(asked(CLAIM)).toEqual([{ id: 3 }, { id: 4 }])
})

test('the shop sells the lifetime card to who has none, also where the server lists it', async () => {
  await playBeginner()
  player.send('Activity.MsgActWealCardDataRsp', { list: [{ id: 4, status: 0, endTime: 0, buyCount: 0 }] })
  await open(178)
  await tap('Buy for $20')
  await sees(inside('packages', 'Lifetime card'))
})

test('a card’s end is judged by the server’s clock', async () => {
  await play('veteran', { deviceAhead: 40 * DAY })
  await open(169)
  await tap(inside('month', 'Claim'))
  await sees(inside('month', 'Claimed'))
  player.send('Activity.MsgActWealCardDataRsp', {
    list: [{ id: 2, status: 1, endTime: now() - 5, buyCount: 1 }],
  })
  await tap(inside('week', 'Claim'))
  expect(asked(CLAIM)).toEqual([{ id: 1 }])
  await sees(inside('month', 'Claimed'))
})

test('the older page sells its own two cards, and offers to renew the month', async () => {
  await play('new')
  await show('active_month_sys')
  await sees(/^300 diamonds now,\sthen 80 /, /^900 diamonds now,\sthen 100 /)
  const before = held(1)
  await tap('$5')
  await pay()
  await picture('older cards')
  await tap('Claim')
  await sees('Claimed')
  await tap('$15')
  await pay()
  await tap('Claim')
  expect(held(1)).toBe(before + 300 + 80 + 900 + 100)

  await skip(30 * DAY)
  await relogin()
  await show('active_month_sys')
  await sees('$5 to renew', inside('lifetime', 'Claim'))
})
