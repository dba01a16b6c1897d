import type { Rect } from '../geometry'
import type { Patch } from '../picture/patch'
import type { Matrix } from './matrix'

/** A rectangle in the canvas's pixels, from its bottom left. */
export interface Area {
  readonly left: number
  readonly bottom: number
  readonly right: number
  readonly top: number
}

/** What an area and a box that stands upright in the canvas have in common, in whole pixels. */
export function common(area: Area, box: Rect, { a, d, x, y }: Matrix): Area {
  const [left, right] = ordered(x + a * box.x, x + a * (box.x + box.width))
  const [bottom, top] = ordered(y + d * box.y, y + d * (box.y + box.height))
  return {
    left: Math.max(area.left, Math.round(left)),
    bottom: Math.max(area.bottom, Math.round(bottom)),
    right: Math.min(area.right, Math.round(right)),
    top: Math.min(area.top, Math.round(top)),
  }
}

/** The part of an area in which something of these patches can be seen. They have been measured. */
export function around(area: Area, patches: readonly Patch[], { a, b, c, d, x, y }: Matrix): Area {
  let [left, bottom, right, top] = [area.right, area.top, area.left, area.bottom]
  for (const { middleX, middleY, halfWidth, halfHeight } of patches) {
    const across = a * middleX + c * middleY + x
    const up = b * middleX + d * middleY + y
    const reachX = Math.abs(a) * halfWidth + Math.abs(c) * halfHeight
    const reachY = Math.abs(b) * halfWidth + Math.abs(d) * halfHeight
    left = Math.min(left, Math.floor(across - reachX))
    right = Math.max(right, Math.ceil(across + reachX))
    bottom = Math.min(bottom, Math.floor(up - reachY))
    top = Math.max(top, Math.ceil(up + reachY))
  }
  return {
    left: Math.max(area.left, left),
    bottom: Math.max(area.bottom, bottom),
    right: Math.min(area.right, right),
    top: Math.min(area.top, top),
  }
}

export const isEmpty = ({ left, right, bottom, top }: Area) => left >= right || bottom >= top

function ordered(a: number, b: number): [number, number] {
  return a < b ? [a, b] : [b, a]
}
