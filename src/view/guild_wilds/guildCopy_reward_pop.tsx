import { List, Pop } from '../../core/kit'
import { view_base } from '../view_base'
import { guildCopy_reward_unit } from './guildCopy_reward_unit'
import { allAreas } from './wilds'

export const layout = (
  <Pop title={['奖励预览', 'Rewards', '보상 미리보기']}>
    <List name="areas" cell="guildCopy_reward_unit" gap={8} width={552} height={132} maxLength={800} />
  </Pop>
)

/** What the areas of the wilds hold. */
export class guildCopy_reward_pop extends view_base {
  override initWidget(): void {
    this.list('areas', guildCopy_reward_unit).showItem(allAreas().map((item) => ({ item, unfolded: false })))
  }
}
