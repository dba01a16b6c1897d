import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { LISTED, ListedRanking } from './listed_ranking'
import { RankingLayout, windowOf } from './ranking_page'
import { StandingBar } from './standing_bar'

export const layout = (
  <RankingLayout
    standing
    wash="leaf"
    hero="f12"
    things={['exp', 'boots']}
    title={['冲级赛', 'Level Race', '레벨 경쟁']}
    line={['看谁升级最快！', 'Who will climb the highest?', '누가 가장 높이 오를까요?']}
  />
)

/** Who reaches the highest level. */
export class levelSprint_sys extends ListedRanking {
  protected readonly contest = LISTED.level

  override initWidget(): void {
    super.initWidget()
    this.drawDay()
    this.schedule(() => this.drawDay(), 1)
  }

  private drawDay(): void {
    const { getDaysDiffAtTimeStamp, getServTime } = zqx.CodeBase
    const [start] = windowOf(this.contest.actId, 'Show')
    // A midnight counts from the second after it.
    const day = 1 + Math.max(0, getDaysDiffAtTimeStamp(start, getServTime() - 1))
    this.part('standing', StandingBar).show('hourglass', text(1002206, day))
  }
}
