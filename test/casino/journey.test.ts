import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { CARDS } from '../../sandbox/features/casino/blackjack'
import { changeRole } from '../../sandbox/features/role/role'
import { held, tapButton } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  heard,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  texts,
  told,
  until,
  views,
} from '../play'

const HOME_COINS = 8
const [START, HIT, STAND] = [
  'Casino.MsgStartGambleReq',
  'Casino.MsgPlayGetPokerReq',
  'Casino.MsgBankerGetPokerReq',
] as const

/** The player's two cards, the banker's two, and what is drawn after them. */
function stack(...cards: number[]) {
  const rest = [...CARDS]
  dice.load(
    ...cards.map((card) => {
      const roll = (rest.indexOf(card) + 0.5) / rest.length
      rest.splice(rest.indexOf(card), 1)
      return roll
    }),
  )
}

async function start(...cards: number[]) {
  await tap('Start')
  await sees('OK')
  stack(...cards)
  await tap('OK')
}

async function sitDown() {
  await play('veteran')
  await open(252)
}

test('a trainer who has just found the table can play there', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 20 }) })
  await tapButton('Card table')
  await start(5, 19, 10, 15)
  await sees('Your turn')
})

test('a hand is won and one is bust; coins and goals follow, and leaving asks first', async () => {
  await play('veteran')
  await tapButton('Card table')
  await sees('Play hands (0 / 5)', 'Stake: 50')
  await picture('the table')
  await tap('Master')
  await tap('Start')
  await told('You need 3000 home coins to sit at this table')
  await tap('Expert')
  const coins = held(HOME_COINS)

  await start(5, 19, 10, 15, 26, 31)
  await picture('the shuffle')
  await sees('Your turn', '48 left')
  await tap('Novice')
  await tap('Pet')
  await told('You can’t change pets during a hand')
  await tap('Hit')
  await sees(inside('player', '21'), '47 left', 'Stake: 200')
  await seconds(1)
  await picture('twenty-one')
  await tap('Stand')
  await sees('You win!', inside('banker', '17'), 'Win hands (1 / 3)', 'Reach 21 (Done)')
  await picture('won')
  await tap('Continue')
  expect(held(HOME_COINS) - coins).toBe(200)

  await start(11, 12, 2, 3, 13)
  await tap('Hit')
  await sees('The dealer wins', 'Home coins', 'Play hands (2 / 5)')
  await picture('bust')
  await tap('Continue')
  expect(held(HOME_COINS)).toBe(coins)

  await tap('btnLeave')
  await picture('leaving')
  await tap('OK')
  expect(views()).not.toContain('common_uibase_sys')
})

async function earnBothBoxes() {
  await sitDown()
  for (const third of [13, 7]) {
    await start(11, 12, 2, 3, third)
    await tap('Hit')
    await tap('Continue')
  }
}

test('the consolation box comes before the lucky one, and then a new game', async () => {
  await earnBothBoxes()
  await tap('btnBox')
  expect(asked('Casino.MsgGetLoserRewardReq')).toEqual([])
  for (const box of ['Consolation chest', 'Lucky chest']) {
    await seconds(1)
    await picture('a box')
    await tap('btnBox')
    await sees(box)
    await tap('Continue')
  }
  await sees('Start')
})

test('at midnight the goals begin anew, and the chests that were won can still be opened', async () => {
  await earnBothBoxes()
  await skip(DAY)
  await sees('Play hands (0 / 5)')
  for (const box of ['Consolation chest', 'Lucky chest']) {
    await seconds(1)
    await tap('btnBox')
    await sees(box)
    await tap('Continue')
  }
})

test.each([
  ['no chest', 10, ['Lucky chest']],
  ['another', 7, ['Lucky chest', 'Lucky chest']],
])('yesterday’s lucky chest waits for a hand that wins %s', async (_, third, lucky) => {
  await earnBothBoxes()
  await closeAll()
  await skip(DAY)
  await open(252)
  await start(11, 12, 2, 3, third)
  await tap('Hit')
  await tap('Continue')
  for (const box of ['Consolation chest', ...lucky]) {
    await seconds(1)
    await tap('btnBox')
    await sees(box)
    await tap('Continue')
  }
  const cards = heard('Casino.MsgLuckyCardRsp').at(-1)!.luckyCardData
  expect(cards.every(({ status }) => status)).toBe(third === 7)
  await sees('Start')
})

