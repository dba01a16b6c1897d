/*
 * Plays the bag and the equipment windows while answers are late, lost, refused or doubled. A test
 * brings the player to a button, calls spoil with the request and the kind of trouble, and then
 * taps, so the trouble has to be set before the tap that sends the request. Afterwards asked tells
 * how often the request was sent, and the windows and the stock tell what the player sees of it.
 * Two kinds of loss differ: after "unanswered" the action has been carried out, after "lost" it
 * has not.
 */
import { expect, test } from 'vitest'
import { Sprite } from '#engine'
import { SPLINTER, TIMBER } from '../../sandbox/features/bag/trinkets'
import { QUENCHING_OIL, SUNSTEEL } from '../../sandbox/features/equip/pieces'
import { wornBy } from '../../sandbox/features/equip/worn'
import { atTheBag, has, spent, stock, tapItem } from '../bag/trainer'
import {
  answer,
  asked,
  cell,
  count,
  drag,
  forget,
  inside,
  nodeOf,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  tips,
  told,
  views,
} from '../play'

const BUY = 'Bag.MsgBuyGridReq'

async function tapAll(...targets: string[]) {
  for (const target of targets) await tap(target)
}

async function tapLockedPage() {
  await scrollTo(cell('svPages', 19))
  await tap(cell('svPages', 19))
}

// Each row holds a request, the taps that lead up to its button, and the button. One entry in
// asked after the reconnect means that the new connection did not send the paid request again.
test.each([
  ['Bag.MsgUseMapBagItemReq', () => tapItem(TIMBER), 'Use'],
  ['Bag.MsgComposeReq', () => tapItem(SPLINTER), 'btnCraft'],
  ['Bag.MsgPracticeReq', () => tapAll('ndEquip1', 'Reroll'), 'btnItem'],
  ['Equip.MsgMakeEquipReq', () => tapAll('Melt', 'Forge'), 'btnBuild'],
] as const)('%s, whose answer was lost, is not paid again after a new login', async (request, go, button) => {
  await atTheBag([TIMBER, SPLINTER, QUENCHING_OIL])
  await go()
  spoil(request, 'unanswered')
  await tap(button)
  await reconnect()
  expect(asked(request)).toHaveLength(1)
})

test('no page is offered at an old price while one is being bought, and a lost answer buys no second', async () => {
  await atTheBag([])
  spoil(BUY, 'late')
  await tapLockedPage()
  await tap('OK')
  await tapLockedPage()
  await told('Not so fast')
  await answer()
  // Counted after the first purchase has been answered, so that the one lock that disappears below
  // belongs to the second purchase, whose answer never came. Of the three attempts two were sent;
  // the one made while waiting was turned away.
  const locks = count('ndSuo')
  spoil(BUY, 'unanswered')
  await tapLockedPage()
  await tap('OK')
  await reconnect()
  await sees(/\/340$/)
  expect([asked(BUY).length, count('ndSuo')]).toEqual([2, locks - 1])
})

test('the button of a page that was swiped to comes into sight', async () => {
  await atTheBag([])
  // Eight swipes lead from the first page to the ninth, which is cell 8 because cells count from
  // 0.
  for (let page = 1; page < 9; page++) {
    await drag('pages', { x: -280, y: 0 })
    await seconds(1)
  }
  await sees(inside(cell('svPages', 8), 'ndSelect'))
  await picture('the ninth page')
})

test('two taps sell once', async () => {
  await atTheBag([TIMBER])
  await tapItem(TIMBER)
  await tap('Sell')
  await tap('btnSell', { times: 2 })
  expect(asked('Bag.MsgSellReq')).toHaveLength(1)
})

test('a refused smelt can be repeated, and a new login does not announce its points again', async () => {
  await atTheBag([8102])
  await tap('Melt')
  spoil('Equip.MsgEquipSmeltReq', 'refused')
  await tap(inside('item_smelt_pop', 'Melt'))
  await told('That isn’t possible right now')
  await tap(inside('item_smelt_pop', 'Melt'))
  await told('Forge points +20')
  await tap('OK')
  // The points have already been told once, so the record is emptied here; what tips returns below
  // was told after the login.
  forget()
  await reconnect()
  expect(tips().join()).not.toMatch(/Forge points/)
})

test('ten of three are refused, and nothing is said to be spent', async () => {
  await atTheBag([], (player) => stock(player, TIMBER, 3))
  await tapItem(TIMBER)
  await tap('Use 10')
  await told('That isn’t possible right now')
  // Three in stock cannot cover ten: nothing is taken and no spending is announced. "Use all" then
  // takes exactly the three.
  expect([await spent(), has(TIMBER)]).toEqual(['', 3])
  await tap('Use all')
  expect(has(TIMBER)).toBe(0)
})

test.each([
  ['Bag.MsgPracticeReq', 'Reroll', 'btnItem', 'clean_result_pop', () => tap('Drop it')],
  ['Equip.MsgEquipRankReq', 'Advance', 'btnPay', 'equip_upSuccess_pop', tapOutside],
] as const)('a doubled answer to %s is presented once', async (request, door, button, view, leave) => {
  await atTheBag([QUENCHING_OIL, SUNSTEEL])
  await tapAll('ndEquip1', door)
  spoil(request, 'doubled')
  await tap(button)
  await sees(view)
  // Gives the second answer time to arrive while the view is open. The wait after leaving catches
  // a second view that would have queued behind the first.
  await seconds(2)
  await leave()
  await seconds(1)
  expect(views()).not.toContain(view)
})

test('a roll that was kept closes its window, though the answer was lost', async () => {
  const SAVE = 'Bag.MsgPracticeSaveReq'
  await atTheBag([QUENCHING_OIL])
  await tapAll('ndEquip1', 'Reroll', 'btnItem')
  // The lost request leaves the roll open, so its window is back after the reconnect. The
  // unanswered one has kept the roll, so the window must go. Both count as asked, hence 2.
  spoil(SAVE, 'lost')
  await tap('Keep it')
  await reconnect()
  await sees('New roll')
  spoil(SAVE, 'unanswered')
  await tap('Keep it')
  await reconnect()
  await seesNo('New roll')
  expect(asked(SAVE)).toHaveLength(2)
})

test('a new trainer has nothing to enhance until the best gear is put on', async () => {
  await play('new')
  await tap('Bag')
  const isGrey = (button: string) => nodeOf(button).getComponent(Sprite)!.spriteFrame!.name.endsWith('grey')
  expect([isGrey('btnStrengthen'), isGrey('btnChange')]).toEqual([true, false])
  await picture('nothing worn')
  await tap('Enhance all')
  expect(asked('Equip.MsgStrengEquipLvReq')).toEqual([])
  await tap('Equip best')
  expect([isGrey('btnStrengthen'), isGrey('btnChange')]).toEqual([false, true])
  // The first tap enhances the single piece worn; the second meets the level limit and sends
  // nothing, which leaves one request.
  await tapAll('Enhance all', 'Enhance all')
  await told('Your gear is as strong as your level allows')
  expect([wornBy(player).length, asked('Equip.MsgStrengEquipLvReq').length]).toEqual([1, 1])
})
