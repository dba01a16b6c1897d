import { beforeEach, describe, expect, it, vi } from 'vitest'
import { touches } from '#engine'
import { globals } from '../../src/global'
import { layoutNamed as named } from '../../src/layouts/names'
import { codeBase } from '../../src/mgrs/code_base'
import { LOADING_FAILED } from '../../src/mgrs/code_base/offer_again'
import { spoken } from '../../src/mgrs/code_base/say'
import { ViewMgr } from '../../src/mgrs/view_mgr'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { useManagers } from '../core/world'
import { expectError } from '../play/slips'
import { makeViews, slowViews, steps } from './world'

const NAMES = [
  'bag_sys',
  'shop_sys',
  'gift_pop',
  'map_tips',
  'main_sys',
  'common_uibase_sys',
  'login_help_pop',
]

let { views, arrive, open }: ReturnType<typeof slowViews> = {} as never

beforeEach(() => {
  makeViews(NAMES)
  ;({ views, arrive, open } = slowViews())
})

describe('opening', () => {
  it('gives the data first, and tells the opener once the view is seen', () => {
    const shown = vi.fn(() => steps.push('opener'))
    views.showUI(named('bag_sys'), shown, 0, 7)
    arrive('bag_sys')
    frames(1)
    views.closeUI(named('bag_sys'))
    steps.push('closed')
    frames(1)
    const life = ['data 7, unseen', 'load', 'enable', 'start', 'disable', 'destroy']
    const told = life.map((step) => `bag_sys: ${step}`)
    expect(steps).toEqual([...told.slice(0, 3), 'opener', ...told.slice(3, 5), 'closed', told[5]])
  })

  it.each([
    ['bag_sys', {}, 'ui_view'],
    ['map_tips', {}, 'info_view'],
    ['gift_anim', {}, 'anim_view'],
    ['battle_scene', {}, 'scene_view'],
    ['login_help_pop', {}, 'load_view'],
    ['login_help_pop', { toUi: true }, 'ui_view'],
    ['bag_sys', { toLoad: true }, 'load_view'],
    ['weather_effect_sys', { toUi: true }, 'scene_view'],
  ])('puts %s with %j into %s', (name, { toLoad = false, toUi = false }: Wishes, layer) => {
    makeViews([name])
    views.showUI(named(name), null, 0, undefined, false, toLoad, toUi)
    arrive(name)
    expect(views.isUIExit(named(name))!.parent!.name).toBe(layer)
  })

  it('orders views by their height, and has one place below all of them', () => {
    const heights = { bag_sys: 0, gift_pop: 5, main_sys: -999, shop_sys: 0 }
    for (const [name, height] of Object.entries(heights)) views.showUI(named(name), null, height)
    for (const name of ['shop_sys', 'gift_pop', 'main_sys', 'bag_sys']) arrive(name)
    const order = views.getUIView().children.map((holder) => holder.children[0]!.name)
    expect(order).toEqual(['main_sys', 'bag_sys', 'shop_sys', 'gift_pop'])
  })

  it('shows an open or hidden view again, and ignores a second wish while it loads', () => {
    const shown = vi.fn()
    views.showUI(named('bag_sys'))
    views.showUI(named('bag_sys'), shown)
    arrive('bag_sys')
    expect(shown).not.toHaveBeenCalled()
    views.hideUI(named('bag_sys'))
    expect(views.isUIShow(named('bag_sys'))).toBe(false)
    views.showUI(named('bag_sys'), shown, 0, 'new')
    expect(shown).toHaveBeenCalledWith(
      views.getUIJsByName(named('bag_sys')),
      views.getUIByName(named('bag_sys')),
    )
    expect(steps.filter((step) => /data|load/.test(step))).toHaveLength(2)
    expect(views.isUIShow(named('bag_sys'))).toBe(true)
  })

  it('drops a view that was closed while it loaded, also when it was opened again', () => {
    const [first, second] = [vi.fn(), vi.fn()]
    views.showUI(named('bag_sys'), first)
    expect(views.closeUI(named('bag_sys'))).toBe(true)
    views.showUI(named('bag_sys'), second)
    arrive('bag_sys')
    expect([views.isUIShow(named('bag_sys')), views.getUIByName(named('bag_sys'))]).toEqual([true, null])
    arrive('bag_sys')
    expect([first, second].map((call) => call.mock.calls.length)).toEqual([0, 1])
    frames(1)
    expect(views.getUIView().children).toHaveLength(1)
  })

  it('forgets a view that cannot be loaded, tells the player, and lets him go on', () => {
    expectError('offline')
    const told = vi.spyOn(views, 'showTips')
    views.showUI(named('bag_sys'))
    frames(10)
    arrive('login_reconnect_pop', 'offline')
    expect(globals.SHOWMASK).toBe(false)
    expect(told).not.toHaveBeenCalled()
    arrive('bag_sys', 'offline')
    expect(told).toHaveBeenCalledWith(spoken(LOADING_FAILED), expect.anything())
    frames(1)
    expect([views.isUIExit(named('bag_sys')), views.topUI(), globals.SHOWLOADCIRCLE]).toEqual([
      undefined,
      undefined,
      false,
    ])
  })

  it.each([
    ['bad', 'bag_sys: its data failed'],
    ['late bad', 'onLoad failed'],
  ])('closes a view that fails on %s data', (data, line) => {
    expectError(line)
    const shown = vi.fn()
    views.showUI(named('bag_sys'), shown, 0, data)
    arrive('bag_sys')
    expect([views.isUIExit(named('bag_sys')), shown.mock.calls]).toEqual([undefined, []])
  })

  it.each([
    ['bag_sys', false, {}, true],
    ['mine_map_sys', true, {}, false],
    ['detail_pop', true, { winMask: true }, true],
    ['gain_tips', false, {}, false],
    ['guide_sys', false, {}, false],
  ])('%s (touches pass: %s, %j) covers the map: %s', (name, passes, fields, covers) => {
    makeViews([name], <node fields={fields} />)
    views.showUI(named(name), null, 0, undefined, passes)
    arrive(name)
    expect(views.coversMap()).toBe(covers)
    views.hideUI(named(name))
    expect(views.coversMap()).toBe(false)
  })

  it('has one view open several times under different keys', () => {
    const [first, second] = ['one', 'two'].map((key) => open('gift_pop', undefined, key))
    expect([views.getUIByName(named('gift_pop')), views.getShowUINum('one')]).toEqual([null, 1])
    first!.close()
    expect([views.isUIShow(named('one')), views.isUIShow(named('two'))]).toEqual([false, true])
    second!.hide()
    expect(views.isUIShow(named('two'))).toBe(false)
  })

  it('keeps what was asked for before the start, and opens that one by one', () => {
    expectError('broadcast_unit could not be loaded')
    const late = new ViewMgr()
    useManagers({ ViewMgr: late })
    late.showUI(named('bag_sys'))
    late.showUI(named('shop_sys'))
    late.init(views.getUIView().parent!)
    arrive('broadcast_unit', 'not needed')
    arrive('bag_sys')
    expect([late.isUIShow(named('bag_sys')), late.isUIShow(named('shop_sys'))]).toEqual([true, false])
    late.closeUI(named('bag_sys'))
    arrive('shop_sys')
    expect([late.isUIShow(named('bag_sys')), late.isUIShow(named('shop_sys'))]).toEqual([false, true])
  })
})