test('with a pet at the table nobody asks; five cards end the hitting', async () => {
  await sitDown()
  await tap('Pet')
  await tap('Chirrup')
  await tap('Join team')
  await tap('btnBack')
  await tap('btnBack')
  await seesNo('ndNoPet')
  stack(2, 3, 10, 9, 15, 16, 4)
  await tap('Start')
  for (const total of ['7', '10', '14']) {
    await tap('Hit')
    await until(() => texts('total').includes(total))
    await seconds(1)
  }
  await sees('Five cards!')
  await seesNo('Hit')
  await picture('five cards')
  await tap('Stand')
  await sees('You win!', '105', inside('banker', '19'))
})

test('on a slow line the table waits for each answer, and stand waits for a hit', async () => {
  await sitDown()
  spoil(START, 'late')
  await start(2, 3, 10, 9, 4)
  await seconds(8)
  await seesNo('Hit')
  await answer()
  spoil(HIT, 'late')
  await tap('Hit', { times: 2 })
  await tap('Stand')
  await seesNo('Hit', 'Stand')
  expect([asked(HIT).length, asked(STAND).length]).toEqual([1, 0])
  spoil(STAND, 'late')
  await answer()
  await seconds(5)
  expect([asked(HIT).length, asked(STAND).length]).toEqual([1, 1])
  await seesNo('Continue')
  await answer()
  await sees('The dealer wins')
})

test('"Stand" counts while the last card is still flying, and is sent once that lies there', async () => {
  await sitDown()
  await start(2, 3, 10, 9, 16)
  await sees('Hit')
  spoil(HIT, 'late')
  await tap('Hit')
  await answer()
  await tap('Stand', { force: true })
  await seesNo('Stand')
  await sees('Continue')
  expect([asked(HIT).length, asked(STAND).length]).toEqual([1, 1])
})

test('an error gives the table back, and an answer that still comes is played', async () => {
  await sitDown()
  spoil(START, 'late')
  await start(10, 11, 9, 8)
  player.refuse()
  await sees('Start')
  await answer()
  await sees('Your turn')
  await reconnect()
  spoil(STAND, 'late')
  await tap('Stand')
  player.refuse()
  await seconds(2)
  await sees('Your turn', 'Stand')
  await answer()
  await sees('You win!')
})

test.each(['a refusal', 'a broken line'])('after %s of "Hit" the player chooses anew', async (end) => {
  await sitDown()
  await start(2, 3, 10, 9, 4)
  await sees('Hit')
  spoil(HIT, 'lost')
  await tap('Hit')
  await tap('Stand')
  if (end === 'a refusal') player.refuse()
  else await reconnect()
  await sees('Hit', 'Stand')
  expect(asked(STAND)).toEqual([])
})

test('a doubled answer deals no card twice', async () => {
  await sitDown()
  await start(2, 3, 10, 9, 4)
  await sees('Hit')
  spoil(HIT, 'late')
  await tap('Hit')
  player.send('Casino.MsgPlayGetPokerRsp', { id: 4, playerPoint: 9 })
  await answer()
  await seconds(2)
  await sees('47 left')
})

test('a box that the server no longer has does not stand in the way of the next', async () => {
  await earnBothBoxes()
  await seconds(1)
  spoil('Casino.MsgGetLoserRewardReq', 'unanswered')
  await tap('btnBox')
  await reconnect()
  await start(10, 11, 9, 8)
  await tap('Stand')
  await tap('Continue')
  await seconds(1)
  await tap('btnBox')
  await sees('Lucky chest')
})

test.each(['lost', 'unanswered'] as const)(
  'a start that is %s gives the table back with the new connection, and one hand is paid',
  async (mishap) => {
    await sitDown()
    const coins = held(HOME_COINS)
    spoil(START, mishap)
    await start(10, 11, 9, 8)
    await reconnect()
    expect(asked(START)).toHaveLength(1)
    await start(10, 11, 9, 8)
    await sees('Your turn')
    expect(coins - held(HOME_COINS)).toBe(50)
  },
)

test('a hand whose result is lost with the line leaves the table to the next', async () => {
  await sitDown()
  await start(10, 11, 9, 8)
  await sees('Stand')
  spoil(STAND, 'unanswered')
  await tap('Stand')
  player.send('Casino.MsgBankerGetPokerRsp', { bankerPoker: [9, 8], bankerPoint: 17 })
  await seconds(2)
  await reconnect()
  await start(10, 11, 9, 8)
  await sees('Your turn')
})

test.each([
  ['Hit', HIT],
  ['Stand', STAND],
] as const)('a last "%s" that is lost with the line leaves no dead hand', async (button, request) => {
  await sitDown()
  await start(11, 12, 2, 3, 13)
  await sees('Hit')
  spoil(request, 'unanswered')
  await tap(button)
  await reconnect()
  expect(asked(request)).toHaveLength(1)
  await tap('Stand')
  await start(10, 11, 9, 8)
  await sees('Your turn')
})
