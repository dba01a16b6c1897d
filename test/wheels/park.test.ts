import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { marquee } from '../../src/view/wheels/park/park'
import { held, lit, row, tapButton, turnTo } from '../activity/events'
import {
  asked,
  closeAll,
  count,
  inside,
  open,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  told,
  until,
} from '../play'

const TICKET = 8082
const RUN = 'Activity.MsgRushPassReq'
const spent = (what: string) => inside('main_consume_tips', what)

async function takeRewards() {
  await until(/^(Rewards!|A new friend!)$/, 10)
  await seconds(1.2)
  await tapOutside()
}

test('tickets are bought, the glowing prize leads a floor up, and the climb is rewarded', async () => {
  await play('veteran')
  await tapButton('Draws')
  await turnTo('Park')
  await tap('Run 10')
  await told('Not enough Park ticket')
  await tap('tickets')
  await tap('Buy')
  await sees(inside('tickets', '4'))
  await seconds(3)
  await picture('the tower')

  dice.load(0)
  await tap('Run 1')
  await tap('Run 1')
  await tap('Rewards')
  await seconds(1)
  await picture('the light runs', 0)
  expect(count('ndLight')).toBe(1)
  await takeRewards()
  expect(asked(RUN)).toEqual([{ type: 1, autoBuy: false }])
  expect([held(TICKET), lit('getTovanixParkRedPoint')]).toEqual([3, true])
  await picture('the second floor')

  await tap('Rewards')
  await sees(inside(row(1), '( 1 / 3 )'))
  await picture('climbing rewards')
  await tap('Claim')
  await sees(inside(row(0), 'Claimed'))
  expect(lit('getTovanixParkRedPoint')).toBe(false)
})

test('auto-buy pays for missing tickets; the top floor has no run of ten, and leads back to the first', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, 1, 1000) })
  await open(188)
  await tap('autoBuy')
  await sees(inside('btnOne', '1'), inside('btnTen', '3'), inside('btnTen', '350'))
  await picture('the price with what is bought')
  const diamonds = held(1)
  dice.load(0)
  await tap('Run 10')
  await sees(spent('Park ticket'), spent('X3'))
  await takeRewards()
  expect([diamonds - held(1), held(TICKET)]).toEqual([7 * 50, 0])
  for (const floor of [2, 3, 4, 5]) {
    expect(count('Run 10')).toBe(floor < 5 ? 1 : 0)
    dice.load(0)
    await tap('Run 1')
    await takeRewards()
  }
  await sees('Run 10')
})

test('who has tickets needs no diamonds to spend them, also with auto-buy', async () => {
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { gold: 0 }) })
  await open(188)
  await tap('autoBuy')
  await tap('Run 1')
  await sees(spent('X1'))
  await takeRewards()
  expect(held(TICKET)).toBe(2)
})

test('a run that is refused, fails or wins something unknown leaves the park free', async () => {
  await play('veteran')
  await open(188)
  const run = { isPassed: 0, curItemNum: 3, showRewardId: 0, totalPassNum: 0, rwdStatus: [] }
  spoil(RUN, 'refused')
  await tap('Run 1')
  spoil(RUN, 'lost')
  await tap('Run 1')
  player.send('Activity.MsgRushPassRsp', { ...run, result: false, rwdList: [] })
  await seconds(0.5)
  expect(count('Spent')).toBe(0)
  await seesNo('Rewards!')

  spoil(RUN, 'lost')
  await tap('Run 1')
  player.send('Activity.MsgRushPassRsp', { ...run, result: true, rwdList: [{ id: 6061, count: 1 }] })
  await seconds(1.5)
  await tapOutside()
  await tap('Run 1')
  expect(asked(RUN)).toHaveLength(4)
})

test('who leaves as soon as the prize is shown isn’t shown it again', async () => {
  await play('veteran')
  await open(188)
  await tap('Run 1')
  await until('common_reward_sys', 10)
  await closeAll()
  await seconds(2)
  await seesNo('common_reward_sys')
})

test('on eight cells the light takes 8, 56 and 20 steps to the third', () => {
  const steps = marquee(8, 3)
  expect(steps).toHaveLength(84)
  expect(steps.slice(-4).map(({ cell }) => cell)).toEqual([1, 2, 3, 3])
  expect([0, 4, 8, 64, 74].map((at) => Math.round(1000 * steps[at]!.after))).toEqual([100, 75, 50, 50, 100])
})

test('a run whose new floor comes before its prize leads up once', async () => {
  await play('veteran')
  await open(188)
  spoil(RUN, 'lost')
  await tap('Run 1')
  const state = { curItemNum: 3, totalPassNum: 1, rwdStatus: [] }
  player.send('Activity.MsgTovanixParkInfoRsp', { curPass: 4, ...state })
  const rwdList = [{ id: 6061, count: 1 }]
  player.send('Activity.MsgRushPassRsp', { result: true, isPassed: 1, showRewardId: 0, rwdList, ...state })
  await takeRewards()
  await sees('Run 10')
})
