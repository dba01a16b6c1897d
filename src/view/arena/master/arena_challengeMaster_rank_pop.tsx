import { List, Pop } from '../../../core/kit'
import type { ZuvoArena } from '../../../protocol'
import { view_base } from '../../view_base'
import { arena_challengeMaster_rank_pop_unit } from './arena_challengeMaster_rank_pop_unit'
import { SERIES } from './series'

export const layout = (
  <Pop title={['我的名次', 'My ranks', '내 순위']}>
    <List
      name="ranks"
      cell="arena_challengeMaster_rank_pop_unit"
      columns={2}
      gap={8}
      width={552}
      height={820}
    />
  </Pop>
)

/** The player's places in all series. */
export class arena_challengeMaster_rank_pop extends view_base {
  private ranks: readonly number[] = []

  override initData({ rank }: ZuvoArena.MsgGetRankMasterRsp): void {
    this.ranks = rank.slice(0, SERIES)
  }

  override initWidget(): void {
    this.list('ranks', arena_challengeMaster_rank_pop_unit).showItem(this.ranks.map((rank) => ({ rank })))
  }
}
