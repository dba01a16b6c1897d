import type { NodeProps, NodeRecord } from '#engine'
import { color } from '../../skin/look'
import { BaseComponent } from '../component/base_component'
import { Strip } from './pieces'
import { Txt } from './texts'
import { type Words, worded } from './words'

/** The red tag on the left edge of an offer, as long as its words. */
export class SaleTag extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Strip is="tag-sale" height={52} padding={{ left: 14, right: 26 }} {...props}>
        <Txt name="saleWords" as="count" size={22} dark outline={color.redRim} y={4} />
      </Strip>
    )
  }

  /** Without words it is not there. */
  show(words?: Words): void {
    this.write('saleWords', worded(words))
    this.node.active = !!worded(words)
  }
}
