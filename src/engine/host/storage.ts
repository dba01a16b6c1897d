/** Texts by key that outlive the page. Where the page may not store, they last as long as it does. */
class Storage {
  private readonly memory = new Map<string, string>()

  get(key: string): string | null {
    if (this.memory.has(key)) return this.memory.get(key)!
    try {
      return globalThis.localStorage?.getItem(key) ?? null
    } catch {
      return null
    }
  }

  set(key: string, text: string): void {
    try {
      if (!globalThis.localStorage) throw new Error('there is no storage here')
      globalThis.localStorage.setItem(key, text)
      this.memory.delete(key)
    } catch {
      this.memory.set(key, text)
    }
  }

  remove(key: string): void {
    this.memory.delete(key)
    try {
      globalThis.localStorage?.removeItem(key)
    } catch {
      // Nothing was stored there.
    }
  }
}

export const storage = new Storage()
