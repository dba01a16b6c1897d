import { expect, test } from 'vitest'
import { bags } from '../../sandbox/features/item/bag'
import { roleOf } from '../../sandbox/features/role/role'
import { descentOf } from '../../sandbox/features/underground/season'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import { ACT, FIRST_FOE, fight } from '../battle/fighting'
import { FOX, LEEK, troop } from '../battle/troops'
import {
  asked,
  cell,
  closeAll,
  count,
  enter,
  heard,
  inClient,
  inside,
  open,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  slow,
  spoil,
  tap,
  until,
  views,
} from '../play'
import { goBelow } from '../underground/below'

const [FIELD, CAMP, MINE, TRAIL] = [10001, 30001, 40001, 11101]
const ORDERS = ['kept', 'beats'] as const

/** Pays for the first trail. */
async function enterTrail(arrives = true) {
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Misty trails')
  await tap('Misty trails')
  await tap(inside(cell('instances', 0), 'Enter'))
  if (arrives) await until(() => zqx.SceneMgr.isIn(TRAIL) && !views().includes('loading_map_sys'))
}

/** Just before the client's next heartbeat. */
async function beforeBeat() {
  const sent = asked('System.MsgTickReq').length
  await until(() => asked('System.MsgTickReq').length > sent)
  await seconds(4.2)
}

test.each(ORDERS)('order %s: what a closed window has paid is not paid again in the next', async (order) => {
  await play('veteran', { prepare: (who) => bags.mapBag.add(who, { id: 1610201, count: 35 }) })
  await open(79)
  await tap('Shop')
  await seconds(1)
  slow(8, { order })
  const trade = inside(cell('offers', 0), 'Trade')
  await tap(trade)
  await closeAll()
  await open(79)
  await tap('Shop')
  await tap(trade)
  await seconds(20)
  expect([asked('Activity.MsgExchangePropReq').length, heard('Activity.MsgExchangePropRsp').length]).toEqual([
    1, 1,
  ])
  await tap(trade)
  expect(asked('Activity.MsgExchangePropReq')).toHaveLength(2)
})

test.each(ORDERS)('order %s: an error that may mean another request lets nobody buy twice', async (order) => {
  await play('veteran')
  await open(89, { rewId: 21001 })
  slow(4, { order })
  spoil('Role.MsgChangeNameReq', 'refused')
  zqx.Net.request(Proto_MAP.Role.MsgChangeNameReq, { name: 'Ann' })
  await seconds(3)
  const buy = inside('bigShop_t_pop', 'Buy')
  await tap(buy)
  await seconds(1.2)
  if (count(buy)) await tap(buy, { force: true })
  await seconds(12)
  expect(asked('Mall.MsgBuyMallItemReq')).toHaveLength(1)
})

test.each(ORDERS)('order %s: after a break nobody pays again before the news', async (order) => {
  await play('veteran')
  await open(72)
  await tap('Refresh')
  spoil('Mall.MsgRefreshShopReq', 'unanswered')
  await tap('Refresh')
  slow(4, { order })
  await reconnect()
  await tap('Refresh')
  await seconds(12)
  expect(asked('Mall.MsgRefreshShopReq')).toHaveLength(2)
  await tap('Refresh')
  expect(asked('Mall.MsgRefreshShopReq')).toHaveLength(3)
})

test.each([...ORDERS, 'each'] as const)(
  'order %s: who goes to somebody in another scene walks up to them',
  async (order) => {
    await play('veteran')
    slow(4, { order })
    await beforeBeat()
    await inClient((client) => client.SceneMgr.enterScene(30001, { cell: [20, 20] }))
    await until(() => zqx.SceneMgr.getCurMapId() === CAMP && !views().includes('loading_map_sys'), 30)
    await seconds(15)
    expect(zqx.SceneMgr.getCurMap()!.getMainRoleGrid()).toEqual({ x: 20, y: 20 })
  },
)

test.each([...ORDERS, 'each'] as const)(
  'order %s: a battle comes to its end after a lost choice',
  async (order) => {
    await play('veteran')
    await fight({ team: troop([FOX], 30), foes: troop([LEEK], 1) })
    await until('Skip turn')
    spoil(ACT, 'lost')
    await tap(FIRST_FOE)
    slow(4, { order })
    await reconnect()
    await seconds(1)
    if (count('Auto')) await tap('Auto')
    await until('Victory!', 90)
  },
)

test.each(['beats', 'each'] as const)('order %s: the automatic run goes on below', async (order) => {
  await goBelow({ floor: 2 })
  slow(4, { order })
  await tap('Auto run')
  for (const floor of [3, 4]) {
    await win()
    await until(() => descentOf(player).floor === floor, 60)
  }
})

test.each([
  ['the camp', CAMP],
  ['a mine', MINE],
  ['a trail', TRAIL],
] as const)('a login leads back into %s, in whatever order the answers come', async (_, scene) => {
  await play('veteran')
  if (scene === TRAIL) await enterTrail()
  else await enter(scene)
  slow(4, { order: 'each', login: true })
  await relogin()
  await until(() => zqx.SceneMgr.getCurMapId() > 0, 30)
  await seconds(15)
  expect([zqx.SceneMgr.getCurMapId(), roleOf(player).scene?.id]).toEqual([scene, scene])
})

test.each(['beats', 'each'] as const)(
  'order %s: a paid trail is not empty after a broken line',
  async (order) => {
    await play('veteran')
    spoil('SinglePass.MsgCurPassDataReq', 'unanswered')
    await enterTrail(false)
    slow(4, { order })
    await reconnect()
    await until(() => zqx.SceneMgr.getCurMapId() === TRAIL, 40)
    await until(() => zqx.SceneMgr.getCurMap()!._otherObjects.size > 2, 20)
  },
)

test('of two scenes the last is entered, though its answer comes first', async () => {
  await play('veteran')
  await seconds(3)
  slow(8)
  await inClient((client) => client.SceneMgr.enterScene(10001))
  await until(() => asked('Scene.MsgEnterSceneReq').length === 1)
  slow(1, { order: 'each' })
  await inClient((client) => client.SceneMgr.enterScene(30001))
  await seconds(20)
  expect(heard('Scene.MsgEnterSceneRsp').map(({ sceneId }) => sceneId)).toEqual([CAMP, FIELD])
  expect([zqx.SceneMgr.getCurMapId(), roleOf(player).scene?.id]).toEqual([CAMP, CAMP])
})
