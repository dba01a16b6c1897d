import { faults } from './faults'

interface Listener {
  readonly call: (...args: unknown[]) => void
  readonly once: boolean
  live: boolean
}

/** Calls listeners by event name: at once, in order of registration, each guarded from the changes and faults of the others. */
export class Emitter<Events> {
  private lists = new Map<keyof Events, readonly Listener[]>()

  on<K extends keyof Events>(type: K, listener: (...args: EventArgs<Events, K>) => void, once = false): void {
    this.lists.set(type, [
      ...(this.lists.get(type) ?? []),
      { call: listener as Listener['call'], once, live: true },
    ])
  }

  /** Removes one listener, or all of that type. */
  off<K extends keyof Events>(type: K, listener?: (...args: EventArgs<Events, K>) => void): void {
    const list = this.lists.get(type)
    if (!list) return
    const kept = list.filter((entry) => {
      if (listener && entry.call !== listener) return true
      entry.live = false
      return false
    })
    if (kept.length) this.lists.set(type, kept)
    else this.lists.delete(type)
  }

  emit<K extends keyof Events>(type: K, ...args: EventArgs<Events, K>): void {
    const list = this.lists.get(type)
    if (!list) return
    for (const entry of list) {
      if (!entry.live) continue
      if (entry.once) this.off(type, entry.call as (...args: EventArgs<Events, K>) => void)
      try {
        entry.call(...args)
      } catch (error) {
        faults.report(`A listener of "${String(type)}" failed`, error)
      }
    }
  }

  has(type: keyof Events): boolean {
    return this.lists.has(type)
  }

  clear(): void {
    for (const type of this.lists.keys()) this.off(type)
  }
}

export type EventArgs<Events, K extends keyof Events> = Events[K] extends unknown[] ? Events[K] : never
