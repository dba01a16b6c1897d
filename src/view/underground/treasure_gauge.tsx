import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Gauge, Piece, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { cityFloor } from '../../mgrs/code_base/underground'
import { zqx } from '../../zqx'

export const supplies = () => roleData().treasurehunt ?? 0

/** What the trainer has to spend on the treasure hunt, of the most that the floor allows. */
export class TreasureGauge extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={552} height={48} {...props}>
        <Piece is="icon-map" left={0} centerY={0} width={44} height={44} />
        <Txt text={['寻宝值', 'Supplies', '탐사 물자']} as="label" left={52} centerY={0} />
        <Gauge name="gauge" left={164} right={0} centerY={0} />
      </node>
    )
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const most = cityFloor()?.maxtre ?? 0
    const words = [supplies(), most].map((value) => zqx.CodeBase.formatNumToBig(value, 1)).join('/')
    this.part('gauge', Gauge).show(most && supplies(), most || 1, words)
  }
}
