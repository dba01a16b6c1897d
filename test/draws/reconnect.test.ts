import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { reward } from '../../sandbox/features/item/goods'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { held } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  forget,
  gains,
  inside,
  open,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  tap,
  told,
  until,
} from '../play'
import { takeRewards } from './draws'

const TWISTED = 'Activity.MsgActDrawCardSuperReq'
const SENIOR = 'Activity.MsgSeniorDrawReq'

test.each([
  ['the golden egg', 'Activity.MsgOpenGoldenEggReq', 191, ['Hit 1'], 8380, 1],
  ['a hammer', 'Activity.MsgBuyGoldenHarmmerReq', 191, ['hammers', 'Buy'], DIAMONDS, 50],
  ['the twisted egg', TWISTED, 339, ['Draw 1'], DIAMONDS, 100],
  ['a change of egg', TWISTED, 339, ['Change'], DIAMONDS, 20],
  ['the beast draw', 'Activity.MegDrawCardBeastReq', 284, ['Draw 1'], DIAMONDS, 120],
  ['the hatchery', 'Activity.MsgDrawCardReq', 'common_hatch_sys', ['Draw 1'], DIAMONDS, 80],
] as const)('%s is paid once when its answer is lost', async (_, request, page, taps, currency, price) => {
  await play('veteran')
  await (typeof page === 'number' ? open(page) : show(page))
  const before = held(currency)
  spoil(request, 'unanswered')
  for (const button of taps) await tap(button)
  await reconnect()
  await seconds(1)
  expect(before - held(currency)).toBe(price)

  forget()
  for (const button of taps) await tap(button)
  expect(asked(request)).toHaveLength(1)
})

test('a twisted egg that is opening goes on, and is not drawn again', async () => {
  await play('veteran')
  await open(339)
  await tap('Draw 1')
  forget()
  await reconnect()
  await takeRewards()
  expect(asked(TWISTED)).toEqual([{ type: 0 }])
})

test('gains are told again after a lost draw', async () => {
  await play('veteran')
  await open(339)
  spoil(TWISTED, 'lost')
  await tap('Draw 1')
  await reconnect()
  reward(player, rewards([2, 5]))
  await sees(gains)
})

test('after lost answers the grand capsule shows what the next draw really costs', async () => {
  await play('veteran')
  await open(37, { type: 2 })
  await sees(inside('btnOne', /Free/))
  for (const left of ['12/1', '11/1']) {
    spoil(SENIOR, 'unanswered')
    await tap('Draw 1')
    await reconnect()
    await told(/^No answer came/)
    await sees(inside('btnOne', left))
  }
  await tap('Draw 10')
  await sees('Spent', 'X10')
  await until('Rewards!')
})

test('after a lost re-roll the super egg shows the new prize and price', async () => {
  await play('veteran')
  await open(176)
  await sees('Umbrelle', inside('btnUpdate', '20'))
  spoil('Activity.MsgRefreshBitRwdReq', 'unanswered')
  await tap('Re-roll')
  await reconnect()
  await sees(inside('btnUpdate', '40'))
  await seesNo('Umbrelle')
})

test('the hatchery counts a draw whose answer was lost', async () => {
  await play('veteran')
  await show('common_hatch_sys')
  dice.load(0.99)
  spoil('Activity.MsgDrawCardReq', 'unanswered')
  await tap('Draw 1')
  await reconnect()
  await sees(/guaranteed within 99/)
})

test.each([
  ['the golden egg', 191, 'Hit 1', 'Activity.MsgOpenGoldenEggReq'],
  ['the park', 188, 'Run 1', 'Activity.MsgRushPassReq'],
  ['the cat', 275, 'Try your luck', 'Activity.MsgGetFortuneDiamondsReq'],
  ['the bargain’s wheel', 337, 'btnSpin', 'Activity.MsgActGroupBuyingSuperReq'],
  ['the hatchery', 'common_hatch_sys', 'Draw 1', 'Activity.MsgDrawCardReq'],
] as const)('who leaves %s too soon is shown what was won', async (_, way, button, request) => {
  await play('veteran')
  for (const when of ['before the answer', 'while it is shown']) {
    await (typeof way === 'number' ? open(way) : show(way))
    if (way === 337) {
      await tap('Buy')
      await seconds(1)
    }
    if (when === 'before the answer') spoil(request, 'late')
    await tap(button)
    await seconds(0.3)
    await closeAll()
    if (when === 'before the answer') await answer()
    await until('common_reward_sys')
    await closeAll()
    await seconds(2)
    await seesNo('common_reward_sys')
  }
})

test.each([
  ['is lost with the line', () => reconnect()],
  ['never comes', () => seconds(25)],
])('who has left the egg is told so when the answer %s', async (_, wait) => {
  await play('veteran')
  await open(191)
  spoil('Activity.MsgOpenGoldenEggReq', 'unanswered')
  await tap('Hit 1')
  await closeAll()
  await wait()
  await told(/^No answer came/)
})
