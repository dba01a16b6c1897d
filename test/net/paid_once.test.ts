import { expect, test } from 'vitest'
import { BINGO_BALL } from '../../sandbox/features/bingo/bingo'
import { FLIP_TICKET } from '../../sandbox/features/flop_gift/flop_gift'
import { addCount } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { fragmentOf } from '../../sandbox/features/zuvodex/fragments'
import type { Player } from '../../sandbox/player'
import { Count } from '../../src/view/travel/agency'
import { row } from '../activity/events'
import { atTheBag } from '../bag/trainer'
import { BLAZEFOX, openTab, pick, subTab, TIDEFIN } from '../elves/steps'
import { enterStreet } from '../gym/gyms'
import {
  asked,
  cell,
  closeAll,
  count,
  inside,
  nth,
  open,
  pay,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  slow,
  spoil,
  type Target,
  tap,
  tapOutside,
  told,
} from '../play'

// What is paid for on a slow line isn't paid for again because something else was answered

const prepare = (trainer: Player) => {
  changeRole(trainer, { gold: 9000, wheelpoint: 5000 })
  give(trainer, BINGO_BALL, 100)
  for (const species of [1012, 1023]) give(trainer, fragmentOf(species), 90)
  addCount(trainer, Count.trips, -3)
}

const openShop = async () => {
  await open(277)
  await tap('Shop')
}
const ware = (at: number) => inside(cell('wares', at), 'Trade')
const friend = (at: number) => inside(cell('fragments', at), 'Combine')

const PAGES = 'elves_system_skill_huge_skill_synthetic_pop'
test.each([
  ['an egg', 'Activity.MsgActDrawCardSuperReq', () => open(339), 'Draw 1', 'Draw 10'],
  ['a ware of the wheel', 'Activity.MsgCrossWheelCashReq', openShop, ware(0), ware(1)],
  ['a bingo ball', 'Activity.MsgActBingoDrawReq', () => open(324), 'x1', 'x10'],
  ['a friend from fragments', 'Bag.MsgComposeReq', () => open(29), friend(0), friend(1)],
] as const)('%s from an earlier window frees no button', async (_, request, go, first, second) => {
  await play('veteran', { prepare })
  await go()
  slow(2)
  await tap(first)
  await closeAll()
  await go()
  slow(6)
  await tap(second)
  await seconds(3)
  if (count('Rewards!') || count('A new friend!')) await tapOutside()
  await seconds(1)
  if (count(second)) await tap(second, { force: true })
  expect(asked(request)).toHaveLength(2)
  await seconds(9)
})

test('a book that an earlier window has paid for closes the window of no other', async () => {
  await openTab('tab2', BLAZEFOX, prepare)
  await subTab(3)
  await tap('Book')
  await tap('Pages')
  slow(3)
  for (const at of [0, 1]) {
    await tap(cell('items', at))
    await tap('Craft')
    await tap(inside(PAGES, 'Craft'))
    if (!at) await tap(inside(PAGES, 'ndCloseBtn'))
  }
  await seconds(1.7)
  await sees(PAGES)
  await seconds(3)
})

test('an injection into one creature is no star for another', async () => {
  await openTab('tab3', BLAZEFOX)
  await subTab(2)
  await pick(0)
  slow(3)
  await tap('btnPay')
  await tap(`slot${TIDEFIN}`)
  await subTab(0)
  await tap('btnPay')
  await tap('OK')
  await tap('A new star!')
  await seconds(0.5)
  await tap('btnPay', { force: true })
  if (count('OK')) await tap('OK')
  await seconds(6)
  expect(asked('Card.MsgCardUpStarReq')).toHaveLength(1)
})

test('what is melted brings no new offer to the forge', async () => {
  await atTheBag([8102])
  await tap('Melt')
  slow(3)
  await tap(inside('item_smelt_pop', 'Melt'))
  await seconds(0.7)
  await tap('Forge')
  await seconds(1.6)
  await tap('btnRenew')
  await seconds(0.3)
  await tap('OK')
  await tap('btnRenew', { force: true })
  await seconds(6)
  expect(asked('Equip.MsgMakeEquipReq')).toHaveLength(1)
})

