import { expect, onTestFinished, test, vi } from 'vitest'
import { Node } from '#engine'
import { post } from '../../sandbox/features/mail/mail'
import { changeRole } from '../../sandbox/features/role/role'
import { FirstTask } from '../../sandbox/features/tasks/journey'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  closeAll,
  expectError,
  forget,
  inClient,
  nodeOf,
  open,
  play,
  player,
  relogin,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  views,
} from '../play'
import { expectNoGuide, finishedOf, followHand, GUIDED, overlays } from './following'
import { lend, playLessons, says } from './lessons'

const MAILBOX = 25
const saved = () => asked('Setting.MsgAddGuideReq').map(({ id }) => id)
const started = () => asked('Setting.MsgAddGuideIdReq').map(({ id }) => id)

/** A method of `CodeBase` for actions 90, 91 … */
function lendActions(...methods: ((...args: unknown[]) => unknown)[]): void {
  for (const [at, method] of methods.entries()) {
    Reflect.set(zqx.CodeBase, `lent${at}`, method)
    onTestFinished(() => void Reflect.deleteProperty(zqx.CodeBase, `lent${at}`))
    lend(Config('guideaction'), { [90 + at]: { action: `lent${at}`, actionParam: 'usual' } })
  }
}

/** The overlays that are asked for come only through the function that this answers. */
function holdOverlays() {
  const { loadPref } = zqx.ResMgr
  const waiting: Parameters<typeof loadPref>[] = []
  const spy = vi.spyOn(zqx.ResMgr, 'loadPref').mockImplementation((...request) => {
    if (request[0] === 'guide_sys') waiting.push(request)
    else loadPref.apply(zqx.ResMgr, request)
  })
  onTestFinished(() => spy.mockRestore())
  return {
    waiting,
    release() {
      spy.mockRestore()
      for (const request of waiting.splice(0)) zqx.ResMgr.loadPref(...request)
    },
  }
}

test('no guide starts before the list of finished ones has come', async () => {
  await play('veteran', GUIDED)
  spoil('Setting.MsgGetGuideListReq', 'late')
  await relogin()
  await expectNoGuide()
  await answer()
  await expectNoGuide()
  await sees('Creatures')
})

test('one trigger starts a guide, or only all of them; another guide’s end does so after its seconds', async () => {
  await playLessons({
    51: { type: [6, 5], key: [1, 3], steps: [says('gym')] },
    52: { type: [4, 8, 77], key: ['51|3', 4, 0], typecheck: 1, steps: [says('both')] },
    53: { type: [4, 8], key: ['52|60', 5], steps: [says('either')] },
  })
  await expectNoGuide()
  player.send('Budokan.MsgGetAllPassBudokanIdRsp', { pass: [3] })
  await tap('gym')
  await expectNoGuide()
  changeRole(player, { lv: 4 })
  await seconds(2.5)
  expect(overlays()).toBe(0)
  await tap('both')
  await expectNoGuide()
  changeRole(player, { lv: 5 })
  await tap('either')
  await seconds(60)
  expect([started(), saved(), overlays()]).toEqual([[51, 52, 53], [51, 52, 53], 0])
})

test.each([
  [undefined, 3],
  [1, 1],
  [2, 2],
  [3, 2],
])('with the record point %s a guide of three steps is recorded after %i', async (save, after) => {
  await playLessons({ 51: { save, steps: ['a', 'b', 'c'].map((words) => says(words)) } })
  for (const [done, words] of ['a', 'b', 'c'].entries()) {
    await sees(words)
    expect(saved()).toEqual(done < after ? [] : [51])
    await tap(words)
  }
  expect(saved()).toEqual([51])
})

test('the way is shown again from the start, also of a guide that is recorded and waits', async () => {
  await playLessons({ 51: { save: 1, steps: [says('a'), says('b', { view: 'emal_sys' })] } })
  await tap('a')
  await seconds(1)
  expect(saved()).toEqual([51])
  await inClient((zqx) => zqx.GuideMgr.showWay(51))
  await tap('a')
  await open(MAILBOX)
  await tap('b')
  expect(saved()).toEqual([51])
})

test('a guide ends early once its task has moved on', async () => {
  const waits = says('never', { view: 'emal_sys' })
  await playLessons({
    51: { type: [3], key: [FirstTask.creature], task: 2, steps: [says('a'), waits, waits] },
  })
  await tap('a')
  await seconds(1)
  expect(saved()).toEqual([])
  await tap('ndMainTask')
  expect(saved()).toEqual([51])
})

test.each([
  { reset: 1, again: 'a', recorded: [52] },
  { reset: 0, again: undefined, recorded: [51, 52] },
])('a guide that another takes over from under a view: %o', async ({ reset, again, recorded }) => {
  const onMain = { view: 'main_sys' }
  await playLessons({
    51: { index: 2, reset, steps: [says('a', onMain), says('b', onMain)] },
    52: { index: 1, steps: [says('mail', { view: 'emal_sys' })] },
  })
  await tap('a')
  await sees('b')
  await open(MAILBOX)
  await tap('mail')
  await closeAll()
  await (again ? sees(again) : expectNoGuide())
  expect(saved()).toEqual(recorded)
})

