/*
 * Keeps a dot sprite for each page that a page view counts and marks the current one. Assigning
 * the view subscribes to its page turns and to its content's size; either event runs the same
 * refresh, which makes missing dots, hides surplus ones and hands the rest to an overridable
 * method for highlighting. The picture has to be set before the view, since a dot takes it when it
 * is made.
 */
import { defineElement, elementNamed } from '../build/elements'
import { registerKind } from '../build/kinds'
import { SizeMode, Sprite } from '../picture/sprite'
import { frameNamed } from '../picture/sprite-atlas'
import type { SpriteFrame } from '../picture/sprite-frame'
import { Component } from '../scene/component'
import { Node } from '../scene/node'
import type { PageView } from './page-view'
import type { LineProps } from './rows'

/** Opacity of the dots of pages that are not shown. */
const FAINT = 100

/** A dot for every page of a page view. */
export class PageDots extends Component {
  spriteFrame: SpriteFrame | null = null
  #view: PageView | undefined
  /**
   * One function object for both `on` and `off`, so that `#forget` can take away what the setter
   * added.
   */
  readonly #changed = () => this.#update()

  get view(): PageView | undefined {
    return this.#view
  }
  set view(view: PageView | undefined) {
    this.#forget()
    this.#view = view
    view?.node.on('page-turned', this.#changed)
    view?.content?.on('size', this.#changed)
    this.#update()
  }

  override cleanUp(): void {
    this.#forget()
  }

  /** Shows which page is the current one; other kinds of dots replace it. */
  protected showCurrent(dots: readonly Sprite[], current: number): void {
    dots.forEach((dot, i) => {
      dot.node.opacity = i === current ? 255 : FAINT
    })
  }

  #forget(): void {
    this.#view?.node.off('page-turned', this.#changed)
    this.#view?.content?.off('size', this.#changed)
  }

  #update(): void {
    const { node, view } = this
    const pages = view?.pageCount ?? 0
    while (node.children.length < pages) node.addChild(this.#dot())
    // Surplus dots are hidden, not removed: going from 5 pages to 3 leaves dots 3 and 4 inactive
    // for later use. Without a view the count is 0 and every dot is hidden.
    node.children.forEach((dot, i) => {
      dot.active = i < pages
    })
    // Children that the node already had count as dots too, so the first `pages` of them must
    // carry a Sprite.
    const dots = node.children.slice(0, pages).map((dot) => dot.getComponent(Sprite)!)
    this.showCurrent(dots, view?.getCurrentPageIndex() ?? 0)
  }

  #dot(): Node {
    const node = new Node('dot')
    const sprite = node.addComponent(Sprite)
    sprite.sizeMode = SizeMode.trimmed
    sprite.spriteFrame = this.spriteFrame
    return node
  }
}

interface PageDotsRecord {
  view?: PageView | undefined
  /** The picture of a dot; a picture itself in copies. */
  img?: string | SpriteFrame | null
}

declare module '../build/record' {
  interface ComponentRecords {
    pagedots: PageDotsRecord
  }
}
declare module '../build/elements' {
  interface Elements {
    /** A row of dots, one for each page of a view. */
    pagedots: LineProps & { view: PageView; frame: string }
  }
}

registerKind('pagedots', {
  type: PageDots,
  fill(dots, { view, img }, build) {
    dots.spriteFrame = typeof img === 'string' ? frameNamed(img) : (img ?? null)
    build.later(() => {
      dots.view = build.resolve(view) as PageView | undefined
    })
  },
  describe: (dots) => ({ view: dots.view, img: dots.spriteFrame }),
})

defineElement('pagedots', ({ view, frame, ...props }) => {
  // The row's own components stay in front; `frame` travels on as the record's `img`.
  const row = elementNamed('row')(props as never)
  return { ...row, coms: [...(row.coms ?? []), { type: 'pagedots', view, img: frame }] }
})
