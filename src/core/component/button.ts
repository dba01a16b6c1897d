import {
  Button as BaseButton,
  type ButtonRecord,
  buttonKind,
  type Finger,
  type FingerEvent,
  registerKind,
  Sprite,
  type SpriteFrame,
  Transition,
} from '#engine'
import { settings } from '../../config'
import { globals, lang } from '../../global'
import { noteTap } from '../../mgrs/code_base/refusal'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { priceAt } from './prices'

const fields = {
  /** Seconds until a tap counts again. */
  clickDelay: 0.5,
  /** Whether a tap pays; by itself it does where a price is shown on or beside it. */
  pays: undefined as boolean | undefined,
  /** Takes nothing, whatever price is beside it. */
  free: false,
  /** Tells the player about taps that come too fast. */
  delayTips: true,
  /** Repeats while the finger stays on it. */
  loginTouch: false,
  firstTouchDelay: 0.5,
  longTouchDelay: 0.2,
  /** The function button it belongs to, whose lock it shares. */
  btnId: 0,
  /** A tap opens the way of the function button. */
  goToBtnIdView: false,
  /** Shows the picture of the function button. */
  addBgSprite: false,
  /** A tap opens this way. */
  openUi: 0,
  /** JSON for the view that opens. */
  initData: '',
  /** Says from which level on a locked button opens. */
  openTips: false,
}
const NAMES = Object.keys(fields) as (keyof typeof fields)[]

type ButtonFields = typeof fields

/** Touches that come too soon after the last one to count. */
export const hasty = new WeakSet<Finger>()

/** No touch area is smaller, whatever the button's picture. */
const FINGER = 88

const NO_PRICE = { pays: false, costs: false, sells: false, since: Number.NEGATIVE_INFINITY }

const WHITE = 0xffffff
/** A pressed button's picture is a little darker. */
const PRESSED = 0xebebeb

export interface Button extends ButtonFields {}

