import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { changeRole } from '../../sandbox/features/role/role'
import { digitsOf, Reel } from '../../src/view/wheels/fortune_cat/reel'
import { held, lit, playBeginner, tapButton, topUp, turnTo } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  gains,
  inside,
  onlyAsked,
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

const TRY = 'Activity.MsgGetFortuneDiamondsReq'
const MINT = 6038

const reels = (places: number) =>
  Array.from({ length: places }, (_, at) => textOf(inside(`reel${places - 1 - at}`, 'digit1'))).join('')

async function tryLuck() {
  await tap('Try your luck')
  await seconds(7)
}

test('the reels roll to the amount won, and the last try needs a top-up', async () => {
  await play('veteran')
  await tapButton('Draws')
  await turnTo('Fortune cat')
  await sees('Free', 'Tries left: 4')
  await picture('the cat')
  await tryLuck()
  await tryLuck()

  const [diamonds, mint] = [held(1), held(MINT)]
  await sees(inside('ndPrice', '300'), inside('ndItem', '5'))
  await picture('a try with an item')
  dice.load(0.5)
  await tap('Try your luck')
  await seconds(1.5)
  await picture('rolling', 0)
  await tap('Try your luck')
  await seconds(5)
  expect(asked(TRY)).toHaveLength(3)
  expect([reels(3), held(1) - diamonds, mint - held(MINT)]).toEqual(['594', 594 - 300, 5])
  await picture('won')

  expect(lit('_getFortuneCatRedPoint')).toBe(false)
  await tap('Try your luck')
  await told('You don’t qualify for this yet')
  await topUp(300)
  expect(lit('_getFortuneCatRedPoint')).toBe(true)
  await tryLuck()
  changeRole(player, { vip: 2 })
  await sees('Tries left: 0', '2888')
  await tap('Try your luck')
  await told('No attempts left')
  expect(lit('_getFortuneCatRedPoint')).toBe(false)
})

test('who taps on through the free tries buys no other', async () => {
  await play('veteran')
  await open(275)
  const mint = held(MINT)
  await tap('Try your luck', { times: 20, apart: 0.7 })
  expect(held(MINT)).toBe(mint)
})

test('a refused try can be made again, a late one is shown, and the third needs a VIP level', async () => {
  await playBeginner()
  changeRole(player, { gold: 500 })
  await open(275)
  spoil(TRY, 'refused')
  await tap('Try your luck')
  spoil(TRY, 'late')
  await tap('Try your luck')
  await tap('Try your luck')
  expect(asked(TRY)).toHaveLength(2)
  player.refuse()
  await answer()
  await sees(gains)
  await tryLuck()
  await tap('Try your luck')
  await told('Raise your VIP level to go beyond 2 tries')
})

test('an amount of eight digits ends on seven nines, and counts as a try without a new state', async () => {
  await play('veteran')
  await open(275)
  spoil(TRY, 'lost')
  await tap('Try your luck')
  player.send('Activity.MsgGetFortuneDiamondsRsp', { diamonds: 12_345_678 })
  await seconds(11)
  expect(reels(7)).toBe('9999999')
  await sees('Tries left: 3')
})

test.each([1 / 120, 1 / 30, 0.4, 3])('with frames of %f s a reel stops on its digit', (frame) => {
  for (const [place, digit] of digitsOf(7_050_391).entries()) {
    const reel = new Reel(place, digit)
    for (let frames = 0; frames < 1000 && !reel.stopped; frames++) reel.roll(frame)
    expect(reel.strips.filter(({ y }) => y === 0)).toEqual([{ y: 0, digit: [1, 9, 3, 0, 5, 0, 7][place] }])
  }
})

test('a try whose state comes before its win counts once', async () => {
  await playBeginner()
  changeRole(player, { gold: 500 })
  await open(275)
  spoil(TRY, 'lost')
  await tap('Try your luck')
  player.send('Activity.MsgGetFortuneCatMainDataRsq', { pos: 2, rechargeDiamons: 0 })
  player.send('Activity.MsgGetFortuneDiamondsRsp', { diamonds: 77 })
  await seconds(7)
  await sees('Tries left: 3')
})

test('a try that is answered to a new window counts once', async () => {
  await playBeginner()
  await open(275)
  onlyAsked('Activity.MsgGetFortuneCatMainDataRsq')
  spoil(TRY, 'late')
  await tap('Try your luck')
  await closeAll()
  await open(275)
  await answer()
  await seconds(7)
  await sees('Tries left: 3')
})

test('who leaves and comes back before the answer is told what the try has cost', async () => {
  await play('veteran')
  await open(275)
  await tryLuck()
  await tryLuck()
  slow(3)
  await tap('Try your luck')
  await closeAll()
  await open(275)
  await sees('Spent', 'X5')
  await sees('Tries left: 1')
})
