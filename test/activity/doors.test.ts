// The events as a player finds them: by their buttons, and before the server has said anything.
import { expect, test, vi } from 'vitest'
import { offered } from '../../sandbox/feature'
import { changeRole } from '../../sandbox/features/role/role'
import { TaskViewNum } from '../../src/global'
import type { StoreKey } from '../../src/newReducer'
import { entryOf } from '../../src/protocol'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  closeAll,
  entries,
  inside,
  open,
  play,
  player,
  relogin,
  scrollTo,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  texts,
} from '../play'
import { holdRewards, turnTo } from './events'

/** Its members share the strip. */
const EVENTS = 1026

const strip = () => {
  const buttons = Config('buttonsort')!
  return Object.entries(buttons).filter(([, { posType }]) => posType === buttons[EVENTS]!.viewpos)
}

test.each(['veteran', 'new'] as const)('every event stands in the strip and opens for a %s', async (who) => {
  await play(who, { prepare: (trainer) => who === 'new' && changeRole(trainer, { lv: 30 }) })
  await scrollTo('Events')
  await tap('Events')
  expect(strip().length).toBeGreaterThan(0)
  for (const [id, button] of strip()) {
    await turnTo(zqx.CodeBase.getConfigRealStr(button, 'name'))
    await sees(inside('ndPage', TaskViewNum[button.type!]!.ComBaseId!))
    expect(texts('ndPage').length, `button ${id}`).toBeGreaterThan(3)
  }
  await closeAll()
  await scrollTo('Journey pass')
  await tap('Journey pass')
  await sees('Claim all', inside('ndHead', who === 'new' ? '0' : '3'))
})

test('a login asks for the state of every event', async () => {
  await play('veteran')
  const { NewStore } = zqx
  const unknown = new Set<string>()
  vi.spyOn(player, 'send').mockImplementation((name) => {
    const keys = entryOf(name)?.DataKey?.split(',') ?? []
    const known = keys.length && keys.every((key) => Object.keys(NewStore.getData(key as StoreKey)).length)
    if (!known) unknown.add(name)
  })
  for (const { changed } of Object.values(offered('activities'))) changed?.(player)
  vi.restoreAllMocks()
  expect([...unknown], 'Ask for them in src/mgrs/login_mgr/initial_batch.ts').toEqual([])
})

test('before its answer the pass draws nothing, and its tabs do nothing', async () => {
  await play('veteran')
  spoil('Activity.MsgActPassCardDataReq', 'unanswered')
  await open(140)
  for (const tab of ['tabTasks', 'tabShop', 'tabRewards']) await tap(tab)
  await seesNo('Claim all', 'Buy levels', 'Go premium', 'Daily')
})

test('without their rows the pass, the holiday and the timed tasks list nothing', async () => {
  await play('veteran')
  const list = zqx.NewStore.getData('actListInfo').actDataList!.list
  player.send('Activity.MsgActListRsp', { list: list.map((entry) => ({ ...entry, uid: -entry.uid })) })
  await seconds(1)
  for (const way of [278, 286, 250]) {
    await open(way)
    expect(entries('rows'), `way ${way}`).toBe(0)
    await closeAll()
  }
  await open(140)
  await seconds(1)
  await seesNo('Claim all', 'Buy levels')
})

test.each([
  [87, 'Clear stage 5'],
  [140, 'Season 1'],
  [181, inside('prize', 'ndFace')],
  [311, inside('gifts', 'ndFace')],
  [313, inside('showcase', 'spItem')],
  [313, inside('track', '140')],
])('way %i, opened before its rewards have come, shows them when they do', async (way, sign) => {
  await play('veteran')
  const arrive = holdRewards()
  await relogin()
  await open(way)
  await seesNo(sign)
  arrive()
  await sees(sign)
})

test('without its ground the hunt shows no creature', async () => {
  await play('veteran')
  player.send('Hunting.MsgHuntingListRsp', { list: [] })
  await seconds(1)
  await open(161)
  await sees('The Great Hunt')
  await tap('Go hunting')
  await seesNo('Umbrelle', 'Details')
})

test('a page that was opened before its rows had come fills with them', async () => {
  await play('veteran')
  const { list } = structuredClone(zqx.NewStore.getData('actListInfo').actDataList!)
  player.send('Activity.MsgActListRsp', { list: list.map((entry) => ({ ...entry, uid: -entry.uid })) })
  await seconds(1)
  await open(284)
  await seesNo('Draw 1')
  player.send('Activity.MsgActListRsp', { list })
  await sees('Draw 1', 'My points: 0')
})
