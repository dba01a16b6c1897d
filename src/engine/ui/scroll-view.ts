import type { Vec2 } from '../geometry'
import { easeOut } from '../motion/easing'
import type { Node } from '../scene/node'
import type { Finger, FingerEvent } from '../touch/finger'
import { TouchTarget } from '../touch/touch-target'

declare module '../scene/node' {
  interface NodeEvents {
    /** A finger begins to drag the content. */
    'scroll-began': [view: ScrollView]
    /** The content moved, by whatever. */
    scrolling: [view: ScrollView]
    /** The finger was lifted. */
    'scroll-released': [view: ScrollView]
    /** The content came to rest. */
    'scroll-ended': [view: ScrollView]
  }
}

/** Share of a glide's speed that is lost in a second, as a power of e; beyond an end it is lost much faster. */
const FRICTION = 3
const FRICTION_BEYOND = 30
/** A glide slower than this, in pixels per second, is over. */
const REST = 30
/** Seconds back to the end from beyond. */
const RETURN = 0.25

/** Sums of positions are off by less than this. */
const GRAIN = 0.001

const slowing = easeOut()

/** A motion to an offset over a time. */
interface Trip {
  readonly from: Vec2
  readonly to: Vec2
  readonly seconds: number
  time: number
}

/**
 * Moves its content inside the content's parent, the viewport. Offsets say how far the content is scrolled to the
 * right and down from its upper left corner. It hears touches before what lies in it, so a drag may begin on a button.
 */
export class ScrollView extends TouchTarget {
  horizontal = false
  vertical = true
  /** Glides on when it is let go in motion. */
  inertia = true
  /** Can be drawn beyond its ends, and comes back. */
  elastic = true
  /** A drag takes the touch from the buttons inside, once it has gone so far. */
  cancelInnerTouches = true
  cancelDistance = 7
  /** The present touch was taken from what lies inside; see `takeTouch`. */
  moved = false

  #content: Node | undefined
  #view: Node | undefined
  #viewSize = { width: 0, height: 0 }
  #finger: Finger | undefined
  #dragging = false
  /** Pixels per second, and the way of the finger since the last frame. */
  #speed: Vec2 = { x: 0, y: 0 }
  #way: Vec2 = { x: 0, y: 0 }
  #trip: Trip | undefined

