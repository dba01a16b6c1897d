import { Button, Lettering, Mask, type Node, type Rect, rectsOverlap } from '#engine'
import { Face } from '../../core/component/face'
import { HeaderTitle } from '../../core/component/header_title'
import { NoticeSlot } from '../../core/component/notice_slot'
import { Scenery } from '../../core/component/scenery'
import { NOTICE_LOOKS, type NoticeLook, type NoticePlace } from './notice_looks'

/** Between a notice and what it must not touch. */
export const GAP = 8

/** What takes more of the window than this is a ground or a mask, and may be covered. */
const GROUND = 0.3

function common(a: Rect, b: Rect): Rect {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)]
  const [right, top] = [Math.min(a.x + a.width, b.x + b.width), Math.min(a.y + a.height, b.y + b.height)]
  return { x, y, width: right - x, height: top - y }
}

/** Where the middle of the window is free of texts, buttons and faces. Distances count from its upper edge. */
export class NoticeRoom {
  /** What the views keep free for notices, if they do. */
  slot: Node | undefined
  private readonly taken: Rect[] = []

  constructor(
    private readonly layer: Node,
    views: readonly Node[],
  ) {
    for (const view of views) this.collect(view, layer.box)
  }

  get height(): number {
    return this.layer.height
  }

  /** Where a node begins, whatever it is just being scaled to. */
  topOf({ parent, x, y, anchorY, height }: Node): number {
    return this.fromTop(parent!.pointIn(this.layer, { x, y: y + (1 - anchorY) * height }).y)
  }

  /** Those of the places that are free. */
  place(look: NoticeLook, tops: readonly number[]): NoticePlace {
    return { look, tops: tops.filter((top) => this.isFree(look, top)) }
  }

  /** The first free place from there on, below or above what is in the way. */
  nearest(look: NoticeLook, top: number, way: 'below' | 'above'): number {
    const { height } = NOTICE_LOOKS[look]
    const edges = this.taken.map((box) =>
      way === 'below'
        ? Math.ceil(this.fromTop(box.y))
        : Math.floor(this.fromTop(box.y + box.height) - height),
    )
    const ahead = edges.filter((edge) => (way === 'below' ? edge > top : edge < top))
    ahead.sort((a, b) => (way === 'below' ? a - b : b - a))
    return [top, ...ahead].find((edge) => this.isFree(look, edge)) ?? top
  }

  keep({ look, tops }: NoticePlace): void {
    for (const top of tops) this.take(this.boxAt(look, top))
  }

  private isFree(look: NoticeLook, top: number): boolean {
    if (top < 0 || top + NOTICE_LOOKS[look].height > this.height) return false
    const box = this.boxAt(look, top)
    return !this.taken.some((other) => rectsOverlap(box, other))
  }

  private boxAt(look: NoticeLook, top: number): Rect {
    const { width, height } = NOTICE_LOOKS[look]
    const { box } = this.layer
    return { x: box.x + (box.width - width) / 2, y: box.y + box.height - top - height, width, height }
  }

  private fromTop(y: number): number {
    const { box } = this.layer
    return box.y + box.height - y
  }

  /** What is cut off by a list or another mask is not in the way. */
  private collect(node: Node, seen: Rect, inScenery = false): void {
    if (!node.activeInHierarchy || node.getComponent(HeaderTitle)) return
    if (node.getComponent(NoticeSlot)) this.slot = node
    const isScenery = inScenery || !!node.getComponent(Scenery)
    const words = isScenery ? null : node.getComponent(Lettering)
    const isPressed = !isScenery && node.getComponent(Button)?.enabled
    if (words?.string || isPressed || node.getComponent(Face)) {
      const box = node.boxIn(this.layer, words?.string ? words.writtenBox : undefined)
      const { width, height } = this.layer
      const shown = common(box, seen)
      const isSeen = shown.width > 0 && shown.height > 0
      if (isSeen && box.width * box.height < GROUND * width * height) this.take(shown)
    }
    const mask = node.getComponent(Mask)
    const cuts = mask?.enabled && !mask.shape && !mask.inverted
    const within = cuts ? common(seen, node.boxIn(this.layer)) : seen
    for (const child of node.children) this.collect(child, within, isScenery)
  }

  private take(box: Rect): void {
    this.taken.push({ ...box, y: box.y - GAP, height: box.height + 2 * GAP })
  }
}
