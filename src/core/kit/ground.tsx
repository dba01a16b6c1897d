import { Component, type NodeProps, type NodeRecord } from '#engine'
import type { PieceName } from '../../skin/piece'
import { Piece } from './pieces'

export type GroundName = Extract<PieceName, `fest-${string}` | 'moment-land'>

/**
 * A place that covers what it lies in, mostly a whole window, in its own size or larger. Its picture is fetched when it
 * is first seen.
 */
export class Ground extends Component {
  static layout = ({ is, ...props }: NodeProps & { is: GroundName }): NodeRecord => (
    <node cover {...props}>
      <Piece name="ground" is={is} />
    </node>
  )

  override onLoad(): void {
    this.node.on('size', () => this.cover())
    this.cover()
  }

  private cover(): void {
    const { width, height } = this.node
    const ground = this.part('ground')
    ground.setScale(Math.max(1, width / ground.width, height / ground.height))
  }
}
