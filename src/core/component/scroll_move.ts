import { Component, type FingerEvent, type Node, rectHolds, ScrollView } from '#engine'

/** Joins a strip to the list around it: one drag moves both, each along its own axis. */
export class ScrollMove extends Component {
  childScroll: ScrollView | null = this.getComponent(ScrollView)
  /** The nearest one around the strip unless set. */
  parentScroll: ScrollView | null = null

  override onLoad(): void {
    this.link()
  }
  setChildScroll(view: ScrollView): void {
    this.childScroll = view
    this.link()
  }
  setParentScroll(view: ScrollView): void {
    this.parentScroll = view
    this.link()
  }

  private link(): void {
    const strip = this.childScroll
    const list = this.parentScroll ?? around(strip?.node)
    if (!strip || !list) return
    const release = (event: FingerEvent) => {
      strip.release(event.finger)
      list.release(event.finger)
    }
    const stopHere = (event: FingerEvent) => {
      if (event.phase === 'target') event.stop()
    }

    strip.onTouchStart = (event) => {
      if (!covers(list.content?.parent, event)) return event.stop()
      strip.press(event.finger)
      list.press(event.finger)
      stopHere(event)
    }
    strip.onTouchMove = (event) => {
      const { finger } = event
      strip.follow(finger)
      if (covers(list.node, event)) list.follow(finger)
      if (!strip.cancelInnerTouches || finger.travel < strip.cancelDistance) return
      strip.takeTouch(finger)
      stopHere(event)
    }
    strip.onTouchEnd = (event) => {
      release(event)
      if (strip.moved) event.stop()
      else stopHere(event)
    }
    strip.onTouchCancel = (event) => {
      if (!event.simulated) release(event)
      stopHere(event)
    }
  }
}

const covers = (node: Node | null | undefined, { finger }: FingerEvent): boolean =>
  !!node && rectHolds(node.box, node.fromWorld(finger.point))

function around(node: Node | undefined): ScrollView | null {
  for (let at = node?.parent; at; at = at.parent) {
    const view = at.getComponent(ScrollView)
    if (view) return view
  }
  return null
}
