import { BaseComponent } from '../../core/component/base_component'
import { Avatar, RankList } from '../../core/kit'
import { someGoods } from './samples'
import { Shelf } from './shelf'

const TRAINERS = ['Linnea', 'Odette', 'Tobin', 'Marlow'].map((name, at) => ({
  name,
  head: at + 2,
  wardrobeid: at + 2,
  title: at % 3,
  rankValue: [50600 - 5400 * at],
}))

export const layout = (
  <Shelf>
    <RankList name="earning" left={0} right={0} height={432} own />
    <RankList name="bands" left={0} right={0} height={220} />
    <row gap={24}>
      <Avatar name="plain" />
      <Avatar name="level" size={112} level />
      <Avatar name="nobody" />
    </row>
    <RankList name="podium" left={0} right={0} height={790} podium own />
  </Shelf>
)

/** Rankings with rewards, spans of places and a podium; trainers' heads. */
export class rankings_shelf extends BaseComponent {
  override initWidget(): void {
    this.part('earning', RankList).show(TRAINERS.slice(0, 2), {
      label: 'Spent',
      places: 5,
      rewards: (place) => someGoods(5 - place),
      own: { value: 120 },
    })
    this.part('bands', RankList).showBands([
      { ranking: [1, 1], reward: someGoods(4) },
      { ranking: [2, 10], reward: someGoods(2) },
    ])
    this.part('plain', Avatar).show({ head: 1 })
    this.part('level', Avatar).show({ head: 4, lv: 42 })
    this.part('nobody', Avatar).show(undefined)
    this.part('podium', RankList).show(TRAINERS, {
      label: 'Power',
      note: () => 'Lantern Club',
      isOwn: ({ name }) => name === 'Marlow',
    })
  }
}
