import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { folder } from '../../core/component/picture_paths'
import { Config } from '../../tables'

const LARGEST = 440

/** The picture of a product, as large as its room allows. */
export class CardArt extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node cover {...props}>
        <sprite name="art" width={LARGEST} height={LARGEST} />
      </node>
    )
  }

  override initWidget(): void {
    this.node.on('size', () => this.fit())
    this.fit()
  }

  show(rechargeId: number): void {
    const icon = Config('recharge')?.[rechargeId]?.icon
    this.picture('art', icon && folder('mall') + icon)
  }

  /** The picture has more margin above and below than at its sides. */
  private fit(): void {
    const size = Math.min(LARGEST, this.node.width - 16, this.node.height * 1.15)
    this.part('art').setSize(size, size)
  }
}
