import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { changeRole } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { barLength, packs, savingOf } from '../../src/view/wheels/super_group/packs'
import { held, lit, playBeginner, tapButton, turnTo } from '../activity/events'
import {
  another,
  asked,
  closeAll,
  count,
  forget,
  gains,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  seconds,
  sees,
  slow,
  spoil,
  tap,
  textOf,
  told,
} from '../play'

const REQUEST = 'Activity.MsgActGroupBuyingSuperReq'

test('a purchase reaches the next discount, and its spin ends on the sector won', async () => {
  await play('veteran')
  await tapButton('Events')
  await turnTo('Big bargain')
  await sees('Sold so far: 49', '20% off')
  expect(textOf('txtSaving')).toBe('10')
  await picture('the bargains')
  await tap('Spin')
  await told('None left for now')

  const diamonds = held(1)
  await tap('Buy')
  await sees('Sold so far: 50', '(2/3)', 'Spins: 1')
  expect([textOf('txtSaving'), diamonds - held(1), count('ndReached')]).toEqual(['20', 80, 2])

  await tap('Deluxe')
  await seconds(4)
  dice.load(0.3)
  await tap('Spin')
  await tap('Spin')
  expect(count(gains)).toBe(0)
  await sees(gains)
  expect(['spPointer', 'spMarker'].map((part) => nodeOf(part).rotation % 360)).toEqual([90, 90])
  await sees('Sold so far: 199', 'manyGoods')
  await seconds(3)
  await picture('after the spin')
})

test('who has left before the wheel stood still can spin it again', async () => {
  await play('veteran')
  await tapButton('Events')
  await turnTo('Big bargain')
  await tap('Buy')
  await sees('Spins: 1')
  await tap('Buy')
  await sees('Spins: 2')
  slow(2)
  await tap('Spin')
  await closeAll()
  await seconds(4)
  slow(0)
  await closeAll()
  await tapButton('Events')
  await turnTo('Big bargain')
  await tap('Spin')
  await sees('Spins: 0')
})

test('what others buy brings the price down, and ends no purchase of one’s own', async () => {
  await play('veteran')
  const { ask } = another('Mila', makeVeteran)
  const { key } = packs()[0]!.cfg
  await open(337)
  await sees('Sold so far: 49')
  ask(REQUEST, { key })
  await sees('Sold so far: 50', '(3/3)', 'Spins: 0')
  expect([textOf('txtSaving'), count('ndReached')]).toEqual(['20', 2])

  slow(2)
  ask(REQUEST, { key })
  await seconds(1)
  const diamonds = held(1)
  await tap('Buy')
  await sees('Sold so far: 51', '(3/3)')
  await tap('Buy')
  await sees('Sold so far: 52', '(2/3)', 'Spins: 1')
  expect([asked(REQUEST), diamonds - held(1)]).toEqual([[{ key }], 80])
})

test('a pack that the server doesn’t list, since nobody has bought it, can be bought', async () => {
  await play('veteran')
  await open(337)
  player.send('Activity.MsgActGroupBuyingSuperDataRsp', { drawCount: 0, packList: [] })
  await sees('Sold so far: 0', '(3/3)')
  await tap('Buy')
  await sees('(2/3)')
})

test('a spin is asked for once, and again after a refusal', async () => {
  await play('veteran')
  await open(337)
  await tap('Growth')
  await tap('Buy')
  await tap('Buy')
  await tap('Buy')
  await told('None left for now')
  forget()
  spoil(REQUEST, 'lost')
  await tap('Spin')
  await tap('Spin')
  expect(asked(REQUEST)).toEqual([{ key: -1 }])
  player.refuse()
  await tap('Spin')
  await sees('Spins: 1')
})

test('the red points follow the diamonds and the spins', async () => {
  await playBeginner()
  changeRole(player, { gold: 99 })
  await open(337)
  await tap('Buy')
  await told('Not enough diamonds')
  expect(lit('getSuperGroupRedPoint')).toBe(false)
  changeRole(player, { gold: 100 })
  await sees(inside('packs', 'ndDot'))
  expect(lit('getSuperGroupRedPoint')).toBe(true)
  await tap('Buy')
  expect([count(inside('packs', 'ndDot')), lit('getSuperGroupRedPoint')]).toEqual([0, true])
})

test.each([
  [0, 0, 0],
  [10, 25, 30],
  [60, 201, 60],
  [500, 460, 150],
  [600, 460, 150],
])('%i purchases fill %i of the bar and save %i of 300', (bought, length, saving) => {
  const steps = [10, 50, 100, 200, 500].map((downValue, at) => ({ downValue, upValue: 9000 - 1000 * at }))
  expect([barLength(steps, bought), savingOf(steps, bought, 300)]).toEqual([length, saving])
})
