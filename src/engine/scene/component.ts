import { Change } from './changes'
import type { ComponentType } from './classes'
import { ComponentLife } from './component-life'
import { nextId, timers } from './life'
import type { Node } from './node'

/** The node whose component is being made; the base constructor takes it. */
let birthplace: Node | undefined

/** Makes a component on a node: its field initialisers can already reach the node. */
export function bornOn<T extends Component>(node: Node, make: () => T): T {
  birthplace = node
  try {
    return make()
  } finally {
    birthplace = undefined
  }
}

/**
 * Gives a node a behaviour. Hooks, in order: `onLoad` once when it first stands in an active tree, `onEnable`,
 * `start` before its first `update`, `onDisable`, `onDestroy`. Made with `new` it has no node and hears no hooks;
 * its methods and timers work.
 */
export class Component {
  readonly id = nextId()
  readonly _life: ComponentLife
  /** What its layout set on it. */
  _fields: Readonly<Record<string, unknown>> | undefined

  constructor() {
    this._life = new ComponentLife(this, birthplace, this.update !== Component.prototype.update)
    birthplace = undefined
  }

  onLoad(): void {}
  onEnable(): void {}
  start(): void {}
  /** `dt`: seconds since the last frame. */
  update(_dt: number): void {}
  onDisable(): void {}
  /** Only for a component that was loaded; what must be given back in any case belongs into `cleanUp`. */
  onDestroy(): void {}
  /** Runs once when the component ends, however far it came. */
  cleanUp(): void {}

  get node(): Node {
    return this._life.node as Node
  }

  get isValid(): boolean {
    return !this._life.gone
  }

  /** Its `onLoad` threw, so it may be half built. */
  get isBroken(): boolean {
    return this._life.broken
  }

  get enabled(): boolean {
    return this._life.enabled
  }
  set enabled(enabled: boolean) {
    this._life.enabled = enabled
    this._life.sync()
    this.node?.mark(Change.paint)
  }

  /** Enabled, on a node that is active in the scene. */
  get enabledInHierarchy(): boolean {
    return this._life.on
  }

  getComponent<T extends Component>(type: ComponentType<T>): T | null
  getComponent(name: string): Component | null
  getComponent(type: ComponentType | string): Component | null {
    return this.node.getComponent(type as ComponentType)
  }

  /** A node of the layout that this component belongs to, or a component on it. */
  protected part(name: string): Node
  protected part<T extends Component>(name: string, type: ComponentType<T>): T
  protected part(name: string, type?: ComponentType): Node | Component {
    const parts = this.node.layoutParts
    if (!parts) throw new Error(`${this.constructor.name}: "${name}" was asked for outside a layout`)
    return type ? parts.component(name, type) : parts.get(name)
  }

  /** The same for a part that not every layout has. */
  protected partIf(name: string): Node | undefined
  protected partIf<T extends Component>(name: string, type: ComponentType<T>): T | undefined
  protected partIf(name: string, type?: ComponentType): Node | Component | undefined {
    const node = this.node.layoutParts?.find(name)
    return type ? (node?.getComponent(type) ?? undefined) : node
  }

  /**
   * Repeats a call; the first comes after one interval. Asking again for the same callback replaces its timer.
   * What was destroyed starts no timers.
   */
  schedule(callback: () => void, seconds: number, runs?: number): void {
    if (this.isValid) timers.every(this, callback, seconds, runs)
  }
  scheduleOnce(callback: () => void, seconds = 0): void {
    this.schedule(callback, seconds, 1)
  }
  unschedule(callback: () => void): void {
    timers.stop(this, callback)
  }
  unscheduleAll(): void {
    timers.stopAll(this)
  }

  /** Inactive at once; leaves its node at the end of the frame. A component without a node ends at once. */
  destroy(): void {
    if (!this.isValid) return
    if (this.node) this.node._dropComponent(this)
    else this._life.end()
  }
}
