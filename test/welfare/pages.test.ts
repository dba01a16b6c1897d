import { expect, onTestFinished, test, vi } from 'vitest'
import { EditBox } from '#engine'
import { DAY, HOUR } from '../../sandbox/clock'
import { bags } from '../../sandbox/features/item/bag'
import { changeRole } from '../../sandbox/features/role/role'
import { passStages } from '../../sandbox/features/stages/stages'
import { zqx } from '../../src/zqx'
import { held, lit, playBeginner, row, turnTo } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  entries,
  inside,
  nodeOf,
  open,
  pay,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  spoil,
  tap,
  texts,
  told,
  type,
  views,
} from '../play'

const REPAIR = 'Activity.MsgActDailyRepairSignReq'
const BUY = 'Activity.MsgDailyLimitBuyRwdReq'
const day = (number: number) => row(number - 1)

async function repair(number: number) {
  await tap(day(number))
  await tap('OK')
}

test('today is signed, missed days are made up in order, and three days earn a reward', async () => {
  await play('veteran')
  await scrollTo('Perks')
  await tap('Perks')
  await sees('Check-ins: 1', inside(day(4), 'V1 x2'))
  await picture('calendar')
  const before = held(1)
  await tap(day(4))
  await sees('Check-ins: 2')
  expect(held(1)).toBe(before + 2 * 30)
  expect(lit('getDailyAttendanceRedPoint')).toBe(false)

  await tap(day(3))
  await told('Make up the earlier day first')
  await repair(2)
  expect(lit('getDailyAttendanceRedPoint')).toBe(true)
  await seconds(3)
  await picture('three days')
  await tap(cell('counts', 0))
  await sees(inside(cell('counts', 0), 'ndDone'))
  await scrollTo(day(30))
  await scrollTo(day(3))
  await repair(3)
  await sees('Check-ins: 4')
  expect(held(1)).toBe(before + 60 - 2 * 20 + 50)

  await skip(DAY)
  await tap(day(5))
  await sees('Check-ins: 5')
})

test('who has signed no day has missed none', async () => {
  await playBeginner()
  await skip(DAY)
  await open(185)
  await tap(day(1))
  await sees('Check-ins: 1')
})

test('a repair needs its whole price, and is not paid again while its answer is late', async () => {
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { gold: 19 }) })
  await open(185)
  await repair(2)
  await told('Not enough diamonds')
  changeRole(player, { gold: 20 })
  spoil(REPAIR, 'refused')
  await repair(2)
  spoil(REPAIR, 'late')
  await repair(2)
  await repair(2)
  await answer()
  expect(asked(REPAIR)).toHaveLength(2)
  await sees('Check-ins: 2')
})

test('what is typed at midnight stays in its field, but the player types no more beneath the check-in', async () => {
  await play('veteran')
  await show('main_chat_sys')
  await type('chat_box', 'Who is for', 'stay')
  const field = nodeOf('chat_box').getComponent(EditBox)!
  expect(field.isFocused).toBe(true)
  await skip(DAY)
  expect([field.isFocused, field.string]).toEqual([false, 'Who is for'])
})

test('who has the check-in open at midnight gets no second one', async () => {
  await play('veteran')
  await tap('Perks')
  await skip(12 * HOUR - 20)
  await seconds(40)
  expect(views()).toEqual(['common_actlist_base'])
  await tap(day(5))
  await sees('Check-ins: 2')
})

test('late in the month the calendar opens at today', async () => {
  await play('veteran')
  await skip(24 * DAY)
  await open(185)
  await tap(day(28))
  await sees('Check-ins: 2')
})

test('a daily offer is bought until none is left, and is back the next day', async () => {
  await playBeginner()
  expect(lit('getDayFirPoint')).toBe(true)
  await open(106)
  expect(lit('getDayFirPoint')).toBe(false)
  await sees(inside(row(0), '50% off'), inside(row(0), 'Left today: 2/2'))
  const before = held(1)
  for (const round of [1, 2]) {
    await tap(inside(row(0), 'Buy now'))
    await sees('Buy this for 30 diamonds?')
    if (round === 1) await picture('question')
    await tap('Buy', { times: 2, force: true })
  }
  await sees(inside(row(0), 'Sold out'))
  expect(held(1)).toBe(before - 60)
  await seconds(3)
  await picture('offers')
  await skip(DAY)
  await sees(inside(row(0), 'Left today: 2/2'))
})

