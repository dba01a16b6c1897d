import { Component, component, ScrollView } from '#engine'

class Inlaid extends Component {
  override onLoad(): void {
    const view = this.getComponent(ScrollView)!
    view.elastic = false
    view.sharesTouch = true
  }
}

/** For the `use` of a small list on a page that scrolls: it stands still while all fits, and the page can be dragged by it. */
export const inlaid = component(Inlaid)
