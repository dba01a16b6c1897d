import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getMascotPath } from '../../core/component/picture_paths'

const SMALLEST = 160

/** A mascot that grows with its room, up to the room's width; it stays away where the screen is too low. */
export class Standee extends BaseComponent {
  static layout({ mascot, ...room }: NodeProps & { mascot: string }): NodeRecord {
    return (
      <node {...room} fields={{ mascot }}>
        <sprite name="spStandee" width={SMALLEST} height={SMALLEST} anchor={[0.5, 0]} />
      </node>
    )
  }

  private mascot = ''

  override initWidget(): void {
    this.picture('spStandee', getMascotPath(this.mascot))
    this.node.on('size', () => this.arrange())
    this.arrange()
  }

  private arrange(): void {
    const { width, height } = this.node
    const size = Math.min(width, height)
    const figure = this.part('spStandee')
    figure.active = size >= SMALLEST
    figure.setSize(size, size)
    figure.y = -height / 2
  }
}
