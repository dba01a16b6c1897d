import type { Span } from './patch'

/** One axis of a rectangle and of the picture that fills it. */
export interface Axis {
  start: number
  /** Negative when it runs down. */
  length: number
  /** Pixels of the image. */
  first: number
  pixels: number
  density: number
}

/** All of the picture once. */
export function whole({ start, length, first, pixels }: Axis): Span {
  return { from: start, to: start + length, first, last: first + pixels }
}

/** A share of the picture from its start; a negative share stands at its end. */
export function part(axis: Axis, share: number): Span {
  const { from, to, first, last } = whole(axis)
  const [a, b] = share < 0 ? [Math.max(0, 1 + share), 1] : [0, Math.min(1, share)]
  return {
    from: from + (to - from) * a,
    to: from + (to - from) * b,
    first: first + (last - first) * a,
    last: first + (last - first) * b,
  }
}

/** The ends keep their size, the middle takes the rest. */
export function sliced(
  { start, length, first, pixels, density }: Axis,
  before: number,
  after: number,
): Span[] {
  const room = Math.abs(length)
  const way = Math.sign(length)
  const fit = Math.min(1, room / (before + after || 1))
  const seen = [0, before * fit, room - after * fit, room]
  const cut = [0, before * density, pixels - after * density, pixels]
  return [0, 1, 2]
    .filter((i) => seen[i + 1]! > seen[i]!)
    .map((i) => ({
      from: start + way * seen[i]!,
      to: start + way * seen[i + 1]!,
      first: first + cut[i]!,
      last: first + cut[i + 1]!,
    }))
}

/** The picture at its own size, again and again; the last one is cut off. */
export function tiled({ start, length, first, pixels, density }: Axis): Span[] {
  const room = Math.abs(length)
  const way = Math.sign(length)
  const step = pixels / density
  const count = step > 0 ? Math.ceil(room / step) : 0
  return Array.from({ length: count }, (_, i) => {
    const end = Math.min(room, (i + 1) * step)
    return {
      from: start + way * i * step,
      to: start + way * end,
      first,
      last: first + (end - i * step) * density,
    }
  })
}
