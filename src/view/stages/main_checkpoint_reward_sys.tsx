import { Pop, RankList } from '../../core/kit'
import { Config } from '../../tables'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['排名奖励', 'Rank rewards', '순위 보상']} width={688}>
    <RankList name="bands" width={620} height={812} />
  </Pop>
)

/** What the places of the stage ranking earn. */
export class main_checkpoint_reward_sys extends view_base {
  override initWidget(): void {
    const rows = Object.values(Config('mainpassreward') ?? {})
    const bands = rows.map(({ rank, reward }) => ({ ranking: rank, reward }))
    this.part('bands', RankList).showBands(bands, undefined, { exact: true })
  }
}
