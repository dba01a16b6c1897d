import { Mask } from '../picture/mask'
import { type Opaque, opaques } from '../picture/opaque'
import type { Patch } from '../picture/patch'
import type { Node } from '../scene/node'
import { byDrawOrder } from '../scene/order'
import { type Area, common } from './area'
import type { Matrix } from './matrix'
import { Shown } from './shown'

/** A node that hides all that is drawn before it, down from one of those above it. */
interface Cover {
  /** From that one to the node itself. */
  way: readonly Node[]
  hidden: Area
}

const nowhere: readonly Node[] = []

/**
 * The way to the frontmost node that hides what lies beneath it, from the first node above it of which nothing else can
 * be seen. `place`: where the top node stands in a canvas of that area.
 */
export function wayToCover(canvas: Area, place: Matrix): readonly Node[] {
  let best: Cover | undefined
  for (const opaque of opaques) {
    const cover = coverOf(opaque, canvas, place)
    if (cover && (!best || isBetter(cover, best))) best = cover
  }
  return best?.way ?? nowhere
}

function isBetter(cover: Cover, other: Cover): boolean {
  const more = sizeOf(cover.hidden) - sizeOf(other.hidden)
  return more > 0 || (more === 0 && byDrawOrder(cover.way.at(-1)!, other.way.at(-1)!) > 0)
}

const sizeOf = ({ left, right, bottom, top }: Area) => (right - left) * (top - bottom)

function coverOf({ node }: Opaque, canvas: Area, outer: Matrix): Cover | undefined {
  const way = [node]
  while (way[0]!.parent) way.unshift(way[0]!.parent)
  const areas: Area[] = []
  let area = canvas
  let above = outer
  let patches: readonly Patch[] = []
  for (const each of way) {
    // A batch may draw later what stands before the node.
    if (each.opacity < 255 || each.batch) return undefined
    const shown = Shown.of(each)
    shown.under(above)
    above = shown.place
    patches = shown.patches
    if (!above.upright) return undefined
    if (each.clip instanceof Mask) {
      if (each.clip.shape || each.clip.inverted) return undefined
      area = common(area, each.box, above)
    }
    areas.push(area)
  }
  const hidden = common(area, node.box, above)
  const first = areas.findIndex((each) => sizeOf(each) === sizeOf(hidden))
  if (first < 0 || !patches.some(isSolid)) return undefined
  return { way: way.slice(first), hidden }
}

const isSolid = ({ texture, opacity }: Patch) => opacity === 1 && texture?.ready !== false
