import { RichTextEvents } from '../../core/component/rich_text_events'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Rich, Strip } from '../../core/kit'
import type { ChatEntry } from '../../newReducers/chat_datas'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'
import { Speaker, speakerOf, textOf } from './chat_text'
import { Speech, SpeechCell } from './speech'

const WIDTH = 568

export const layout = (
  <column width={WIDTH}>
    <Speech width={WIDTH} />
    <Strip name="ndShowSys" is="pill" gap={10} padding={{ left: 16, right: 24, top: 9, bottom: 11 }}>
      <sprite
        name="spShowTypeChatBg"
        width={36}
        height={36}
        use={looks('skin/icon-event', 'skin/icon-guild')}
      />
      <Rich name="txtSys" as="chat" dark lineHeight={30} maxWidth={440} />
    </Strip>
  </column>
)

/** What the list hands to a cell. */
export interface ChatCell {
  type: 0
  msg: ChatEntry
}

/** A line of the chat: what somebody says, or a notice. */
export class main_chat_talk_unit extends SpeechCell {
  initData(_index: number, { msg: entry }: ChatCell): void {
    const { msg, isAm } = entry
    const speaker = speakerOf(entry)
    const talks = isAm || speaker === Speaker.world
    this.shown('ndShowPlayer', !!talks)
    this.shown('ndShowSys', !talks)
    if (talks) return this.showSpeech({ vipLv: 0, ...msg }, textOf(entry))
    this.part('spShowTypeChatBg', SpriteList).index = speaker
    this.part('txtSys', RichTextEvents).setTxtRoleId(msg.roleId ?? 0)
    this.write('txtSys', onDark(zqx.CodeBase.setTxtOutLine(textOf(entry))))
  }
}
