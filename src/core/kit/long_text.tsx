import { Component, component, type NodeRecord, ScrollView } from '#engine'
import { Rich } from './texts'

/** Keeps a scroll view as high as what it holds, up to a limit. */
class Snug extends Component {
  most = 0

  override onLoad(): void {
    const { content } = this.getComponent(ScrollView)!
    const adapt = () => {
      this.node.height = Math.min(content!.height, this.most)
    }
    content!.on('size', adapt)
    adapt()
  }
}

type LongTextProps = Omit<Parameters<typeof Rich>[0], 'height'> & {
  /** What is higher scrolls. */
  most: number
}

/** A text of any length. Its name leads to the `RichText`. */
export function LongText({ most, width, left, right, top, bottom, ...text }: LongTextProps): NodeRecord {
  return (
    <scroll width={width} height={0} use={component(Snug, { most })}>
      <Rich {...text} width={width} />
    </scroll>
  )
}
