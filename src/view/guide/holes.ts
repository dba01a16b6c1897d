import { type Rect, rectHolds, type Size, type Vec2 } from '#engine'
import type { GuideWidgetRow } from '../../tables/rows/guidewidget'

// Everything here counts from the bottom left of the window.

export const centreOf = ({ x, y, width, height }: Rect): Vec2 => ({ x: x + width / 2, y: y + height / 2 })

export function pointOf(numbers: readonly number[] | undefined): Vec2 | undefined {
  const [x = 0, y = 0] = numbers ?? []
  return numbers?.length === 2 ? { x, y } : undefined
}

export function rectOf(numbers: readonly number[] | undefined): Rect | undefined {
  const [x = 0, y = 0, width = 0, height = 0] = numbers ?? []
  return numbers?.length === 4 ? { x, y, width, height } : undefined
}

/** Moved into the window from the left and from below, and cut off at the right and above. */
export function clipped(rect: Rect, window: Size): Rect {
  const [x, y] = [Math.max(0, rect.x), Math.max(0, rect.y)]
  return {
    x,
    y,
    width: Math.min(rect.width, window.width - x),
    height: Math.min(rect.height, window.height - y),
  }
}

function along(at: number, size: number, spare: number, middle?: number, low?: number, high?: number) {
  if (middle) return { at: at + spare / 2, size }
  if (low && high) return { at, size: size + spare }
  return { at: high ? at + spare : at, size }
}

/**
 * Rectangles of the design, in a window that has `spare` more room. The last rule holds for all that follow it;
 * when one is missing, nothing is aligned.
 */
export function aligned(
  rects: readonly Rect[],
  rules: readonly (GuideWidgetRow | undefined)[],
  spare: Size,
): readonly Rect[] {
  const placed = rects.flatMap((rect, at) => {
    const rule = rules[Math.min(at, rules.length - 1)]
    if (!rule) return []
    const across = along(rect.x, rect.width, spare.width, rule.horizontal, rule.left, rule.right)
    const up = along(rect.y, rect.height, spare.height, rule.vertical, rule.bottom, rule.top)
    return { x: across.at, y: up.at, width: across.size, height: up.size }
  })
  return placed.length === rects.length ? placed : rects
}

/** A length, cut at the edges of these spans. */
function slices(spans: readonly (readonly [from: number, size: number])[], length: number) {
  const edges = spans.flatMap(([from, size]) => [
    Math.max(0, from),
    Math.min(length, Math.max(0, from) + size),
  ])
  const sorted = [...new Set([0, ...edges])].sort((a, b) => a - b)
  return sorted
    .map((from, at) => ({ from, to: sorted[at + 1] ?? length }))
    .filter(({ from, to }) => to > from)
}

/** The window without the holes, as rectangles: row by row from below, each row from the left. */
export function _getRects(holes: readonly Rect[], window: Size): Rect[] {
  const columns = slices(
    holes.map(({ x, width }) => [x, width]),
    window.width,
  )
  const pieces: Rect[] = []
  for (const row of slices(
    holes.map(({ y, height }) => [y, height]),
    window.height,
  )) {
    const inRow = holes.filter(({ y, height }) => row.from <= y + height - 1 && row.to >= y + 1)
    let run: Rect | undefined
    for (const { from, to } of columns) {
      if (inRow.some(({ x, width }) => from <= x + width - 1 && to >= x + 1)) run = undefined
      else if (run) run.width = to - run.x
      else {
        run = { x: from, y: row.from, width: to - from, height: row.to - row.from }
        pieces.push(run)
      }
    }
  }
  return pieces
}

/** `counted`: the numbers, from 1, of the holes that count; else all do. */
export const isInHole = (point: Vec2, holes: readonly Rect[], counted?: readonly number[]) =>
  holes.some((hole, at) => (counted?.includes(at + 1) ?? true) && rectHolds(hole, point))
