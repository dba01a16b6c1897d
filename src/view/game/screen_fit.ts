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
import { readAnswer } from '../../mgrs/sdk_mgr/host_page'
import { zqx } from '../../zqx'

/** Room that notches and rounded corners take from a web page. */
const NOTCH = { height: 64, width: 32 }
/** Pages of phones with this width for their height have a bar at the top and one at the bottom. */
const TALL_IPHONE = { least: 0.4599, below: 0.47 }
const TALL_BARS = { height: 128, width: 64, bottom: 64 }

/** Wider screens show the whole design, with a backdrop beside it; narrower ones may have bars. */
const WIDE = 0.8
const NARROW = 0.75

/** What notches and bars leave of the window. */
interface Room extends Size {
  /** The bar below it. */
  bottom?: number
}

/** Fits the layout size to the screen: what notches leave, and smaller views where it is narrower than the design. */
export class ScreenFit {
  private _isNotchModel = false
  private backdrop: Node | undefined

  constructor(private readonly viewLayer: Node) {}

  start(notch: boolean): void {
    this._isNotchModel = notch
    this._initCanvas()
    stage.on('resized', () => {
      if (!settings.isCancelScroll) this._dynamicSize()
    })
    if (engineHost().bridge) this.liftForTyping()
  }

  private get widget(): Widget {
    return this.viewLayer.getComponent(Widget)!
  }

  private _dynamicSize(): void {
    this._initCanvas()
    if (globals.ViewLayPos) zqx.ViewMgr.initViewMgr(this.viewLayer)
  }

  private _initCanvas(): void {
    const ratio = stage.visible.width / stage.visible.height
    stage.showsWholeDesign = ratio > WIDE
    const { window, design } = stage
    globals.IsWxGame = !!globals.MiniGame
    globals.IosWxGame ||= settings.IosWxGame || (globals.IsWxGame && engineHost().system === 'iOS')
    globals.HideRecBtn = globals.IosWxGame && !settings.showRechageBtn
    if (ratio > WIDE || ratio < NARROW || globals.MiniGame) this.showBackdrop()

    const { width, height, bottom = 0 } = this.usable(window)
    const missing = design.width / design.height - width / height
    const scale = missing > 0 ? 1 - 2 * missing : 1
    globals.ViewScaleSmall = scale
    globals.WinSize = { width: window.width / scale, height: height / scale }
    globals.ViewBars = { above: (window.height - height - bottom) / scale, below: bottom / scale }
    this.widget.bottom = bottom
  }

  private usable({ width, height }: Size): Room {
    if (globals.MiniGame?.getSystemInfoSync) return this.usableInMiniGame({ width, height })
    if (globals.MiniGame) return { width, height }
    if (engineHost().bridge) return this.usableInApp({ width, height })
    if (this._isNotchModel) return { width: width - NOTCH.width, height: height - NOTCH.height }
    const ratio = width / height
    if (engineHost().system === 'iOS' && ratio >= TALL_IPHONE.least && ratio < TALL_IPHONE.below) {
      const { bottom } = TALL_BARS
      return { width: width - TALL_BARS.width, height: height - TALL_BARS.height, bottom }
    }
    return { width, height }
  }

  private usableInMiniGame({ width, height }: Size): Room {
    const menu = (host.wx ?? host.qq ?? host.qh ?? host.uc)?.getMenuButtonBoundingClientRect?.()
    if (menu && menu.top > 30) this._isNotchModel = true
    if (!this._isNotchModel) return { width, height }
    const { windowHeight = height, statusBarHeight, safeArea } = miniGameSystem()
    const bar = statusBarHeight || safeArea?.top || 32
    return { width: width - bar / 2, height: (height * (windowHeight - bar)) / windowHeight }
  }

  private usableInApp({ width, height }: Size): Room {
    const ask = (funcName: string, retType: 'string' | 'bool' = 'string') =>
      zqx.SdkMgr.callNativeMethod({ funcName, retType })
    const top = Number(ask('getNotchHeight')) || 0
    const bottom = Number(ask('getNotchBottom')) || 0
    const notch = !!ask('isNotchScreen', 'bool')
    const { screenWidth = 0, screenHeight } = readAnswer<Screen>(String(ask('getScreenInfo') ?? '')) ?? {}
    Object.assign(globals, { barHeight: top, botHeight: bottom, isNotch: notch })
    console.log('原生刘海屏', top, bottom, notch, screenWidth, screenHeight)
    if (!notch || !screenHeight) return { width, height }
    const taller = screenHeight - Math.floor((screenWidth / width) * height) > 0
    if (engineHost().system === 'Android' && taller) return { width, height }
    return {
      width: width - (top + bottom) / 2,
      height: (height * (screenHeight - top - bottom)) / screenHeight,
      bottom: (bottom * height) / screenHeight,
    }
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
    stage.on('typing-began', ({ node }) => {
      const { y, height } = node.worldBox
      const belowMiddle = stage.window.height / 2 - (y + height / 2)
      if (belowMiddle <= 0) return
      this.widget.enabled = false
      this.viewLayer.y += belowMiddle + height / 2
    })
    stage.on('typing-ended', () => {
      this.widget.enabled = true
      this.widget.updateAlignment()
      this._dynamicSize()
    })
  }
}

/** In pixels, as an app tells it. */
interface Screen {
  screenWidth?: number
  screenHeight?: number
}

const miniGameSystem = () => readAnswer<HostSystem>(globals.MiniGame?.getSystemInfoSync?.()) ?? {}

/** Finds out whether the screen has a notch; where nobody can tell, it has none. Calls back once. */
export function _httpNotchModel(callback: (notch: boolean) => void): void {
  let told = false
  const tell = (notch: boolean) => {
    if (!told) callback(notch)
    told = true
  }
  const game = globals.MiniGame
  if (game?.getSystemInfoSync && !settings.LOCAL_DEBUG) {
    const { model, safeArea, windowHeight = 0 } = miniGameSystem()
    console.log('小游戏适配', model)
    if (game === host.uc && safeArea && safeArea.height < windowHeight) return tell(true)
    zqx.Http.getJson<{ result?: boolean } | null>({
      url: settings.HOST,
      param: { module: 'Notice', func: 'checkPhone', phone_model: model },
      succ: (answer) => tell(!!answer?.result),
      fail: () => tell(false),
    })
  } else if (host.QuickSDK) {
    host.QuickSDK.getExtendsVal('getScreenType', (answer) => tell(answer?.screenType === 'true'))
  } else tell(false)
}
