import { Banner } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { type Activity, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { RankingLayout, RankingPage, windowOf } from './ranking_page'

export const layout = (
  <RankingLayout
    wash="spark"
    hero="rank"
    things={['coins-5', 1]}
    title={['消费十强', 'The Top Ten', '소비 톱10']}
  />
)

const TOP_TEN = 10351
const PLACES = 10
const [CONDITION, PLACE] = [1, 2]
const NOBODY = 1002788

/** The ten who spend most on all servers. */
export class crossServerBattle_sys extends RankingPage {
  override initWidget(): void {
    const conditions = rowsOfKind(TOP_TEN, CONDITION).map(({ cond }) => cond[2] ?? 0)
    const rows = rowsOfKind(TOP_TEN, PLACE)
    if (conditions.length) this.part('banner', Banner).show({ line: text(1003591, ...conditions) })
    const [, end] = windowOf(TOP_TEN, 'Open')
    const format = (seconds: number) => zqx.CodeBase.getTimeToChinese(seconds, true, false, false, true)
    this.time.until(end, { format, over: 1002068 })
    this.addStateLister(({ rankList }) => this.draw(rankList, rows), 'MsgActCrossConsumeDataRsp')
    zqx.Net.request(Proto_MAP.Activity.MsgActCrossConsumeDataReq)
  }

  private draw(list: readonly Activity.ActCrossConsumeData[], rows: readonly RewardRow[]): void {
    this.showPlaces(
      Array.from({ length: PLACES }, (_, at) =>
        list.findLast(({ rank, roleId }) => roleId && rank === at + 1),
      ),
      {
        rewards: (place) => rows[place - 1]?.reward,
        look: openItem,
        name: ({ servId, name }) => `S${servId}.${name}`,
        value: ({ consume }) => consume || text(NOBODY),
        vacant: { name: `--${text(NOBODY)}--`, value: text(NOBODY) },
      },
    )
  }
}
