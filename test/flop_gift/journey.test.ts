import { expect, test } from 'vitest'
import { HOUR, now } from '../../sandbox/clock'
import { held, lit } from '../activity/events'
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
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  told,
} from '../play'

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
  await openBoard()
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
