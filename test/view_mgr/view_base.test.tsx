import { beforeEach, expect, it, vi } from 'vitest'
import { layoutNamed as named } from '../../src/layouts/names'
import { LOADING_FAILED } from '../../src/mgrs/code_base/offer_again'
import { spoken } from '../../src/mgrs/code_base/say'
import { frames } from '../common/world'
import { useManagers } from '../core/world'
import { expectError } from '../play/slips'
import { makeViews, slowViews, steps } from './world'

let { views, arrive, open }: ReturnType<typeof slowViews> = {} as never

beforeEach(() => {
  makeViews(['bag_sys', 'list_unit'])
  ;({ views, arrive, open } = slowViews())
})

it('loads sub-views into itself, until they are not wanted any more', () => {
  const bag = open('bag_sys')
  const added = vi.fn()
  const add = (tag: number) => bag.addUI(named('list_unit'), added, 0, undefined, tag, tag)
  add(1)
  const cancelled = add(2)
  add(3)
  bag.endAddUI([cancelled])
  for (let i = 0; i < 3; i++) arrive('list_unit')
  expect(added.mock.calls.map(([, , tag]) => tag)).toEqual([1, 3])
  expect(steps.filter((step) => step.startsWith('list_unit: data'))).toEqual([
    'list_unit: data 1, unseen',
    'list_unit: data 3, unseen',
  ])

  bag.removeUI('list_unit')
  const [first, last] = added.mock.calls.map(([view]) => view)
  expect([first.isValid, last.isValid]).toEqual([true, false])
  first.close()
  expect([first.isValid, bag.isValid]).toEqual([false, true])

  add(4)
  bag.close()
  arrive('list_unit')
  expect(added).toHaveBeenCalledTimes(2)
})

it('hears of a sub-view that cannot be loaded or built; the player is told of a failed load', () => {
  expectError('list_unit could not be loaded')
  expectError('list_unit: its data failed')
  expectError('onLoad failed')
  const bag = open('bag_sys')
  bag.uiFailed = vi.fn()
  const [added, told] = [vi.fn(), vi.spyOn(views, 'showTips')]
  bag.addUI(named('list_unit'), added)
  arrive('list_unit', 'offline')
  expect(bag.uiFailed).toHaveBeenCalledWith('list_unit')
  for (const data of ['bad', 'late bad']) {
    bag.addUI(named('list_unit'), added, 0, undefined, undefined, data)
    arrive('list_unit')
  }
  expect([added.mock.calls, bag.getChild('list_unit')]).toEqual([[], null])
  expect(bag.uiFailed).toHaveBeenCalledTimes(3)
  expect(told).toHaveBeenCalledExactlyOnceWith(spoken(LOADING_FAILED), expect.anything())
})

it('gives its red points back, also when it was never seen', () => {
  const removeRPListener = vi.fn()
  useManagers({ RPMgr: { addRPListener: (key: number) => key + 1, removeRPListener } })
  const bag = open('bag_sys')
  const unseen = vi.fn((view) => view.addRPListener(20))
  bag.node.active = false
  bag.addUI(named('list_unit'), unseen)
  arrive('list_unit')
  bag.addRPListener(10)
  bag.addRPListener(12)
  bag.close()
  frames(1)
  expect(removeRPListener.mock.calls).toEqual([
    [20, 21],
    [12, 13],
    [10, 11],
  ])
})

it('closes the tab host around it where its layout says so', () => {
  makeViews(['common_uibase_sys'])
  makeViews(['bag_sys'], <node fields={{ closeUIBase: true }} />)
  const panels = [1, 2].map((key) => {
    const host = open('common_uibase_sys', undefined, `tabs${key}`)
    host.addUI(named('bag_sys'))
    arrive('bag_sys')
    return host.getChild('bag_sys')!.getComponent('bag_sys') as typeof host
  })
  panels[0]!.close()
  expect(['tabs1', 'tabs2'].map((key) => views.isUIShow(named(key)))).toEqual([false, true])
})

it('holds touches back while the next guide step finds its place', () => {
  const Game = { canTouch: vi.fn(), delayCanTouch: vi.fn() }
  const GuideMgr = { checkGuide: vi.fn() }
  useManagers({ Game, GuideMgr })
  makeViews(['guide_sys'])
  const told = () => [Game.canTouch, Game.delayCanTouch, GuideMgr.checkGuide].map((each) => each.mock.calls)
  const bag = open('bag_sys')
  expect(told()).toEqual([[[]], [], []])
  bag.close()
  expect(told()).toEqual([[[]], [[]], [[]]])
  open('guide_sys').close()
  expect(told()).toEqual([[[]], [[], [1], []], [[]]])
})
