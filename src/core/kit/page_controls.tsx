import {
  Component,
  component,
  frameNamed,
  type Node,
  type NodeProps,
  type NodeRecord,
  PageDots,
  ref,
  SizeMode,
  type Sprite,
  type SpriteFrame,
} from '#engine'
import { Button } from '../component/button'
import { PieceBtn } from './buttons'
import { PageView } from './page_view'

/** Turns the pages of a view by two arrows; each shows while there is a page in its direction. */
export class PageMove extends Component {
  pageView!: PageView
  left: Node = this.node.children[0]!
  right: Node = this.node.children[1]!

  override onLoad(): void {
    this.left.getComponent(Button)?.setBtnCallfunc(() => this.pageLeft())
    this.right.getComponent(Button)?.setBtnCallfunc(() => this.pageRight())
    this.pageView.node.on('page-turned', this.draw)
    this.pageView.content?.on('size', this.draw)
    this.draw()
  }

  override onDestroy(): void {
    this.pageView.node.off('page-turned', this.draw)
    this.pageView.content?.off('size', this.draw)
  }

  pageLeft(): void {
    this.pageView.turnTo(this.pageView.getCurrentPageIndex() - 1)
  }
  pageRight(): void {
    this.pageView.turnTo(this.pageView.getCurrentPageIndex() + 1)
  }

  /** Upright pages have the same two arrows. */
  pageTop(): void {}
  pageBottom(): void {}

  private readonly draw = (): void => {
    const index = this.pageView.getCurrentPageIndex()
    this.left.active = index > 0
    this.right.active = index < this.pageView.pageCount - 1
  }
}

interface ControlProps extends NodeProps {
  /** The name of the `PageView` in the same layout. */
  of: string
}

/** Arrows at its two ends. */
export function PageArrows({ of, vertical, ...props }: ControlProps & { vertical?: boolean }): NodeRecord {
  return (
    <node {...props} use={component(PageMove, { pageView: ref(of, PageView) })}>
      {vertical ? (
        <PieceBtn name="btnPrevious" is="arrow-up" centerX={0} top={-8} clickDelay={0} />
      ) : (
        <PieceBtn name="btnPrevious" is="arrow-left" centerY={0} left={-8} clickDelay={0} />
      )}
      {vertical ? (
        <PieceBtn name="btnNext" is="arrow-down" centerX={0} bottom={-8} clickDelay={0} />
      ) : (
        <PieceBtn name="btnNext" is="arrow-right" centerY={0} right={-8} clickDelay={0} />
      )}
    </node>
  )
}

const DOT = 24

/** Dots with one picture for the current page and another for the rest. */
export class PageViewIndicator extends PageDots {
  pageView: PageView | undefined
  override spriteFrame = frameNamed('skin/slider-knob')
  spriteFrame2: SpriteFrame | null = frameNamed('skin/radio-off')

  override onLoad(): void {
    this.view = this.pageView
  }

  protected override showCurrent(dots: readonly Sprite[], current: number): void {
    if (current >= dots.length) return
    for (const [index, dot] of dots.entries()) {
      dot.sizeMode = SizeMode.custom
      dot.spriteFrame = index === current ? this.spriteFrame : this.spriteFrame2
      dot.node.setSize(DOT, DOT)
    }
  }
}

/** A dot for each page. */
export const PageMarks = ({ of, ...props }: ControlProps): NodeRecord => (
  <row gap={12} height={DOT} {...props} use={component(PageViewIndicator, { pageView: ref(of, PageView) })} />
)
