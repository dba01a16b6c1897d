/** The record as it is, but a new value in it calls `changed`. */
export const heard = <T extends object>(record: T, changed: () => void): T =>
  new Proxy(record, {
    set(target, name, value) {
      const done = Reflect.set(target, name, value)
      changed()
      return done
    },
  })
