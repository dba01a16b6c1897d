import { BaseComponent } from '../../core/component/base_component'
import { type Goods, Piece, Rewards, Txt } from '../../core/kit'

export const layout = (
  <Piece is="row" width={552} height={120}>
    <column left={24} centerY={3} align="start" gap={-2}>
      <Txt text={['不超过', 'Within', '기준']} as="note" role="note" />
      <Txt name="txtBound" as="number" size={36} role="stressed" />
    </column>
    <Rewards name="rewards" size={88} most={360} right={20} centerY={3} />
  </Piece>
)

/** A tier: the worst result that reaches it, and what it earns. */
export class ancientRuins_YL_list_unit extends BaseComponent {
  initData(_index: number, { bound, reward }: { bound: string; reward: Goods }): void {
    this.write('txtBound', bound)
    this.part('rewards', Rewards).show(reward)
  }
}
