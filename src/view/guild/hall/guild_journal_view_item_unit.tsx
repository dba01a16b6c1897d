import { BaseComponent } from '../../../core/component/base_component'
import { Panel, Rich, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { Chat } from '../../../protocol'
import { zqx } from '../../../zqx'
import { PAGE } from './hall_page'

export const layout = (
  <Panel is="row" width={PAGE.width} align="start" padding={{ left: 22, top: 14, bottom: 18 }}>
    <Txt name="txtTime" as="note" role="note" />
    <Rich name="txtEntry" width={PAGE.width - 44} />
  </Panel>
)

/** An entry of the guild's journal. */
export class guild_journal_view_item_unit extends BaseComponent {
  initData(_index: number, entry: Chat.MsgAMSystemUpdate): void {
    this.write('txtTime', zqx.CodeBase.getDateAndTime(entry.time, true))
    this.write('txtEntry', zqx.CodeBase.splitChatData(entry, text(entry.txtId)))
  }
}
