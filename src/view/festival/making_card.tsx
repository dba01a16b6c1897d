import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { type BtnKind, CostBtn, heldOf, ItemCell, Piece, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import type { Making } from './carnival'

/** One way to make the carnival's prop: what it is made of, what comes of it, and the button. */
export class MakingCard extends BaseComponent {
  static layout({ kind, ...props }: NodeProps & { kind: BtnKind }): NodeRecord {
    return (
      <Piece is="card" width={339} height={244} {...props}>
        <row top={22} centerX={0} gap={14}>
          <column width={104} gap={-4}>
            <sprite name="spMeans" width={72} height={72} />
            <Txt name="txtHeld" as="count" />
          </column>
          <Piece is="stat-arrow" width={40} height={40} />
          <ItemCell name="ndProduct" />
        </row>
        <CostBtn name="btnMake" kind={kind} text={['制作', 'Make', '제작']} centerX={0} bottom={20} />
      </Piece>
    )
  }

  readonly button = this.part('btnMake', CostBtn)

  /** `make` hears every tap, and checks the price itself. */
  show(making: Making | undefined, make: () => void): void {
    this.node.active = !!making
    if (!making) return
    const { cost, product = {} } = making
    this.picture('spMeans', getRewardPath(cost.id))
    this.write('txtHeld', `x${zqx.CodeBase.formatNumToBig(heldOf(cost.id))}`)
    this.part('ndProduct', common_itemicon_unit).setData(product)
    this.button.show(cost, make, make)
  }
}
