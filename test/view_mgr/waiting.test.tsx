import { beforeEach, describe, expect, it, vi } from 'vitest'
import { touches } from '#engine'
import { globals } from '../../src/global'
import { layoutNamed as named } from '../../src/layouts/names'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { useManagers } from '../core/world'
import { makeViews, slowViews } from './world'

const CIRCLE = 'login_reconnect_pop'
let { views, arrive }: ReturnType<typeof slowViews> = {} as never

beforeEach(() => {
  makeViews(['bag_sys', 'main_sys'])
  ;({ views, arrive } = slowViews())
})

/** What keeps the player from touching anything. */
const blocked = () => [globals.SHOWMASK, globals.SHOWLOADCIRCLE, views.isUIShow(CIRCLE)]

describe('the loading circle', () => {
  it('comes only for a load that takes longer, and keeps touches away until then', () => {
    views.showLoadingCircle()
    frames(1)
    expect(blocked()).toEqual([true, true, false])
    views.hideLoadingCircle()
    frames(20)
    expect(blocked()).toEqual([false, false, false])
    views.showLoadingCircle()
    frames(10)
    arrive(CIRCLE)
    expect(blocked()).toEqual([false, true, true])
    views.hideLoadingCircle()
    expect(blocked()).toEqual([false, false, false])
  })

  it('does not stay when the one of an earlier load arrives late', () => {
    views.showLoadingCircle()
    frames(10)
    views.hideLoadingCircle()
    views.showLoadingCircle()
    frames(10)
    arrive(CIRCLE)
    expect(blocked()).toEqual([true, true, true])
    views.hideLoadingCircle()
    arrive(CIRCLE)
    expect(blocked()).toEqual([false, false, false])
  })

  it('leaves a message of the connection alone that is still loading', () => {
    views.showConnection({ type: 2 })
    views.showLoadingCircle()
    frames(10)
    views.hideLoadingCircle()
    arrive(CIRCLE)
    expect(blocked()).toEqual([false, false, true])
  })

  it('becomes the message that comes while it loads', () => {
    views.showLoadingCircle()
    frames(10)
    views.showConnection({ type: 2 })
    arrive(CIRCLE)
    views.hideLoadingCircle()
    expect(blocked()).toEqual([false, false, true])
  })

  it('gives the touches back when a full reset closes it on its way', () => {
    views.showUI(named('bag_sys'))
    frames(10)
    views.closeAllUIContainStatic()
    arrive(CIRCLE)
    arrive('bag_sys')
    expect(blocked()).toEqual([false, false, false])
  })
})

it('the touch mask is up until everybody who raised it has lowered it', () => {
  const tapped = vi.fn()
  zqx.NewStore.addStateLister(tapped, 'ClickMask')
  views.showMaskBtn('npc')
  views.showMaskBtn('npc')
  views.hideMaskBtn('npc')
  expect(globals.SHOWMASK).toBe(true)
  frames(1)
  touches.press(100, 100)
  touches.lift(100, 100)
  frames(1)
  expect(tapped).toHaveBeenCalledOnce()
  views.hideMaskBtn()
  expect(globals.SHOWMASK).toBe(false)
  views.hideMaskBtn()
  views.showMaskBtn()
  expect(globals.SHOWMASK).toBe(true)
  views.forceHideMask()
  expect(globals.SHOWMASK).toBe(false)
})

it('who lowers the touch mask after it was taken away by force ends nobody else’s hold', () => {
  views.showMaskBtn('panel')
  views.forceHideMask()
  views.showMaskBtn('npc')
  views.showMaskBtn('circle')
  views.hideMaskBtn('panel')
  views.hideMaskBtn('circle')
  expect(views.isShowMaskBtn()).toBe(true)
  views.hideMaskBtn('npc')
  expect(views.isShowMaskBtn()).toBe(false)
})

it('the map and the main screen are hidden as long as one view covers them', () => {
  const map = { showMap: vi.fn(), hideMap: vi.fn() }
  useManagers({ SceneMgr: { getCurMap: () => map as never } })
  makeViews(['bag_sys', 'shop_sys'], <node fields={{ hideMain: true }} />)
  for (const name of ['main_sys', 'bag_sys', 'shop_sys']) {
    views.showUI(named(name))
    arrive(name)
  }
  const main = views.getUIByName('main_sys')!
  views.closeUI(named('bag_sys'))
  expect([main.active, map.showMap.mock.calls.length]).toEqual([false, 0])
  views.hideUI(named('shop_sys'))
  expect([main.active, map.showMap.mock.calls.length]).toEqual([true, 1])
  views.showUI(named('shop_sys'))
  expect(main.active).toBe(false)
  views.closeUI(named('shop_sys'))
  expect(main.active).toBe(true)
})

it('a view that covered a lost map gives the main screen back, and covers a map that comes beneath it', () => {
  const map = { showMap: vi.fn(), hideMap: vi.fn() }
  const scenes: { current: typeof map | undefined } = { current: map }
  useManagers({ SceneMgr: { getCurMap: () => scenes.current as never } })
  makeViews(['bag_sys'], <node fields={{ hideMain: true }} />)
  for (const name of ['main_sys', 'bag_sys']) {
    views.showUI(named(name))
    arrive(name)
  }
  views.toggleMain()
  expect([map.showMap.mock.calls.length, map.hideMap.mock.calls.length]).toEqual([0, 2])
  scenes.current = undefined
  views.closeUI(named('bag_sys'))
  expect(views.getUIByName('main_sys')!.active).toBe(true)
})
