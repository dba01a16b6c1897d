import {
  Animation,
  type AnimationClip,
  type ClipState,
  type Color,
  Node,
  Sprite,
  SpriteState,
  type Urgency,
  type Vec2,
} from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { fadePicture } from '../core/component/picture_fade'
import { EnumDirection } from '../global'
import { zqx } from '../zqx'
import { orderAt } from './draw_order'

/** Directions run clockwise from 0, up. */
export const DOWN = 4

/** The side of the nodes around the figure, which stands on the middle of their lower edge. */
const FRAME = 100
/** Seconds until a clip is fetched; figures that only turn past a direction fetch nothing. */
const PATIENCE = 0.1
/** Seconds until a hidden figure gives its clips back. */
const HIDDEN = 5
/** How far into its clip a still figure stops, in seconds. */
const POSE = 0.06

/**
 * A figure over its shadow that looks in one of eight directions. Five are drawn, each in a file of its own;
 * the three to the left are mirrored.
 */
export class entity_anim extends BaseComponent {
  /** The direction asked for, 0 to 7. */
  _directionIndex = DOWN
  /** The drawn one, 0 to 4. */
  _animDirIndex = DOWN
  isFlip = false
  animScale = 1
  /** Where the figure stands, from the entity's own place. */
  _posX = 0
  _posY = 0
  /** Lifts the figure and its shadow. */
  _moveY = 0
  _hideShadow = false
  /** How fast clips play, in percent. */
  _speed: number | undefined
  /** Stands still in a pose. */
  _stopRun = false
  /** A silhouette. */
  _isBlack = false
  /** Of its shape, while no more than that is to be seen. */
  private shade: Color | undefined
  private isStone = false
  /** Nothing is seen until the clip plays. */
  _hideAnim = false

  /** Around the whole picture, for effects that scale it. */
  readonly rotatePar = frameIn(this.node, 'rotatePar', -1)
  private readonly rotate = frameIn(this.rotatePar, 'rotate')
  protected readonly figure = new Node('ani')
  private readonly sprite = this.figure.addComponent(Sprite)
  private readonly player = this.figure.addComponent(Animation)
  private readonly shadow = this.node.child('icon_ty')

  /** Of two figures the lower one is drawn in front. */
  protected readonly ordersByHeight: boolean = true
  private _show = true
  /** A clip has played; until then not even the shadow is seen. */
  private arrived = false
  /** The folder of the clips, with its "/". */
  protected _animaPath: string | undefined
  /** The clip asked for last. */
  protected _playAnimPath: string | undefined
  /** The clips that were asked for and have to be given back. */
  private readonly _animList = new Set<string>()

  /** Comes when a clip has played once. */
  protected _animFinish?(): void

  override onLoad(): void {
    this.figure.setAnchor(0.5, 0)
    this.rotate.addChild(this.figure)
    if (this.shadow) this.shadow.zIndex = -2
    if (!this.arrived) this.fade(0, 0)
    this.setAnimScale(this.animScale * 100)
    this.node.on('position', this._orderByHeight)
    this._orderByHeight()
  }

  override cleanUp(): void {
    super.cleanUp()
    this.cleanAndInit()
  }

  // Directions

  /** With `noPlay` the clip stays as it is. */
  updateDiretion(direction: number, noPlay?: boolean, force?: boolean): void {
    if (direction === this._directionIndex && !force) return
    this._directionIndex = direction
    this.isFlip = direction > DOWN
    this._animDirIndex = this.isFlip ? 2 * DOWN - direction : direction
    if (!noPlay) this.updateAnima()
  }

  // Clips

  /** `folder` ends with "/". */
  playAnima(folder: string): void {
    this._animaPath = folder
    this.updateAnima()
  }

  /** Plays the folder's clip for the present direction, now or when it has come. */
  updateAnima(): void {
    if (!this._animaPath || this._animaPath.includes('null')) return
    const path = this._getAnimPath(this._animaPath)
    this._playAnimPath = path
    if (this.player.has(this._getAnimName(path))) {
      this.playAnimation(this._getAnimName(path))
      return
    }
    if (!this._show) return
    if (this._hideAnim) this.rotate.opacity = 0
    if (zqx.ResMgr.holdsAnim(path)) this._loadAnim(path)
    else this.delayFunction(() => this._loadAnim(path), PATIENCE)
  }

  protected _getAnimPath(folder: string): string {
    return folder + EnumDirection[this._animDirIndex]
  }

  /** The name by which the player knows the clip that is wanted of a file. */
  protected _getAnimName(path: string): string {
    return path
  }

  private _loadAnim(path: string): void {
    if (!this._show || path !== this._playAnimPath || this._animList.has(path)) return
    this._animList.add(path)
    zqx.ResMgr.countAnima(path)
    this._startLoadAnim(path)
  }

  protected _startLoadAnim(path: string): void {
    const arrived = ([clip]: AnimationClip[]) => clip && this._loadAnimFinish(clip, path, path)
    zqx.ResMgr.getAnimFile(path, arrived, undefined, this.urgency)
  }

