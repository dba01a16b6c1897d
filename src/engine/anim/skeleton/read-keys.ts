import { Keys, type Way } from './curve'
import type { Key } from './file'

/**
 * The keys of one timeline. `placed` makes the number of a pose out of what a key says; with `inUnits` curves are
 * written in seconds and in the key's own units, else as shares of the way.
 */
export function readKeys<K extends Key>(
  list: readonly K[],
  inUnits: boolean,
  valuesOf: (key: K) => number[],
  placed: (value: number, i: number) => number = (value) => value,
): Keys {
  const times = timesOf(list)
  const values = list.map((key) => valuesOf(key).map(placed))
  const ways = list.map(({ curve, c2, c3, c4 }, key): Way => {
    if (curve === 'stepped' || key === list.length - 1) return 'stepped'
    if (curve === undefined) return 'steady'
    if (inUnits && Array.isArray(curve)) {
      return curve.map((unit, i) => (i % 2 ? placed(unit, Math.floor(i / 4)) : unit))
    }
    const [x1 = 0, y1 = 0, x2 = 1, y2 = 1] = Array.isArray(curve) ? curve : [curve, c2, c3, c4]
    const start = times[key]!
    const time = times[key + 1]! - start
    return values[key]!.flatMap((from, i) => {
      const way = values[key + 1]![i]! - from
      return [start + time * x1, from + way * y1, start + time * x2, from + way * y2]
    })
  })
  return new Keys(times, values, ways)
}

export function timesOf(list: readonly { time?: number }[]): number[] {
  return list.map(({ time = 0 }) => time)
}
