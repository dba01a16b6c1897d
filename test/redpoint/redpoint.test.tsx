import { afterEach, beforeEach, expect, it, onTestFinished } from 'vitest'
import { instantiate, Label, loop, Node, stage } from '#engine'
import { RedPoint } from '../../src/core/component/red_point'
import { Badge } from '../../src/core/kit'
import { type RedValue, RPMgr } from '../../src/mgrs/redpoint_mgr'
import { NewStore } from '../../src/newStore'
import { zqx } from '../../src/zqx'
import { useManagers } from '../core/world'

const MAIL = 1013
const FRIENDS = 1011

/** What the predicates are asked, and what they answer by key. */
let asked: unknown[][]
let answers: Record<number, RedValue>
let mgr: RPMgr

const fire = (event: string, payload?: unknown) =>
  zqx.NewStore.triggerDesignListener(event as 'HaveCloseAllUI', payload as undefined)

function frame(dt = 1 / 60): unknown[] {
  asked = []
  loop.step(dt)
  return asked.map(([key]) => key)
}

beforeEach(() => {
  answers = {}
  asked = []
  useManagers({ NewStore: new NewStore() })
  const node = new Node('redpoint_mgr')
  stage.scene.addChild(node)
  mgr = zqx.RPMgr = node.addComponent(RPMgr)
  mgr.ask = (_name, key = 0, payload) => {
    asked.push([key, payload])
    return answers[key] ?? false
  }
})

afterEach(() => {
  stage.scene.clear()
  loop.step()
})

it('asks once for a burst of events, three keys in a frame, and only when there is time', () => {
  for (let i = 1; i <= 5; i++) fire('MsgRoleAttrUpdate', i)
  expect(frame()).toEqual([])
  mgr.startCheck()
  expect(frame(0.06)).toEqual([])
  expect(frame()).toEqual([1007, 1010, 1042])
  expect(asked).toContainEqual([1007, 5])
  // A newer event moves its checks to the end.
  fire('MsgMailUpdate')
  fire('MsgRoleAttrUpdate')
  const rest = [1, 2, 3, 4, 5, 6].flatMap(() => frame())
  expect(rest).toEqual([
    1013, 1007, 1010, 1042, 1046, 1047, 1054, 1099, 1162, 1173, 1175, 1177, 1218, 1219, 1222, 1223, 20000,
  ])
})

it('asks for one key in a frame where every frame is long', () => {
  fire('MsgRoleAttrUpdate')
  mgr.startCheck()
  const seen = Array.from({ length: 8 }, () => frame(0.1)).flat()
  expect(seen).toEqual([1007, 1010, 1042, 1046])
})

it('looks at each gathering button in its turn, also on a device that can’t keep up', () => {
  const cfgs = mgr.getRedCfgs()
  const keys = [1, 2, 3]
  onTestFinished(() => void keys.map((key) => delete cfgs[key]))
  for (const key of keys) cfgs[key] = { func: 'actBtnsRed', event: ['LOCAL_LIMIT_ACT_UPDATE'] }
  mgr.initRedPointMgr()
  mgr.startCheck()
  const seen = keys.flatMap(() => {
    fire('LOCAL_LIMIT_ACT_UPDATE')
    return frame(1)
  })
  expect(seen).toEqual(keys)
})

it('hears each event once after a reset, and gives ids from 1 again', () => {
  expect(mgr.addRPListener(MAIL)).toBe(1)
  mgr.updateRPData(MAIL, 3)
  for (let i = 0; i < 3; i++) {
    mgr.removeAllPointListener()
    fire('MsgMailUpdate')
    mgr.initRedPointMgr()
  }
  mgr.startCheck()
  expect([frame(), mgr.getRPData(MAIL)]).toEqual([[], undefined])
  fire('MsgMailUpdate')
  expect(frame()).toEqual([MAIL])
  expect([mgr.addRPListener(MAIL), mgr.addRPListener(5)]).toEqual([1, undefined])
})

it('tells listeners at once and at each decision, until they go', () => {
  const heard: RedValue[] = []
  const node = new Node()
  const count = new Node().addComponent(Label)
  answers[MAIL] = 2
  const id = mgr.addRPListener(MAIL, (_, value) => heard.push(value), node, count)
  expect([node.active, count.node.active, count.string]).toEqual([true, true, '2'])
  mgr.updateRPData(MAIL, 1)
  expect([node.active, count.node.active]).toEqual([true, false])
  mgr.updateRPData(MAIL, 0)
  mgr.updateRPData(MAIL, undefined)
  expect(node.active).toBe(false)
  mgr.removeRPListener(MAIL, id)
  mgr.updateRPData(MAIL, 4)
  expect(heard).toEqual([2, 1, 0])
})

it('shows a badge for its key alone', () => {
  const layout = (
    <node>
      <Badge name="badge" />
      <Badge name="always" rpKey={FRIENDS} alwaysShowRed />
    </node>
  )
  const { parts } = instantiate({ name: 'screen', layout })
  const badge = parts!.component('badge', RedPoint)
  const seen = (part = 'badge') => {
    const [dot, number] = parts!.get(part).children
    return [dot!.active, number!.active && number!.children[0]!.getComponent(Label)!.string]
  }
  // Cells are given their key before they load.
  answers[MAIL] = 1
  badge.setRPKey(MAIL)
  expect(seen()).toEqual([false, '1'])
  stage.scene.addChild(parts!.get('badge').parent!)
  mgr.updateRPData(MAIL, true)
  expect(seen()).toEqual([true, false])

  badge.setRPKey(FRIENDS)
  expect(seen()).toEqual([false, false])
  mgr.updateRPData(MAIL, 7)
  expect(seen()).toEqual([false, false])
  badge.removeRPListener()
  mgr.updateRPData(FRIENDS, 7)
  expect(seen()).toEqual([false, false])
  badge.setRPKey(FRIENDS)
  expect(seen()).toEqual([false, '7'])
  mgr.updateRPData(FRIENDS, false)
  expect([seen(), seen('always')]).toEqual([
    [false, false],
    [true, false],
  ])
})