  protected get urgency(): Urgency {
    return 'figure'
  }

  protected _loadAnimFinish(clip: AnimationClip, path: string, name: string): void {
    if (!this.isValid || !this._animList.has(path)) return
    this._addClip(clip, name)
    if (path === this._playAnimPath && name === this._getAnimName(path)) this.playAnimation(name)
  }

  protected _addClip(clip: AnimationClip, name: string): ClipState {
    // The lower edge of every picture stands on the ground, whatever anchor it names.
    return this.player.add({ ...clip, tracks: clip.tracks.filter(({ sets }) => sets !== 'anchorY') }, name)
  }

  playAnimation(name: string): ClipState | undefined {
    const speed = (this._speed || 100) / 100
    this._scaleFigure()
    const playing = this._show ? this.player.play(name, speed) : undefined
    if (!this.arrived) this.fade(this.sprite.alpha, 1)
    this.arrived = true
    this.paint()
    if (this._stopRun) this.scheduleOnce(this._holdPose, POSE)
    if (this._hideAnim) this.scheduleOnce(this._appear, PATIENCE)
    if (this._animFinish) this.scheduleOnce(this._cycleEnd, playing ? playing.clip.duration / speed : 1)
    return playing
  }

  /** Shows no more than its shape in that colour, until it is called without one. */
  setShade(color?: Color): void {
    this.shade = color
    this.paint()
  }

  /** A statue has no colours. */
  turnToStone(): void {
    this.isStone = true
    this.paint()
  }

  private paint(): void {
    this.figure.color = this.shade ?? (this._isBlack ? 0 : 0xffffff)
    const own = this.isStone ? SpriteState.grey : SpriteState.normal
    this.sprite.setState(this.shade === undefined ? own : SpriteState.flat)
  }

  private fade(from: number, to: number): void {
    for (const sprite of [this.sprite, this.shadow?.getComponent(Sprite)])
      if (sprite) fadePicture(sprite, from, to)
  }

  private readonly _holdPose = (): void => this.stopAnim()
  private readonly _appear = (): void => {
    this.rotate.opacity = 255
  }
  private readonly _cycleEnd = (): void => this._animFinish?.()

  stopAnim(): void {
    this.player.pause()
  }
  recoverAnim(): void {
    this.player.resume()
  }

  /** Rather nobody than somebody else, until the clip that is wanted is there. */
  protected readonly clearLate = (): void => {
    if (!this.arrived || !this._playAnimPath) return
    if (this.player.has(this._getAnimName(this._playAnimPath))) return
    this.arrived = false
    this.fade(this.node.activeInHierarchy ? 1 : 0, 0)
  }

  // What is seen

  /** Hidden for a while, it gives its clips back. True when it was the other way before. */
  setShow(show: boolean): boolean | undefined {
    if (show === this._show) return undefined
    this._show = show
    this.figure.active = show
    if (show) {
      this.unschedule(this.dropClips)
      this.updateAnima()
    } else {
      this.sprite.spriteFrame = null
      this.player.stop()
      this.scheduleOnce(this.dropClips, HIDDEN)
    }
    return true
  }

  /** Sizes the figure, in percent, and puts it and its shadow in their places. */
  setAnimScale(percent: number): void {
    this.animScale = Math.floor(percent) / 100
    this._scaleFigure()
    this.rotate.setPosition(this._posX, this._posY + this._moveY)
    if (!this.shadow) return
    this.shadow.y = this._moveY
    this.shadow.active = !this._hideShadow
  }

  private _scaleFigure(): void {
    this.rotate.setScale(this.isFlip ? -this.animScale : this.animScale, this.animScale)
  }

  /** Sizes the whole entity, in percent. */
  setNodeScale(percent: number): void {
    this.node.setScale(Math.floor(percent) / 100)
  }

  setPosition({ x, y }: Vec2): void {
    this.node.setPosition(x, y)
  }

  private readonly _orderByHeight = (): void => {
    if (this.ordersByHeight && this.node.y > 0) this.node.zIndex = orderAt(this.node.y)
  }

  // The end

  /** Back to a figure without an animation. */
  removeAnimaClips(): void {
    this._animaPath = undefined
    this._playAnimPath = undefined
    this._directionIndex = DOWN
    this._animDirIndex = DOWN
    this.isFlip = false
    this.unschedule(this._cycleEnd)
    this.dropClips()
  }

  private readonly dropClips = (): void => {
    this.player.clear()
    this.sprite.spriteFrame = null
    for (const path of this._animList) zqx.ResMgr.releaseAnima(path)
    this._animList.clear()
  }

  cleanAndInit(): void {
    this.unscheduleAll()
    this.removeAnimaClips()
    this.node.off('position', this._orderByHeight)
  }
}

function frameIn(parent: Node, name: string, order = 0): Node {
  const frame = new Node(name)
  frame.setAnchor(0.5, 0)
  frame.setSize(FRAME, FRAME)
  parent.addChild(frame, order)
  return frame
}
