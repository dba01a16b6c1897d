import { expect, test } from 'vitest'
import { HOUR } from '../../sandbox/clock'
import { reward } from '../../sandbox/features/item/goods'
import { rewards } from '../../sandbox/rewards'
import { stepsBetween } from '../../src/view/draws/twisted_egg/twisted_egg'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  count,
  forget,
  gains,
  inside,
  nodeOf,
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
  until,
  views,
} from '../play'

const ASK = 'Activity.MsgActDrawCardSuperReq'

const eggInFront = () => 1 + [0, 1, 2].findIndex((egg) => nodeOf(`egg${egg}`).scaleX === 1)
const serversEgg = () => zqx.NewStore.getData('ActDrawCardSuper').num

async function arrive() {
  await play('veteran')
  await open(339)
  forget()
}

test.each([
  [2, 0, 7],
  [2, 1, 8],
  [1, 1, 6],
])('from egg %i to egg %i the carousel takes %i steps', (from, to, steps) => {
  expect(stepsBetween(from, to)).toBe(steps)
})

test('the egg is changed and drawn; the gain is told only with the rewards', async () => {
  await arrive()
  await sees(/Next egg in 0[12]:/)
  await picture('the carousel')
  await tap('Change')
  await tap('Change')
  await tap('Draw 1')
  await seconds(4.2)
  expect(eggInFront()).toBe(serversEgg())
  expect(eggInFront()).not.toBe(1)

  await tap('Draw 10')
  await seconds(0.2)
  await picture('opening', 0)
  expect(count(gains)).toBe(0)
  await until(gains)
  await until('Rewards!')
  expect(asked(ASK)).toEqual([{ type: 3 }, { type: 2 }])
  await seconds(8)
  await tapOutside()

  await tap('Ranking')
  await sees(inside('own', '920'), inside('own', '9'))
  await tap(cell('places', 0))
  expect(asked('OtherPeople.MsgOtherPeopleDataReq')).toEqual([])
  await tap('ndCloseBtn')
  await tap('Prizes')
  await sees('Grovestag')
  await tap('Blue egg')
  await sees('Lakeshell')
  await seesNo('Grovestag')
  await picture('the blue egg’s prizes')
})

test('when its time is up the next egg comes by itself', async () => {
  await arrive()
  await skip(2 * HOUR + 1)
  await seconds(5)
  expect([eggInFront(), serversEgg()]).toEqual([2, 2])
})

test('no egg is sold before it is known which one is in front', async () => {
  await arrive()
  await tap('Change')
  await seconds(5)
  spoil(ASK, 'refused')
  await relogin()
  spoil(ASK, 'late')
  await open(339)
  await sees('Prizes')
  await seesNo('Draw 10', 'Change')
  await answer()
  await sees('Draw 10', 'Change')
  expect([eggInFront(), serversEgg()]).toEqual([3, 3])
})

test('gains are told again after a refused draw, and after the page has closed in mid-run', async () => {
  await arrive()
  spoil(ASK, 'refused')
  await tap('Draw 1')
  reward(player, rewards([2, 5]))
  await sees(gains)
  await until(() => !count(gains))

  await tap('Draw 1')
  await tap('btnBack')
  await sees(gains)
  await seconds(3)
  expect(views()).not.toContain('common_reward_sys')
})
