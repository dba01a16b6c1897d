/*
 * Opens the festival's bag of diamonds through its pop-up (321) and its page (322), and lets the
 * opening go wrong in several ways. The pop-up closes itself once an opening has been played, so
 * its absence from views proves success, while its presence after a few seconds proves that
 * nothing was played. The page stays and shows the blessing that is left.
 */
import { expect, test } from 'vitest'
import { changeRole } from '../../sandbox/features/role/role'
import { held, lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'

const OPEN = 'Activity.MsgGetActYXBlessBagRwdReq'
const POP = 'diamondFortuneBag_main_pop'

test('the pop opens the bag once and goes; a task begins to fill the next one', async () => {
  await play('veteran')
  const diamonds = held(1)
  expect(lit('_getDiamondFortuneBagRed')).toBe(true)
  await open(321)
  await picture('full')
  // The second tap falls into the wait for the answer and the third into the opening itself;
  // neither may send a request.
  spoil(OPEN, 'late')
  await tap('Open the bag')
  await tap('Open the bag')
  await answer()
  await picture('opening', 0)
  await tap('Open the bag')
  await until(() => !views().includes(POP))
  expect([asked(OPEN).length, lit('_getDiamondFortuneBagRed')]).toEqual([1, false])
  expect(held(1)).toBeGreaterThan(diamonds)

  await open(318)
  for (let made = 0; made < 3; made++) await tap(inside('withMaterial', 'Make'))
  await closeAll()
  await seconds(4)
  await open(321)
  // Three makes bring the new bag to 60 of 200, so 140 are missing and there is nothing to open
  // yet.
  await sees('60', '/ 200', '140 more to go', '888')
  await seesNo('Open the bag')
  await picture('collecting')
  await tap('How to gather blessings')
  await sees(inside(cell('tasks', 0), 'Done'), inside(cell('tasks', 1), '+50 Blessings'))
  expect(views()).not.toContain(POP)
  await picture('the page')
  await tap('Rules')
  await sees(/Every 200 open a bag with up to 888 diamonds/)
  await picture('its rules')
})

test('the page stays after the opening', async () => {
  await play('veteran')
  await open(322)
  await picture('the full page')
  await tap('Open the bag')
  await seconds(4)
  await sees('0', '/ 200', '200 more to go')
})

test('the page shows the blessing that is left, though the server tells of it after its answer', async () => {
  await play('veteran')
  await open(322)
  // Keeps the sandbox from answering, so that the test can send the answer first and lower the
  // blessing a second later. The page must follow that later change instead of staying at 200.
  spoil(OPEN, 'lost')
  await tap('Open the bag')
  player.send('Activity.MsgGetActYXBlessBagInfoRsp', { point: 200 })
  await seconds(1)
  changeRole(player, { yuanxiaoblesspoint: 0 })
  await sees('0', '/ 200', '200 more to go')
})

test('a refused opening is not played at the next state', async () => {
  await play('veteran')
  await open(321)
  spoil(OPEN, 'refused')
  await tap('Open the bag')
  // An empty bag in the state looks like one that was just opened. After a refusal it must not
  // start the opening, so the pop-up still has its button for a second request.
  player.send('Activity.MsgGetActYXBlessBagInfoRsp', { point: 0 })
  await seconds(4)
  await tap('Open the bag')
  await until(() => !views().includes(POP))
  expect(asked(OPEN)).toHaveLength(2)
})

test('the late answer to the window’s own question opens no bag', async () => {
  await play('veteran')
  // Delays the answers, so that the one to the question asked on opening the window arrives after
  // the tap and could be mistaken for the opening's.
  slow(2)
  await open(321)
  spoil(OPEN, 'refused')
  await tap('Open the bag')
  await told('That isn’t possible right now')
  await seconds(4)
  expect(views()).toEqual([POP])
})

test('an opening whose connection broke is still played', async () => {
  await play('veteran')
  await open(321)
  // The bag was opened but the answer was lost, so the window has to learn of it from the state
  // after the reconnect.
  spoil(OPEN, 'unanswered')
  await tap('Open the bag')
  await reconnect()
  await until(() => !views().includes(POP), 10)
})

test('a request that never arrived opens nothing, and can be made again', async () => {
  await play('veteran')
  await open(321)
  spoil(OPEN, 'lost')
  await tap('Open the bag')
  await reconnect()
  await seconds(5)
  // Nothing was opened this time, and the client does not repeat the request by itself; the
  // player's next tap does.
  expect([views(), asked(OPEN).length]).toEqual([[POP], 1])
  await tap('Open the bag')
  await until(() => !views().includes(POP), 10)
  expect(lit('_getDiamondFortuneBagRed')).toBe(false)
})
