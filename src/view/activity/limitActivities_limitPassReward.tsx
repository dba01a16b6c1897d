import { ActivityPage } from '../../core/kit'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import { limitActivities_limitPassReward_unit } from './limitActivities_limitPassReward_unit'
import { rowsOf, stateOf } from './rows'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_limitPassReward_unit"
    wash="wind"
    hero="rock"
    things={['flag-3', 'boots']}
    title={['通关礼', 'Stage Gifts', '클리어 선물']}
    line={['名额有限，先到先得！', 'Clear the stage before the gifts run out!', '선착순으로 드려요!']}
  />
)

const RUSH = 10228

/** Gifts for those who clear certain stages first. */
export class limitActivities_limitPassReward extends ActivityView {
  override initWidget(): void {
    const rows = rowsOf(RUSH)
    if (!rows) return
    zqx.Net.request(Proto_MAP.Activity.MsgRushPassInfoReq, {})
    this.follow(() => this.draw(rows))
  }

  private draw(rows: readonly RewardRow[]): void {
    const { rwdStatus: states = [] } = zqx.NewStore.getData('RushPass')
    const gifts = rows.flatMap((cfg) => {
      const rwdStatus = stateOf(states, rows, cfg)
      return rwdStatus ? { cfg, rwdStatus } : []
    })
    this.page.show(limitActivities_limitPassReward_unit, gifts)
  }
}
