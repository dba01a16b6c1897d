import { expect, onTestFinished, test } from 'vitest'
import { type Node, stage } from '#engine'
import { Guide } from '../../sandbox/features/guide/ids'
import { Target } from '../../sandbox/features/guide/targets'
import { consoleCommands } from '../../src/config/console_commands'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  asked,
  closeAll,
  count,
  drag,
  lift,
  nodeOf,
  open,
  picture,
  press,
  seconds,
  sees,
  seesNo,
  tap,
  views,
} from '../play'
import { expectNoGuide, followHand, overlays, playWith } from './following'
import { lend, playLessons, says } from './lessons'

const MAILBOX = 25
const rounded = ({ worldBox }: Node) => Object.values(worldBox).map(Math.round)

test('a tap beside the hole does nothing but send a halo onto the hand', async () => {
  await playWith([Guide.firstStage])
  await sees(/roam the meadows/)
  await press('Bag', { force: true })
  await picture('the halo', 0.1)
  const halo = nodeOf('ndTipsHalo')
  expect([halo.position, halo.width]).toEqual([nodeOf('ndHandPos').position, expect.closeTo(400, 0)])
  await lift()
  await seconds(0.2)
  expect([views(), count('ndTipsHalo'), count(/roam the meadows/)]).toEqual([[], 0, 1])
})

test('hole and hand stay on the target in another window', async () => {
  await playWith([Guide.firstStage])
  onTestFinished(() => stage.resize(720, 1280))
  for (const [width, height] of [
    [960, 1280],
    [740, 1604],
  ] as const) {
    stage.resize(width, height)
    await seconds(0.5)
    const button = zqx.CodeBase.getMainSys()!.getBtnById(1069)!
    expect(rounded(nodeOf('ndRects').children[0]!)).toEqual(rounded(button))
  }
  await followHand()
  await sees(/from stage to stage/)
})

test('a view on top hides the step and takes the taps, until it closes', async () => {
  await playWith([Guide.firstStage])
  await open(MAILBOX)
  await seesNo(/roam the meadows/, 'ndFinger')
  await tap('Collect all')
  expect(asked('Mail.MsgGetAllRwdReq')).toHaveLength(1)
  await closeAll()
  await sees(/roam the meadows/, 'ndFinger')
})

test('a tap on the target does the target’s work and no more', async () => {
  await playLessons({ 51: { steps: [{ node: Target.task, hand: 1, pierce: 1 }] } })
  const stood = zqx.SceneMgr.getCurMap()!.getMainRoleGrid()
  await followHand()
  await expectNoGuide()
  expect(asked('Task.MsgFinishTaskReq')).toHaveLength(1)
  expect(zqx.SceneMgr.getCurMap()!.getMainRoleGrid()).toEqual(stood)
})

test('touches wait for their delay, and a step may end by itself', async () => {
  const late = { view: 'emal_sys', piercebg: 1, timetouch: 2 }
  await playLessons({ 51: { steps: [says('a', late), says('b', { event: 1, timeend: 1 })] } })
  await open(MAILBOX)
  await tap('Collect all', { force: true })
  expect([count('a'), asked('Mail.MsgGetAllRwdReq')]).toEqual([1, []])
  await seconds(2)
  await tap('Collect all', { force: true })
  expect([count('b'), asked('Mail.MsgGetAllRwdReq').length]).toEqual([1, 1])
  await expectNoGuide()
})

test.each([
  { what: 'hidden', spoil: (node: Node) => Object.assign(node.parent!, { active: false }), next: 'b' },
  { what: 'destroyed', spoil: (node: Node) => node.destroy(), next: 'a' },
])('after a target is $what comes step $next', async ({ spoil, next }) => {
  const steps = [says('a'), { node: Target.task, hand: 1 }, says('b')]
  await playLessons({ 51: { reset: 1, steps } })
  await tap('a')
  await sees('ndFinger')
  spoil(nodeOf('ndMainTask'))
  await sees(next)
})

test('a finger in the hole keeps the step out of sight until it is lifted', async () => {
  const step = says('a', { view: 'main_sys', rect: [[0, 0, 720, 1280]], touchhide: 1, finishaction: [404] })
  await playLessons({ 51: { steps: [step] } })
  await press('a')
  await seconds(1)
  expect(count('a')).toBe(0)
  await lift()
  expect(count('a')).toBe(1)
})

test.each([
  [200, 0, 90],
  [0, -200, 180],
  [-200, -200, -135],
])('the big arrow points along a drag by %i, %i', async (x, y, degrees) => {
  const direction = [{ start: { x: 300, y: 700 }, ended: { x: 300 + x, y: 700 + y } }]
  await playLessons({ 51: { steps: [{ direction, showbigarrows: 1, moveeventbg: 1 }] } })
  await sees('ndDirection')
  const { rotation, height } = nodeOf('ndDirection')
  expect([rotation, height]).toEqual([expect.closeTo(degrees), Math.hypot(x, y)])
  await tap('guide_sys')
  expect(overlays()).toBe(1)
  await drag('guide_sys', { x: 40, y: 0 })
  expect(overlays()).toBe(0)
})

test('the console shows a step without its target and its guide', async () => {
  await playWith([])
  lend(Config('guidestep'), { 90: { ...Config('guidestep')![701]!, girlpng: -1 } })
  consoleCommands.testguidestep(90)
  await sees(/roam the meadows/)
  await seconds(1)
  await tap('Skip guide')
  expect([views(), asked('Setting.MsgAddGuideIdReq')]).toEqual([[], []])
})
