/*
 * Adds a thumb to its node and, on each `scrolling` event, sizes and places it, then lets it fade.
 */
import { Component, fadeOut, instantiate, type ScrollView, wait } from '#engine'
import { Piece } from './pieces'

const mark = { name: 'scroll-mark', layout: <Piece is="scroll-thumb" opacity={0} /> }

/** Shows at the right edge of a scroll view how far it is scrolled, while it moves. */
export class ScrollMark extends Component {
  private readonly thumb = instantiate(mark)
  private readonly least = this.thumb.height

  override onLoad(): void {
    this.node.addChild(this.thumb, 1)
    this.node.on('scrolling', (view) => this.show(view))
  }

  private show({ range, offset }: ScrollView): void {
    const { node, thumb } = this
    const { box } = node
    // Nothing to scroll; this also keeps the division by `range.y` sound.
    if (range.y <= 0) return
    const room = box.height
    // With 400 in view and a range of 600 the thumb is 160 high; halfway, it has moved down 120.
    thumb.height = Math.max(this.least, (room * room) / (room + range.y))
    const share = Math.min(1, Math.max(0, offset.y / range.y))
    thumb.setPosition(
      box.x + box.width - thumb.width / 2,
      box.y + room - thumb.height / 2 - share * (room - thumb.height),
    )
    thumb.opacity = 255
    // Otherwise the fade of an earlier event would go on during this one.
    thumb.stopAllActions()
    thumb.runAction(wait(0.5), fadeOut(0.3))
  }
}
