import { timers } from '#engine'

interface Pool {
  expire(keys: string[]): void
  /** Milliseconds that an unused key is kept. */
  patience: number
  /** Users of each key. */
  users: Map<string, number>
  /** When the last user of a key went, by the device's clock. */
  idleSince: Map<string, number>
}

const SWEEP = 6

declare module '../zqx' {
  interface Managers {
    CountMgr: FileUsers
  }
}

/** Counts who uses what, and lets a pool's owner know what nobody has used for a while. */
export class FileUsers {
  private readonly pools = new Map<string, Pool>()
  private stopped = false

  constructor() {
    timers.every(this, () => this.collect(), SWEEP)
  }

  /** Declares a pool once. */
  reg(pool: string, expire: (keys: string[]) => void, seconds = 10): void {
    if (this.pools.has(pool)) return
    this.pools.set(pool, { expire, patience: seconds * 1000, users: new Map(), idleSince: new Map() })
  }

  add(pool: string, key: string): void {
    const { users, idleSince } = this.pool(pool)
    users.set(key, (users.get(key) ?? 0) + 1)
    idleSince.delete(key)
  }

  reduce(pool: string, key: string): void {
    const { users, idleSince } = this.pool(pool)
    const left = Math.max((users.get(key) ?? 0) - 1, 0)
    users.set(key, left)
    if (left === 0) idleSince.set(key, Date.now())
  }

  users(pool: string, key: string): number {
    return this.pool(pool).users.get(key) ?? 0
  }

  /** Hands over what has been idle long enough. */
  collect(): void {
    if (this.stopped) return
    const now = Date.now()
    for (const { expire, patience, users, idleSince } of this.pools.values()) {
      const expired = [...idleSince].filter(([, since]) => now - since >= patience).map(([key]) => key)
      for (const key of expired) {
        idleSince.delete(key)
        users.delete(key)
      }
      if (expired.length) expire(expired)
    }
  }

  stop(): void {
    this.stopped = true
  }
  resume(): void {
    this.stopped = false
  }

  private pool(name: string): Pool {
    const pool = this.pools.get(name)
    if (!pool) throw new Error(`There is no pool "${name}"`)
    return pool
  }
}
