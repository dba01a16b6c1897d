import { type Action, sequence } from '../motion/actions'
import { actions, type Running } from '../motion/player'
import type { TouchHearer } from '../touch/finger'
import type { Clip } from '../touch/hit'
import { Carrier } from './carrier'
import { Change, screen } from './changes'
import type { Component } from './component'
import { guarded } from './faults'
import { awaitEnd, nextId } from './life'
import type { Parts } from './parts'

/** Events that nodes send. Rooms add their own by declaration merging. */
export interface NodeEvents {
  position: []
  size: []
  anchor: []
  scale: []
  opacity: []
  /** Active in the hierarchy or no longer. */
  active: []
  'child-added': [child: Node]
}

/** Fields that game code hangs on nodes. Rooms add their own by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: the engine's own are fields of the class
export interface NodeFields {}

/** What lines up the children of a node: told when one of them comes, goes, hides, grows or changes place in the order. */
export interface Arranger {
  childrenChanged(): void
}

/** Has some of the nodes below its own drawn after the others. */
export interface Batch {
  /** Layers count from 0 and are drawn in their order; nothing for a node that is drawn in its place. */
  layerOf(node: Node): number | undefined
}

let arrivals = 0

export interface Node extends NodeFields {}

/** A named place in the scene's tree. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the free fields are optional
export class Node extends Carrier {
  readonly id = nextId()
  /** A whole number to find the node by; 0 is none. */
  tag = 0
  /** The named parts, when this is the root of a layout. */
  parts: Parts | undefined
  arranger: Arranger | undefined
  /** A second name, by which path searches find the node too. */
  _nickName: string | number | undefined
  /** Touches that this node takes go on to what lies beneath. */
  passTouches = false
  /** When it last came into the scene or went, by the loop's time. */
  _turned = 0
  /** Cuts off everything below this node, for touches as for the eye. */
  clip: Clip | undefined
  batch: Batch | undefined
  /** Drawn, with all below it, in opaque greys from light to dark. */
  negative = false
  _touchHearers: readonly TouchHearer[] | undefined
  /** How much bigger a pressed button shows; its touch area stays as it was. */
  _zoom = 1
  /** Touches reach it at least this wide and high, in window units, however small it is. */
  leastTouch = 0
  /** What the drawing side keeps for this node. */
  _view: object | undefined
  _changes: number = Change.place | Change.paint
  /** The last frame that it was drawn anew in. */
  _drawn = 0

  private above: Node | null = null
  private readonly below: Node[] = []
  private lastWishes: (() => void)[] | undefined
  private wanted = true
  private shown = false
  private gone = false
  private order = 0
  private arrival = 0

  constructor(public name = '') {
    super()
  }

  /** The top of the scene: active without a parent. */
  static scene(name: string): Node {
    const top = new Node(name)
    top.shown = true
    return top
  }

  // The tree

  get parent(): Node | null {
    return this.above
  }

  /** In draw order: the last is in front. */
  get children(): readonly Node[] {
    return this.below
  }

  /** The order among siblings, any number; equals stand in order of adding. */
  get zIndex(): number {
    return this.order
  }
  set zIndex(order: number) {
    if (order === this.order) return
    this.order = order
    const parent = this.above
    if (!parent || this.gone) return
    const { below } = parent
    const at = below.indexOf(this)
    if (!below[at + 1]?.standsBehind(this) && !(at > 0 && this.standsBehind(below[at - 1]!))) return
    below.splice(at, 1)
    parent.place(this)
    parent.childrenChanged()
  }

  /** What is added to a destroyed node goes too. */
  addChild(child: Node, zIndex = child.order): void {
    if (this.gone) return child.destroy()
    if (child.gone || child === this || child.holds(this)) return
    child.removeFromParent()
    child.order = zIndex
    child.above = this
    arrivals += 1
    child.arrival = arrivals
    this.place(child)
    this.childrenChanged()
    if (this.shown && child.wanted) child.show()
    this.emit('child-added', child)
  }

  /** Takes the node out of the tree; it stays alive and can be added again. */
  removeFromParent(): void {
    const parent = this.above
    if (!parent || this.gone) return
    this.hide()
    parent.lose(this)
    this.above = null
  }

  /** Destroys all children. */
  clear(): void {
    for (const child of [...this.below]) child.destroy()
  }

  /** True when the other stands somewhere below. */
  holds(other: Node): boolean {
    for (let node = other.above; node; node = node.above) if (node === this) return true
    return false
  }

  /** The direct child of that name. */
  child(name: string): Node | undefined {
    return this.below.find((child) => child.name === name)
  }

  /** The first that fits in the subtree: this node itself, then its children depth first. */
  find(fits: (node: Node) => boolean, depth = Number.POSITIVE_INFINITY): Node | undefined {
    if (fits(this)) return this
    if (depth <= 0) return undefined
    for (const child of this.below) {
      const found = child.find(fits, depth - 1)
      if (found) return found
    }
    return undefined
  }

  /** The parts of the layout that this node belongs to. */
  get layoutParts(): Parts | undefined {
    for (let node: Node | null = this; node; node = node.above) if (node.parts) return node.parts
    return undefined
  }

  // Life

  get isValid(): boolean {
    return !this.gone
  }

  /** The node's own switch; it shows only while all above are active too. */
  get active(): boolean {
    return this.wanted
  }
  set active(active: boolean) {
    if (active === this.wanted || this.gone) return
    this.wanted = active
    if (this.above?.shown) {
      if (active) this.show()
      else this.hide()
    }
    this.above?.childrenChanged()
  }

  get activeInHierarchy(): boolean {
    return this.shown
  }

  /** Inactive and no longer among its parent's children at once; taken apart at the end of the frame. */
  destroy(): void {
    if (this.gone) return
    this.condemn()
    this.wanted = false
    this.hide()
    this.above?.lose(this)
    awaitEnd(() => {
      this.above = null
      this.takeApart()
    })
  }

  /** Runs once when the node ends, in whatever way. */
  whenGone(callback: () => void): void {
    this.lastWishes ??= []
    this.lastWishes.push(callback)
  }

  // Motion

  /** Plays the given actions, one after the other. */
  runAction(...steps: Action[]): Running {
    return actions.play(this, steps.length === 1 ? steps[0]! : sequence(...steps))
  }
  /** Its end call never comes. */
  stopAction(running: Running): void {
    actions.stop(running)
  }
  stopAllActions(): void {
    actions.stopAll(this)
  }
  pauseAllActions(): void {
    actions.pause(this)
  }
  resumeAllActions(): void {
    actions.resume(this)
  }

  // What the parts of the tree tell each other

  /** Tells the drawing side what to look at again. What nobody sees changes nothing until it comes into sight. */
  mark(change: number): void {
    const changed = this._changes > 0
    this._changes |= change
    if (!changed && this.shown && this.isSeen) screen.changed.push(this)
  }

  /** Part of the last frame, unless one of those above it was left out since. */
  private get isSeen(): boolean {
    return this._drawn >= screen.whole
  }

  protected override resized(): void {
    super.resized()
    this.above?.arranger?.childrenChanged()
  }
  protected override anchored(): void {
    super.anchored()
    this.above?.arranger?.childrenChanged()
  }
  protected override scaled(): void {
    super.scaled()
    this.above?.arranger?.childrenChanged()
  }
  protected override faded(): void {
    super.faded()
    if (!this.isSeen) this.above?.mark(Change.look)
  }

  private childrenChanged(): void {
    this.mark(Change.look)
    this.arranger?.childrenChanged()
  }

  private lose(child: Node): void {
    this.below.splice(this.below.indexOf(child), 1)
    this.childrenChanged()
  }

  private place(child: Node): void {
    const { below } = this
    let at = below.length
    while (at > 0 && child.standsBehind(below[at - 1]!)) at -= 1
    below.splice(at, 0, child)
  }

  private standsBehind(other: Node): boolean {
    return this.order === other.order ? this.arrival < other.arrival : this.order < other.order
  }

  /** First everything loads, parents before children; then everything is enabled. */
  private show(): void {
    const woken: Component[] = []
    this.load(woken)
    for (const component of woken) component._life.sync()
  }

  private load(woken: Component[]): void {
    this.shown = true
    this._turned = screen.time
    for (const component of [...this.carried]) {
      component._life.load()
      woken.push(component)
      // A hook may have hidden the node again.
      if (!this.shown) return
    }
    this.emit('active')
    for (const child of [...this.below]) {
      if (!this.shown) return
      if (child.wanted && !child.shown && child.above === this) child.load(woken)
    }
  }

  private hide(): void {
    if (!this.shown) return
    this.shown = false
    this._turned = screen.time
    for (const component of [...this.carried]) component._life.sync()
    for (const child of [...this.below]) child.hide()
    this.emit('active')
  }

  /** The whole subtree reads as not valid from now on. */
  private condemn(): void {
    this.gone = true
    for (const child of this.below) child.condemn()
    for (const component of this.carried) component._life.gone = true
  }

  private takeApart(): void {
    for (const child of this.below) child.takeApart()
    for (const component of this.carried) component._life.end()
    for (const wish of this.lastWishes ?? []) guarded(`${this.name}: the last wish failed`, wish)
    this.lastWishes = undefined
    this.forgetListeners()
  }
}
