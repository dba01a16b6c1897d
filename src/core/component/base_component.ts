import {
  Component,
  type ComponentClass,
  fadeIn,
  host,
  Lettering,
  Node,
  type Running,
  Sprite,
  type SpriteAtlas,
  type SpriteFrame,
  type Texture,
} from '#engine'
import { readInto } from '../../lib/reads'
import type { Duration } from '../../mgrs/code_base/durations'
import type { Events, ListenerHandle } from '../../newStore'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { type Countdown, Countdowns } from './countdowns'
import { NetSprites, type PictureCall } from './net_sprites'
import { getCardHeadPath, getHeadPath, getItemPath, imageOfCard, PICTURE_SCALE } from './picture_paths'
import { ScrollView } from './scroll_view'

/** The class of a list's cells, and what it shows. */
export type CellClass = new () => { initData(index: number, entry: never): void }
export type EntryOf<Cell extends CellClass> = Parameters<InstanceType<Cell>['initData']>[1]

type Fetched<Picture, Arg> = (error: unknown, picture: Picture | null, arg?: Arg) => void

/**
 * The base of nearly everything that the client hangs on nodes. What it was given ends with it:
 * store listeners, delayed calls, pictures.
 */
export class BaseComponent extends Component {
  private readonly _pictures = new NetSprites(this)
  private _listenerList: ListenerHandle[] = []
  private _delayFunc = new Set<() => void>()
  private _listFunc: (() => void)[] = []
  private _startList = false
  private readonly _timedownData = new Countdowns(this)
  private _fade: Running | undefined

  /** Listens and draws: once, when the component has its first data and stands in the scene. */
  initWidget(): void {}

  override onLoad(): void {
    this.initWidget()
  }

  override cleanUp(): void {
    this.removeAllListener()
    this._pictures.giveBack()
  }

  // The parts of its layout

  /** Into a `Txt`, `Rich` or `Field`; a number is written as it is, it is no text id. */
  protected write(part: string, value: string | number | undefined): void {
    this.part(part, Lettering).string = value ?? ''
  }

  protected shown(part: string, on: boolean | undefined): void {
    this.part(part).active = !!on
  }

  /** A picture from the resource server; without a path the sprite is empty. */
  protected picture(part: string, path: string | undefined): void {
    const sprite = this.part(part, Sprite)
    if (path) this.autoSetSprite(sprite, path)
    else this._pictures.release(sprite)
  }

  /** A list that takes only what its cells can show. */
  protected list<Cells extends [CellClass, ...CellClass[]]>(
    part: string,
    ...cells: Cells
  ): ScrollView<EntryOf<Cells[number]>> {
    const list = this.part<ScrollView<EntryOf<Cells[number]>>>(part, ScrollView)
    // A few cells are registered with a blank after their name.
    const stranger = cells.find(({ name }) => !list.itemList.some((cell) => cell.trimEnd() === name))
    if (stranger) throw new Error(`${this.constructor.name}: the list "${part}" has no cell ${stranger.name}`)
    return list
  }

  // Store listeners

  /**
   * Draws now, and again whenever something changes that was read in the store for it, unless it has closed.
   * Names are only needed for what isn't kept there. A method needs no binding.
   */
  protected follow(draw: (this: this) => void, ...names: (keyof Events)[]): void {
    const { NewStore } = zqx
    const reads = new Set<string>()
    const redraw = (...given: []) => readInto(reads, () => draw.apply(this, given))
    // What a method reads counts too when the screen itself calls it.
    if (Reflect.get(this, draw.name) === draw) Reflect.set(this, draw.name, redraw)
    const again = () => this.isValid && redraw()
    this.addStateLister((keys) => {
      if (keys.some((key) => reads.has(key))) NewStore.drawLater(again)
    }, 'storeChanged')
    for (const name of names) this.addStateLister(again, name)
    again()
  }

  /** For what asks the server, begins anew or keeps a result back: what it has read doesn't call it again. */
  protected nowAndAt(ask: (this: this) => void, ...names: [keyof Events, ...(keyof Events)[]]): void {
    for (const name of names) this.addStateLister(() => ask.call(this), name)
    if (this.isValid) ask.call(this)
  }

