import { Component, type NodeProps, type NodeRecord } from '#engine'
import { zqx } from '../../zqx'
import { copies } from './copies'

const FLAME = 10005
const MARK = <node width={32} height={44} />
/** More are a fault of the server's. */
const MOST = 10

/** A burning mark for each of a creature's awakenings. */
export class Awakenings extends Component {
  static layout({ size = 40, ...props }: NodeProps & { size?: number }): NodeRecord {
    return <row scale={size / 44} {...props} />
  }

  show(count: number): void {
    for (const mark of copies(this.node, MARK, Math.min(count, MOST)))
      if (!mark.children.length) mark.addChild(zqx.ResMgr.createAnimById(FLAME))
  }
}
