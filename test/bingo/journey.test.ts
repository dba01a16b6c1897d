import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { BINGO_BALL } from '../../sandbox/features/bingo/bingo'
import { charge, give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { rewards } from '../../sandbox/rewards'
import { held, lit, playBeginner, tapButton, turnTo } from '../activity/events'
import {
  asked,
  closeAll,
  count,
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
  slow,
  spoil,
  tap,
  told,
  type,
  views,
} from '../play'

const DRAW = 'Activity.MsgActBingoDrawReq'
const STATE = 'Activity.MsgGetActBingoDataRsp'

test('balls are bought and drawn until a line is struck; it and a box are claimed', async () => {
  await playBeginner()
  give(player, 1, 1000)
  expect(lit('_getLuckBingoRedPoint')).toBe(true)
  await tapButton('Draws')
  await turnTo('Bingo')
  expect(lit('_getLuckBingoRedPoint')).toBe(false)
  await picture('the card')
  await tap('x1')
  await type('amount', '9')
  await tap('Buy')
  await sees(inside('btnBuy', '9'))
  expect([count('dot'), count('tenDot')]).toEqual([1, 0])

  // The missing number of the middle row.
  dice.load(0.9, 13.5 / 25)
  await tap('x1')
  await sees(inside('txtLines', '1'))
  await seconds(1)
  expect([count('ndLine'), count('ndLit')]).toEqual([1, 7])
  await picture('a line')
  const diamonds = held(1)
  await tap(nth('ndReward', 2))
  await tap(nth('chest', 0))
  await sees('ndGot', 'tick')
  expect([held(1) - diamonds, count('ndLine')]).toEqual([130, 1])
  await tap(nth('chest', 1))
  await sees('Inside this chest')
})

test('a full card shows its lines one by one when it opens', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, BINGO_BALL, 200) })
  await open(324)
  while (heard(STATE).at(-1)?.lineCount !== 12) await tap('x10')
  await closeAll()
  await open(324)
  expect(count('ndLine')).toBeLessThan(6)
  await seconds(5)
  expect(count('ndLine')).toBe(12)
  await picture('all lines')
})

test('only a good draw is announced as spent', async () => {
  await play('veteran')
  await open(324)
  spoil(DRAW, 'refused')
  await tap('x1')
  player.send(STATE, { ...heard(STATE).at(-1)!, drawNums: [1] })
  await seconds(1)
  expect(count(/Bingo ball/)).toBe(0)
  await tap('x1')
  await sees(/Bingo ball/)
})

test('a draw that marks no number is over once its ball is paid', async () => {
  await play('veteran')
  await open(324)
  await tap('x1')
  await seconds(3)
  spoil(DRAW, 'lost')
  await tap('x1')
  charge(player, rewards([BINGO_BALL, 1]))
  player.send(STATE, { ...heard(STATE).at(-1)!, drawNums: [] })
  await sees(/Bingo ball/)
  await tap('x1')
  expect(asked(DRAW)).toHaveLength(3)
})

test('the late answer to a draw is not taken for that to a box', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, BINGO_BALL, 200) })
  await open(324)
  while (!heard(STATE).at(-1)?.lineCount) await tap('x10')
  slow(3)
  await tap('x1')
  await seconds(2)
  await tap(nth('chest', 0))
  await seconds(1)
  await tap(nth('chest', 0))
  expect(asked('Activity.MsgGetActBingoRwdReq')).toHaveLength(1)
})

test('names of winners are no markup, and nothing is bought beyond the limit', async () => {
  await play('veteran')
  await open(324)
  player.send('Activity.MsgGetActBingoBroadcastRsp', {
    list: [{ name: '<b>Al</b>', rwd: { id: 1, count: 5 } }],
  })
  player.send('Activity.MsgBuyActBingoDrawItemCountRsp', { count: 0 })
  await sees(/<b>Al<\/b> won/)
  changeRole(player, { gold: 10 })
  await tap('x10')
  await tap('Buy')
  await told('Purchase limit reached')
  await seesNo('ndLine')
  expect(asked('Activity.MsgBuyActBingoDrawItemReq')).toEqual([{ num: -1 }])
})

test('a draw whose answer is lost is paid once and the next is taken; the end closes the page', async () => {
  await play('veteran')
  await open(324)
  const balls = held(BINGO_BALL)
  spoil(DRAW, 'unanswered')
  await tap('x1')
  await tap('x1')
  await reconnect()
  expect(balls - held(BINGO_BALL)).toBe(1)
  await tap('x1')
  await sees(inside('btnBuy', String(balls - 2)))
  await skip(14 * DAY)
  await seconds(1)
  expect(views()).not.toContain('common_actlist_base')
})
