import { Pending } from '../../core/component/pending'
import { List, Pop } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { bountyData } from './bounty'
import { offerBoss_rwd_item_unit } from './offerBoss_rwd_item_unit'

export const layout = (
  <Pop width={688} title={['累计奖励', 'Fight rewards', '누적 보상']}>
    <List name="rows" cell="offerBoss_rwd_item_unit" width={624} height={740} gap={8} emptyIcon="icon-gift" />
  </Pop>
)

/** Rewards for the fights that were fought against bounty bosses. */
export class offerBoss_rwd_sys extends view_base {
  private readonly claiming = new Pending(this)
  /** Statuses by `pos`: the store keeps only the first entry of an update. */
  private readonly updated = new Map<number, number>()

  override initWidget(): void {
    this.addStateLister(({ rwdStatus }) => {
      for (const { pos, status } of rwdStatus) this.updated.set(pos, status)
    }, 'MsgActBountyBossRewardUpdate')
    this.addStateLister(() => this.updated.clear(), 'MsgActBountyBossRsp')
    this.follow(this.draw)
  }

  private draw(): void {
    const { data, rwdStatus = [] } = bountyData()
    const rows = Object.values(Config('wantedreward') ?? {}).map((cfg, at) => {
      const { pos = 0, status } = rwdStatus[at] ?? {}
      return {
        cfg,
        fought: data?.battleCount ?? 0,
        status: this.updated.get(pos) ?? status,
        clickBtn: () => this.claiming.ask(Proto_MAP.Activity.MsgActBountyBossGetRewardReq, { pos }),
      }
    })
    this.list('rows', offerBoss_rwd_item_unit).showItem(rows)
  }
}
