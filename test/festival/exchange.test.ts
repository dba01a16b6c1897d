/*
 * Plays the festival kitchens, where three staples make a plain treat and the extras in slot3 and
 * slot4 turn it into a better one. Tapping an extra lays it in or takes it out, which changes the
 * result shown and the index that is sent. A successful trade empties the extras again, while a
 * refusal keeps them. The red mark and the count of five trades must agree with this even when
 * answers are late or lost.
 */
import { expect, test } from 'vitest'
import { BERRIES, FLOUR, MOON_SUGAR, PETALS, SYRUP } from '../../sandbox/features/festival/goods'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { held, lit, tapButton, turnTo } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  count,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  textOf,
  told,
  views,
} from '../play'

const MAKE = 'Activity.MsgActMakeItemReq'

test.each(['Fair kitchen', 'Merry kitchen', 'Flower kitchen'])(
  'in "%s" the extras choose the recipe, until none is left',
  async (page) => {
    await play('veteran')
    expect(lit('_getYXChangeRedPoint')).toBe(true)
    await tapButton('Events')
    await turnTo(page)
    await sees('Traded: 0 / 5')
    const results = [textOf('txtResult')]
    // The taps lead from no extra to slot3, to both, to slot4 alone, and back to both. Five texts
    // with four different ones result, the third and the fifth being the same.
    for (const slot of ['slot3', 'slot4', 'slot3', 'slot3']) {
      await tap(slot)
      results.push(textOf('txtResult'))
      if (results.length === 2) await picture(page)
    }
    expect(new Set(results).size).toBe(4)
    expect(results[4]).toBe(results[2])
    await tap('btnChange')
    // The trade took 3 of 20 flour. slot3 reads 0 because its extra is no longer laid in, though
    // one petal is still held.
    await sees('Traded: 1 / 5', inside('slot0', '17 / 3'), inside('slot3', '0 / 1'))
    expect([textOf('txtResult'), held(PETALS), held(MOON_SUGAR)]).toEqual([results[0], 1, 0])

    await tap('slot4')
    await told('You need more Moon sugar to add it')
    await tap('slot3')
    for (let round = 0; round < 5; round++) await tap('btnChange')
    await told('None left for now')
    await sees('Traded: 5 / 5')
    // The first trade used both extras (1), the second just slot3 (3), and the next three none
    // (4). The fifth tap of the loop finds all five trades used and sends nothing.
    expect(asked(MAKE).map(({ index }) => index)).toEqual([1, 3, 4, 4, 4])
    expect(lit('_getYXChangeRedPoint')).toBe(false)
  },
)

test('who taps on after a treat with extras makes no plain one', async () => {
  await play('veteran')
  await open(347)
  await tap('slot3')
  // The trade empties the extras, so a quick second tap would already mean the plain recipe. These
  // taps are turned away instead.
  await tap('btnChange', { times: 4, apart: 0.7 })
  expect(asked(MAKE)).toHaveLength(1)
  await told('Not so fast')
})

test('without a staple there is no recipe, whatever else is there', async () => {
  await play('new', {
    prepare(trainer) {
      changeRole(trainer, { lv: 30 })
      for (const id of [FLOUR, BERRIES, PETALS]) give(trainer, id, 3)
      // The recipe needs 3 syrup. With 2 its part of the soup is missing and there is no result;
      // the one given later completes the recipe without another tap.
      give(trainer, SYRUP, 2)
    },
  })
  await open(347)
  await tap('slot3')
  await seesNo('ndResult')
  expect([0, 1, 2, 3, 4].map((at) => count(`soup${at}`))).toEqual([1, 0, 1, 1, 0])
  await picture('syrup is short')
  await tap('btnChange')
  await told('Not enough Amber syrup')
  expect([asked(MAKE), lit('_getYXChangeRedPoint')]).toEqual([[], false])
  await tap('slot1')
  await sees(/Every recipe/)
  give(player, SYRUP, 1)
  await sees('ndResult', inside('slot1', '3 / 3'))
})

test('a refusal keeps the slots, and a slow answer is paid for once', async () => {
  await play('veteran')
  await open(319)
  await tap('slot3')
  spoil(MAKE, 'refused')
  await tap('btnChange')
  await sees(inside('slot3', '2 / 1'))
  spoil(MAKE, 'late')
  await tap('btnChange')
  await tap('btnChange')
  await answer()
  // The refusal costs nothing and the tap during the wait is not sent, so of two requests one is
  // paid: 20 flour become 17.
  expect([asked(MAKE).length, held(FLOUR)]).toEqual([2, 17])
  await seconds(4)
  await tap('ndResult')
  expect(views()).toHaveLength(2)
})

test('an exchange whose answer was lost is not made again by the new connection', async () => {
  await play('veteran')
  await open(319)
  spoil(MAKE, 'unanswered')
  await tap('btnChange')
  await reconnect()
  await seconds(1)
  expect([asked(MAKE).length, held(FLOUR)]).toEqual([1, 17])
  await sees('Traded: 1 / 5', inside('slot0', '17 / 3'))
  await tap('btnChange')
  await sees('Traded: 2 / 5')
})

test('the mark goes out with the last trade, though the kitchen closes before its answer', async () => {
  await play('veteran')
  for (let left = 5; left > 0; left--) {
    await open(319)
    spoil(MAKE, 'late')
    await tap('btnChange')
    // The trade is still unanswered here, so the mark stays lit even in the last round. It may go
    // out when the fifth answer comes, with the kitchen already closed.
    expect(lit('_getYXChangeRedPoint')).toBe(true)
    await closeAll()
    await answer()
  }
  expect(lit('_getYXChangeRedPoint')).toBe(false)
})
