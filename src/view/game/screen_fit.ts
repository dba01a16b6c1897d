import {
  host as engineHost,
  Node,
  type Size,
  SizeMode,
  Sprite,
  SpriteFrame,
  stage,
  Texture,
  Widget,
} from '#engine'
import { type HostSystem, host, settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'

/** Room that notches and rounded corners take from a web page. */
const NOTCH = { height: 64, width: 32 }
/** Pages of these phones have a bar at the top and one at the bottom. */
const TALL_IPHONE = 46
const TALL_BARS = { height: 128, width: 64, bottom: 64 }

/** Screens this wide and wider show the whole design, with a backdrop beside it. */
const WIDE = 0.8

/** Fits the layout size to the screen: what notches leave, and smaller views where it is narrower than the design. */
export class ScreenFit {
  private notch = false
  private backdrop: Node | undefined

  constructor(private readonly viewLayer: Node) {}

  start(notch: boolean): void {
    this.notch = notch
    this.fit()
    stage.on('resized', () => {
      this.fit()
      if (globals.ViewLayPos) zqx.ViewMgr.initViewMgr(this.viewLayer)
    })
    if (engineHost().bridge) this.liftForTyping()
  }

  private fit(): void {
    const ratio = stage.visible.width / stage.visible.height
    stage.showsWholeDesign = ratio > WIDE
    const { window, design } = stage
    globals.IsWxGame = !!globals.MiniGame
    globals.IosWxGame ||= settings.IosWxGame || (globals.IsWxGame && engineHost().system === 'iOS')
    globals.HideRecBtn = globals.IosWxGame && !settings.showRechageBtn
    if (ratio > WIDE || globals.IsWxGame) this.showBackdrop()

    const usable = this.usable(window)
    const missing = design.width / design.height - usable.width / usable.height
    const scale = missing > 0 ? 1 - 2 * missing : 1
    globals.ViewScaleSmall = scale
    globals.WinSize = { width: window.width / scale, height: usable.height / scale }
  }

  private usable({ width, height }: Size): Size {
    if (globals.MiniGame?.getSystemInfoSync) return this.usableInMiniGame({ width, height })
    if (engineHost().bridge) return this.usableInApp({ width, height })
    if (this.notch) return { width: width - NOTCH.width, height: height - NOTCH.height }
    if (engineHost().system === 'iOS' && Math.floor((100 * width) / height) === TALL_IPHONE) {
      this.keepBottomFree(TALL_BARS.bottom)
      return { width: width - TALL_BARS.width, height: height - TALL_BARS.height }
    }
    return { width, height }
  }

  private usableInMiniGame({ width, height }: Size): Size {
    const menu = (host.wx ?? host.qq ?? host.qh ?? host.uc)?.getMenuButtonBoundingClientRect?.()
    if (menu && menu.top > 30) this.notch = true
    if (!this.notch) return { width, height }
    const { windowHeight = height, statusBarHeight, safeArea } = miniGameSystem()
    const bar = statusBarHeight || safeArea?.top || 32
    return { width: width - bar / 2, height: (height * (windowHeight - bar)) / windowHeight }
  }

  private usableInApp({ width, height }: Size): Size {
    const ask = (funcName: string, retType: 'string' | 'bool' = 'string') =>
      zqx.SdkMgr.callNativeMethod({ funcName, retType })
    globals.barHeight = Number(ask('getNotchHeight')) || 0
    globals.botHeight = Number(ask('getNotchBottom')) || 0
    globals.isNotch = !!ask('isNotchScreen', 'bool')
    const screen = readScreen(ask('getScreenInfo'))
    console.log('原生刘海屏', globals.barHeight, globals.botHeight, globals.isNotch, screen)
    if (!globals.isNotch || !screen) return { width, height }
    const taller = screen.height - Math.floor((screen.width / width) * height) > 0
    if (engineHost().system === 'Android' && taller) return { width, height }
    const bars = globals.barHeight + globals.botHeight
    if (globals.botHeight) this.keepBottomFree((globals.botHeight * height) / screen.height)
    return { width: width - bars / 2, height: (height * (screen.height - bars)) / screen.height }
  }

  private keepBottomFree(room: number): void {
    const widget = this.viewLayer.getComponent(Widget)
    if (widget) widget.bottom = room
  }

  /** Fills what the design leaves of the screen. */
  private showBackdrop(): void {
    const { x, y, width, height } = stage.visible
    if (this.backdrop) {
      this.backdrop.setPosition(x + width / 2, y + height / 2)
      this.backdrop.setSize(width, height)
      return
    }
    const backdrop = new Node('backdrop')
    this.backdrop = backdrop
    stage.scene.addChild(backdrop, -1)
    this.showBackdrop()
    zqx.ResMgr.load(`${settings.RES_SERVER}art/common/mask-bg.png`, (_error, texture) => {
      if (!(texture instanceof Texture)) return
      const sprite = backdrop.addComponent(Sprite)
      Object.assign(sprite, { sizeMode: SizeMode.custom, tiled: true, spriteFrame: new SpriteFrame(texture) })
    })
  }

  /** An app's keyboard covers the lower half: the view layer rises with the field that is being edited. */
  private liftForTyping(): void {
    const widget = this.viewLayer.getComponent(Widget)
    stage.on('typing-began', (box) => {
      const { x, y, width, height } = box.node.worldBox
      const middle = stage.window.height / 2
      const center = y + height / 2
      if (center >= middle || width <= 0 || x < 0) return
      if (widget) widget.enabled = false
      this.viewLayer.y += middle - center + height / 2
    })
    stage.on('typing-ended', () => {
      if (widget) widget.enabled = true
      this.fit()
      zqx.ViewMgr.initViewMgr(this.viewLayer)
    })
  }
}

const miniGameSystem = (): HostSystem => {
  const system = globals.MiniGame?.getSystemInfoSync?.() ?? {}
  return typeof system === 'string' ? (JSON.parse(system) as HostSystem) : system
}

function readScreen(text: unknown): Size | undefined {
  try {
    const { screenWidth, screenHeight } = JSON.parse(String(text || 'null')) ?? {}
    return screenHeight ? { width: Number(screenWidth), height: Number(screenHeight) } : undefined
  } catch {
    return undefined
  }
}

/** Finds out whether the screen has a notch; where nobody can tell, it has none. Calls back once. */
export function hasNotch(callback: (notch: boolean) => void): void {
  const game = globals.MiniGame
  if (game?.getSystemInfoSync && !settings.LOCAL_DEBUG) {
    const { model, safeArea, windowHeight = 0 } = miniGameSystem()
    console.log('小游戏适配', model)
    if (game === host.uc && safeArea && safeArea.height < windowHeight) return callback(true)
    zqx.Http.getJson<{ result?: boolean }>({
      url: settings.HOST,
      param: { module: 'Notice', func: 'checkPhone', phone_model: model },
      succ: ({ result }) => callback(!!result),
      fail: () => callback(false),
    })
  } else if (host.QuickSDK) {
    host.QuickSDK.getExtendsVal('getScreenType', ({ screenType }) => callback(screenType === 'true'))
  } else callback(false)
}
