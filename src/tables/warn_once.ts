const said = new Map<string, Set<unknown>>()

/** Logs that something is missing, once for each id however often it is asked for. */
export function warnOnce(text: string, id: unknown) {
  const ids = said.get(text) ?? new Set()
  if (ids.has(id)) return
  said.set(text, ids.add(id))
  console.warn(text, id)
}
