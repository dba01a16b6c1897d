/** Reads any value as a place among `count`: past the end it begins again, below 0 it is the last one. */
export function wrapIndex(value: unknown, count: number): number {
  const rest = Number(value) % count
  return rest < 0 ? count - 1 : Math.floor(rest) || 0
}
