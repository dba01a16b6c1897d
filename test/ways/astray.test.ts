import { expect, test } from 'vitest'
import { roleOf } from '../../sandbox/features/role/role'
import { descentOf } from '../../sandbox/features/underground/season'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  asked,
  cell,
  enter,
  heard,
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

const [CAMP, MINE, TRAIL] = [30001, 40101, 11101]
const ORDERS = ['kept', 'beats', 'each'] as const

test.each(ORDERS)('order %s: the automatic run goes on through the floors', async (order) => {
  await goBelow({ floor: 2 })
  slow(4, { order })
  await tap('Auto run')
  await win()
  await until(() => descentOf(player).floor === 3, 60)
  await win()
  await until(() => descentOf(player).floor === 4, 90)
})

const isIn = (scene: number) => () =>
  zqx.SceneMgr.getCurMapId() === scene && !views().includes('loading_map_sys')

test.each(ORDERS.flatMap((order) => [CAMP, MINE, TRAIL].map((scene) => [order, scene] as const)))(
  'order %s: a login leads back into scene %i',
  async (order, scene) => {
    await play('veteran')
    if (scene === TRAIL) {
      await tap('Adventure')
      await tap('Challenges')
      await scrollTo('Misty trails')
      await tap('Misty trails')
      await tap(inside(cell('instances', 0), 'Enter'))
      await until(isIn(TRAIL), 20)
    } else await enter(scene)
    await seconds(3)
    slow(4, { order, login: true })
    await relogin()
    await seconds(30)
    expect([zqx.SceneMgr.getCurMapId(), roleOf(player).scene?.id]).toEqual([scene, scene])
  },
)

test.each(ORDERS.flatMap((order) => ['unanswered', 'lost'].map((how) => [order, how] as const)))(
  'order %s: a paid trail whose request is %s is walked, not empty',
  async (order, how) => {
    await play('veteran')
    await tap('Adventure')
    await tap('Challenges')
    await scrollTo('Misty trails')
    await tap('Misty trails')
    spoil('SinglePass.MsgCurPassDataReq', how as 'lost')
    await tap(inside(cell('instances', 0), 'Enter'))
    slow(4, { order })
    await reconnect()
    await seconds(20)
    if (how === 'lost') await tap(inside(cell('instances', 0), 'Enter'))
    await until(isIn(TRAIL), 40)
    await seconds(20)
    console.log(heard('SinglePass.MsgCurPassDataRsp').length, asked('SinglePass.MsgCurPassDataReq').length)
    expect([...zqx.SceneMgr.getCurMap()!._npcs.keys()].length).toBeGreaterThan(0)
    void open
  },
)