interface Wishes {
  toLoad?: boolean
  toUi?: boolean
}

describe('closing', () => {
  beforeEach(() => {
    makeViews(['main_reward_tips', 'main_consume_tips'])
  })

  it('leaves the static views and those that are to be kept', () => {
    const empty = vi.fn()
    zqx.NewStore.addStateLister(empty, 'HaveCloseAllUI')
    const names = ['main_sys', 'main_reward_tips', 'main_consume_tips', 'bag_sys', 'shop_sys', 'map_tips']
    for (const name of names) open(name)
    expect(views.getShowUINum()).toBe(3)
    views.closeAllUI(['bag_sys'])
    expect(names.filter((name) => views.isUIShow(named(name)))).toEqual([
      'main_sys',
      'main_reward_tips',
      'bag_sys',
    ])
    expect(empty).not.toHaveBeenCalled()
    views.closeAllUI()
    expect(empty).toHaveBeenCalledOnce()
    views.closeAllUIContainStatic()
    expect(names.some((name) => views.isUIExit(named(name)))).toBe(false)
    expect(views.closeUI(named('bag_sys'))).toBe(false)
  })

  it('finds the tab host by the tab set that it shows', () => {
    const host = open('common_uibase_sys')
    Object.assign(host, { getComBaseKey: () => 'common_bag_sys' })
    expect(views.getUIByName('common_bag_sys')).toBe(host.node)
    views.closeAllUI(['common_bag_sys'])
    expect(views.getComUIChildName()).toBe('common_bag_sys')
    expect(views.closeUI('common_bag_sys')).toBe(true)
    expect(views.isUIExit('common_uibase_sys')).toBeUndefined()
  })

  it('opens the view before it, unless all views are left', () => {
    const openDesignatedUI = vi.fn()
    useManagers({ CodeBase: { ...codeBase, openDesignatedUI } })
    const back = { backViewId: 18, backData: { item: 5 } }
    open('bag_sys').setBackViewData(back)
    open('shop_sys').setBackViewData({ initData: back })
    for (const name of ['bag_sys', 'shop_sys']) views.closeUI(named(name))
    frames(1)
    expect(openDesignatedUI.mock.calls).toEqual(Array(2).fill([18, { item: 5 }]))
    for (const leave of ['closeAllUI', 'closeAllTipsOrPop', 'closeAllUIContainStatic'] as const) {
      open('gift_pop').setBackViewData(back)
      views[leave]()
      frames(1)
    }
    expect(openDesignatedUI).toHaveBeenCalledTimes(2)
  })
})

