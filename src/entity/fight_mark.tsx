import { Component, component, forever, moveBy, type NodeProps, type NodeRecord, sequence } from '#engine'
import { Piece } from '../core/kit'

class Bobbing extends Component {
  override onLoad(): void {
    this.node.runAction(forever(sequence(moveBy(0.5, 0, 10), moveBy(0.5, 0, -10))))
  }
}

/** Hovers over what is to be fought next. */
export const FightMark = (props: NodeProps): NodeRecord => (
  <node {...props}>
    <Piece is="round" width={72} height={72} use={component(Bobbing)}>
      <Piece is="icon-battle" y={3} width={48} height={48} />
    </Piece>
  </node>
)
