import { loop, type Sprite, type SpriteFrame } from '#engine'
import { settings } from '../../config'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'
import { Whirls } from './whirls'

declare module '#engine' {
  interface Sprite {
    /** The path of the picture from the resource server that the sprite shows. */
    _picPath?: string
    /** The path whose picture the sprite holds, to be given back. */
    _picUrl?: string
    /** The scale that its node had before a picture's own scale came on top. */
    _ownScale?: number
  }
}

/** A failed load gives an error, true when there was nothing to load. */
export type PictureCall = (error: unknown, sprite?: Sprite, frame?: SpriteFrame | null) => void

/** Loads begin this late, so that rows of a list that fly by ask for nothing. */
const PATIENCE = 0.1

/** Shows pictures from the resource server on a component's sprites; the last one asked for wins. */
export class NetSprites {
  /** The path that each sprite waits for. */
  private readonly pending = new Map<Sprite, string>()
  /** Addresses to give back, one entry for each load. */
  private readonly netList: string[] = []
  private readonly whirls: Whirls
  private gone = false

  constructor(private readonly owner: BaseComponent) {
    this.whirls = new Whirls(owner)
  }

  show(
    sprite: Sprite | null | undefined,
    path: string | null | undefined,
    callback?: PictureCall,
    keepOld?: boolean,
    releaseOld?: boolean,
    whirl?: boolean,
  ): void {
    if (!sprite?.isValid || !path) {
      callback?.(true)
      return
    }
    if (sprite._picPath === path) {
      callback?.(false, sprite, sprite.spriteFrame)
      return
    }
    if (releaseOld && sprite._picUrl) this.release(sprite, sprite._picUrl)
    if (this.pending.get(sprite) === path) return
    this.pending.set(sprite, path)
    sprite._picPath = undefined
    if (!keepOld) sprite.spriteFrame = null
    const endWhirl = whirl ? this.whirls.start(sprite.node) : undefined
    this.load(path, (error, frame) => {
      endWhirl?.()
      this.arrive(sprite, path, error, frame, callback)
    })
  }

  /** The picture alone, for whoever shows it in another way. */
  load(path: string, callback: (error: unknown, frame: SpriteFrame | null) => void): void {
    this.owner.delayFunction(() => {
      this.netList.push(addressOf(path))
      zqx.ResMgr.getSpriteFrameFromNet(path, callback)
    }, PATIENCE)
  }

  /** Empties the sprite and gives the picture back. */
  release(sprite: Sprite | null | undefined, path?: string): void {
    if (sprite) {
      sprite._picPath = undefined
      sprite._picUrl = undefined
      sprite.spriteFrame = null
    }
    if (path) this.giveBackOne(addressOf(path))
  }

  giveBack(): void {
    this.gone = true
    this.pending.clear()
    for (const address of this.netList.splice(0)) zqx.ResMgr.release(address)
  }

  private arrive(
    sprite: Sprite,
    path: string,
    error: unknown,
    frame: SpriteFrame | null,
    callback?: PictureCall,
  ) {
    if (this.gone) return
    if (this.pending.get(sprite) !== path) return this.giveBackOne(addressOf(path))
    this.pending.delete(sprite)
    const problem = error || !sprite.isValid || !frame
    if (!problem) {
      sprite.spriteFrame = frame
      sprite._picPath = path
      sprite._picUrl = path
    }
    if (callback) loop.afterDraw(() => callback(problem || null, sprite, frame))
  }

  private giveBackOne(address: string): void {
    const at = this.netList.indexOf(address)
    if (at < 0) return
    this.netList.splice(at, 1)
    zqx.ResMgr.release(address)
  }
}

const addressOf = (path: string) => `${settings.RES_SERVER}${path}.png`
