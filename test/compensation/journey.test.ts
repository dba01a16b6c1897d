/*
 * Plays the catch-up view through the client as a player would, and compares what is held and
 * which requests were sent. The first journey pays for everything, the second lacks the diamonds,
 * and the third takes away the data the view lives on. Held amounts are read before the first
 * purchase, since the checks are made on differences.
 */
import { expect, test, vi } from 'vitest'
import { changeRole } from '../../sandbox/features/role/role'
import { zqx } from '../../src/zqx'
import { held } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  tap,
  told,
  views,
} from '../play'

const TAKE = 'Compensate.MsgCompensateGetExpReq'
/**
 * Tiers count from 1 and cells from 0, so tier(2) is the button in cell 1.
 */
const tier = (pos: number) => inside(cell('tiers', pos - 1), 'btnGet')

test('a tier is taken and every missed reward bought back; then the button goes', async () => {
  await play('veteran')
  const [diamonds, exp] = [held(1), held(3)]
  await scrollTo('Catch-up')
  await tap('Catch-up')
  await sees('Silver boost', '+36000', 'txtLevel')
  await picture('tiers')
  await tap('Missed rewards')
  await sees(inside('Daily dungeons', '2/5'))
  await picture('missed')
  await tap('Experience')
  // The answer to the next request is held back until answer(). The tap on tier 3 thus comes while
  // tier 2 is still open and sends nothing: one request, 50 diamonds less, 36000 experience more.
  spoil(TAKE, 'late')
  await tap(tier(2))
  await tap(tier(3))
  await answer()
  await seesNo('Experience')
  expect([held(1), held(3), asked(TAKE).length]).toEqual([diamonds - 50, exp + 36_000, 1])

  // The first row has something to buy on each of the four passes, and then the list is empty.
  // Four times 30 diamonds come on top of the 50, 170 in all.
  for (let left = 4; left > 0; left--) {
    await tap(inside(cell('missed', 0), 'Buy back'))
    if (left === 3) await picture('question', 4)
    await tap('btnGet')
  }
  await sees('You haven’t missed a thing')
  expect(held(1)).toBe(diamonds - 50 - 4 * 30)
  await closeAll()
  await seesNo('Catch-up')
})

test('without diamonds only the free tier is asked for, which the highest level is refused', async () => {
  // With 29 diamonds the player is one short of the 30 for a missed reward, and level 100 makes
  // the server refuse the free tier.
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { gold: 29, lv: 100 }) })
  await open(156)
  await tap(tier(2))
  await sees('Not enough diamonds. Get more?')
  await tap('Cancel')
  // A refusal ends the request, so the second tap asks again. Tier 2 is missing from the requests
  // because lack of diamonds is noticed before anything is sent.
  for (const _ of [1, 2]) await tap(tier(1))
  await told('You’re at the highest level already')
  expect(asked(TAKE)).toEqual([{ pos: 1 }, { pos: 1 }])

  await tap('Missed rewards')
  player.send('Compensate.MsgCompensateExpRsp', { expStatus: true, expData: [{ pos: 1, exp: 5 }] })
  await tap(inside(cell('missed', 0), 'Buy back'))
  await tap('btnGet')
  // This turns down the question about diamonds; the pop-up for buying back stays open, and no
  // request has gone out.
  await tap('Cancel')
  expect(views()).toContain('compensation_rewardBack_pop')
  expect(asked('Compensate.MsgCompensateGetRewardReq')).toEqual([])
})

test('with nothing to show it does not open, and it closes when nothing is left', async () => {
  await play('veteran')
  // Without this message the view shows no missed rewards, so once the free tier is taken nothing
  // is left and the view closes by itself.
  await inClient((zqx) => Reflect.deleteProperty(zqx.NewStore.getData('CompensateData'), 'msg'))
  await show('compensation_sys')
  await sees('Basic boost')
  await seesNo('Missed rewards')
  await tap(tier(1))
  await seconds(1)
  expect(views()).not.toContain('compensation_sys')
  // The callback shows that the view was not opened at all, rather than opened and closed again
  // within the second.
  const opened = vi.fn()
  zqx.ViewMgr.showUI('compensation_sys', opened)
  await seconds(1)
  expect([views().includes('compensation_sys'), opened.mock.calls.length]).toEqual([false, 0])
})
