import { Component, type Node, Polygon, stage, Widget } from '#engine'
import { globals } from '../../global'

/** Follows the room that notches and bars take from the page. */
abstract class AlongBars extends Component {
  override onEnable(): void {
    this.reach()
    stage.on('resized', this.reach)
  }

  override onDisable(): void {
    stage.off('resized', this.reach)
  }

  private readonly reach = (): void => this.fit(this.getComponent(Widget)!)

  protected abstract fit(widget: Widget): void
}

/** Views keep clear of notches and bars; what lies behind their content covers the page there too. */
export class ToPageEdges extends AlongBars {
  /** A bar at one edge of its view reaches only that edge of the page. */
  only: 'above' | 'below' | undefined
  /** From the edges of the view to those of the node's parent. */
  inset = 0

  protected fit(widget: Widget): void {
    const { above, below } = globals.ViewBars
    if (this.only !== 'below') widget.top = -above - this.inset
    if (this.only !== 'above') widget.bottom = -below - this.inset
  }
}

/** The same room for content that lies in no view, but on the page itself. */
export class ClearOfBars extends AlongBars {
  protected fit(widget: Widget): void {
    const { ViewBars, ViewScaleSmall } = globals
    widget.top = ViewBars.above * ViewScaleSmall
    widget.bottom = ViewBars.below * ViewScaleSmall
  }
}

/** How high a picture in the middle of a view of that height has to be, to cover the page. */
export function pageHeight(view = globals.WinSize.height): number {
  const { above, below } = globals.ViewBars
  return view + 2 * Math.max(above, below)
}

/** Keeps a picture large enough for the page around the window; one that is larger stays as it is. */
export function coverWindow(picture: Node, window: Node): void {
  const fit = () => {
    if (!picture.width || !picture.height) return
    picture.setScale(Math.max(1, window.width / picture.width, pageHeight(window.height) / picture.height))
  }
  picture.on('size', fit)
  window.on('size', fit)
}

/** Its node takes touches on the whole page. */
export class PageWideTouch extends Polygon {
  override holds(): boolean {
    return true
  }
}
