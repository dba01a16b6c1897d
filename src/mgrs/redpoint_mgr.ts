import { guarded, type Label, type Node } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { readInto } from '../lib/reads'
import type { Events } from '../newStore'
import { warnOnce } from '../tables/warn_once'
import { zqx } from '../zqx'
import { gatherPredicates } from './redpoint_mgr/predicates'
import { type PredicateName, type RedCfg, RedCfgs } from './redpoint_mgr/red_cfgs'

declare module '../zqx' {
  interface Managers {
    RPMgr: RPMgr
  }
}

/** Whether something waits, or how many things; nothing when nobody can say. */
export type RedValue = boolean | number | undefined

export type RedCall = (key: number, value: RedValue) => void

interface Listener {
  callback: RedCall | null | undefined
  /** Is there while the point is lit. */
  node: Node | undefined
  /** Shows a count above 1. */
  num: Label | undefined
}

/** Checks in a frame, and the longest frame that has time for them. */
const MOST = 3
const CALM = 0.05
/** After so many seconds without a calm frame the device is slow, and long frames have checks, too. */
const PATIENCE = 0.5

const isLit = (value: RedValue) => value === true || Number(value) > 0

/** Keeps the red points: asks the features' predicates again when what they have read changes, a few in each frame. */
export class RPMgr extends BaseComponent {
  private readonly predicates = gatherPredicates()
  /** The keys to ask for at each event. */
  private readonly _funcList = new Map<keyof Events, Set<number>>()
  /** What of the store each key's answer depends on. */
  private readonly reads = new Map<number, ReadonlySet<string>>()
  /** Checks by event and key, in the order in which they came up. */
  private readonly _todoList = new Map<string, { key: number; payload: unknown }>()
  private readonly _rpData = new Map<number, RedValue>()
  private readonly _rpListener = new Map<number, Map<number, Listener>>()
  /** The last listener's id. */
  private _rpUID = 0
  private _enable = false
  /** Seconds without a calm frame. */
  private waited = 0

  override onLoad(): void {
    this.initRedPointMgr()
  }

  /** Hears the events of the table as it is now; call it again when entries have changed. */
  initRedPointMgr(): void {
    this.removeAllListener()
    this._funcList.clear()
    for (const [key, cfg] of Object.entries(RedCfgs)) {
      for (const event of cfg?.event ?? []) {
        const keys = this._funcList.get(event) ?? new Set()
        this._funcList.set(event, keys.add(Number(key)))
      }
    }
    for (const [event, keys] of this._funcList) {
      this.addStateLister((payload) => this._updateData(event, keys, payload), event)
    }
    this.addStateLister((changed) => {
      for (const [key, read] of this.reads)
        if (changed.some((part) => read.has(part))) this._updateData('store', [key])
    }, 'storeChanged')
    this.addStateLister(() => this.askAll(), 'buttonsChanged')
    this.askAll()
  }

  private askAll(): void {
    this._updateData('store', Object.keys(RedCfgs).map(Number))
  }

  /** The table itself. */
  getRedCfgs(): Record<number, RedCfg | undefined> {
    return RedCfgs
  }

  /** The first map stands: from now on there is time for checks. */
  startCheck(): void {
    this._enable = true
  }

  override update(dt: number): void {
    if (!this._enable || !this._todoList.size) return
    this.waited = dt > CALM ? this.waited + dt : 0
    if (dt > CALM && this.waited < PATIENCE) return
    for (let i = 0; i < MOST; i++) {
      const [next] = this._todoList
      if (!next) return
      const [id, { key, payload }] = next
      this._todoList.delete(id)
      this.check(key, payload)
    }
  }

  private _updateData(event: string, keys: Iterable<number>, payload?: unknown): void {
    for (const key of keys) this._todoList.set(`${event} ${key}`, { key, payload })
  }

  /** Decides a point now, and tells its listeners. */
  check(key: number, payload?: unknown): boolean | number {
    const cfg = RedCfgs[key]
    if (!cfg) return false
    let value: boolean | number = false
    const read = zqx.NewStore.readsOf(() => {
      value = this.ask(cfg.func, key, payload)
    })
    this.reads.set(key, read)
    this.updateRPData(key, value)
    return value
  }

  /** What a predicate says now; false where it is missing or fails. */
  ask(name: PredicateName, key = 0, payload?: unknown): boolean | number {
    const predicate = this.predicates.get(name)
    if (!predicate) warnOnce('No feature decides the red point', name)
    let value: boolean | number = false
    guarded(`The red point ${name} could not be decided`, () => {
      value = predicate?.(key, payload) ?? false
    })
    return value
  }

  getRPData(key: number): RedValue {
    return this._rpData.get(key)
  }

  /** Listeners hear every decision, also when nothing has changed. */
  updateRPData(key: number, value: RedValue): void {
    this._rpData.set(key, value)
    if (value === undefined || value === null) return
    for (const { callback, node, num } of [...(this._rpListener.get(key)?.values() ?? [])]) {
      guarded(`A listener of the red point ${key} failed`, () => callback?.(key, value))
      if (num) num.string = Number(value)
      if (num) num.node.active = Number(value) > 1
      if (node) node.active = isLit(value)
    }
  }

  /** Calls back at once; nothing comes of a key that the table doesn't have. */
  addRPListener(key: number, callback?: RedCall | null, node?: Node, num?: Label): number | undefined {
    if (!RedCfgs[key]) return undefined
    const id = ++this._rpUID
    const listeners = this._rpListener.get(key) ?? new Map<number, Listener>()
    this._rpListener.set(key, listeners.set(id, { callback, node, num }))
    const known = this.getRPData(key)
    // Who draws now is called back, and needn't draw again.
    readInto(new Set(), () => {
      if (isLit(known)) this.updateRPData(key, known)
      else this.check(key)
    })
    return id
  }

  removeRPListener(key: number, id: number | undefined): void {
    if (id !== undefined) this._rpListener.get(key)?.delete(id)
  }

  /** Forgets everything of this login; `initRedPointMgr` begins anew. */
  removeAllPointListener(): void {
    this.removeAllListener()
    for (const part of [this._funcList, this._todoList, this.reads, this._rpData, this._rpListener])
      part.clear()
    this._rpUID = 0
    this._enable = false
  }
}
