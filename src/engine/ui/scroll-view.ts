import type { Vec2 } from '../geometry'
import { easeOut } from '../motion/easing'
import type { Node } from '../scene/node'
import type { Finger, FingerEvent } from '../touch/finger'
import { ScrollArea } from './scroll-area'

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
/** Who taps on a faster glide only wants to stop it. */
const FAST = 200
/** Seconds back to the end from beyond. */
const RETURN = 0.25

const slowing = easeOut()

/** A motion to an offset over a time. */
interface Trip {
  readonly from: Vec2
  readonly to: Vec2
  readonly seconds: number
  time: number
}

/**
 * Moves its content with a finger, the mouse wheel or code. It hears touches before what lies in it, so a drag may
 * begin on a button.
 */
export class ScrollView extends ScrollArea {
  /** Glides on when it is let go in motion. */
  inertia = true
  /** Can be drawn beyond its ends, and comes back. */
  elastic = true
  /** A drag takes the touch from the buttons inside, once it has gone so far. */
  cancelInnerTouches = true
  cancelDistance = 7
  /** The content moves so many times as far as the finger. */
  scrollSensitivity = 1
  /** Inside another scroll view, it keeps from that one only the directions in which it has room to scroll. */
  sharesTouch = false
  /** The present touch was taken from what lies inside; see `takeTouch`. */
  moved = false

  #finger: Finger | undefined
  #dragging = false
  /** The present finger stopped it in motion. */
  #halted = false
  /** The present finger caught a fast glide. */
  #caught = false
  /** Pixels per second, and the way of the finger since the last frame. */
  #speed: Vec2 = { x: 0, y: 0 }
  #way: Vec2 = { x: 0, y: 0 }
  #trip: Trip | undefined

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
    const to = this.inRange({ ...this.offset, ...offset }, offset.x !== undefined, offset.y !== undefined)
    if (seconds > 0) this.#trip = { from: this.offset, to, seconds, time: 0 }
    else if (this.#move(to)) this.node.emit('scroll-ended', this)
  }

  /** Brings what stands half beyond the left or right edge into view. */
  reveal(node: Node | undefined, seconds = 0): void {
    if (!node || !this.horizontal) return
    const view = this.node.worldBox
    const { x, width } = node.worldBox
    const before = Math.min(0, x - view.x)
    const beyond = Math.max(0, x + width - view.x - view.width)
    const way = ((before || beyond) * this.node.width) / view.width
    if (Math.abs(way) > 1) this.scrollTo({ x: this.offset.x + way }, seconds)
  }

  /** Ends glides and timed scrolling where they are. */
  stopScrolling(): void {
    this.#trip = undefined
    this.#speed = { x: 0, y: 0 }
  }

  // The steps of a drag; code that joins scroll views calls them for several.

  press(finger: Finger): void {
    this.#halted = this.travels || this.#speed.x !== 0 || this.#speed.y !== 0
    this.#caught = Math.hypot(this.#speed.x, this.#speed.y) > FAST
    this.stopScrolling()
    this.#finger = finger
    this.#dragging = false
    this.#way = { x: 0, y: 0 }
    this.moved = false
  }

  /** The content goes with the finger. */
  follow(finger: Finger): void {
    if (finger !== this.#finger) return
    const x = this.horizontal ? -finger.delta.x * this.scrollSensitivity : 0
    const y = this.vertical ? finger.delta.y * this.scrollSensitivity : 0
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
    else if (this.#halted) this.goOn()
  }

  /** Where the content goes after a drag; the speed is in pixels per second. */
  protected letGo(_finger: Finger, _speed: Vec2): void {
    this.#settle()
  }

  /** Where it goes when a finger only stopped it. */
  protected goOn(): void {
    this.#settle()
  }

  /** On its way to an offset. */
  protected get travels(): boolean {
    return this.#trip !== undefined
  }

  /** Content that became shorter leaves no gap. Called when a size changed while no finger holds it. */
  protected keepPlace(): void {
    if (!this.travels) this.#move(this.inRange(this.offset))
  }

  /** True when a scroll view inside this one takes the touch. */
  hasNestedScroll(event: FingerEvent): boolean {
    for (let node: Node | null = event.target; node && node !== this.node; node = node.parent) {
      const inner = node.getComponent(ScrollView)
      if (!inner?.enabledInHierarchy) continue
      const { x, y } = inner.range
      const rival =
        (this.horizontal && inner.horizontal && x > 1) || (this.vertical && inner.vertical && y > 1)
      if (rival || !inner.sharesTouch) return true
    }
    return false
  }

  override hear(event: FingerEvent): void {
    if (event.phase === 'bubble') return
    if (event.type !== 'mouse-wheel') this.act(event)
    else if (!this.hasNestedScroll(event)) this.roll(event.wheel)
  }

  override onTouchStart(event: FingerEvent): void {
    if (!this.#finger && !this.hasNestedScroll(event)) this.press(event.finger)
  }

  override onTouchMove(event: FingerEvent): void {
    const { finger } = event
    if (finger !== this.#finger || this.hasNestedScroll(event)) return
    this.follow(finger)
    if (this.cancelInnerTouches && this.wayOf(finger) >= this.reachOf(finger)) this.takeTouch(finger)
  }

  /** How far it has gone from its start, where the content can go. */
  protected wayOf({ point, start }: Finger): number {
    return Math.hypot(this.horizontal ? point.x - start.x : 0, this.vertical ? point.y - start.y : 0)
  }

  /** How far a finger goes before it drags. */
  protected reachOf(_finger: Finger): number {
    return this.cancelDistance
  }

  override onTouchEnd(event: FingerEvent): void {
    if (event.finger === this.#finger && this.#caught) this.takeTouch(event.finger)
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

  /** The mouse wheel was turned so far. */
  protected roll(way: number): void {
    const { x, y } = this.offset
    this.scrollTo(this.vertical ? { y: y + way } : this.horizontal ? { x: x + way } : {})
  }

  #move(to: Vec2): boolean {
    const moved = this.moveContent(to)
    if (moved) this.node.emit('scrolling', this)
    return moved
  }

  /** Moves on; beyond an end only a share of the way, or not at all. */
  #shift(x: number, y: number, beyond: number): boolean {
    const { offset } = this
    const end = this.inRange(offset)
    const to = {
      x: offset.x + (offset.x === end.x ? x : x * beyond),
      y: offset.y + (offset.y === end.y ? y : y * beyond),
    }
    return this.#move(this.elastic ? to : this.inRange(to))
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
    const end = this.inRange(offset)
    speed.x *= Math.exp(-dt * (offset.x === end.x ? FRICTION : FRICTION_BEYOND))
    speed.y *= Math.exp(-dt * (offset.y === end.y ? FRICTION : FRICTION_BEYOND))
    this.#settle()
  }

  /** Glides on, comes back from beyond an end, or is at rest. */
  #settle(): void {
    if (Math.hypot(this.#speed.x, this.#speed.y) > REST) return
    this.#speed = { x: 0, y: 0 }
    if (!this.beyond) this.node.emit('scroll-ended', this)
    else this.#trip = { from: this.offset, to: this.inRange(this.offset), seconds: RETURN, time: 0 }
  }

  protected override sizeChanged(): void {
    if (!this.#finger) this.keepPlace()
  }
}
