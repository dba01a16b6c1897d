/*
 * Turns a record of missed rewards into a reward line whose button opens the page for buying them
 * back.
 */
import { ClaimStatus, type RewardLine, RewardRow, RewardRowCell, type Words } from '../../core/kit'
import type { Compensate } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { nameOfKind } from './kinds'

export const layout = <RewardRow />

const MOST_KEPT = 10272
const RETRIEVAL_WAY = 157
const BUY_BACK: Words = ['找回', 'Buy back', '되찾기']

/** The rewards that were missed in one kind of play. */
export class compensation_exp_unit extends RewardRowCell<Compensate.RetrievalData> {
  /**
   * The status is fixed, whatever the count. With a count of 2 and a configured number of 7 the
   * note reads 2/7.
   */
  protected lineOf({ name, count, rewardData }: Compensate.RetrievalData): RewardLine {
    return {
      title: nameOfKind(name),
      note: `${count}/${configNumber(MOST_KEPT)}`,
      rewards: rewardData.map((reward) => ({ ...reward, isShowSymbol: true })),
      status: ClaimStatus.unreached,
      texts: [BUY_BACK],
      // Passes on the record's own name and count, not the displayed title.
      go: () => zqx.CodeBase.openDesignatedUI(RETRIEVAL_WAY, { name, count }),
    }
  }
}
