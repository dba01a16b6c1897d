import { Btn } from '../../../core/kit'
import { ResultLayout, RunResult } from './result'

export const layout = (
  <ResultLayout title={['到达终点！', 'You made it!', '완주 성공!']} wash="water" hero="crown">
    <Btn text={['完成', 'Done', '완료']} kind="gold" click="clickOut" />
  </ResultLayout>
)

/** The runner has reached the finish. */
export class guild_match_game_win_pop extends RunResult {
  private result = { fraction: 0, maxScore: 0 }

  /** `fraction` is the score. */
  override initData(result: { fraction: number; maxScore: number }): void {
    this.result = result
  }

  override initWidget(): void {
    this.showScores(this.result.fraction, this.result.maxScore)
  }
}
