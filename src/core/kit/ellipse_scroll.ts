import { type Color, type FingerEvent, type Node, TouchTarget } from '#engine'

/** The item in front, and its slot in the ring. */
export interface Selection {
  node: Node | undefined
  index: number
}
type Hearer = (selection: Selection) => void

const TURN = 2 * Math.PI
const FRONT = -Math.PI / 2
const WHITE = 0xffffff

/** Seconds after a layout until the ring settles. */
const SETTLE = 0.3
/** A finger that rests so many seconds loses its fling. */
const HELD = 0.1
/** Radians a second below which a glide is over. */
const REST = 1
/** Pixels after which a drag takes the touch from an item. */
const DRAG = 7

const share = (value: number) => Math.min(1, Math.max(0, value))

/**
 * A carousel: the children of its content stand on an ellipse, the front one largest. A drag turns the ring, and it
 * comes to rest with an item in front.
 */
export class EllipseScroll extends TouchTarget {
  content: Node | undefined
  width = 0
  height = 0
  /** Scale of the item at the back. */
  depth = 0
  /** Turn for a drag of one radius, in radians. */
  sensitivity = 0.5
  /** Tint of all but the selected item. */
  color: Color = 0xa0a0a0
  inertia = true
  /** Share of a glide's speed that each frame takes. */
  brake = 0.5
  cancelInnerEvents = true

  /** By slot. */
  private items: Node[] = []
  private turned = 0
  private selected: Node | undefined
  /** Radians a second. */
  private glide = 0
  private snapping = false
  /** `speed` is that of a fling now; `still` the seconds since the finger moved. */
  private drag: { finger: FingerEvent['finger']; speed: number; still: number; moved: boolean } | undefined
  private readonly calls: { added?: Hearer; ended?: Hearer; moved?: Hearer } = {}

  override onLoad(): void {
    this._setCentent()
  }

  override onDisable(): void {
    super.onDisable()
    if (this.drag) this.settle()
    this.drag = undefined
  }

  setContent(content: Node): void {
    this.change({ content })
  }
  setWidth(width: number): void {
    this.change({ width })
  }
  setHeight(height: number): void {
    this.change({ height })
  }
  setDepth(depth: number): void {
    this.change({ depth: share(depth) })
  }
  setColor(color: Color): void {
    this.change({ color })
  }
  setSensitivity(sensitivity: number): void {
    this.sensitivity = share(sensitivity)
  }
  setBrake(brake: number): void {
    this.brake = share(brake)
  }

  addContent(item: Node): void {
    this.content?.addChild(item)
    this._setCentent()
  }
  /** The slots after it close up. */
  removeContent(slot: number): void {
    this.items[slot]?.destroy()
    this._setCentent()
  }

  getSelectData(): Selection {
    return { node: this.selected, index: this.getSelectIndex() }
  }
  getSelectNode(): Node | undefined {
    return this.selected
  }
  getSelectIndex(): number {
    return this.selected ? this.items.indexOf(this.selected) : -1
  }

  /** Hears that a layout has settled. */
  setAddContentCall(call: Hearer): void {
    this.calls.added = call
  }
  setScrollEndedCall(call: Hearer): void {
    this.calls.ended = call
  }
  setScrollMovedCall(call: Hearer): void {
    this.calls.moved = call
  }

  /** Beyond either end the slots go round. */
  scrollToIndex(slot: number): void {
    const item = this.items.at(slot % this.items.length)
    if (item) this.snapTo(item)
  }

  /** Lays the ring out anew, with slot 0 in front. */
  _setCentent(): void {
    const { content } = this
    if (!content) return
    content.setSize(this.width, this.height)
    this.items = [...new Set([...this.items, ...content.children])].filter((item) =>
      content.children.includes(item),
    )
    this.glide = 0
    this.snapping = false
    this.turn(-this.turned)
    this.select()
    this.scheduleOnce(this.laidOut, SETTLE)
  }