describe('the top view', () => {
  it('is none of the tips, nor what lies below a view that loads', () => {
    open('main_sys')
    open('map_tips')
    expect(views.topUI()?.name).toBe('main_sys')
    open('login_help_pop')
    expect([views.topUI()?.name, views.checkTopUI('main_sys')]).toEqual(['login_help_pop', 'login_help_pop'])
    expect(views.checkTopUI(['login_help_pop'])).toBeUndefined()
    views.closeUI(named('login_help_pop'))
    views.showUI(named('bag_sys'))
    expect(views.topUI()).toBeUndefined()
    arrive('bag_sys')
    expect(views.topUI()?.name).toBe('bag_sys')
  })

  it('is the only one in which a path leads to a node', () => {
    makeViews(
      ['shop_sys'],
      <node>
        <node name="list">
          <node name="btnBuy" />
        </node>
        <node name="btnOld" hidden />
      </node>,
    )
    open('shop_sys')
    const way = (path: string) => views.getNodeFromPath(path)?.map((node) => node.name)
    expect(way('shop_sys/btnBuy')).toEqual(['shop_sys', 'btnBuy'])
    expect(way('shop_sys/btnOld')).toBeUndefined()
    expect(way('')).toBeUndefined()
    open('bag_sys')
    expect(way('shop_sys/btnBuy')).toBeUndefined()
    expect(views._getNodes(['shop_sys', 'list'])).toHaveLength(2)
  })
})

describe('touches', () => {
  const tap = (x: number, y: number) => {
    frames(1)
    touches.press(x, y)
    touches.lift(x, y)
    frames(1)
  }
  let below = 0

  beforeEach(() => {
    below = 0
    const scene = open('shop_sys')
    scene.node.parent!.on('touch-start', () => {
      below += 1
    })
  })

  it('end at a view, and at one that is still loading, unless they are let through', () => {
    views.showUI(named('gift_pop'), null, 0, undefined, true)
    tap(100, 100)
    expect(below).toBe(0)
    arrive('gift_pop')
    tap(100, 100)
    expect(below).toBe(1)
    open('bag_sys')
    tap(100, 100)
    expect(below).toBe(1)
  })

  it('beside a pop-up close it; without a dark mask they also reach what lies below', () => {
    for (const [winMask, reached] of [
      [true, 0],
      [false, 1],
    ] as const) {
      makeViews(
        ['gift_pop'],
        <node width={200} height={100} fields={{ winFull: true, switch: true, winMask }} />,
      )
      open('gift_pop')
      tap(5, 5)
      expect([views.isUIShow(named('gift_pop')), below]).toEqual([false, reached])
    }
  })
})
