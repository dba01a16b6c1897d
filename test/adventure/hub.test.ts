import { expect, test } from 'vitest'
import { changeRole } from '../../sandbox/features/role/role'
import { tables } from '../../sandbox/tables'
import { cardsOf } from '../../src/view/adventure/mode_card'
import { zqx } from '../../src/zqx'
import {
  cell,
  enter,
  inClient,
  inside,
  picture,
  play,
  rows,
  scrollTo,
  sees,
  seesNo,
  tap,
  told,
  until,
  views,
} from '../play'

test('three tabs list the modes with their counts, rules and red points', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { aid: 0 }) })
  await tap('Adventure')
  await sees(inside('Travel agency', '3/3'))
  await picture('daily')
  expect([1007, 1046].map((key) => zqx.RPMgr.getRPData(key))).toEqual([true, true])
  await tap('Challenges')
  await sees('Gyms')
  await picture('challenges')
  await tap(inside(cell('modes', 0), 'btnRule'))
  await sees('Rules')
  await tap('ndCloseBtn')
  await tap('Limited')
  await tap('Guild wilds')
  await told('Join a guild first')
  await picture('limited')
})

test.each([1, 2, 3])('the modes of tab %i stand in the order in which they unlock', async (tab) => {
  await play('veteran')
  const levels = cardsOf(tab).map(({ openLv }) => openLv)
  expect(levels.length).toBeGreaterThan(1)
  expect(levels).toEqual(levels.toSorted((a, b) => a - b))
})

test('the guide can scroll a tab to a card, once', async () => {
  await play('veteran')
  await tap('Adventure')
  await tap('Challenges')
  const { title } = cardsOf(2).at(-1)!
  await seesNo(title)
  await inClient((zqx) => {
    const hub = zqx.ViewMgr.getUIJsByName('adventure_entrance_sys')!
    for (const position of [8, 1]) hub.autoToScrollIndex(position)
  })
  await sees(title)
})

test('a locked card says why, and leads nowhere', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { lv: 24 }) })
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Secret land')
  await sees('Unlocks at level 25')
  await picture('locked')
  const before = views()
  await tap('Secret land')
  expect(views()).toEqual(before)
})

test('the card of a mode whose event is not on says so, and leads nowhere', async () => {
  await play('veteran', { usual: true })
  await tap('Adventure')
  await scrollTo('Bounty boss')
  await tap('Bounty boss')
  await sees('Bounty boss', 'During its event', 'Not open right now')
})

test.each([
  [1, true],
  [0, false],
])('%i days before its day the boss of all servers is locked: %s', async (early, locked) => {
  const day = Number(tables.buttonsort[1150]!.key![0])
  await play('veteran', { prepare: (player) => changeRole(player, { openSerDay: day - 1 - early }) })
  await tap('Adventure')
  await tap('Limited')
  await sees('Guild wilds')
  expect(rows('modes').flat().includes(`Unlocks on day ${day} of this server`)).toBe(locked)
})

test.each([20001, 10001])(
  'from scene %i the card of somebody’s mode walks the trainer there',
  async (scene) => {
    await play('veteran')
    if (scene !== 20001) await enter(scene)
    await tap('Adventure')
    await scrollTo('Bounty boss')
    await tap('Bounty boss')
    await seesNo('Bounty boss')
    await until(/Fresh bounties on the board/)
  },
)
