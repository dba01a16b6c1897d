/** The same thing given twice is one entry. */
export function merged<T extends { id: number; count: number }>(list: readonly T[]): T[] {
  const byId = new Map<number, T>()
  for (const entry of list) {
    const count = (byId.get(entry.id)?.count ?? 0) + entry.count
    byId.set(entry.id, { ...(byId.get(entry.id) ?? entry), count })
  }
  return [...byId.values()]
}