test.each([
  { first: { forceNext: 1 }, meanwhile: 0, inMailbox: 'b' },
  { first: {}, meanwhile: 1, inMailbox: 'b' },
  { first: { forceReset: 1 }, meanwhile: 1, inMailbox: 'a' },
])('between two steps of a guide, a lesser one: %o', async ({ first, meanwhile, inMailbox }) => {
  await playLessons({
    51: { index: 2, ...first, steps: [says('a'), says('b', { view: 'emal_sys' })] },
    52: { index: 1, steps: [says('lesser')] },
  })
  await tap('a')
  await seconds(1)
  expect(overlays()).toBe(meanwhile)
  if (meanwhile) await tap('lesser')
  await open(MAILBOX)
  await sees(inMailbox)
})

test('a step that is done already does not show, but its end action runs', async () => {
  const ended = vi.fn()
  const steps = [says('a', { checkfinishaction: [90], endaction: [91] }), says('b')]
  await playLessons({ 51: { steps } }, () => lendActions(() => true, ended))
  await sees('b')
  expect(ended.mock.calls).toEqual([['usual']])
})

test('a list of actions answers with the last word that differs from the usual one', async () => {
  await playLessons({})
  lendActions(
    (word) => word === 'usual',
    () => undefined,
    (...words) => words.length,
  )
  lend(Config('guideaction'), { 93: { node: 'emal_sys', script: 'emal_sys', action: 'close' } })
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const cases: [refs: (string | number)[], usual: boolean, answer: boolean][] = [
    [[], true, true],
    [[], false, false],
    [['90|other', 90], true, false],
    [[90, '90|other'], false, true],
    [['~90'], true, false],
    [['~90|other'], false, true],
    [[91], true, false],
    [['92|a|b'], false, true],
    [[90, 404], false, false],
    [[404, 90], true, false],
    [[93], true, false],
  ]
  for (const [refs, usual, expected] of cases)
    expect(zqx.GuideMgr.callActionFuncs(refs, usual), `${refs} ${usual}`).toBe(expected)
  expect(warn).toHaveBeenCalledOnce()
  warn.mockRestore()
})

test('an item’s target is the first of its nodes that is shown', async () => {
  const item = [{ view: 'main_sys/main_bottom_sys', script: 'main_bottom_sys', item: 'bag' }]
  await playLessons({ 51: { steps: [{ item, hand: 1, pierce: 1 }] } })
  await expectNoGuide()
  const bar = nodeOf('main_bottom_sys').getComponent('main_bottom_sys')!
  Object.assign(bar, { getItems: (name: string) => [new Node(), nodeOf(name)] })
  await followHand()
  expect([views().length, saved()]).toEqual([1, [51]])
})

test('a guide scrolls a list to an entry', async () => {
  await playLessons({})
  for (let letter = 0; letter < 20; letter++) post(player, { title: 1041006, text: 1041007 }, [], ['Nino'])
  lend(Config('guideaction'), {
    93: { node: 'emal_sys/mails', script: 'scrollview', action: 'setIndex', actionParam: 21 },
  })
  await tap('Mail')
  await seesNo(/Tips for the road/)
  zqx.GuideMgr.callActionFuncs([93])
  await sees(/Tips for the road/)
})

test('a step does not show below a hidden node', async () => {
  await playLessons({ 51: { steps: [says('a', { view: 'main_sys/btnCheckPoint' })] } })
  await expectNoGuide()
  expect(saved()).toEqual([])
})

test('an overlay that is destroyed with its view lets the guide begin again, but not at a logout', async () => {
  await playLessons({
    51: { reset: 1, steps: [says('a'), says('b', { view: 'emal_sys' })] },
    52: { type: [8], key: [2], index: 1000, steps: [says('c', { view: 'main_sys' })] },
  })
  await tap('a')
  await open(MAILBOX)
  await sees('b')
  await closeAll()
  await tap('a')
  changeRole(player, { lv: 2 })
  await sees('c')
  await relogin()
  expect(finishedOf(player)).not.toContain(52)
})

test('an overlay that fails to load is asked for again, without a second start action', async () => {
  const begun = vi.fn()
  await playLessons({ 51: { steps: [says('a'), says('b', { startaction: [90] })] } }, () =>
    lendActions(begun),
  )
  await sees('a')
  const { waiting, release } = holdOverlays()
  await tap('a')
  expectError('guide_sys could not be loaded')
  waiting.pop()![1](new Error('no network'))
  await seconds(0.5)
  expect(waiting).toEqual([])
  release()
  await sees('b')
  expect(begun).toHaveBeenCalledOnce()
})

test.each(['its guide was deleted', 'its view has closed'])(
  'an overlay that comes after %s blocks nothing',
  async (what) => {
    await playLessons({ 51: { steps: [says('a', { view: 'emal_sys' })] } })
    const { release } = holdOverlays()
    await open(MAILBOX)
    forget()
    if (what.includes('deleted')) await inClient((zqx) => zqx.GuideMgr.resetGuide())
    else await closeAll()
    release()
    await expectNoGuide()
    await seesNo('a')
    expect(saved()).toEqual([51])
  },
)
