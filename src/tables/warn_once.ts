import { perLogin } from '../lib/per_login'

const said = perLogin((): Record<string, Set<unknown>> => ({}))

/** Logs that something is missing, once in a login for each id however often it is asked for. */
export function warnOnce(text: string, id: unknown) {
  const ids = said[text] ?? new Set()
  if (ids.has(id)) return
  said[text] = ids.add(id)
  console.warn(text, id)
}
