import { Component, component, type Node, type NodeProps, type NodeRecord } from '#engine'
import { Banner } from './banner'
import { Piece } from './pieces'

/** The head of a window that tells of one thing: it stands large in the light, a single item without its cell. */
export const Showcase = ({ children, ...props }: NodeProps): NodeRecord => (
  <Banner wash="night" width={552} height={216} {...props}>
    <node scale={1.25} use={component(OutOfItsCell)}>
      <Piece name="showcasePlinth" is="stage-plinth" y={-48} width={192} height={72} hidden />
      {children}
    </node>
  </Banner>
)

const LARGE = 1.6

/** Shows the single item below it without the frame of its cell. */
export class OutOfItsCell extends Component {
  override onLoad(): void {
    const [frame, ...others] = all(this.node, 'kzvBg')
    if (!frame || others.length) return
    for (const plinth of all(this.node, 'showcasePlinth')) plinth.active = true
    // The shade of what has expired is as large as the cell.
    for (const part of [frame, ...all(this.node, 'spZhe')]) part.opacity = 0
    for (const item of all(this.node, 'spItem')) {
      item.setScale(LARGE)
      item.y += 10
    }
    for (const count of all(this.node, 'txtCount')) count.x += 26
  }
}

const all = (node: Node, name: string): Node[] =>
  node.children.flatMap((child) => [...(child.name === name ? [child] : []), ...all(child, name)])
