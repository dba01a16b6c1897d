import { BaseComponent } from '../../core/component/base_component'
import { type Goods, Piece, painted, Rewards, Txt } from '../../core/kit'

export const layout = (
  <node width={552} height={112} use={painted('row')}>
    <Piece is="icon-rank" width={52} height={52} left={16} centerY={3} />
    <Txt
      name="txtRank"
      as="number"
      left={76}
      centerY={3}
      width={110}
      height={44}
      valign="center"
      overflow="shrink"
    />
    <Rewards name="rewards" cell="bossBattle_YL_list_item_unit" size={84} left={188} right={14} centerY={3} />
  </node>
)

export interface RankPrize {
  /** A place, or a span of them. */
  rank: string | number
  reward: Goods
}

/** Places of a boss's ranking that earn the same. */
export class bossBattle_YL_item_unit extends BaseComponent {
  initData(_index: number, { rank, reward }: RankPrize): void {
    this.write('txtRank', rank)
    this.part('rewards', Rewards).show(reward)
  }
}
