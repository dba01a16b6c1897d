import {
  Button,
  Component,
  HorizontalDirection,
  Layout,
  LayoutType,
  type Node,
  PageView,
  ScrollView,
  VerticalDirection,
} from '#engine'

/** Content that ends so near to an edge needs no arrow. */
const NEAR = 5

const AXES = {
  x: { size: 'width', anchor: 'anchorX', gap: 'spacingX', low: 'paddingLeft', high: 'paddingRight' },
  y: { size: 'height', anchor: 'anchorY', gap: 'spacingY', low: 'paddingBottom', high: 'paddingTop' },
} as const

/** A stretch along an axis of the viewport; x runs to the right, y up. */
interface Stretch {
  start: number
  end: number
}

/** Arrows beside a scroll view or page view. Each is seen while there is more beyond its edge, and brings the next cell. */
export class ScrollOffset extends Component {
  scrollView: ScrollView | null = this.getComponent(ScrollView)
  top: Node | null = null
  left: Node | null = null
  right: Node | null = null
  bottom: Node | null = null
  /** Seconds of a step. */
  interva = 0.5
  /** Room above a cell that is brought to the top: this, or half the spacing. */
  topPadding = 0
  spacingY = 0

  override onLoad(): void {
    const { scrollView } = this
    if (!scrollView) return
    this.arm(this.top, () => this.scrollTop())
    this.arm(this.left, () => this.scrollLeft())
    this.arm(this.right, () => this.scrollRight())
    this.arm(this.bottom, () => this.scrollBottom())
    scrollView.node.on('scrolling', this.showArrows)
    scrollView.content?.on('size', this.showArrows)
    scrollView.content?.parent?.on('size', this.showArrows)
    this.showArrows()
  }

  scrollTop(): void {
    this.step('y', true)
  }
  scrollLeft(): void {
    this.step('x', false)
  }
  scrollRight(): void {
    this.step('x', true)
  }
  scrollBottom(): void {
    this.step('y', false)
  }

  /** Brings a cell to the start of the view. */
  scrollToIndex(index: number, type?: number): void {
    const sideways = type === undefined ? this.scrollView?.horizontal : type === LayoutType.horizontal
    if (this.scrollView instanceof PageView) this.scrollView.turnTo(index)
    else if (sideways) this.scrollIndexToLeft(index)
    else this.scrollIndexToTop(index)
  }
  scrollIndexToTop(index: number): void {
    this.align(index, 'y', 1, this.topPadding || this.spacingY / 2)
  }
  scrollIndexToLeft(index: number): void {
    this.align(index, 'x', 0)
  }
  scrollIndexToRight(index: number): void {
    this.align(index, 'x', 1)
  }
  scrollIndexToBottom(index: number): void {
    this.align(index, 'y', 0)
  }

  /** `side`: 0 for the low edges of cell and view, 1 for the high ones. */
  private align(index: number, axis: 'x' | 'y', side: number, room = 0): void {
    const { scrollView } = this
    const cell = scrollView?.content?.children[index]
    const view = scrollView?.content?.parent
    if (!cell || !view) return
    const { size, anchor } = AXES[axis]
    const edge = (node: Node) => (side - node[anchor]) * node[size]
    const way = cell.pointIn(view)[axis] + edge(cell) + room - edge(view)
    scrollView.scrollTo({ [axis]: scrollView.offset[axis] + (axis === 'x' ? way : -way) }, this.interva)
  }

  private arm(arrow: Node | null, step: () => void): void {
    if (!arrow) return
    if (!arrow.getComponent(Button)) arrow.addComponent(Button)
    arrow.on('click', step)
  }

  private readonly showArrows = (): void => {
    const { scrollView, top, left, right, bottom } = this
    if (!scrollView?.isValid) return
    const { offset, range } = scrollView
    if (top) top.active = offset.y > NEAR
    if (left) left.active = offset.x > NEAR
    if (right) right.active = range.x - offset.x > NEAR
    if (bottom) bottom.active = range.y - offset.y > NEAR
  }

  /** `high`: towards the right or the top. */
  private step(axis: 'x' | 'y', high: boolean): void {
    const { scrollView } = this
    const onwards = high === (axis === 'x')
    if (scrollView instanceof PageView) {
      scrollView.turnTo(scrollView.getCurrentPageIndex() + (onwards ? 1 : -1))
      return
    }
    const view = scrollView?.content?.parent
    if (!view) return
    const { size, anchor } = AXES[axis]
    const edge = ((high ? 1 : 0) - view[anchor]) * view[size]
    const cut = this.cells(axis).find(({ start, end }) => start <= edge && edge <= end)
    if (!cut) return
    const hidden = high ? cut.end - edge : edge - cut.start
    const way = hidden < 1 ? cut.end - cut.start : hidden
    scrollView.scrollTo({ [axis]: scrollView.offset[axis] + (onwards ? way : -way) }, this.interva)
  }

  /** The cells with their share of the gaps, as they lie in the viewport. */
  private cells(axis: 'x' | 'y'): Stretch[] {
    const content = this.scrollView!.content!
    const { size, anchor, gap, low, high } = AXES[axis]
    const layout = content.getComponent(Layout)
    const between = layout?.[gap] ?? 0
    const ends = layout ? [layout[low], layout[high]] : [0, 0]
    const rising =
      axis === 'x'
        ? layout?.horizontalDirection !== HorizontalDirection.rightToLeft
        : layout?.verticalDirection === VerticalDirection.bottomToTop
    const [front, back] = rising ? ends : ends.reverse()
    return content.children.map((child, at, { length }) => {
      const share = at === 0 ? front! + between / 2 : at === length - 1 ? back! + between / 2 : between
      const whole = child[size] + share
      const start = child.pointIn(content.parent!)[axis] - whole * child[anchor]
      return { start, end: start + whole }
    })
  }
}
