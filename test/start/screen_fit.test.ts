import { afterEach, expect, it, vi } from 'vitest'
import { EditBox, type Host, instantiate, loop, Node, pretendHost, stage, touches } from '#engine'
import { type HostPage, host } from '../../src/config'
import { globals } from '../../src/global'
import { loadLayout } from '../../src/layouts'
import type { Http } from '../../src/mgrs/http'
import { sdkMgr } from '../../src/mgrs/sdk_mgr'
import { Layers } from '../../src/mgrs/view_mgr/layers'
import { _httpNotchModel, ScreenFit } from '../../src/view/game/screen_fit'
import { useManagers } from '../core/world'

const viewLayer = instantiate(await loadLayout('game')).find(({ name }) => name === 'viewLayer')!
stage.scene.addChild(viewLayer)

afterEach(() => {
  pretendHost()
  globals.MiniGame = undefined
  host.wx = undefined
  host.QuickSDK = undefined
})

/** The window that the views are laid out in, and the strips of the screen above and below them. */
function show(page: [width: number, height: number], notch = false) {
  const layers = new Layers()
  useManagers({
    ResMgr: { load: vi.fn() },
    SdkMgr: sdkMgr,
    ViewMgr: { initViewMgr: (layer) => layers.fit(layer) },
  })
  stage.resize(...page)
  new ScreenFit(viewLayer).start(notch)
  layers.fit(viewLayer)
  loop.step()
  const { y, height } = viewLayer.worldBox
  const { width, height: inner } = globals.WinSize
  const round = (value: number) => Math.round(value * 10) / 10
  return {
    size: [round(width), round(inner)],
    above: round(stage.window.height - y - height),
    below: round(y),
  }
}

const app = (answers: Record<string, unknown>, system: Host['system']): Partial<Host> => ({
  system,
  bridge: { callStatic: (name) => answers[name] },
})

const notchApp = {
  getNotchHeight: '100',
  getNotchBottom: '50',
  isNotchScreen: true,
  getScreenInfo: '{"screenWidth": 1000, "screenHeight": 2000}',
}

const phone = (system: object): HostPage['wx'] => ({ getSystemInfoSync: () => system })

it.each<
  [string, { page?: [number, number]; notch?: boolean; host?: Partial<Host>; wx?: HostPage['wx'] }, object]
>([
  ['as it is', {}, { size: [720, 1280], above: 0, below: 0 }],
  [
    'with smaller views on a narrow screen',
    { page: [640, 1280] },
    { size: [731.4, 1462.9], above: 0, below: 0 },
  ],
  ['with the whole design on a wide one', { page: [1280, 800] }, { size: [720, 1280], above: 0, below: 0 }],
  ['below a notch', { notch: true }, { size: [720, 1216], above: 64, below: 0 }],
  [
    'between the bars of a tall iPhone',
    { page: [590, 1280], host: { system: 'iOS' } },
    { above: 64, below: 64 },
  ],
  [
    'between the bars of the narrowest of them',
    { page: [402, 874], host: { system: 'iOS' } },
    { above: 64, below: 64 },
  ],
  ['between the bars of an app', { page: [720, 1280], host: app(notchApp, 'iOS') }, { above: 64, below: 32 }],
  [
    'whole in an app whose screen is taller than its window',
    { page: [720, 1280], host: app(notchApp, 'Android') },
    { above: 0, below: 0 },
  ],
  [
    'below the status bar of a mini-game',
    { notch: true, wx: phone({ windowHeight: 640, statusBarHeight: 0 }) },
    { size: [720, 1216], above: 64 },
  ],
  [
    'whole in a mini-game that tells nothing of its screen',
    { page: [590, 1280], host: { system: 'iOS' }, wx: {} },
    { above: 0, below: 0 },
  ],
  [
    'below the menu button of a mini-game',
    {
      wx: {
        ...phone({ windowHeight: 640, statusBarHeight: 20 }),
        getMenuButtonBoundingClientRect: () => ({ top: 40 }),
      },
    },
    { size: [720, 1240], above: 40 },
  ],
])('shows the views %s', (_, { page = [720, 1280], notch, host: facts, wx }, expected) => {
  pretendHost({ system: 'other', ...facts })
  host.wx = wx
  globals.MiniGame = wx
  expect(show(page, notch)).toMatchObject(expected)
})

it('leaves the views of an app where they are until the finger that ends the typing is lifted', () => {
  pretendHost(app({}, 'iOS'))
  show([720, 1280])
  const tapped = vi.fn()
  const [field, button] = [100, 400].map((x) => {
    const node = new Node('low')
    node.setSize(200, 80)
    node.setPosition(x, -1200)
    viewLayer.addChild(node, 1)
    return node
  }) as [Node, Node]
  button.on('touch-end', tapped)
  const box = field.addComponent(EditBox)
  loop.step()
  const { y: low } = button.worldBox

  box.focus()
  loop.step()
  const { x, y: raised } = button.worldBox
  expect(raised).toBeGreaterThan(low)
  touches.press(x + 100, raised + 40)
  loop.step()
  box.blur()
  touches.lift(x + 100, raised + 40)
  loop.step()
  expect(tapped).toHaveBeenCalledOnce()
  expect(button.worldBox.y).toBe(low)
  for (const node of [field, button]) node.destroy()
})

it.each([
  ['as the service says', { result: true }, true],
  ['without a notch after an empty answer', null, false],
  ['without a notch when there is no answer', undefined, false],
])('starts a mini-game %s', (_, answer, notch) => {
  globals.MiniGame = phone({ model: 'x' })
  const getJson = (({ succ, fail }) =>
    answer === undefined ? fail?.(0) : succ?.(answer as never)) as typeof Http.getJson
  useManagers({ Http: { getJson } })
  const callback = vi.fn()
  _httpNotchModel(callback)
  expect(callback).toHaveBeenCalledExactlyOnceWith(notch)
})

it.each([
  [{ screenType: 'true' }, true],
  [{ screenType: 'false' }, false],
  [null, false],
])('starts after the answer %j of a login kit', (answer, notch) => {
  host.QuickSDK = { getExtendsVal: (_key, done) => done(answer) }
  const callback = vi.fn()
  _httpNotchModel(callback)
  expect(callback).toHaveBeenCalledExactlyOnceWith(notch)
})
