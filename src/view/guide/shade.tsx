import { Component, type Node, type NodeProps, type NodeRecord, type Rect } from '#engine'
import { Piece } from '../../core/kit'
import { copies } from '../../core/kit/copies'
import { globals } from '../../global'
import type { GuideStepRow } from '../../tables/rows/guidestep'
import { _getWidgetRects } from './alignment'
import { _getRects, centreOf, clipped, rectOf } from './holes'

const ndBlack = <Piece is="mask-bg" anchor={[0, 0]} />
const ndRect = <Piece is="guide-frame" />

/** Darkens the window, but for framed holes. */
export class Shade extends Component {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node name="ndBlackBg" />
        <node name="ndRects" />
      </node>
    )
  }

  /** They count for touches also where nothing is darkened. */
  _pirecedRects: readonly Rect[] = []

  /** The step's own holes, or else one over its target. */
  _setGrayBg({ graybg, rect, rectwidget }: GuideStepRow, target: Rect | undefined): void {
    const wanted = rect?.length ? rect.map(rectOf) : [target]
    const holes = wanted.flatMap((hole) => (hole ? clipped(hole, globals.WinSize) : []))
    this._pirecedRects = _getWidgetRects(holes, rectwidget)
    this.node.active = !!graybg
    if (!graybg) return
    const dark = _getRects(this._pirecedRects, globals.WinSize).map(toPageEdges)
    spread(this.part('ndBlackBg'), ndBlack, dark, (piece) => piece)
    spread(this.part('ndRects'), ndRect, this._pirecedRects, centreOf)
  }
}

/** What ends with the window goes on to the edge of the page. */
function toPageEdges({ x, y, width, height }: Rect): Rect {
  const { WinSize, ViewBars } = globals
  const below = y < 1 ? ViewBars.below : 0
  const above = y + height > WinSize.height - 1 ? ViewBars.above : 0
  return { x, y: y - below, width, height: height + below + above }
}

/** One copy on each rectangle. */
function spread(holder: Node, layout: NodeRecord, rects: readonly Rect[], placeOf: typeof centreOf): void {
  for (const [at, node] of copies(holder, layout, rects.length).entries()) {
    node.position = placeOf(rects[at]!)
    node.size = rects[at]!
  }
}
