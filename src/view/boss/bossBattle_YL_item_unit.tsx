import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { type Goods, MEDALS, Piece, painted, Rewards, Txt } from '../../core/kit'

export const layout = (
  <node width={552} height={112} use={painted('row')}>
    <sprite name="medal" width={64} height={70} left={56} centerY={3} use={looks(...MEDALS)} />
    <Piece name="ndPlaces" is="icon-rank" width={52} height={52} left={16} centerY={3} />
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
    const medal = Number(rank) <= MEDALS.length
    this.shown('medal', medal)
    this.part('medal', SpriteList).index = Number(rank) - 1
    this.shown('ndPlaces', !medal)
    this.write('txtRank', medal ? '' : rank)
    this.part('rewards', Rewards).show(reward)
  }
}