  addStateLister<Name extends keyof Events>(
    listener: (data: Events[Name]) => void,
    name: Name,
  ): ListenerHandle {
    // What is destroyed is only taken apart at the end of the frame; an answer may come before that.
    const handle = zqx.NewStore.addStateLister((data) => this.isValid && listener(data), name)
    this._listenerList.push(handle)
    return handle
  }

  removeStateLister(handle: ListenerHandle): void {
    zqx.NewStore.removeStateLister(handle)
  }

  removeAllListener(): void {
    for (const handle of this._listenerList.splice(0)) this.removeStateLister(handle)
  }

  // Delayed calls: the same callback may wait several times

  delayFunction(callback: () => void, seconds: number): void {
    const call = () => {
      this._delayFunc.delete(call)
      callback()
    }
    this._delayFunc.add(call)
    this.scheduleOnce(call, seconds)
  }

  clearAllDelayFunc(): void {
    for (const call of this._delayFunc) this.unschedule(call)
    this._delayFunc.clear()
  }

  /** Everything that waits runs in the next frame. */
  touchAllDelay(): void {
    for (const call of this._delayFunc) this.scheduleOnce(call, 0)
  }

  // Jobs: one a frame

  addListFunc(job: () => void): void {
    if (typeof job !== 'function') return
    this._listFunc.push(job)
    this._work()
  }

  setListFunc(on: boolean): void {
    this._startList = on
    this._work()
  }

  clearListFunc(): void {
    this._listFunc = []
  }

  private _work(): void {
    if (this._startList && this._listFunc.length) this.scheduleOnce(this._nextJob, 0)
  }

  private readonly _nextJob = (): void => {
    if (!this._startList) return
    const job = this._listFunc.shift()
    this._work()
    job?.call(this)
  }

  // Countdowns by the server's clock

  /** Called in every frame of a countdown with the time left, and at its end. */
  timeDown?(left: Duration): void
  timeEnd?(): void

  /** 0 switches the countdown off. */
  setDownTimestamp(timestamp: number): void {
    this._countDown('timestamp', timestamp)
  }
  setDownTime(seconds: number): void {
    this._countDown('time', seconds && zqx.CodeBase.getServTimes() + seconds)
  }
  addTimedownData(countdown: Countdown): void {
    this._timedownData.start(countdown)
  }

  private _countDown(key: string, timestamp: number): void {
    if (!timestamp) return this._timedownData.stop(key)
    const downcall = (left: Duration) => this.timeDown?.(left)
    this._timedownData.start({ timestamp, downcall, endcall: () => this.timeEnd?.() }, key)
  }

  // Pictures from the resource server

  getSpriteFrameFromNet<Arg>(path: string, callback: Fetched<SpriteFrame, Arg>, arg?: Arg): void {
    this._pictures.hold(path, (error, frame) => callback(error, frame, arg))
  }
  getSpriteTextureFromNet<Arg>(path: string, callback: Fetched<Texture, Arg>, arg?: Arg): void {
    this._pictures.hold(path, (error, frame) => callback(error, frame?.texture ?? null, arg))
  }

  /** The callback comes once the picture was drawn; `keepOld` leaves the old one until then, `whirl` shows a spinner. */
  autoSetSprite(
    sprite: Sprite | null | undefined,
    path: string | null | undefined,
    callback?: PictureCall,
    keepOld?: boolean,
    releaseOld?: boolean,
    whirl?: boolean,
  ): void {
    this._pictures.show(sprite, path, callback, keepOld, releaseOld, whirl)
  }

  /** Calls back once, when every entry has its answer. */
  autoSetSpriteBat(
    list: [
      sprite: Sprite,
      path: string,
      unused?: unknown,
      keepOld?: boolean,
      releaseOld?: boolean,
      whirl?: boolean,
    ][],
    callback?: () => void,
  ): void {
    let left = list.length
    if (!left) callback?.()
    for (const [sprite, path, , keepOld, releaseOld, whirl] of list) {
      this.autoSetSprite(sprite, path, () => --left || callback?.(), keepOld, releaseOld, whirl)
    }
  }