test('a daily offer that was looked at before midnight is bought twice after it', async () => {
  await playBeginner()
  await open(106)
  for (const wait of [0, DAY, 0]) {
    await tap(inside(row(0), 'Buy now'))
    if (wait) await skip(wait)
    await tap('Buy')
    await seconds(1)
  }
  await sees(inside(row(0), 'Sold out'))
})

test('a daily offer is not bought again while its answer is late', async () => {
  await playBeginner()
  await open(106)
  for (const mishap of ['refused', 'late', undefined] as const) {
    if (mishap) spoil(BUY, mishap)
    await tap(inside(row(0), 'Buy now'))
    await tap('Buy')
    // The world tells the same for another reason.
    player.send('Activity.MsgDailyLimitBuyRsp', {
      list: [...(zqx.NewStore.getData('DailyLimitBuy').list ?? [])],
    })
    await seconds(0.5)
  }
  await told('Not so fast')
  await answer()
  expect(asked(BUY)).toHaveLength(2)
  await sees(inside(row(0), 'Left today: 1/2'))
})

test('a daily offer needs diamonds and room', async () => {
  await playBeginner()
  changeRole(player, { gold: 29 })
  await open(106)
  await tap(inside(row(0), 'Buy now'))
  await tap('Buy')
  await told('Not enough diamonds')
  expect(views()).not.toContain('welfare_dailyPurchase_pop')
  bags.mapBag.together(player, () => {
    while (bags.mapBag.of(player).length < 100) bags.mapBag.add(player, { id: 8101 })
  })
  await tap(inside(row(0), 'Buy now'))
  await told('Make room in your bag first')
  expect(asked(BUY)).toEqual([])
})

test('the fund pays once it is bought, and then the shop no longer lists it', async () => {
  await play('veteran')
  await open(99)
  await sees('12K in all, 10× back')
  await picture('fund')
  await tap(inside(row(0), 'Locked'))
  await told('Invest in the fund first')
  await tap('$20 to invest')
  await sees(inside('packages', 'Growth fund'))
  const listed = entries('packages')
  await tap(inside('packages', 'Growth fund'))
  await pay()
  expect(entries('packages')).toBe(listed - 1)
  await tap('ndCloseBtn')
  await seesNo('$20 to invest')
  expect(lit('getGrowthFundRedPoint')).toBe(true)
  const before = held(1)
  await tap(inside(row(1), 'Claim'))
  await sees(inside(row(1), 'Reach level 25'))
  expect(texts(row(0))).toContain('Reach level 5')
  expect(held(1)).toBe(before + 800)
})

test('stage bonuses come with the stages, and after the last the page goes', async () => {
  await play('veteran')
  await open(185)
  await turnTo('Stage bonus')
  await tap(inside(row(0), 'Claim'))
  await sees(inside(row(0), 'Clear stage 20'), inside(row(2), 'Not yet'))
  await seconds(3)
  await picture('stage bonus')
  passStages(player, 100)
  for (let left = 6; left > 0; left--) await tap(inside(row(0), 'Claim'))
  expect(lit('getPassGiftBagRedPoint')).toBe(false)
  await closeAll()
  await open(185)
  await sees('Growth fund')
  await seesNo('Stage bonus')
})

test('without their rows the pages stay empty over a new day, and a card can still be claimed', async () => {
  await play('veteran')
  const rows = vi
    .spyOn(zqx.DataMgr.getDataInst('Active'), 'getActCacheCfgsById')
    .mockReturnValue({ result: false, msg: '' })
  onTestFinished(() => rows.mockRestore())
  for (const way of [185, 106, 99, 87]) {
    await open(way)
    await skip(DAY)
    expect(entries('rows')).toBe(0)
    await closeAll()
  }
  for (const [way, list] of [
    [43, 'gift'],
    [181, 'prize'],
    [164, 'rewards'],
    [178, 'rewards'],
  ] as const) {
    await closeAll()
    await open(way)
    expect(entries(list)).toBe(0)
  }
  await tap('Claim')
  await sees('Claimed')
})

test('the growth fund is there though its states are made with the purchase', async () => {
  await playBeginner()
  await open(99)
  player.send('Activity.MsgGetGrowthFundRsp', { buyFund: false, awdStatus: [], actId: 10216 })
  await seconds(1)
  await sees('Growth Fund', 'btnBuy')
})
