/**
 * How many are left of something limited; `Infinity` where there is no limit, which is −1 or nothing.
 * In messages and for the day's counts 0 allows none; whoever reads a 0 that a message may leave out writes `?? 0`.
 */
export const remaining = (limit: number | undefined, taken = 0): number =>
  limit !== undefined && limit >= 0 ? Math.max(0, limit - taken) : Infinity

/** The same by a table's row of goods or of an event, where 0 is an empty cell: no limit. */
export const inStock = (limit: number | undefined, taken?: number): number =>
  remaining(limit || undefined, taken)
