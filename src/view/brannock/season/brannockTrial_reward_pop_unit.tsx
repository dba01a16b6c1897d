/*
 * Turns one row of the season reward table into a ranking row without a face, showing the band of
 * places and what it earns.
 */
import { BaseComponent } from '../../../core/component/base_component'
import { RankRow, worded } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { SeasonRewardRow } from '../../../tables/rows/brannockreward'

export const layout = (
  <node width={620} height={104}>
    <RankRow name="row" left={0} right={0} />
  </node>
)

const TOOK_PART = 1003011
const MEDALS = 3

/** What a band of places earns. */
export class brannockTrial_reward_pop_unit extends BaseComponent {
  initData(index: number, { id, rank, reward }: SeasonRewardRow): void {
    // Ids 1 to 3 are passed on as places, later ones are not. A rank of 0 gets a text of its own,
    // while 4-10 reads Rank 4-10.
    this.part('row', RankRow).initData(index, {
      place: id <= MEDALS ? id : undefined,
      faceless: true,
      name: Number(rank) === 0 ? text(TOOK_PART) : worded(['第${str0}名', 'Rank ${str0}', '${str0}위'], rank),
      rewards: reward,
      exact: true,
    })
  }
}
