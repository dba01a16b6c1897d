/**
 * The way from one key to the next: steady, all at once at its end, or along a curve with two control points
 * for each number, in seconds and in the number's own unit: x1, y1, x2, y2.
 */
export type Way = 'steady' | 'stepped' | readonly number[]

/** The numbers of some keys and the ways between them. */
export class Keys {
  constructor(
    readonly times: readonly number[],
    /** For each key the same count of numbers. */
    private readonly values: readonly (readonly number[])[],
    private readonly ways: readonly Way[],
  ) {}

  /** Writes the numbers at a time, key `index` being the last before it, into a list from `at` on. */
  read(index: number, time: number, into: { [index: number]: number }, at: number): void {
    const start = this.values[index]!
    const end = this.values[index + 1]
    const way = this.ways[index]!
    if (!end || way === 'stepped') {
      for (let i = 0; i < start.length; i++) into[at + i] = start[i]!
      return
    }
    const startTime = this.times[index]!
    const endTime = this.times[index + 1]!
    const share = (time - startTime) / (endTime - startTime)
    for (let i = 0; i < start.length; i++) {
      into[at + i] =
        way === 'steady'
          ? start[i]! + (end[i]! - start[i]!) * share
          : alongCurve(time, startTime, start[i]!, way, i * 4, endTime, end[i]!)
    }
  }
}

/** The height of a cubic curve above a time. */
function alongCurve(
  time: number,
  startTime: number,
  start: number,
  control: readonly number[],
  at: number,
  endTime: number,
  end: number,
): number {
  const x1 = control[at]!
  const x2 = control[at + 2]!
  let low = 0
  let high = 1
  let share = (time - startTime) / (endTime - startTime)
  // The curve never runs back in time, so the place can be closed in from both sides.
  for (let round = 0; round < 12; round++) {
    const off = cubic(share, startTime, x1, x2, endTime) - time
    if (Math.abs(off) < 1e-5) break
    if (off > 0) high = share
    else low = share
    share = (low + high) / 2
  }
  return cubic(share, start, control[at + 1]!, control[at + 3]!, end)
}

function cubic(share: number, start: number, first: number, second: number, end: number): number {
  const rest = 1 - share
  return (
    rest * rest * rest * start +
    3 * share * rest * (rest * first + share * second) +
    share * share * share * end
  )
}
