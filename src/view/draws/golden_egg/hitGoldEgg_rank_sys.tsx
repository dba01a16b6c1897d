import { isMe, roleData } from '../../../mgrs/code_base/role'
import { zqx } from '../../../zqx'
import { type DrawContest, DrawRanking, DrawRankingPop, rewardsOfPlaces } from '../draw_ranking'
import { GOLDEN_EGG } from './golden_egg'

export const layout = <DrawRankingPop row="hitGoldEgg_rank_unit" />

/** Who has swung the most hammers. */
export class hitGoldEgg_rank_sys extends DrawRanking {
  protected contest(): DrawContest {
    return {
      type: 105,
      label: ['锤子', 'Hammers', '망치'],
      rewards: rewardsOfPlaces(GOLDEN_EGG, ({ cond }) => !!Number(cond[4])),
      isOwn: ({ roleId, name }) => isMe(roleId) && name === roleData().name,
      own: { value: zqx.NewStore.getData('GoldenEgg').totalConsume ?? 0 },
      profiles: true,
    }
  }
}
