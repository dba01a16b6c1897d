import { defineElement } from '../build/elements'
import { registerKind } from '../build/kinds'
import type { Vec2 } from '../geometry'
import type { Node } from '../scene/node'
import type { Finger } from '../touch/finger'
import { arrangeLater } from './arrange'
import { Layout } from './layout'
import { type ScrollProps, type ScrollViewRecord, scrollRecord, scrollViewKind } from './scroll-record'
import { ScrollView } from './scroll-view'

declare module '../scene/node' {
  interface NodeEvents {
    /** Another page is the current one; it may still be on its way into view. */
    'page-turned': [view: PageView]
  }
}

/** Seconds that a turn takes after a swipe. */
const TURN = 0.25
/** Share of a page that a slow drag must cover to turn it. */
const ENOUGH = 0.3
/** Pixels per second that turn a page however short the way. */
const SWIPE = 400

/** A scroll view that comes to rest on one of its pages, the children of its content in draw order. */
export class PageView extends ScrollView {
  #index = 0

  /** The nodes that are turned. */
  protected get leaves(): readonly Node[] {
    return this.content?.children ?? []
  }

  getPages(): readonly Node[] {
    return this.leaves
  }

  /** Of the pages that can be turned to. */
  get pageCount(): number {
    return this.leaves.filter((leaf) => leaf.active).length
  }

  getCurrentPageIndex(): number {
    return this.#index
  }

  /** Jumps there. */
  setCurrentPageIndex(index: number): void {
    this.turnTo(index, 0)
  }

  addPage(page: Node): void {
    this.insertPage(page, this.leaves.length)
  }

  insertPage(page: Node, index: number): void {
    const leaves = [...this.leaves]
    leaves.splice(index, 0, page)
    this.content?.addChild(page)
    leaves.forEach((leaf, i) => {
      leaf.zIndex = i
    })
  }

  /** Does nothing for a page that is not there or hidden. */
  turnTo(index: number, seconds = TURN): void {
    if (!this.leaves[index]?.active) return
    const turned = index !== this.#index
    this.#index = index
    this.content?.getComponent(Layout)?.updateLayout()
    this.scrollTo({ [this.#along]: this.#placeOf(index) }, seconds)
    if (turned) this.node.emit('page-turned', this)
  }

  /** The current page stays in view when pages got another size, or were taken away. */
  arrange(): void {
    const last = this.leaves.findLastIndex((leaf) => leaf.active)
    if (this.#index > last || !this.travels) this.turnTo(Math.min(this.#index, last), 0)
  }

  protected override keepPlace(): void {
    arrangeLater(this)
  }

  protected override letGo(finger: Finger, speed: Vec2): void {
    const along = this.#along
    const length = this.leaves[this.#index]?.[along === 'x' ? 'width' : 'height'] ?? 0
    const way = this.offset[along] - this.#placeOf(this.#index)
    const swiped = Math.abs(speed[along]) > SWIPE && speed[along] * way > 0
    const turns = finger.lost || (!swiped && Math.abs(way) < length * ENOUGH) ? 0 : Math.sign(way)
    this.turnTo(this.leaves[this.#index + turns]?.active ? this.#index + turns : this.#index)
  }

  protected override roll(way: number): void {
    if (!this.travels && (this.horizontal || this.vertical)) this.turnTo(this.#index + Math.sign(way))
  }

  protected override goOn(): void {
    this.turnTo(this.#index)
  }

  /** The axis that pages are turned along, also while no finger may do it. */
  get #along(): 'x' | 'y' {
    if (this.horizontal !== this.vertical) return this.horizontal ? 'x' : 'y'
    const [first, last] = [this.leaves[0], this.leaves.at(-1)]
    return first && last && Math.abs(last.y - first.y) > Math.abs(last.x - first.x) ? 'y' : 'x'
  }

  /** The offset at which a page stands at the start of the viewport. */
  #placeOf(index: number): number {
    const { content } = this
    const leaf = this.leaves[index]
    if (!content || !leaf) return 0
    const page = leaf.matrix.applyRect(leaf.box)
    const { box } = content
    return this.#along === 'x' ? page.x - box.x : box.y + box.height - page.y - page.height
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    pageview: ScrollViewRecord
  }
}
declare module '../build/elements' {
  interface Elements {
    /** Its only child holds the pages: a row, or a column for `direction="vertical"`. */
    pages: ScrollProps
  }
}

registerKind('pageview', { ...scrollViewKind, type: PageView })

defineElement('pages', (props) => scrollRecord({ direction: 'horizontal', ...props }, 'pageview'))
