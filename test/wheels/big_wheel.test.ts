import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { give, reward } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { rewards } from '../../sandbox/rewards'
import { held, holdRewards, tapButton } from '../activity/events'
import {
  answer,
  asked,
  cell,
  count,
  entries,
  gains,
  heard,
  inside,
  open,
  picture,
  play,
  player,
  relogin,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'

const DRAW = 'Activity.MsgCrossWheelDrawReq'
const CASH = 'Activity.MsgCrossWheelCashReq'
const POINTS = 22
const WON = 'You’ve won!'

const spent = (what: string) => inside('main_consume_tips', what)

function update(rwdList: number[], roleName = 'Ada') {
  const msgList = [{ servId: 7, roleName, reward: { id: 8809, count: 640 } }]
  player.send('Activity.MsgCrossWheelUpdate', { returnEnd: 0, goldPool: 5, msgList, cashList: [], rwdList })
}

test('draws with and without the skip enter the ranking, and their points buy goods', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, 1, 1000) })
  await tapButton('Prize wheel')
  await sees('12800')
  await picture('the wheel')
  await tap('10%')
  await sees('Jackpot')
  await picture('a share is explained')

  dice.load(0.99)
  await tap('Draw 1')
  await tap('Ranking')
  await tap('Draw 10')
  expect(count(gains)).toBe(0)
  await until(WON, 4)
  await sees(inside('prizes', 'x120'))
  await sees(gains)
  await seconds(5)
  await picture('one prize')
  await tapOutside()
  expect(asked('RankList.MsgGetRankListReq')).not.toContainEqual({ type: 136 })

  await tap('skip')
  dice.load(0, 0.56)
  await tap('Draw 10')
  expect(entries('prizes')).toBe(10)
  await seconds(9)
  await picture('ten prizes')
  await tapOutside()
  await sees(/Vera hit the Jackpot: 1300 diamonds/, 'returnTime')
  await picture('the bonus runs')
  expect(asked(DRAW)).toEqual([{ type: 1 }, { type: 2 }])

  await tap('Ranking')
  await sees(inside('own', 'No. 9'), inside('own', '1000'))
  await picture('the ranking')

  await tap('Shop')
  const points = held(POINTS)
  await tap(inside(cell('wares', 2), 'Trade'))
  await sees(inside(cell('wares', 2), 'Left: 0'))
  expect(points - held(POINTS)).toBe(80)
  await picture('the shop')
  await tap(inside(cell('wares', 4), 'Trade'))
  await told('Not enough wheel points')
  give(player, POINTS, 100)
  await tap(inside(cell('wares', 2), 'btnGet'))
  await told('You’ve bought all of these')
})

test.each([
  ['a refusal', async () => player.refuse()],
  ['closing in mid-run', () => answer().then(() => tap('btnBack'))],
])('gains show again after %s', async (_, mishap) => {
  await play('veteran')
  await open(277)
  spoil(DRAW, 'late')
  await tap('Draw 1')
  await mishap()
  await seconds(0.3)
  reward(player, rewards([6061, 1]))
  await sees(inside('main_reward_tips', /chest/))
  await seesNo(WON)
})

test('only an update with keys ends a draw, and the next one does not change its prizes', async () => {
  await play('veteran')
  await open(277)
  await tap('skip')
  spoil(DRAW, 'lost')
  await tap('Draw 1')
  update([], '<b>Ada</b>')
  await sees(/\[S7\] <b>Ada<\/b> hit the Jackpot: 640/)
  await tap('Draw 1')
  expect(asked(DRAW)).toHaveLength(1)

  await tap('skip')
  update([20])
  update([])
  await until(inside('prizes', 'x120'), 4)
  await tapOutside()
  update([99, 13])
  await seconds(0.2)
  expect(views()).toContain('bigTurntable_reward_pop')
})

test('a result that finds another tab open is shown at once, and a refused purchase is never announced', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, POINTS, 100) })
  await open(277)
  spoil(DRAW, 'late')
  await tap('Draw 1')
  await tap('Shop')
  spoil(CASH, 'refused')
  await tap(inside(cell('wares', 0), 'Trade'))
  await answer()
  await sees(WON)
  expect(count(spent('Wheel points'))).toBe(0)
  await seconds(5)
  await tapOutside()
  await tap(inside(cell('wares', 0), 'Trade'))
  await sees(spent('Wheel points'))
  await tap('Wheel')
  await sees('Draw 1')
})

test('a low level can’t draw, and the view closes with the event', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 11 }) })
  await open(277)
  await tap('Draw 10')
  await told('Unlocks at level 12')
  await skip(6.5 * DAY - 50)
  await sees(/00:00:4\d/)
  await until(() => !views().includes('bigTurntable_sys'), 60)
})

test('a ware whose stock never falls is bought once its points are paid', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, POINTS, 100) })
  await open(277)
  await tap('Shop')
  spoil(CASH, 'lost')
  await tap(inside(cell('wares', 0), 'Trade'))
  changeRole(player, { wheelpoint: roleOf(player).wheelpoint! - 20 })
  player.send('Activity.MsgCrossWheelUpdate', heard('Activity.MsgCrossWheelUpdate').at(-1)!)
  await sees('Spent')
  await tap(inside(cell('wares', 1), 'Trade'))
  expect(asked(CASH)).toHaveLength(2)
})

test('a win is told with the server of the one who won', async () => {
  await play('nobody', { prepare: (trainer) => makeVeteran(trainer, 'Vera') })
  await open(277)
  dice.load(0)
  await tap('Draw 1')
  await sees(WON)
  await tapOutside()
  await sees(/^\[S21\] Vera /)
})

test('nothing is drawn before the prices have come', async () => {
  await play('veteran')
  const release = holdRewards()
  await relogin()
  await open(277)
  await sees('12800')
  await seesNo('Free')
  release()
  await sees(inside('btnOne', '100'))
})