  get content(): Node | undefined {
    return this.#content
  }
  set content(content: Node | undefined) {
    this.#content?.off('size', this.#contentResized)
    this.#content = content
    content?.on('size', this.#contentResized)
    if (this._life.loaded) this.#watchView()
  }

  /** How far it can be scrolled. */
  get range(): Vec2 {
    const { content } = this
    const view = content?.parent
    if (!view) return { x: 0, y: 0 }
    return {
      x: Math.max(0, content.width * content.scaleX - view.width),
      y: Math.max(0, content.height * content.scaleY - view.height),
    }
  }

  get offset(): Vec2 {
    const { content } = this
    const view = content?.parent
    if (!view) return { x: 0, y: 0 }
    return {
      x: content.anchorX * content.width * content.scaleX - content.x - view.anchorX * view.width,
      y:
        content.y +
        (1 - content.anchorY) * content.height * content.scaleY -
        (1 - view.anchorY) * view.height,
    }
  }

  override onLoad(): void {
    this.#watchView()
    this.#resized()
  }

  override onDisable(): void {
    super.onDisable()
    this.#finger = undefined
    this.stopScrolling()
  }

  override update(dt: number): void {
    if (this.#finger) this.#measure(dt)
    else if (this.#trip) this.#travel(this.#trip, dt)
    else if (this.#speed.x || this.#speed.y) this.#glide(dt)
  }

  /** Over a time or at once. An axis left out stays; an offset beyond the end, such as Infinity, leads to the end. */
  scrollTo(offset: Partial<Vec2>, seconds = 0): void {
    this.stopScrolling()
    const to = this.#inRange({ ...this.offset, ...offset }, offset.x !== undefined, offset.y !== undefined)
    if (seconds > 0) this.#trip = { from: this.offset, to, seconds, time: 0 }
    else if (this.#move(to)) this.node.emit('scroll-ended', this)
  }

  /** Ends glides and timed scrolling where they are. */
  stopScrolling(): void {
    this.#trip = undefined
    this.#speed = { x: 0, y: 0 }
  }

  // The steps of a drag; code that joins scroll views calls them for several.

  press(finger: Finger): void {
    this.stopScrolling()
    this.#finger = finger
    this.#dragging = false
    this.#way = { x: 0, y: 0 }
    this.moved = false
  }

  /** The content goes with the finger. */
  follow(finger: Finger): void {
    if (finger !== this.#finger) return
    const x = this.horizontal ? -finger.delta.x : 0
    const y = this.vertical ? finger.delta.y : 0
    if (!x && !y) return
    if (!this.#dragging) this.node.emit('scroll-began', this)
    this.#dragging = true
    this.#way.x += x
    this.#way.y += y
    this.#shift(x, y, 0.5)
  }

  release(finger: Finger): void {
    if (finger !== this.#finger) return
    this.#finger = undefined
    if (!this.inertia) this.#speed = { x: 0, y: 0 }
    this.node.emit('scroll-released', this)
    if (this.#dragging) this.letGo(finger, this.#speed)
  }

  /** Where the content goes after a drag; the speed is in pixels per second. */
  protected letGo(_finger: Finger, _speed: Vec2): void {
    this.#settle()
  }

  /** On its way to an offset. */
  protected get travels(): boolean {
    return this.#trip !== undefined
  }

  /** Content that became shorter leaves no gap. Called when a size changed while no finger holds it. */
  protected keepPlace(): void {
    if (!this.travels) this.#move(this.#inRange(this.offset))
  }

  /** True when a scroll view inside this one takes the touch. */
  hasNestedScroll(event: FingerEvent): boolean {
    for (let node: Node | null = event.target; node && node !== this.node; node = node.parent) {
      if (node.getComponent(ScrollView)?.enabledInHierarchy) return true
    }
    return false
  }

  override hear(event: FingerEvent): void {
    if (event.phase === 'bubble') return
    if (event.type === 'mouse-wheel') this.#turn(event)
    else this.act(event)
  }

  override onTouchStart(event: FingerEvent): void {
    if (!this.#finger && !this.hasNestedScroll(event)) this.press(event.finger)
  }

  override onTouchMove(event: FingerEvent): void {
    const { finger } = event
    if (finger !== this.#finger || this.hasNestedScroll(event)) return
    this.follow(finger)
    const x = this.horizontal ? finger.point.x - finger.start.x : 0
    const y = this.vertical ? finger.point.y - finger.start.y : 0
    if (this.cancelInnerTouches && Math.hypot(x, y) >= this.cancelDistance) this.takeTouch(finger)
  }

  override onTouchEnd(event: FingerEvent): void {
    this.release(event.finger)
  }

  override onTouchCancel(event: FingerEvent): void {
    if (!event.simulated) this.release(event.finger)
  }

  /** What lies inside loses the touch. */
  takeTouch(finger: Finger): void {
    if (this.moved) return
    this.moved = true
    finger.cancelBelow(this.node)
  }

  #turn(event: FingerEvent): void {
    if (this.hasNestedScroll(event)) return
    const { x, y } = this.offset
    this.scrollTo(this.vertical ? { y: y + event.wheel } : this.horizontal ? { x: x + event.wheel } : {})
  }

  /** The offset, within the range on the given axes. */
  #inRange({ x, y }: Vec2, onX = this.horizontal, onY = this.vertical): Vec2 {
    const { range } = this
    return {
      x: onX ? Math.min(range.x, Math.max(0, x)) : x,
      y: onY ? Math.min(range.y, Math.max(0, y)) : y,
    }
  }

  /** False when the content is there already. */
  #move(to: Vec2): boolean {
    const { content, offset } = this
    const x = to.x - offset.x
    const y = to.y - offset.y
    if (!content || Math.abs(x) + Math.abs(y) < GRAIN) return false
    content.setPosition(content.x - x, content.y + y)
    this.node.emit('scrolling', this)
    return true
  }

  /** Moves on; beyond an end only a share of the way, or not at all. */
  #shift(x: number, y: number, beyond: number): boolean {
    const { offset } = this
    const end = this.#inRange(offset)
    const to = {
      x: offset.x + (offset.x === end.x ? x : x * beyond),
      y: offset.y + (offset.y === end.y ? y : y * beyond),
    }
    return this.#move(this.elastic ? to : this.#inRange(to))
  }

  /** The speed follows the finger; one that rests for a tenth of a second has lost it. */
  #measure(dt: number): void {
    if (dt <= 0) return
    this.#speed.x = (this.#speed.x + this.#way.x / dt) / 2
    this.#speed.y = (this.#speed.y + this.#way.y / dt) / 2
    this.#way = { x: 0, y: 0 }
  }

  #travel(trip: Trip, dt: number): void {
    trip.time += dt
    const share = Math.min(1, trip.time / trip.seconds)
    const way = slowing(share)
    this.#move({
      x: trip.from.x + (trip.to.x - trip.from.x) * way,
      y: trip.from.y + (trip.to.y - trip.from.y) * way,
    })
    if (share < 1 || trip !== this.#trip) return
    this.#trip = undefined
    this.#settle()
  }

  #glide(dt: number): void {
    const speed = this.#speed
    if (!this.#shift(speed.x * dt, speed.y * dt, 1)) speed.x = speed.y = 0
    const { offset } = this
    const end = this.#inRange(offset)
    speed.x *= Math.exp(-dt * (offset.x === end.x ? FRICTION : FRICTION_BEYOND))
    speed.y *= Math.exp(-dt * (offset.y === end.y ? FRICTION : FRICTION_BEYOND))
    this.#settle()
  }

  /** Glides on, comes back from beyond an end, or is at rest. */
  #settle(): void {
    if (Math.hypot(this.#speed.x, this.#speed.y) > REST) return
    this.#speed = { x: 0, y: 0 }
    const { offset } = this
    const end = this.#inRange(offset)
    if (Math.abs(end.x - offset.x) + Math.abs(end.y - offset.y) < GRAIN) this.node.emit('scroll-ended', this)
    else this.#trip = { from: offset, to: end, seconds: RETURN, time: 0 }
  }

  #watchView(): void {
    const view = this.#content?.parent ?? undefined
    if (view === this.#view) return
    this.#view?.off('size', this.#viewResized)
    this.#view = view
    if (!view) return
    this.#viewSize = view.size
    view.on('size', this.#viewResized)
  }

  readonly #contentResized = () => this.#resized()

  /** The content keeps its distance from the edge of the viewport on which its own anchor lies. */
  readonly #viewResized = () => {
    const { content } = this
    const view = content?.parent
    if (!view) return
    const { width, height } = this.#viewSize
    this.#viewSize = view.size
    content.setPosition(
      content.x + (content.anchorX - view.anchorX) * (view.width - width),
      content.y + (content.anchorY - view.anchorY) * (view.height - height),
    )
    this.#resized()
  }

  #resized(): void {
    if (!this.#finger) this.keepPlace()
  }
}
