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

/** What each predicate reads in the store. */
const reads: Record<number, 'mailInfo' | 'roleInfo'> = {
  1007: 'roleInfo',
  [FRIENDS]: 'roleInfo',
  [MAIL]: 'mailInfo',
}

const change = (key: 'mailInfo' | 'roleInfo') => zqx.NewStore.note(key, () => {})

function frame(dt = 1 / 60): unknown[] {
  asked = []
  loop.step(dt)
  return asked.map(([key]) => key)
}

/** Each key is asked once at the beginning. */
function settle() {
  mgr.startCheck()
  while (frame().length) {}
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
    if (reads[key]) zqx.NewStore.getData(reads[key])
    return answers[key] ?? false
  }
})

afterEach(() => {
  stage.scene.clear()
  loop.step()
})

it('asks for all at the beginning, three keys in a frame, and only when there is time', () => {
  expect(frame()).toEqual([])
  mgr.startCheck()
  expect(frame(0.06)).toEqual([])
  expect(frame()).toEqual([1007, 1008, 1009])
})

it('asks again for those that have read what has changed, once for a burst', () => {
  settle()
  for (let i = 0; i < 5; i++) change('roleInfo')
  change('mailInfo')
  expect([frame(), frame()]).toEqual([[1007, FRIENDS, MAIL], []])
})

it('asks for as many keys in a frame where every frame is long', () => {
  settle()
  change('roleInfo')
  change('mailInfo')
  const seen = Array.from({ length: 8 }, () => frame(0.1)).filter(({ length }) => length)
  expect(seen).toEqual([[1007, FRIENDS, MAIL]])
})

it('looks at each gathering button in its turn, also on a device that can’t keep up', () => {
  const cfgs = mgr.getRedCfgs()
  const keys = [1, 2, 3, 4, 5, 6]
  onTestFinished(() => void keys.map((key) => delete cfgs[key]))
  for (const key of keys) cfgs[key] = { func: 'actBtnsRed', event: ['LOCAL_LIMIT_ACT_UPDATE'] }
  mgr.initRedPointMgr()
  settle()
  const seen = [1, 2].flatMap(() => {
    zqx.NewStore.triggerDesignListener('LOCAL_LIMIT_ACT_UPDATE')
    return frame(1)
  })
  expect(seen).toEqual(keys)
})

it('forgets all at a reset, and gives ids from 1 again', () => {
  expect(mgr.addRPListener(MAIL)).toBe(1)
  mgr.updateRPData(MAIL, 3)
  mgr.removeAllPointListener()
  mgr.startCheck()
  change('mailInfo')
  expect([frame(), mgr.getRPData(MAIL)]).toEqual([[], undefined])
  mgr.initRedPointMgr()
  settle()
  change('mailInfo')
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
