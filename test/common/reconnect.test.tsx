import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Label, type Node, stage } from '#engine'
import { globals } from '../../src/global'
import type { ViewMgr } from '../../src/mgrs/view_mgr'
import { login_reconnect_pop } from '../../src/view/common/login_reconnect_pop'
import { texts as rows, useManagers, useTables } from '../core/world'
import { frames, loaded, openViews } from './world'

const POP = 'login_reconnect_pop'
let views: ViewMgr

/** Names of the texts and pictures that are seen. */
function seen(pop: Node): string[] {
  const own = pop.activeInHierarchy ? (pop.getComponent(Label)?.string ?? '') : ''
  return [own, ...pop.children.flatMap(seen)].filter(Boolean)
}
const spins = (pop: Node) => pop.find((node) => node.name === 'ndLoading')!.activeInHierarchy

beforeEach(() => {
  useTables({
    err: rows({ 37018: 'waiting', 37019: 'elsewhere', 37020: 'failed', 37022: 'title', 37023: 'ok' }),
  })
  views = openViews()
})

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

it('the loading circle goes with the last one who loads, and is seen only after a while', async () => {
  views.showLoadingCircle()
  views.showLoadingCircle()
  const pop = await loaded(() => views.getUIByName(POP))
  expect([seen(pop), spins(pop)]).toEqual([[], false])
  frames(61)
  expect(spins(pop)).toBe(true)
  views.hideLoadingCircle()
  expect(views.isUIShow(POP)).toBe(true)
  views.hideLoadingCircle()
  expect(views.isUIShow(POP)).toBe(false)
})

it('a message about the connection outlasts the loading and leads to the login', async () => {
  const SdkMgr = { logout: vi.fn(), switchAccount: vi.fn() }
  useManagers({ SdkMgr })
  views.showLoadingCircle()
  const pop = await loaded(() => views.getUIByName(POP))
  const view = pop.getComponent(login_reconnect_pop)!
  view.setData({ type: 1 })
  views.hideLoadingCircle()
  expect([seen(pop), spins(pop)]).toEqual([['waiting'], true])
  view.setData({ type: 2 })
  expect(seen(pop)).toEqual(['title', 'failed', 'ok'])
  view.setData({ type: 3 })
  expect(seen(pop)).toEqual(['title', 'elsewhere', 'ok'])

  globals.IsOtherLogin = true
  view.didClickConfirmBtn()
  expect(views.isUIShow(POP)).toBe(false)
  expect([SdkMgr.logout, SdkMgr.switchAccount].map((way) => way.mock.calls.length)).toEqual([0, 1])
  expect(globals.IsOtherLogin).toBe(false)
})
