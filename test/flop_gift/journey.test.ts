import { expect, test } from 'vitest'
import { HOUR, now } from '../../sandbox/clock'
import { FLIP_TICKET } from '../../sandbox/features/flop_gift/flop_gift'
import { give } from '../../sandbox/features/item/goods'
import { flopRows, ITEM_ROW } from '../../src/view/flop_gift/flop_gift'
import { held, lit, playBeginner, tapButton, turnTo } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  count,
  entries,
  heard,
  inside,
  nth,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  told,
} from '../play'
import { serve } from '../served'

const STEP = 'Activity.MsgActFlipPokerReq'
const STATE = 'Activity.MsgActFlipPokerRsp'
const faceUp = () => count('ndPrize')
const steps = (kind: number) => asked(STEP).filter(({ type }) => type === kind).length

async function openBoard() {
  await open(341)
  await seconds(2.5)
}

async function turn() {
  await tap(nth('ndBack', 0))
  await seconds(1.5)
}

test('a free card, bought tickets, a doubled prize, the ranking, the pool and a refresh', async () => {
  await play('veteran')
  await tapButton('Draws')
  await turnTo('Card flip')
  await seconds(2.5)
  expect(count('ndFree')).toBe(8)
  await picture('a fresh board')
  await turn()
  await seesNo('ndFree')
  await turn()
  expect(lit('getflopGetGiftRedPoint')).toBe(false)
  await turn()
  await told('Not enough Flip ticket')
  await picture('the next is doubled')

  const diamonds = held(1)
  await tap('flipItems')
  await tap('Buy')
  await sees(inside('flipItems', '1'))
  expect([diamonds - held(1), faceUp(), lit('getflopGetGiftRedPoint')]).toEqual([40, 2, true])
  await turn()
  expect([count('ndDoubled'), count('ndNextDouble')]).toEqual([1, 0])

  await tap('Ranking')
  await sees(inside('own', '2'), /Top 3 prizes take at least 20 .* top 10 at least 5/)
  await picture('the ranking')
  await tap('ndCloseBtn')
  await tap('Prizes')
  expect(entries('prizes')).toBe(8)
  await closeAll()
  await openBoard()
  expect(faceUp()).toBe(3)
  await picture('opened again')

  spoil(STEP, 'late')
  await tap('Refresh')
  await tap('Refresh')
  await answer()
  await seconds(2)
  expect([steps(4), faceUp(), count('ndFree')]).toEqual([1, 0, 8])
})

test('refusals free the board, and late answers are still shown', async () => {
  await play('veteran')
  await openBoard()
  spoil(STEP, 'refused')
  await turn()
  spoil(STEP, 'late')
  await turn()
  await turn()
  expect(steps(3)).toBe(2)
  player.refuse()
  await answer()
  await seconds(1.5)
  expect(faceUp()).toBe(1)

  spoil(STEP, 'late')
  await tap('Refresh')
  player.refuse()
  await answer()
  await seconds(2)
  expect(faceUp()).toBe(0)
})

test('the board renews itself on time; one that stays overdue is asked for every ten seconds', async () => {
  await play('veteran')
  await openBoard()
  await turn()
  await skip(HOUR)
  await seconds(3)
  expect(faceUp()).toBe(0)

  await turn()
  await seconds(10)
  const overdue = { ...heard(STATE).at(-1)!, refreshTime: now() - 5 }
  const before = steps(1)
  spoil(STEP, 'lost')
  for (let second = 0; second < 15; second++) {
    if (second === 5) spoil(STEP, 'lost')
    player.send(STATE, overdue)
    await seconds(1)
    expect(faceUp()).toBe(1)
  }
  expect(steps(1) - before).toBe(2)
})

test('a refused question about an overdue board is asked once, until the board is heard of again', async () => {
  await play('veteran')
  await openBoard()
  await turn()
  const overdue = { ...heard(STATE).at(-1)!, refreshTime: now() - 5 }
  for (const times of [1, 2]) {
    spoil(STEP, 'refused')
    player.send(STATE, overdue)
    await seconds(30)
    expect(steps(1)).toBe(times)
  }
})

test('a refresh or a purchase whose answer is lost is paid once, and the board goes on', async () => {
  await play('veteran')
  await openBoard()
  await turn()
  const [diamonds, tickets] = [held(1), held(FLIP_TICKET)]
  spoil(STEP, 'unanswered')
  await tap('Refresh')
  await reconnect()
  await seconds(2)
  expect([diamonds - held(1), faceUp()]).toEqual([20, 0])

  await tap('flipItems')
  spoil(STEP, 'unanswered')
  await tap('Buy')
  await reconnect()
  await turn()
  expect([diamonds - held(1), held(FLIP_TICKET) - tickets, faceUp()]).toEqual([60, 1, 1])
})

test('a refresh that had to wait for bought tickets deals no cards once these come', async () => {
  await play('veteran')
  await openBoard()
  await turn()
  await tap('flipItems')
  spoil(STEP, 'late')
  await tap('Buy')
  await seconds(1)
  await tap('Refresh')
  await told('Not so fast')
  await answer()
  expect([steps(4), faceUp()]).toEqual([0, 1])
})

test('a cleared board is refreshed for nothing', async () => {
  await playBeginner()
  give(player, FLIP_TICKET, 7)
  await openBoard()
  for (let card = 0; card < 8; card++) await turn()
  await sees('ndRefreshDot', inside('btnRefresh', 'Refresh'), inside('btnRefresh', 'Free'))
  await picture('a cleared board')
  const diamonds = held(1)
  await tap('btnRefresh')
  await seconds(2)
  expect([held(1), faceUp(), count('ndRefreshDot')]).toEqual([diamonds, 0, 0])
})

test('an event without a purchase limit sells its tickets', async () => {
  await play('veteran')
  const row = flopRows(ITEM_ROW)[0]!
  serve([row], { cond: row.cond.with(3, 0) })
  await openBoard()
  await tap('flipItems')
  await tap(inside('hitGoldEgg_buyItem_pop', 'Buy'))
  await sees(inside('flipItems', '2'))
})
