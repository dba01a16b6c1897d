import { Rich } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type DrawContest, DrawRanking, DrawRankingPop } from '../draws'
import { board, flopRows, RANK_ROW, rowAt } from './flop_gift'

export const layout = (
  <DrawRankingPop row="limitActivities_flopGetGift_rank_unit">
    <Rich name="rtTerms" as="note" role="note" width={608} align="center" />
  </DrawRankingPop>
)

const TERMS = 1004082
/** The rows whose conditions say what a place takes. */
const TERM_ROWS = [3, 10]

/** Who has spent the most flip items. */
export class limitActivities_flopGetGift_rank_sys extends DrawRanking {
  protected contest(): DrawContest {
    return {
      type: 145,
      label: ['翻牌', 'Flips', '뒤집기'],
      rewards: (place) => flopRows(RANK_ROW)[place - 1]?.reward.slice(0, 1),
      own: { value: board().filpCount ?? 0 },
    }
  }

  protected override draw(): void {
    super.draw()
    const values = TERM_ROWS.flatMap((key) => rowAt(key)?.cond.slice(2, 4) ?? [])
    this.write('rtTerms', values.length === 4 ? text(TERMS, ...values) : '')
  }
}
