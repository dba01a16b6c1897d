import { isMe, roleData } from '../../../mgrs/code_base/role'
import { zqx } from '../../../zqx'
import { rowsOf } from '../../activity'
import { type DrawContest, DrawRanking, DrawRankingPop } from '../draw_ranking'
import { GOLDEN_EGG } from './golden_egg'

export const layout = <DrawRankingPop row="hitGoldEgg_rank_unit" />

/** Who has swung the most hammers. */
export class hitGoldEgg_rank_sys extends DrawRanking {
  protected contest(): DrawContest {
    return {
      type: 105,
      label: ['锤子', 'Hammers', '망치'],
      rewards: (place) => rowsOf(GOLDEN_EGG)?.[place - 1]?.reward,
      isOwn: ({ roleId, name }) => isMe(roleId) && name === roleData().name,
      own: { value: zqx.NewStore.getData('GoldenEgg').totalConsume ?? 0 },
      profiles: true,
    }
  }
}
