import { List, Pop } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { view_base } from '../../view_base'
import { arena_challengeMaster_reward_pop_unit } from './arena_challengeMaster_reward_pop_unit'

export const layout = (
  <Pop title={['排名奖励', 'Rank rewards', '순위 보상']}>
    <List name="prizes" cell="arena_challengeMaster_reward_pop_unit" width={552} height={740} />
  </Pop>
)

const PLACE = 1002657

/** What the places of one element's series earn. */
export class arena_challengeMaster_reward_pop extends view_base {
  private element = 0

  override initData(element: number): void {
    this.element = element
  }

  override initWidget(): void {
    const prizes = Object.values(Config('arearankmasterwd') ?? {})
      .filter(({ attribute }) => attribute === this.element)
      .map(({ rank, reward }) => ({
        place: rank,
        name: text(PLACE, rank),
        rewards: reward,
        faceless: true,
        exact: true,
      }))
    this.list('prizes', arena_challengeMaster_reward_pop_unit).showItem(prizes)
  }
}
