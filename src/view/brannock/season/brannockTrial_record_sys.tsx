/*
 * Asks the server for the battle log when the view opens and fills the list when the reply comes.
 * Until then the view has no entries of its own to show.
 */
import { List, Pop } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { brannockTrial_record_pop_unit } from './brannockTrial_record_pop_unit'

export const layout = (
  <Pop width={688} title={['对战记录', 'Battle records', '전투 기록']}>
    <List
      name="records"
      cell="brannockTrial_record_pop_unit"
      width={620}
      height={820}
      gap={8}
      empty={['还没有对战记录', 'You haven’t fought a match yet', '아직 전투 기록이 없습니다']}
      ending={['下一场对决在等着你', 'Your next match is waiting', '다음 대결이 기다리고 있어요']}
      emptyIcon="icon-battle"
    />
  </Pop>
)

/** The player's trial battles, the newest first. */
export class brannockTrial_record_sys extends view_base {
  override initWidget(): void {
    this.addStateLister(({ logList }) => {
      // Sorting by falling time puts an entry of time 200 above one of 100; toSorted works on a
      // copy, so the message's own list keeps its order.
      this.list('records', brannockTrial_record_pop_unit).showItem(
        logList.toSorted((a, b) => b.time - a.time),
      )
    }, 'MsgBrannocksLogRsp')
    // Sent after the listener is in place, so the reply can't be missed.
    zqx.Net.request(Proto_MAP.Brannocks.MsgBrannocksLogReq)
  }
}