  private change(fields: Partial<EllipseScroll>): void {
    Object.assign(this, fields)
    this._setCentent()
  }

  private readonly laidOut = (): void => {
    if (!this.items.length) return
    if (!this.snapping && !this.drag) this.settle()
    this.calls.added?.(this.getSelectData())
  }

  // The finger; the ring hears it before its items do

  override hear(event: FingerEvent): void {
    if (event.phase !== 'bubble' && !event.simulated) this.act(event)
  }

  override onTouchStart({ finger }: FingerEvent): void {
    this.glide = 0
    this.drag ??= { finger, speed: 0, still: 0, moved: false }
  }

  override onTouchMove({ finger }: FingerEvent): void {
    const { drag } = this
    if (drag?.finger !== finger || !this.width) return
    const angleOf = (way: number) => (way / (this.width / 2)) * this.sensitivity
    if (drag.still) drag.speed = drag.still < HELD ? angleOf(finger.point.x - finger.start.x) / drag.still : 0
    drag.still = 0
    drag.moved = true
    this.snapping = false
    this.roll(angleOf(finger.delta.x))
    if (this.cancelInnerEvents && finger.travel > DRAG) finger.cancelBelow(this.node)
  }

  override onTouchEnd({ finger }: FingerEvent): void {
    const { drag } = this
    if (drag?.finger !== finger) return
    this.drag = undefined
    if (this.inertia && !finger.lost && drag.still < HELD) this.glide = drag.speed
    if (!this.glide && (drag.moved || !this.snapping)) this.settle()
  }

  /** Also the end of a drag that began on an item. */
  override onTouchCancel(event: FingerEvent): void {
    this.onTouchEnd(event)
  }

  // The ring

  override update(dt: number): void {
    if (this.drag) this.drag.still += dt
    if (this.glide) this.glideOn(dt)
    else if (this.snapping) this.snapOn(dt)
  }

  private glideOn(dt: number): void {
    this.glide *= 1 - this.brake
    if (Math.abs(this.glide) >= REST) this.roll(this.glide * dt)
    else this.settle()
  }

  private roll(angle: number): void {
    this.turn(angle)
    this.select()
    this.calls.moved?.(this.getSelectData())
  }

  private settle(): void {
    this.snapTo(this.content?.children.at(-1))
  }

  private snapTo(item: Node | undefined): void {
    this.glide = 0
    this.select(item)
    this.snapping = !!item && Math.abs(this.gap) > 1e-6
  }

  /** The turn that brings the selected item to the front. */
  private get gap(): number {
    const off = this.turned + (this.getSelectIndex() * TURN) / this.items.length
    return TURN * Math.round(off / TURN) - off
  }

  /** One turn a second, and slower by tenths as the item comes near. */
  private snapOn(dt: number): void {
    const { gap } = this
    const slowing = Math.min(10, Math.max(1, Math.floor(TURN / this.items.length / Math.abs(gap))))
    const way = (TURN / slowing) * dt
    this.snapping = way < Math.abs(gap)
    this.turn(this.snapping ? Math.sign(gap) * way : gap)
    this.calls[this.snapping ? 'moved' : 'ended']?.(this.getSelectData())
  }

  private turn(angle: number): void {
    this.turned = (this.turned + angle) % TURN
    for (const [slot, item] of this.items.entries()) {
      const at = FRONT + this.turned + (slot * TURN) / this.items.length
      const back = (1 + Math.sin(at)) / 2
      item.setPosition((this.width / 2) * Math.cos(at), (this.height / 2) * Math.sin(at))
      item.setScale(1 - back * (1 - this.depth))
      item.zIndex = -back
    }
  }

  private select(selected = this.content?.children.at(-1)): void {
    this.selected = selected
    for (const item of this.items) tint(item, item === selected ? WHITE : this.color)
  }
}

function tint(node: Node, color: Color): void {
  node.color = color
  for (const child of node.children) tint(child, color)
}
