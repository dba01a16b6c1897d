import { List } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { guild_journal_view_item_unit } from './guild_journal_view_item_unit'
import { HallPage, Page } from './hall_page'

export const layout = (
  <Page>
    <List
      name="journal"
      cell="guild_journal_view_item_unit"
      gap={8}
      cover
      empty={['日志还是空的', 'Nothing has happened yet', '아직 기록이 없습니다']}
      emptyIcon="icon-quest"
      ending={['故事才刚刚开始', 'The story has only begun', '이야기는 이제 시작이에요']}
    />
  </Page>
)

/** What has happened in the guild. */
export class guild_journal_view_unit extends HallPage {
  override initWidget(): void {
    this.addStateLister(({ list }) => {
      this.list('journal', guild_journal_view_item_unit).showItem(list, 0)
    }, 'MsgAlliLogRsp')
  }

  open(): void {
    zqx.Net.request(Proto_MAP.Alliance.MsgAlliLogReq)
  }
}
