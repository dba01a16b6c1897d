import { assets, loop, type Node, type Sprite, SpriteFrame, stage, Texture, type Urgency } from '#engine'
import { settings } from '../../config'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'
import { fadePicture } from './picture_fade'
import { Whirls } from './whirls'

declare module '#engine' {
  interface Sprite {
    /** The path of the picture from the resource server that the sprite shows, and that picture. */
    _picPath?: string
    _picFrame?: SpriteFrame | null
    /** The path whose picture the sprite holds, to be given back. */
    _picUrl?: string
    /** The scale that its node had before a picture's own scale came on top. */
    _ownScale?: number
  }
}

/** A failed load gives an error, true when there was nothing to load. */
export type PictureCall = (error: unknown, sprite?: Sprite, frame?: SpriteFrame | null) => void

/** Downloads begin this late, so that rows of a list that fly by ask for nothing. */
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
    // Its user may have put another picture there since.
    if (sprite._picPath === path && sprite._picFrame === sprite.spriteFrame) {
      callback?.(false, sprite, sprite.spriteFrame)
      return
    }
    if (releaseOld && sprite._picUrl) this.release(sprite, sprite._picUrl)
    if (this.pending.get(sprite) === path) return
    this.pending.set(sprite, path)
    sprite._picPath = undefined
    const held = assets.get(addressOf(path))
    // Its answer comes after this frame. Who waits for that places the picture first.
    if (held instanceof Texture && !callback) sprite.spriteFrame = new SpriteFrame(held)
    else if (!keepOld) sprite.spriteFrame = null
    const endWhirl = whirl ? this.whirls.start(sprite.node) : undefined
    const late = !held
    const begin = () => {
      if (this.pending.get(sprite) !== path) return endWhirl?.()
      const arrived = (error: unknown, frame: SpriteFrame | null) => {
        endWhirl?.()
        this.arrive(sprite, path, late, error, frame, callback)
      }
      this.load(path, arrived, isFarAside(sprite.node) ? 'rest' : 'screen')
    }
    if (late) this.owner.scheduleOnce(begin, PATIENCE)
    else begin()
  }

  /** A picture that is held as long as the owner lives. */
  hold(path: string, arrived: (error: unknown, frame: SpriteFrame | null) => void): void {
    this.owner.scheduleOnce(() => this.load(path, (...answer) => this.gone || arrived(...answer)), PATIENCE)
  }

  private load(
    path: string,
    arrived: (error: unknown, frame: SpriteFrame | null) => void,
    urgency?: Urgency,
  ): void {
    const address = addressOf(path)
    this.netList.push(address)
    const answer = (error: unknown, frame: SpriteFrame | null) => {
      // What failed is not held, so there is nothing to give back.
      if (error) this.forget(address)
      arrived(error, frame)
    }
    zqx.ResMgr.getSpriteFrameFromNet(path, answer, undefined, urgency)
  }

  /** Empties the sprite and gives the picture back; what is still on its way there comes too late. */
  release(sprite: Sprite | null | undefined, path?: string): void {
    if (sprite) {
      this.pending.delete(sprite)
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
    late: boolean,
    error: unknown,
    frame: SpriteFrame | null,
    callback?: PictureCall,
  ) {
    if (this.gone) return
    if (this.pending.get(sprite) !== path) {
      if (!error) this.giveBackOne(addressOf(path))
      return
    }
    this.pending.delete(sprite)
    const problem = error || !sprite.isValid || !frame
    if (!problem) {
      if (late && !sprite.spriteFrame) fadePicture(sprite, 0, 1)
      sprite.spriteFrame = frame
      sprite._picPath = path
      sprite._picFrame = frame
      sprite._picUrl = path
    }
    if (callback) loop.afterDraw(() => this.gone || callback(problem || null, sprite, frame))
  }

  private giveBackOne(address: string): void {
    if (this.forget(address)) zqx.ResMgr.release(address)
  }

  /** False when the address is not held. */
  private forget(address: string): boolean {
    const at = this.netList.indexOf(address)
    if (at >= 0) this.netList.splice(at, 1)
    return at >= 0
  }
}

/** In a long row, for example, through which the player has yet to scroll. */
function isFarAside(node: Node): boolean {
  const { x, width } = node.worldBox
  const { window } = stage
  return x > window.width * 1.5 || x + width < -window.width / 2
}

const addressOf = (path: string) => `${settings.RES_SERVER}${path}.png`