  autoSetHeadSprite(
    sprite: Sprite,
    cardId: number | string,
    scale?: number,
    callback?: PictureCall,
    releaseOld?: boolean,
    whirl?: boolean,
    wantHead = false,
  ): void {
    const size = scale || this.getConfigHeadScale(sprite, cardId)
    if (size !== 1) sprite.node.setScale(size, size)
    this._setScaled(sprite, getHeadPath(cardId, wantHead), size, callback, releaseOld, whirl)
  }

  autoSetRealHeadSprite(
    sprite: Sprite,
    cardId: number | string,
    scale?: number,
    callback?: PictureCall,
    releaseOld?: boolean,
    whirl?: boolean,
  ): void {
    this.autoSetHeadSprite(sprite, cardId, scale, callback, releaseOld, whirl, true)
  }

  autoSetItemSprite(
    sprite: Sprite,
    itemId: number | string,
    scale = 1,
    callback?: PictureCall,
    whirl?: boolean,
    releaseOld?: boolean,
  ): void {
    this._setScaled(sprite, getItemPath(itemId), scale, callback, releaseOld, whirl)
  }

  autoSetCard(sprite: Sprite, imageId: number | string, useConfigScale?: boolean): void {
    if (useConfigScale) {
      const scale = configNumber(PICTURE_SCALE) / 100 || 1
      sprite.node.setScale(scale, scale)
    }
    const scale = this.getConfigHeadScale(sprite, imageId)
    if (scale !== 1) sprite.node.setScale(scale, scale)
    this.autoSetSprite(sprite, getCardHeadPath(imageId))
  }

  /** The creature's own scale for its head, on top of the scale that the sprite began with. */
  getConfigHeadScale(sprite: Sprite, cardId: number | string): number {
    const { hscale } = Config('image')?.[imageOfCard(cardId)] ?? {}
    if (!hscale) return 1
    sprite._ownScale ??= sprite.node.scaleX
    return (hscale / 100) * sprite._ownScale + 0.01
  }

  getConfigScale(): number {
    return 1
  }

  releaseNetPath(sprite?: Sprite | null, path?: string): void {
    this._pictures.release(sprite, path)
  }
  releaseHeadSprite(sprite: Sprite, cardId: number | string): void {
    this.releaseNetPath(sprite, getHeadPath(cardId))
  }
  releaseItemSprite(sprite: Sprite, itemId: number | string): void {
    this.releaseNetPath(sprite, getItemPath(itemId))
  }

  private _setScaled(
    sprite: Sprite,
    path: string | undefined,
    scale: number,
    callback?: PictureCall,
    releaseOld?: boolean,
    whirl?: boolean,
  ): void {
    const shown: PictureCall = (error, ...picture) => {
      if (!error && scale !== 1) sprite.node.setScale(scale, scale)
      callback?.(error, ...picture)
    }
    this.autoSetSprite(sprite, path, shown, false, releaseOld, whirl)
  }

  // Nodes

  /** A new node with a new component on it; the component is the answer. */
  createNodeWithComponent<T extends Component>(type: ComponentClass<T>): T {
    return new Node('comNode').addComponent(type)
  }

  /** The node itself or the nearest above it of that name. */
  seekParentByName(node: Node, name: string): Node | null {
    for (let at: Node | null = node; at; at = at.parent) if (at.name === name) return at
    return null
  }

  /** The first node of that name in the subtree, the top included. */
  seekNodeByName(node: Node, name: string): Node | null {
    return node.find((each) => each.name === name) ?? null
  }
  seekNodeByTag(node: Node, tag: number): Node | null {
    return (tag && node.find((each) => each.tag === tag)) || null
  }

  setAltasSprite(sprite: Sprite, atlas: SpriteAtlas, frameName: string): void {
    const frame = atlas.getSpriteFrame(frameName)
    if (frame) sprite.spriteFrame = frame
    else console.warn('没有图片--->', frameName)
  }

  fadeIn(duration = 0.3): void {
    if (host().bridge) return
    if (this._fade) this.node.stopAction(this._fade)
    this.node.opacity = 0
    this._fade = this.node.runAction(fadeIn(duration))
  }
}
