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
    spread(this.part('ndBlackBg'), ndBlack, darkPieces(this._pirecedRects), (piece) => piece)
    spread(this.part('ndRects'), ndRect, this._pirecedRects, centreOf)
  }
}

/** The whole page without the holes, also what lies above and below the window. */
function darkPieces(holes: readonly Rect[]): Rect[] {
  const { WinSize, ViewBars } = globals
  const { below, above } = ViewBars
  const lifted = holes.map((hole) => ({ ...hole, y: hole.y + below }))
  const page = { width: WinSize.width, height: WinSize.height + below + above }
  return _getRects(lifted, page).map((piece) => ({ ...piece, y: piece.y - below }))
}

/** One copy on each rectangle. */
function spread(holder: Node, layout: NodeRecord, rects: readonly Rect[], placeOf: typeof centreOf): void {
  for (const [at, node] of copies(holder, layout, rects.length).entries()) {
    node.position = placeOf(rects[at]!)
    node.size = rects[at]!
  }
}