/** A button of the game: takes no second tap too soon, repeats while held, opens views, and knows when it is locked. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets these fields
export class Button extends BaseButton {
  /** Pictures by status, for the node itself and for its children. */
  statusSprite: SpriteFrame[][] = []

  private _status = 0
  private _callfunc: ((event: FingerEvent) => void) | undefined
  private _canClick = true
  private _held: FingerEvent | undefined
  private _picture = ''

  constructor() {
    super()
    Object.assign(this, fields)
  }

  override onLoad(): void {
    const sprite = this.getComponent(Sprite)
    const icon = this.addBgSprite && Config('buttonsort')?.[this.btnId]?.icon
    if (!sprite || !icon) return
    const path = `${globals.ResNetPath}buttonicon/${icon}`
    this._picture = `${settings.RES_SERVER}${path}.png`
    zqx.ResMgr.getSpriteFrameFromNet(path, (error, frame) => {
      // What failed is not held.
      if (error) this._picture = ''
      else if (sprite.isValid) sprite.spriteFrame = frame
    })
  }

  override onEnable(): void {
    super.onEnable()
    this.node.leastTouch = FINGER
    this.setCanClick()
  }

  /** A hidden button doesn't hear that the finger is lifted. */
  override onDisable(): void {
    super.onDisable()
    this._held = undefined
    this.unschedule(this._repeat)
  }

  override cleanUp(): void {
    if (this._picture) zqx.ResMgr.release(this._picture)
  }

  /** Hears every tap in place of the layout's handlers. */
  setBtnCallfunc(callback: ((event: FingerEvent) => void) | undefined): void {
    this._callfunc = callback
  }

  /** Others are tapped or held as fast as the player likes. */
  get isDeliberate(): boolean {
    return !!this.clickDelay && !this.loginTouch
  }

  private get price() {
    return this.free ? NO_PRICE : priceAt(this.node)
  }

  /** Such taps need a pause between them. */
  get paysNow(): boolean {
    return this.isDeliberate && (this.pays ?? this.price.pays)
  }

  /** It takes something: for who has tapped something else there, a second has to pass. */
  get costsNow(): boolean {
    return this.paysNow || (this.isDeliberate && this.price.costs)
  }

  /** It has a price, which may be nothing for now. */
  get sells(): boolean {
    return !!this.pays || this.price.sells
  }

  /** When the price that a tap pays has come. Who repeats a step fast knows that it rises. */
  get pricedAt(): number {
    return this.clickDelay && this.pays !== false ? this.price.since : Number.NEGATIVE_INFINITY
  }

  isCanClick(): boolean {
    return this._canClick
  }
  setCanClick(): void {
    this._canClick = true
    this.unschedule(this._accept)
  }
  setClickDelay(): void {
    this._canClick = false
    this.scheduleOnce(this._accept, this.clickDelay)
  }
  private readonly _accept = (): void => this.setCanClick()

  get status(): number {
    return this._status
  }
  set status(status: number) {
    this.setStatusSprite(status)
  }
  setStatusSprite(status: number): void {
    this._status = Math.floor(Number(status)) || 0
    for (const [at, node] of [this.node, ...this.node.children].entries()) {
      const frame = this.statusSprite[at]?.[this._status]
      const sprite = frame && node.getComponent(Sprite)
      if (sprite) sprite.spriteFrame = frame
    }
  }

  // A tap

  protected override click(event: FingerEvent): void {
    if (!this.loginTouch) this.onBtnClick(event)
  }

  onBtnClick(event: FingerEvent): void {
    noteTap(this.node)
    if (this._isLocked()) return
    const way = this.openUi || (this.goToBtnIdView && Config('buttonsort')?.[this.btnId]?.type)
    if (way) {
      zqx.CodeBase.openDesignatedUI(way, this.initData ? JSON.parse(this.initData) : undefined)
    } else if (this._canClick && !hasty.has(event.finger) && this.pricedAt < event.finger.began) {
      this.setClickDelay()
      this._run(event)
    } else {
      if (this._canClick || (this.delayTips && this.clickDelay)) refuse(lang.ClickOver || '点击过快')
      hasty.add(event.finger)
    }
  }

  private _isLocked(): boolean {
    const { btnId } = this
    if (!btnId || zqx.CodeBase.isBtnOpen(btnId)) return false
    const text = this.openTips && zqx.CodeBase.getI18nValue(1006018)
    if (text) refuse(zqx.CodeBase.formatString(text, zqx.CodeBase.getBtnOpenLv(btnId)))
    return true
  }

  private _run(event: FingerEvent): void {
    if (this._callfunc) this._callfunc(event)
    else if (this.interactable) super.click(event)
  }

  /** It gives way faster than it comes back. */
  override updateState(seconds = this.pressed ? this.duration : 2 * this.duration): void {
    super.updateState(seconds)
    if (this.transition !== Transition.scale) return
    const face = [this.node, ...this.node.children].find((node) => node.getComponent(Sprite))
    const [from, to] = this.pressed ? [WHITE, PRESSED] : [PRESSED, WHITE]
    if (face?.color === from) face.color = to
  }

  // Held: the handlers hear the press, the repeats and the release, and tell them apart by the event

  override onTouchStart(event: FingerEvent): void {
    super.onTouchStart(event)
    if (!this.loginTouch || event.finger.control !== this) return
    this._held = event
    this._run(event)
    this.schedule(this._repeat, this.firstTouchDelay)
  }

  override onTouchMove(event: FingerEvent): void {
    super.onTouchMove(event)
    if (this._held) this._held = event
  }

  override onTouchEnd(event: FingerEvent): void {
    if (this._held) this._letGo(event)
    super.onTouchEnd(event)
  }

  override onTouchCancel(event: FingerEvent): void {
    if (this._held && event.simulated) {
      // A list that scrolls takes the touch over, but the finger is still down.
      this._callfunc?.(event)
      this.schedule(this._repeat, this.firstTouchDelay)
    } else if (this._held) this._letGo(event)
    super.onTouchCancel(event)
  }

  private readonly _repeat = (): void => {
    if (!this._held) return
    this.pressed = true
    this._run(this._held)
    this.schedule(this._repeat, this.longTouchDelay)
  }

  private _letGo(event: FingerEvent): void {
    this._held = undefined
    this.unschedule(this._repeat)
    this.pressed = true
    this._run(event)
  }
}

declare module '#engine' {
  interface ComponentRecords {
    gameButton: ButtonRecord & Partial<ButtonFields>
  }
}

registerKind('gameButton', {
  type: Button,
  fill(button, record, build) {
    buttonKind.fill(button, record, build)
    for (const name of NAMES) if (record[name] !== undefined) Reflect.set(button, name, record[name])
  },
  describe: (button) => ({
    ...buttonKind.describe(button),
    ...Object.fromEntries(NAMES.map((name) => [name, button[name]])),
  }),
})
