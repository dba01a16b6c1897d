import { TimeLeft } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { zqx } from '../../zqx'
import { askRanking, RankingPage, storedRanking, windowOf } from './ranking_page'
import { rowsOf } from './rows'
import { StandingBar } from './standing_bar'

export const SPENDING = {
  server: { actId: 10222, type: 106, own: 'costglodrank', told: 'MsgGetMyCostRsp' },
  realm: { actId: 10386, type: 143, own: 'costglodrankcross', told: 'MsgGetMyCostCrossRsp' },
} as const

/** Who has spent most: a place for each reward row, and the player's own total. */
export abstract class SpendingRanking extends RankingPage {
  protected abstract readonly contest: (typeof SPENDING)[keyof typeof SPENDING]

  override initWidget(): void {
    const { actId, type, told } = this.contest
    const rows = rowsOf(actId) ?? []
    const [start, end] = windowOf(actId, 'Open')
    this.part('dates', TimeLeft).dates(start, end, 1002253)
    this.time.until(end, {
      text: 1002256,
      format: zqx.CodeBase.getSecondToByTimeString,
      over: text(1002256, text(1003462)),
    })
    this.follow(this.drawOwn)
    for (const name of [told, 'MsgGetRankListRsp'] as const) this.addStateLister(() => this.draw(rows), name)
    askRanking(type)
  }

  private drawOwn(): void {
    const { costGlodCount = 0 } = zqx.NewStore.getData(this.contest.own)
    this.part('standing', StandingBar).show(DIAMONDS, text(1002255, costGlodCount))
  }

  private draw(rows: readonly RewardRow[]): void {
    const list = storedRanking(this.contest.type)
    this.showPlaces(
      list.map((entry) => (entry.roleId ? entry : undefined)),
      {
        places: list.length && rows.length,
        rewards: (place) => rows[place - 1]?.reward,
        value: ({ rankValue }) => text(1002258, rankValue[0] ?? 0),
        vacant: { name: 1002337, value: text(1002338) },
      },
    )
  }
}
