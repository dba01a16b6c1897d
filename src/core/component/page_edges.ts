import { Component, Polygon, stage, Widget } from '#engine'
import { globals } from '../../global'

/** Views keep clear of notches and bars; what lies behind their content covers the page there too. */
export class ToPageEdges extends Component {
  /** A bar at one edge of its view reaches only that edge of the page. */
  only: 'above' | 'below' | undefined

  override onEnable(): void {
    this.reach()
    stage.on('resized', this.reach)
  }

  override onDisable(): void {
    stage.off('resized', this.reach)
  }

  private readonly reach = (): void => {
    const { above, below } = globals.ViewBars
    const widget = this.getComponent(Widget)!
    if (this.only !== 'below') widget.top = -above
    if (this.only !== 'above') widget.bottom = -below
  }
}

/** Its node takes touches on the whole page. */
export class PageWideTouch extends Polygon {
  override holds(): boolean {
    return true
  }
}
