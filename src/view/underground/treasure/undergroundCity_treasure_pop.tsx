import { Pending } from '../../../core/component/pending'
import { amountsOf, CostBtn, List, PieceBtn, Pop } from '../../../core/kit'
import { costOf } from '../../../mgrs/code_base/counts'
import { refuse } from '../../../mgrs/code_base/say'
import { cityData, isSeasonOver, SEASON_OVER } from '../../../mgrs/code_base/underground'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { offerMore } from '../../common/afford'
import { openRules } from '../../common/open_rules'
import { view_base } from '../../view_base'
import { TreasureGauge } from '../treasure_gauge'
import { undergroundCity_treasure_unit } from './undergroundCity_treasure_unit'

/** The count group of the free refreshes, and the row of `consume` with the prices of the others. */
const [REFRESHES, PRICES] = [35, 44]
const [REFRESH, HEADING, RULES] = [1001103, 1001984, 1003048]

export const layout = (
  <Pop title={HEADING} width={688} gap={16}>
    <node width={608} height={52}>
      <TreasureGauge left={0} right={84} centerY={0} />
      <PieceBtn name="btnHelp" is="help" scale={0.8} right={-4} centerY={0} click="didClickDescribe" />
    </node>
    <List
      name="tasks"
      cell="undergroundCity_treasure_unit"
      width={608}
      height={680}
      gap={8}
      empty={['没有任务了，刷新试试', 'No tasks left. Refresh for more', '남은 임무가 없습니다']}
      emptyIcon="icon-map"
    />
    <CostBtn name="btnRefresh" text={REFRESH} />
  </Pop>
)

/** The tasks of the treasure hunt: the finished, those under way, the open. */
export class undergroundCity_treasure_pop extends view_base {
  private readonly refreshing = new Pending(this)
  private readonly btnRefresh = this.part('btnRefresh', CostBtn)

  override initWidget(): void {
    this.follow(this.showPrice)
    this.addStateLister(() => this.showTasks(), 'MsgGetTasksInfoRsp')
    this.addStateLister(() => this.showTasks(), 'MsgAcceptTaskRsp')
    // A login doesn't bring the tasks, and a refresh or a claim may have lost its answer.
    this.nowAndAt(() => zqx.Net.request(Proto_MAP.Dungeons.MsgGetTasksInfoReq), 'NetReconnected')
  }

  didClickUpdate(): void {
    if (isSeasonOver()) refuse(SEASON_OVER)
    else if (this.btnRefresh.cost.check(offerMore)) this.refreshing.ask(Proto_MAP.Dungeons.MsgRefreshTaskReq)
  }

  didClickDescribe(): void {
    openRules(HEADING, RULES)
  }

  private showTasks(): void {
    const tasks = (cityData().task ?? []).toSorted((a, b) => b.status - a.status)
    this.list('tasks', undergroundCity_treasure_unit).showItem(tasks)
  }

  private showPrice(): void {
    const { today = 0, buy = 0 } = zqx.CodeBase.getOneTypeCount(REFRESHES) ?? {}
    const tapped = () => this.didClickUpdate()
    this.btnRefresh.show(today > 0 ? undefined : amountsOf(costOf(PRICES, buy))[0], tapped, tapped)
  }
}
