import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { askRanking, RankingLayout, RankingPage, storedRanking, windowOf } from './ranking_page'
import { rowsOf } from './rows'

export const layout = (
  <RankingLayout
    wash="water"
    hero="m3"
    things={['attack', 'medal']}
    title={['战力赛', 'Power Race', '전투력 경쟁']}
    line={['最强的队伍赢得大奖。', 'The strongest teams take the prizes.', '가장 강한 팀이 상을 받아요.']}
  />
)

const POWER_RACE = 10353
const RANKING = 134
const [POWER, NOBODY] = [1003007, 1002788]

/** Who has the most power. */
export class limitActivities_powerRanking_sys extends RankingPage {
  override initWidget(): void {
    const rows = rowsOf(POWER_RACE)
    // The host is known by its first page's name, so `close` would take it along.
    if (!rows) return this.scheduleOnce(() => this.node.destroy())
    this.time.dates(...windowOf(POWER_RACE, 'Open'))
    this.addStateLister(({ type }) => {
      if (type === RANKING) this.draw(rows)
    }, 'MsgGetRankListRsp')
    askRanking(RANKING)
  }

  private draw(rows: readonly RewardRow[]): void {
    this.showPlaces(
      storedRanking(RANKING).map((entry) => (entry.roleId ? entry : undefined)),
      {
        places: rows.length,
        rewards: (place) => rows[place - 1]?.reward,
        value: ({ rankValue }) => text(POWER, rankValue[0] ?? 0),
        vacant: { name: NOBODY, value: text(POWER, text(NOBODY)) },
      },
      true,
    )
  }
}
