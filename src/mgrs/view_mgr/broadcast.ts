import { call, moveTo, type Node, RichText, Sprite, timers, wait } from '#engine'
import { NoticeChannels } from '../../global'
import { skinAtlas } from '../../skin/atlas'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'
import type { view_base } from '../../view/view_base'
import { zqx } from '../../zqx'
import type { ChatMessage, Push } from '../code_base/chat'
import { isMe } from '../code_base/role'
import type { Layers } from './layers'
import { NOTICE_LOOKS, type NoticeLook } from './notice_looks'
import type { NewsBar, Notices } from './notices'

/** These notices throw out whatever still waits. */
const URGENT = [1001634, 1001635]

/** Pause between two notices, in seconds. */
const PAUSE = 1

/** The bar across the top through which the server's notices scroll, one after the other. */
export class Broadcast implements NewsBar {
  private bar: Node | undefined
  private isShown = false
  /** What comes after the notice on show. */
  private _chatInfoArr: ChatMessage[] = []
  /** Nothing runs. */
  private _isShowBroadcast = true
  private _forceHide = false
  /** The notice on show. */
  current: ChatMessage | undefined
  readonly _saveConvoy = new WeakSet<ChatMessage>()

  private hasRoom = false

  constructor(
    private readonly layers: Layers,
    private readonly board: Notices,
  ) {}

  /** Loads the bar; until it is there notices wait. */
  load(): void {
    zqx.ResMgr.loadPref('broadcast_unit', (error, bar) => {
      if (!bar) return console.error('broadcast_unit could not be loaded', error)
      bar.active = false
      this.layers.get('info_view').addChild(bar)
      this.bar = bar
      if (this._chatInfoArr.length) this.run()
    })
  }

  add({ msgList }: Push): void {
    if (!Config('configvalue')) return
    for (const { channel, msg } of msgList ?? []) {
      if (!msg || !NoticeChannels.includes(Number(channel))) continue
      if (URGENT.includes(Number(msg.txtId))) this.clear()
      this._chatInfoArr.push(msg)
    }
    if (this._isShowBroadcast && this.bar) this.run()
  }

  get notices(): ChatMessage[] {
    return this.current ? [this.current, ...this._chatInfoArr] : this._chatInfoArr
  }

  veil(hidden: boolean): void {
    this._forceHide = hidden
    this.showBar(!hidden)
  }

  hideOwn(): void {
    this.showBar(!this._forceHide && !isMe(this.current?.roleId))
  }

  /** It is never seen without a notice. */
  private showBar(shown: boolean): void {
    this.isShown = shown
    if (this.bar) this.bar.opacity = shown && this.hasRoom && this.current ? 255 : 0
  }

  get node(): Node {
    return this.bar!
  }

  lookAs(look: NoticeLook | undefined): void {
    this.hasRoom = !!look
    if (look) {
      const { ground, width, height } = NOTICE_LOOKS[look]
      this.node.setSize(width, height)
      this.node.child('ground')!.getComponent(Sprite)!.spriteFrame = skinAtlas.getSpriteFrame(ground)
    }
    this.showBar(this.isShown)
  }

  /** The notice on show scrolls on. */
  forget(): void {
    this._chatInfoArr = []
  }

  clear(): void {
    this.forget()
    this.current = undefined
    this._isShowBroadcast = true
    timers.stopAll(this)
    if (!this.bar) return
    this.text.node.stopAllActions()
    this.bar.active = false
    this.board.setBar()
  }

  /** For views without header and window; 0 leaves the bar there. Without a height the top view decides. */
  setPos(y?: number): void {
    const top = this.layers.topUI()
    const height = y ?? (top?.getComponent(top.name) as view_base | null | undefined)?.broadCastPosY
    if (height) this.board.beginAt(-height - NOTICE_LOOKS.pill.height / 2)
    this.board.renewSoon()
  }

  private get text(): RichText {
    return this.bar!.find((node) => node.name === 'NewRichText')!.getComponent(RichText)!
  }

  private run(): void {
    this._isShowBroadcast = false
    const message = this._chatInfoArr.shift()
    if (!message) return this.clear()
    this.current = message
    const words = zqx.CodeBase.broadstStringHandler(message)
    if (words) this.scroll(words)
    else this.run()
  }

  private scroll(words: string): void {
    const { text, bar } = this
    const { node } = text
    bar!.active = true
    this.board.setBar(this)
    this.showBar(!this._forceHide)
    // The bar is never seen without words.
    const edge = node.parent!.width / 2
    text.string = onDark(words)
    node.stopAllActions()
    node.setPosition(edge, 0)
    node.runAction(
      wait(0.1),
      call(() =>
        node.runAction(
          moveTo(scrollTime(words), -node.width - edge, 0),
          call(() => this.pause()),
        ),
      ),
    )
  }

  private pause(): void {
    this.current = undefined
    this.showBar(false)
    timers.once(this, () => this.run(), PAUSE)
  }
}

/** Seconds by the length of the text, markup included. */
function scrollTime(words: string): number {
  const tens = words.length / 10
  return tens > 12 ? 12 : tens > 10 ? 10 : 8
}
