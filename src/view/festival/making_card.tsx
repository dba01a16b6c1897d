import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { type BtnKind, CostBtn, ItemCell, Piece, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import type { Making } from './carnival'

/** The height of a `MakingCard`. */
export const BOOTH = 214

/** A booth where the carnival's prop is made: what comes of it, what it is made of, and the button. */
export class MakingCard extends BaseComponent {
  static layout({ kind, ...props }: NodeProps & { kind: BtnKind }): NodeRecord {
    return (
      <node width={339} height={BOOTH} {...props}>
        <Piece is="card" left={0} right={0} top={24} bottom={0}>
          <ItemCell name="ndProduct" left={16} bottom={28} scale={0.84} />
          <row name="ndMeans" left={150} bottom={92} gap={6}>
            <sprite name="spMeans" width={40} height={40} />
            <Txt name="txtHeld" as="count" />
          </row>
          <CostBtn
            name="btnMake"
            as="small"
            kind={kind}
            width={212}
            text={['制作', 'Make', '제작']}
            right={10}
            bottom={14}
          />
        </Piece>
        <sprite frame="skin/awning" tiled left={3} right={3} top={0} height={72} />
      </node>
    )
  }

  readonly button = this.part('btnMake', CostBtn)

  /** `make` hears every tap, and checks the price itself. */
  show(making: Making | undefined, make: () => void): void {
    this.node.active = !!making
    if (!making) return
    const { cost, product = {} } = making
    // Beside a diamond the number would read as the price, and the purse shows it already.
    this.shown('ndMeans', cost.id !== DIAMONDS)
    this.picture('spMeans', getRewardPath(cost.id))
    this.write('txtHeld', `x${zqx.CodeBase.formatNumToBig(heldOf(cost.id))}`)
    this.part('ndProduct', common_itemicon_unit).setData(product)
    this.button.show(cost, make, make)
  }
}
