import { Button, Lettering, type Node, type Rect, rectsOverlap } from '#engine'
import { HeaderTitle } from '../../core/component/header_title'
import { Scenery } from '../../core/component/scenery'
import { NOTICE_LOOKS, type NoticeLook, type NoticePlace } from './notice_looks'

/** Between a notice and what it must not touch. */
export const GAP = 8

/** What takes more of the window than this is a ground or a mask, and may be covered. */
const GROUND = 0.3

/** Where the middle of the window is free of texts and buttons. Distances count from its upper edge. */
export class NoticeRoom {
  private readonly taken: Rect[] = []

  constructor(
    private readonly layer: Node,
    views: readonly Node[],
  ) {
    for (const view of views) this.collect(view)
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

  private collect(node: Node): void {
    if (!node.activeInHierarchy || node.getComponent(HeaderTitle) || node.getComponent(Scenery)) return
    const words = node.getComponent(Lettering)
    if (words?.string || node.getComponent(Button)?.enabled) {
      const box = node.boxIn(this.layer, words?.string ? words.writtenBox : undefined)
      const { width, height } = this.layer
      if (box.width * box.height < GROUND * width * height) this.take(box)
    }
    for (const child of node.children) this.collect(child)
  }

  private take(box: Rect): void {
    this.taken.push({ ...box, y: box.y - GAP, height: box.height + 2 * GAP })
  }
}
