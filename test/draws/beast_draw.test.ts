import { expect, test } from 'vitest'
import { changeRole } from '../../sandbox/features/role/role'
import { held, lit, playBeginner } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  forget,
  gains,
  inside,
  nth,
  open,
  picture,
  play,
  player,
  seconds,
  sees,
  spoil,
  tap,
  told,
} from '../play'

const DRAW = 'Activity.MegDrawCardBeastReq'
const box = (at: number) => nth('chest', at)

test('draws open a box, which is claimed once, and the own place rises', async () => {
  await play('veteran')
  await open(284)
  await sees('Umbrelle', 'My points: 0', 'My rank: 0')
  await tap(box(0))
  await sees('Inside this chest', 'Stardust')
  await tap('ndCloseBtn')
  await tap('Prizes')
  await sees('Amber stand-in')
  await tap('ndCloseBtn')

  forget()
  await tap('Draw 10')
  await sees(gains, 'My points: 500')
  await tap('Draw 1')
  await sees('My rank: 9')
  expect(asked('RankList.MsgGetRankListReq')).toEqual([{ type: 141 }])
  expect(lit('getlimitTimeGodBeastRedPoint')).toBe(true)
  await seconds(6)
  await picture('a box is ready')

  const stardust = held(6034)
  await tap(box(0))
  await tap(box(0))
  await told('That one’s already yours')
  expect(held(6034) - stardust).toBe(30)
  expect(lit('getlimitTimeGodBeastRedPoint')).toBe(false)

  await tap('Draw 10')
  await sees('My rank: 8', inside('own', 'Points: 1050'))
})

test('a button rests for a second, and too few diamonds send nothing', async () => {
  await playBeginner()
  changeRole(player, { gold: 500 })
  await open(284)
  await tap('Draw 10')
  await told('Not enough diamonds')
  await tap('Draw 1', { times: 2, apart: 0.9 })
  expect(asked(DRAW)).toEqual([{ type: 1 }])
})

test('who leaves before the answer is shown what was drawn', async () => {
  await play('veteran')
  await open(284)
  spoil(DRAW, 'late')
  await tap('Draw 1')
  await tap('Draw 10')
  await told('Not so fast')
  await closeAll()
  await answer()
  await sees('common_reward_sys')
})
