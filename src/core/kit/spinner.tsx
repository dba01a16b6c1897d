import {
  Component,
  component,
  forever,
  type NodeProps,
  type NodeRecord,
  rotateBy,
  sequence,
  wait,
} from '#engine'
import { Piece } from './pieces'

/** Turns by one petal at a time, a whole turn each second. */
class Turning extends Component {
  override onLoad(): void {
    this.node.runAction(forever(sequence(wait(1 / 8), rotateBy(0, 45))))
  }
}

/** Says that something is on its way. */
export function Spinner(props: NodeProps): NodeRecord {
  return <Piece {...props} is="spinner" use={component(Turning)} />
}
