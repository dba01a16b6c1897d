import { List, Pop } from '../../core/kit'
import { view_base } from '../view_base'
import { floorRows } from './trial'
import { zodiac_reward_pop_unit } from './zodiac_reward_pop_unit'

export const layout = (
  <Pop title={['奖励预览', 'Trial rewards', '보상 미리보기']}>
    <List name="floors" cell="zodiac_reward_pop_unit" width={552} height={800} />
  </Pop>
)

/** The rewards of all floors. */
export class zodiac_reward_pop extends view_base {
  override initWidget(): void {
    this.list('floors', zodiac_reward_pop_unit).showItem(floorRows())
  }
}
