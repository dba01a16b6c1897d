const values = Symbol('settings')

/** Gives a class fields with defaults that call `changed` when a new value is written. */
export function settings<T extends object>(
  type: { readonly prototype: T },
  defaults: Partial<T>,
  changed: (object: T) => void,
): void {
  type Held = T & { [values]?: Partial<T> }
  for (const name of Object.keys(defaults) as (keyof T)[]) {
    Object.defineProperty(type.prototype, name, {
      get(this: Held) {
        return (this[values] ?? defaults)[name]
      },
      set(this: Held, value: T[keyof T]) {
        this[values] ??= { ...defaults }
        if (this[values][name] === value) return
        this[values][name] = value
        changed(this)
      },
    })
  }
}

/** Some fields of an object, as far as they are set. */
export function pick<T extends object, K extends keyof T>(from: T, names: readonly K[]): Partial<Pick<T, K>> {
  const picked: Partial<Pick<T, K>> = {}
  for (const name of names) if (from[name] !== undefined) picked[name] = from[name]
  return picked
}
