/*
 * Plays the wheel by taps and waiting, and checks the outcome on the screen as well as in the
 * sandbox's record of the role. A spin takes two requests: `DRAW` asks for a row, the light runs
 * to it, and `CLAIM` then collects the prize. Most tests disturb this exchange with `spoil`, a
 * reconnect or a closed view. They then expect the prize to be paid once, or the draw to be kept
 * or used up as the sandbox counted it.
 */
import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { roleOf } from '../../sandbox/features/role/role'
import { FLOORS } from '../../sandbox/features/underground/floors'
import { descentOf } from '../../sandbox/features/underground/season'
import { lapsTo } from '../../src/core/kit'
import { milestone } from '../../src/view/underground/wheel/undergroundCity_fateWheel_pop'
import {
  answer,
  asked,
  closeAll,
  count,
  expectError,
  inside,
  picture,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  told,
  until,
} from '../play'
import { goBelow } from './below'

const DRAW = 'Dungeons.MsgGetFateRingRewardIdReq'
const CLAIM = 'Dungeons.MsgGetFateRingReq'

/**
 * Waits for the count of spins too, so that the caller's next tap meets a wheel that already has
 * its data.
 */
async function openWheel(draws = 2) {
  await goBelow({ draws })
  await tap('Wheel')
  await sees(`Spins left: ${draws}`)
}

test('the light stops on the prize, which is claimed once however often one taps', async () => {
  await openWheel()
  await seconds(10)
  await picture('the wheel')
  const { coin } = roleOf(player)
  dice.load(0.4)
  // Has to be set before the tap that sends the request. Two taps then come before the answer and
  // one after it, and a single draw and a single claim may result.
  spoil(DRAW, 'late')
  await tap('Spin', { times: 2 })
  await answer()
  await tap('Spin')
  await until('Fate smiles!')
  await picture('a prize')
  await tapOutside()
  await sees('Spins left: 1')
  // One light in the whole view and one inside `slot3` together mean that no other slot is lit.
  expect([count('ndLight'), count(inside('slot3', 'ndLight'))]).toEqual([1, 1])
  expect([asked(DRAW).length, asked(CLAIM).length, roleOf(player).coin]).toEqual([1, 1, coin + 30_000])
})

test.each([
  ['by its button while the light runs', false, () => tap('ndCloseBtn')],
  ['with all views before the answer', true, closeAll],
])('a wheel that closes %s still brings the prize', async (_, late, close) => {
  await openWheel()
  const { gold } = roleOf(player)
  dice.load(0)
  // In this row the answer is released after `closeAll`, so it finds no wheel to run its light.
  // The prize must still be paid, and without the pop.
  if (late) spoil(DRAW, 'late')
  await tap('Spin')
  await close()
  if (late) await answer()
  await seconds(4)
  expect([roleOf(player).gold, count('Fate smiles!')]).toEqual([gold + 300, 0])
})

test.each([
  ['comes after a quarter of a minute', 'late'],
  ['never comes', 'unanswered'],
] as const)('a spin whose answer %s brings its prize', async (_, mishap) => {
  await openWheel()
  const { gold } = roleOf(player)
  dice.load(0)
  spoil(DRAW, mishap)
  await tap('Spin')
  // Twenty seconds outlast the wait named in the title, so the wheel is closed while the spin is
  // still open.
  await seconds(20)
  await tap('ndCloseBtn')
  if (mishap === 'late') await answer()
  else await reconnect()
  await until(() => roleOf(player).gold === gold + 300)
})

test('a refusal frees the button, a row that the wheel lacks is claimed at once, and no draw asks nothing', async () => {
  await openWheel(1)
  spoil(DRAW, 'refused')
  await tap('Spin')
  await told('That isn’t possible right now')
  spoil(DRAW, 'lost')
  await tap('Spin')
  expectError('no slot')
  // The lost draw never reached the sandbox's count, which is still 1. It is set to 0 by hand to
  // agree with the `fateCount` of the message below, whose row 99 has no slot.
  descentOf(player).draws = 0
  player.send('Dungeons.MsgGetFateRingRewardIdRsp', { rewardId: 99, fateCount: 0 })
  await sees('Spins left: 0')
  await tap('Spin')
  await told('No attempts left today')
  // Two draws were asked, the refused one and the lost one; the tap at zero spins adds none. The
  // claim belongs to row 99.
  expect([asked(DRAW).length, asked(CLAIM).length]).toEqual([2, 1])
})

test('the reward of a season that has ended leaves the wheel this season’s prizes', async () => {
  await goBelow({ draws: 1 })
  player.send('Dungeons.MsgSendRwdByPlayerRsp', { beforePassIdCount: 16, season: 2, rewardId: 4 })
  await tap('Claim')
  await tap('Wheel')
  await tap('Spin')
  await until('Fate smiles!')
})

// Each list ends with its target twice. Cell 0 is passed once after the fast lap and reached a lap
// later, so it takes one step and 0.2 seconds more than cell 2.
test.each([
  [2, [0, 1, 2, 0, 1, 2, 2], 0.8],
  [0, [0, 1, 2, 0, 1, 2, 0, 0], 1],
])('the light runs a fast lap over three cells, then slowly to cell %i', (target, cells, time) => {
  const steps = lapsTo(3, target)
  expect(steps.map(({ cell }) => cell)).toEqual(cells)
  expect(steps.reduce((sum, { after }) => sum + after, 0)).toBeCloseTo(time)
})

test('a tenth floor is the milestone until it is won', () => {
  // A floor that is itself a ten counts until it is won: 20 gives 20, then 30. From 23 the next
  // ten is 30.
  expect([milestone(20, false), milestone(20, true), milestone(23, false)]).toEqual([20, 30, 30])
})

// A lost draw was never counted, so 1 is left; an unanswered one was counted, so 0 is left.
test.each([
  ['lost', 'closed', 1],
  ['unanswered', 'closed', 0],
  ['lost', 'open', 1],
  ['unanswered', 'open', 0],
] as const)(
  'after a draw that was %s the %s wheel has no prize left behind, and %i draws',
  async (mishap, wheel, draws) => {
    await openWheel(1)
    spoil(DRAW, mishap)
    await tap('Spin')
    if (wheel === 'closed') await tap('ndCloseBtn')
    await reconnect()
    await seconds(1)
    expect([asked(DRAW).length, descentOf(player).draws, descentOf(player).drawn]).toEqual([
      1,
      draws,
      undefined,
    ])
    if (wheel === 'open') await sees(`Spins left: ${draws}`)
  },
)

test.each([
  ['the page went while the light ran', 'Spins left: 0', relogin],
  ['the line broke over its claim', 'Fate smiles!', reconnect],
])('the prize of the last spin comes though %s', async (_, moment, mishap) => {
  await openWheel(1)
  const { gold } = roleOf(player)
  dice.load(0)
  // Only the second row loses its claim. In the first the page goes once the count has dropped,
  // before the prize is shown.
  if (mishap === reconnect) spoil(CLAIM, 'lost')
  await tap('Spin')
  await until(moment)
  await mishap()
  await until(() => roleOf(player).gold === gold + 300)
})

test('below the last floor the wheel promises no spin', async () => {
  await goBelow({ floor: FLOORS, won: true, draws: 1 })
  await tap('Wheel')
  await sees('Spins left: 1')
  await seesNo(/^Clear floor/)
})
