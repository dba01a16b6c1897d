import { BaseComponent } from '../../../core/component/base_component'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { type Goods, MEDALS, Rewards, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'

export const layout = (
  <sprite width={552} height={108} use={looks('skin/row', 'skin/row-on')}>
    <sprite name="medal" left={68} centerY={3} width={64} height={70} use={looks(...MEDALS)} />
    <Txt name="txtPlace" as="rowTitle" left={16} centerY={3} width={168} align="center" overflow="shrink" />
    <Rewards name="rewards" size={80} left={200} right={16} centerY={3} />
  </sprite>
)

const TOOK_PART = 1003011

interface Prize {
  rank?: readonly [from: number, to: number] | undefined
  reward: Goods
}

/** What some places earn; without places, what anybody may get. */
export class guildGuardian_reward_unit extends BaseComponent {
  initData(_index: number, { rank, reward }: Prize): void {
    const [from = 0, to = from] = rank ?? []
    const medal = from > 0 && Math.max(from, to) <= MEDALS.length
    const places = from === to ? from : `${from}-${to}`
    this.getComponent(SpriteList)!.index = !from
    this.shown('medal', medal)
    this.part('medal', SpriteList).index = from - 1
    this.write('txtPlace', medal ? '' : from ? places : text(TOOK_PART))
    this.part('rewards', Rewards).show(reward)
  }
}