test('an attempt that is bought seizes no gym', async () => {
  await enterStreet()
  await tap('Seize')
  slow(3)
  await tap('btnBuy')
  await tap('OK')
  await seconds(0.5)
  await tap(inside(cell('gyms', 0), 'Seize'))
  await seconds(2.2)
  await tap(inside(cell('gyms', 1), 'Challenge'), { force: true })
  expect(asked('Budokan.MsgVieReq')).toHaveLength(1)
  await seconds(6)
})

test('a new list of secret lands is no treat', async () => {
  const TREAT = 'Treat yourself'
  await play('veteran', { prepare })
  await open(200)
  slow(3)
  await tap('btnRefresh')
  await closeAll()
  await open(200)
  await tap(TREAT)
  await seconds(1.8)
  await tap(TREAT)
  await seconds(4)
  expect(asked('Adventureland.MsgRenewFeelingReq')).toHaveLength(1)
})

test.each([
  ['a trip', 'Count.MsgCountBuyReq', () => open(108), 'btnBuy', 'OK'],
  ['a day of the check-in', 'Activity.MsgActDailyRepairSignReq', () => open(185), row(1), 'OK'],
  ['a daily offer', 'Activity.MsgDailyLimitBuyRwdReq', () => open(106), inside(row(0), 'Buy now'), 'Buy'],
] as const)(
  'a question about %s buys nothing once the same was paid for',
  async (_, request, go, button, yes) => {
    await play('veteran', { prepare })
    await go()
    slow(3)
    for (const pause of [0.5, 2]) {
      await tap(button)
      await seconds(pause)
      await tap(yes)
      await seconds(0.5)
    }
    await told('Not so fast')
    expect(asked(request)).toHaveLength(1)
  },
)

test('a page of the bag is paid for at the price that was named', async () => {
  await atTheBag([], prepare)
  const page = cell('svPages', 15)
  slow(3)
  for (const pause of [0, 3]) {
    await scrollTo(page)
    await tap(page)
    await seconds(pause)
    await tap('OK')
    if (!pause) await closeAll()
    if (!pause) await tap('Bag')
  }
  await told('Not so fast')
  expect(asked('Bag.MsgBuyGridReq')).toHaveLength(1)
})

test.each<[string, number, ...Target[]]>([
  ['a trip', 108, 'btnRefresh', inside(cell('slots', 2), 'Book'), 'Set off'],
  ['an attempt at a nest', 102, 'Tide Pool', 'Refresh', 'Challenge'],
  ['an attempt at the arena', 137, 'btnRefresh', inside('place0', 'Challenge')],
  ['points for a secret land', 200, 'Free x2', inside(cell('lands', 0), 'btnFight')],
  ['an attempt at a bounty', 276, 'New boss', 'Fight'],
  ['the stake of a card table', 252, 'Start'],
])('%s isn’t spent before the player sees what for', async (_, way, ...taps) => {
  await play('veteran')
  slow(1)
  await open(way)
  for (const button of taps) await tap(button)
  await told('Not so fast')
})

test('a nest that is entered while the last one is being left has its run', async () => {
  await play('veteran')
  await open(102)
  await tap('Tide Pool')
  await tap('Challenge')
  await sees('Energy: 12')
  spoil('NestVenture.MsgExitPassReq', 'unanswered')
  await tap(inside('zelmora_challenge_sys', 'btnBack'))
  await tap('OK')
  await tap('Ember Den')
  await tap('Challenge')
  await told('Not so fast')
})

test.each(['late', 'lost with the line'])(
  'while the free card is %s no other takes a ticket',
  async (fate) => {
    await play('veteran', { prepare: (trainer) => give(trainer, FLIP_TICKET, 5) })
    const tickets = held(player, FLIP_TICKET)
    await open(341)
    await seconds(2.5)
    if (fate === 'late') slow(4)
    else spoil('Activity.MsgActFlipPokerReq', 'unanswered')
    await tap(nth('ndBack', 0))
    if (fate === 'late') {
      await closeAll()
      await open(341)
      await seconds(2)
    } else {
      slow(1)
      await reconnect()
    }
    await tap(nth('ndBack', 3))
    await seconds(6)
    expect(held(player, FLIP_TICKET)).toBe(tickets)
  },
)

test('a package is sold as double once', async () => {
  await play('new')
  await tap('txtDiamond')
  slow(3)
  await tap('Pile')
  await pay()
  await seconds(1)
  await tap('Pile')
  await told('This payment is still under way')
  await seconds(5)
})
