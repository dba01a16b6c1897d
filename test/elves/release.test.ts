import { expect, test } from 'vitest'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  entries,
  inside,
  open,
  picture,
  play,
  rows,
  scrollTo,
  sees,
  tap,
  told,
  until,
} from '../play'
import { Growth, grown, held, mine, openTab } from './veteran'

const RELEASE_WAY = 218
const [COINS, POOL, STAR_SAND, CUPCAKE] = [2, 4, 6034, 7019]
const STAG = 1091
/** What the levels up to 30 and the intimacy up to 5 have cost. */
const [EXP_30, CUPCAKES_5] = [88_450, 28]

const owned = () => zqx.NewStore.getData('bagInfo').cardBag!.length
const counts = (list: string) => rows(list).map(([count]) => Number(count))

test('spare creatures are released for the refund that is shown; a locked one stays', async () => {
  await openTab(1)
  await tap('btnRoster')
  await tap('Release')
  await tap('btnRelease')
  await told('Pick the creatures to release first')
  await picture('nobody picked')
  await scrollTo('Lakeshell')
  await tap(inside(inside('spare', 'Lakeshell'), 'creature'))
  await sees(/can’t be released/)
  await picture('locked')
  await tap('Got it')

  await tap('Pick the weakest')
  await tap(cell('chosen', 0))
  await tap(inside(inside('spare', 'Grovestag'), 'creature'))
  await until(() => entries('chosen') === 6, 1)
  await picture('six picked')
  const [kinds, refund] = [[COINS, STAR_SAND, CUPCAKE, POOL], counts('refund')]
  // Five of quality 1 and one of quality 5, with 70 % of its growth.
  expect(refund).toEqual([
    5000,
    expect.any(Number),
    10 + Math.floor(CUPCAKES_5 * 0.7),
    2000 + (EXP_30 * 70) / 100,
  ])
  const [before, creatures] = [kinds.map(held), owned()]
  await tap('btnRelease')
  await until(() => owned() === creatures - 6, 2)
  expect(kinds.map((id, at) => held(id) - before[at]!)).toEqual(refund)
  await sees('Tap creatures above to pick them')
})

test('a grown creature is reborn at level 1, and what it took comes back', async () => {
  await play('veteran')
  await open(RELEASE_WAY)
  await tap('Rebirth')
  await tap(inside(inside('grown', 'Grovestag'), 'creature'))
  await picture('rebirth')
  await sees(inside('ordinaryResources', `${(EXP_30 * 70) / 100}`))
  const [pool, cupcakes, creatures, { uid }] = [held(POOL), held(CUPCAKE), owned(), mine(STAG)]
  await tap('perfect')
  await until(() => grown(STAG, Growth.LEVEL).value === 1, 2)
  expect(asked('Card.MsgCardRebornReq')).toEqual([{ uid, perfect: true }])
  // A copy for its awakening, and one for its rank.
  expect([held(POOL) - pool, held(CUPCAKE) - cupcakes, owned() - creatures]).toEqual([EXP_30, CUPCAKES_5, 2])
  expect(grown(STAG, Growth.STAR).value).toBe(0)
  await tap('perfect')
  await told('Not enough resources')
})

test('a new trainer has nobody to release or to let be reborn', async () => {
  await play('new')
  await open(RELEASE_WAY)
  await sees('No spare creatures')
  await tap('Pick the weakest')
  await picture('nobody')
  await tap('Rebirth')
  await tap('ordinary')
  await told('No spare creature has grown yet')
  await picture('nobody grown')
})

test('the creature screen turns from a creature that is released to the team', async () => {
  await openTab(1)
  await tap('btnRoster')
  await tap(inside('elves_system_backpack_sys', 'Raise'))
  await tap('btnRoster')
  await tap('Release')
  await scrollTo('Umbrelle')
  await tap(inside(inside('spare', 'Umbrelle'), 'creature'))
  await tap('btnRelease')
  await until(() => !mine(1121), 2)
  for (const view of ['elves_system_setFree_sys', 'elves_system_backpack_sys'])
    await tap(inside(view, 'btnBack'))
  await tap('+1 level')
  await sees(inside('face', 'lv.41'))
})
