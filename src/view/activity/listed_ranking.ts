import { worded } from '../../core/kit'
import { zqx } from '../../zqx'
import { askRanking, RankingPage, storedRanking, windowOf } from './ranking_page'
import { rowsOf } from './rows'

/** `prefix` stands before each value, `nothing` in place of that of an empty place. */
export const LISTED = {
  level: { actId: 10352, type: 135, prefix: 1001624, nothing: 1002788 },
  recharge: { actId: 10365, type: 139, prefix: 1003921, nothing: '0' },
  realmRecharge: { actId: 10366, type: 140, prefix: '', nothing: '0' },
} as const

/** A contest that shows every entry of its ranking, with rewards as far as the rows reach. */
export abstract class ListedRanking extends RankingPage {
  protected abstract readonly contest: (typeof LISTED)[keyof typeof LISTED]

  override initWidget(): void {
    this.time.dates(...windowOf(this.contest.actId, 'Show'))
    this.addStateLister(() => this.draw(), 'MsgGetRankListRsp')
    askRanking(this.contest.type)
  }

  private draw(): void {
    const { actId, type, prefix, nothing } = this.contest
    this.showPlaces(
      storedRanking(type).map((entry) => (entry.name ? entry : undefined)),
      {
        rewards: (place) => rowsOf(actId)?.[place - 1]?.reward,
        value: ({ rankValue }) => worded(prefix) + zqx.CodeBase.formatNumToBig(rankValue[0] ?? 0),
        vacant: { name: 1002337, value: worded(prefix) + worded(nothing) },
      },
    )
  }
}
