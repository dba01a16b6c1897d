import { Label } from '#engine'
import { Txt } from '../../core/kit'
import { plain } from '../../mgrs/code_base/players_words'
import type { Chat } from '../../protocol'
import { zqx } from '../../zqx'
import { Speech, SpeechCell } from '../chat'

export const layout = (
  <column gap={6}>
    <Txt name="txtTime" as="note" role="note" />
    <Speech width={648} />
  </column>
)

/** A private message, as the conversation shows it. */
export interface Message extends Chat.MsgPMUpdate {
  read: boolean
  /** The time stands above it. */
  showTime?: boolean
}

/** A line of the conversation with a friend. */
export class friend_talk_unit extends SpeechCell {
  initData(_index: number, { msg }: { type: 1; msg: Message }): void {
    const time = this.part('txtTime', Label)
    time.node.active = !!msg.showTime
    time.string = zqx.CodeBase.getDateAndTime(msg.time)
    this.showSpeech(msg, plain(msg.msg))
  }
}
