import {
  PageView as BasePageView,
  Layout,
  LayoutType,
  Node,
  type NodeProps,
  type NodeRecord,
  Widget,
} from '#engine'

interface PageViewProps extends NodeProps {
  direction?: 'horizontal' | 'vertical'
  /** The pages move so many times as far as the finger. */
  scrollSensitivity?: number
}

/** Pages that only meet the view's edge are out of it. */
const EDGE = 0.5

/**
 * Shows one of its pages, and turns them by a swipe. Its children are the first pages; one that is held by edges
 * (`cover`) is as large as the view. Pages out of sight are inactive.
 */
export class PageView extends BasePageView {
  static layout({ direction = 'horizontal', scrollSensitivity = 1, ...props }: PageViewProps): NodeRecord {
    return (
      <node {...props} use={{ type: 'mask' }} fields={{ direction, scrollSensitivity }}>
        <row name="pageLine" anchor={[0, 1]} align="start" />
      </node>
    )
  }

  private ended: ((index: number) => void) | undefined

  constructor() {
    super()
    this.content = this.part('pageLine')
    this.node.on('child-added', (page) => this.addPage(page))
    this.node.on('scrolling', () => this.showSeen())
    this.node.on('scroll-ended', () => this.rest())
  }

  override onLoad(): void {
    super.onLoad()
    this.moveContent({ x: 0, y: 0 })
  }

  /** Without one no finger turns the pages. */
  set direction(direction: PageViewProps['direction']) {
    this.horizontal = direction === 'horizontal'
    this.vertical = direction === 'vertical'
    if (!direction) return
    this.content!.getComponent(Layout)!.type = LayoutType[direction]
    this.moveContent({ x: 0, y: 0 })
  }

  /** Each page lies in a holder, which keeps its place while it is inactive. */
  override insertPage(page: Node, index: number): void {
    const holder = new Node('page_holder')
    holder.addChild(page)
    page.on('size', () => this.keepPlace())
    this.fit(holder)
    super.insertPage(holder, index)
    this.showSeen()
    this.keepPlace()
  }

  override getPages(): readonly Node[] {
    return this.leaves.flatMap(({ children }) => children)
  }
  getPage(index: number): Node | undefined {
    return this.leaves[index]?.children[0]
  }
  getCurrentPage(): Node | undefined {
    return this.getPage(this.getCurrentPageIndex())
  }

  /** The pages from there on are put aside, and can't be turned to. */
  limit(count: number): void {
    for (const [index, holder] of this.leaves.entries()) holder.active = index < count
  }

  /** Hears which page is shown when a turn has ended. */
  setEndScollCall(ended: (index: number) => void): void {
    this.ended = ended
  }

  override arrange(): void {
    if (!this.isValid) return
    for (const holder of this.leaves) this.fit(holder)
    super.arrange()
    this.showSeen()
  }

  private fit(holder: Node): void {
    const [page] = holder.children
    if (!page) return holder.destroy()
    if (page.getComponent(Widget)) holder.size = this.node.size
    else {
      holder.size = page.size
      page.setPosition((page.anchorX - 0.5) * page.width, (page.anchorY - 0.5) * page.height)
    }
  }

  private showSeen(): void {
    const { content, node, offset } = this
    const sideways = content!.getComponent(Layout)!.type === LayoutType.horizontal
    const length = sideways ? 'width' : 'height'
    let start = -(sideways ? offset.x : offset.y)
    for (const holder of this.leaves.filter(({ active }) => active)) {
      const seen = start + holder[length] > EDGE && start < node[length] - EDGE
      for (const page of holder.children) page.active = seen || page === this.getCurrentPage()
      start += holder[length]
    }
  }

  private rest(): void {
    const current = this.getCurrentPageIndex()
    for (const index of [current - 1, current, current + 1]) {
      const page = this.getPage(index)
      if (page) page.active = index === current
    }
    this.ended?.(current)
  }
}
