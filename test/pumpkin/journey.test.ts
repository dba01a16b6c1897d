import { describe, expect, test, vi } from 'vitest'
import { CANDLE, CANDY } from '../../sandbox/features/pumpkin/treats'
import type { Activity } from '../../src/protocol'
import { held, lit, playBeginner, tapButton, turnTo } from '../activity/events'
import {
  answer,
  asked,
  bare,
  closeAll,
  count,
  gains,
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
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'

/** Counts only those that lie face down. */
const card = (place: number) => nth(inside('cards', 'ndBack'), place - 1)
const faceUp = () => count(inside('cards', 'ndPrize'))

async function choose() {
  await tap('btnChoose')
  await tap('Choose')
  await told('Choose your grand prize first')
  await tap(nth(inside('offer', 'spItem'), 1))
  await picture('the choice')
  await tap('Choose')
  await seesNo('btnChoose')
  await seconds(2)
}

async function playTo(way: number) {
  await play('veteran')
  await open(way)
  await choose()
}

describe.each([
  {
    way: 179,
    tab: 'Pumpkins',
    turn: 'Activity.MsgFlopCardReq',
    info: 'Activity.MsgMonkeyPumpkinInfoReq',
    choice: 'Activity.MsgSelBigPrizeReq',
    next: 'Activity.MsgNextLevelReq',
    item: CANDY,
    price: 1,
  },
  {
    way: 346,
    tab: 'Pumpkins II',
    turn: 'Activity.MsgActMonkeyPumpkin2Req',
    info: 'Activity.MsgActMonkeyPumpkin2Req',
    choice: 'Activity.MsgActMonkeyPumpkin2Req',
    next: 'Activity.MsgActMonkeyPumpkin2Req',
    item: CANDLE,
    price: 2,
  },
] as const)('way $way', ({ way, tab, turn, info, choice, next, item, price }) => {
  test('cards are turned until the big prize shows, stay turned, and the next level begins', async () => {
    await play('veteran')
    await tapButton('Draws')
    await turnTo(tab)
    await choose()
    await picture('the cards')
    await tap('Next level')
    await told('Find the grand prize to move on')
    const [before, cores] = [held(item), held(6036)]
    let turned = 0
    while (!views().some((view) => view.includes('gameOver')) && turned < 6) {
      await tap(card(1))
      await seconds(1.5)
      turned++
    }
    await picture('found')
    await tap('Stay')
    expect([before - held(item), held(6036) - cores]).toEqual([turned * price, 5])

    await closeAll()
    spoil(info, 'late')
    await open(way)
    await seconds(3)
    await seesNo('btnChoose')
    await answer()
    await seconds(1)
    expect(faceUp()).toBe(turned)
    await seesNo('Stay')
    await picture('opened again')
    const asks = asked(next).length
    spoil(next, 'late')
    await tap('Next level')
    await tap('Next level')
    expect(asked(next)).toHaveLength(asks + 1)
    await answer()
    await seconds(3)
    expect(faceUp()).toBe(0)
    await tap(card(1))
    await told('Choose your grand prize first')
  })

  test('a card whose answer is lost is paid once, and its prize told once with the new connection', async () => {
    await playTo(way)
    const before = held(item)
    const asks = asked(turn).length
    spoil(turn, 'unanswered')
    await tap(card(1), { times: 2, apart: 0.5 })
    await seconds(1)
    expect([asked(turn).length - asks, faceUp()]).toEqual([1, 0])
    await reconnect()
    await until(() => count(gains), 2)
    await seconds(3)
    expect([before - held(item), faceUp()]).toEqual([price, 1])
    await tap(card(1))
    await until(() => count(gains), 2)
    await seconds(0.2)
    expect([count(gains), faceUp()]).toEqual([1, 2])
  })

  test('the windows of a level close with their step, though its answer was lost', async () => {
    await play('veteran')
    await open(way)
    await tap('btnChoose')
    await tap(nth(inside('offer', 'spItem'), 1))
    spoil(choice, 'unanswered')
    await tap('Choose')
    await reconnect()
    await seesNo('Choose', 'btnChoose')
    await seconds(1)
    while (!views().some((view) => view.includes('gameOver'))) {
      await tap(card(1))
      await seconds(1.5)
    }
    spoil(next, 'unanswered')
    await tap('Go on')
    await reconnect()
    await seesNo('Go on')
    await sees('btnChoose')
  })

  test('without the price no card is asked for', async () => {
    await playBeginner()
    await open(way)
    await choose()
    await tap(card(1))
    await told(/Not enough Pumpkin/)
    expect(lit('getPumpkin_2_RedPoint')).toBe(false)
  })
})

test('first edition: the big prize is noticed, though the answer doesn’t repeat its card', async () => {
  bare()
  await playTo(179)
  for (let turned = 0; turned < 5 && !count('Stay'); turned++) {
    await tap(card(1))
    await seconds(1.5)
  }
  await sees('Stay')
})

/** Without its `pos` an answer to one of two cards can't be told from the other's. */
test.skipIf(process.env.BARE)(
  'first edition: an answer turns only the waiting card whose prize it names',
  async () => {
    await playTo(179)
    spoil('Activity.MsgFlopCardReq', 'lost')
    await tap(card(7))
    await tap(card(3))
    await seconds(1)
    expect(faceUp()).toBe(1)
    await reconnect()
    await tap(card(6))
    await seconds(1)
    expect(asked('Activity.MsgFlopCardReq')).toEqual([{ pos: 7 }, { pos: 3 }, { pos: 7 }])
    expect(faceUp()).toBe(2)
  },
)

test('second edition: one card at a time, a refusal frees them, and a late answer turns its own card', async () => {
  const STEP = 'Activity.MsgActMonkeyPumpkin2Req'
  const turns = () => asked(STEP).flatMap(({ type, num }) => (type === 2 ? num : []))
  await playTo(346)
  expect(lit('getPumpkin_2_RedPoint')).toBe(true)
  spoil(STEP, 'late')
  await tap(card(4))
  await tap(card(5))
  expect(turns()).toEqual([4])
  player.refuse()
  await seconds(0.5)
  spoil(STEP, 'lost')
  await tap(card(9))
  await answer()
  await seconds(1)
  expect(turns()).toEqual([4, 9])
  expect(faceUp()).toBe(1)
  await sees('2 / 22')
})

test('first edition: a card turns though the answer names it alone', async () => {
  await playTo(179)
  const { send } = player
  vi.spyOn(player, 'send').mockImplementation((name, content) => {
    const { pos, posInfoList } = content as Activity.MsgFlopCardRsp
    const own = { ...content, posInfoList: posInfoList?.filter((record) => record.pos === pos) }
    send.call(player, name, name === 'Activity.MsgFlopCardRsp' ? own : content)
  })
  await tap(card(7))
  await seconds(1.5)
  expect(faceUp()).toBe(1)
})
