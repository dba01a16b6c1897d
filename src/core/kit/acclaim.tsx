import { call, fadeOut, instantiate, type NodeProps, type NodeRecord, scaleTo, wait } from '#engine'
import type { PieceName } from '../../skin/piece'
import { BaseComponent } from '../component/base_component'
import { Confetti } from './confetti'
import { Piece } from './pieces'

const Burst = ({ ring, size }: { ring: PieceName; size: number }): NodeRecord => (
  <node>
    <Piece name="ring" is={ring} width={size} height={size} />
    <Confetti />
  </node>
)
/** Seconds until the ring fades, and until the last scrap lies on the ground. */
const [LIT, OVER] = [2.4, 5]

/** Where something was reached: a ring lights up there for a while, and confetti flies. */
export class Acclaim extends BaseComponent {
  static layout = ({ ring = 'ring-7', size, ...props }: NodeProps & { ring?: PieceName; size: number }) => (
    <node {...props} fields={{ burst: <Burst ring={ring} size={size} /> }} />
  )

  private readonly burst!: NodeRecord

  celebrate(): void {
    const burst = instantiate({ name: 'burst', layout: this.burst })
    const ring = burst.child('ring')!
    ring.setScale(0.6)
    ring.runAction(scaleTo(0.2, 1.08), scaleTo(0.08, 1), wait(LIT), fadeOut(0.6))
    burst.runAction(
      wait(OVER),
      call((node) => node.destroy()),
    )
    this.node.clear()
    this.node.addChild(burst)
  }
}
