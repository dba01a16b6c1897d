import { Pop, RankList, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { RANKED, tierReward } from './rank_rewards'

export const layout = (
  <Pop title={['通关名次奖励', 'First-clear prizes', '클리어 순위 보상']} width={688} gap={16}>
    <Txt
      text={[
        '最先通过本层的十位训练师可获得：',
        'For the first ten trainers to clear this floor:',
        '이 층을 먼저 클리어한 10명의 보상:',
      ]}
      as="note"
      role="note"
    />
    <RankList name="prizes" row="cave_challenge_reward_unit" width={608} height={640} />
  </Pop>
)

/** What the first to clear a floor of the cave get. */
export class cave_challenge_reward_pop extends view_base {
  private floor = 1

  override initData({ floor }: { floor: number }): void {
    this.floor = floor
  }

  override initWidget(): void {
    const prizes = Array.from({ length: RANKED }, (_, tier) => tierReward(this.floor, tier))
    const known = prizes.filter((prize) => prize && Config('item')?.[prize.id])
    this.part('prizes', RankList).showBands(known.map((reward, at) => ({ ranking: [at + 1], reward })))
  }
}
