/*
 * Shows one chat entry: the sender's name and grade, the text with its links, and a button if the
 * entry is a shared one. The name and the button both ask for the sender's details, through the id
 * that initData keeps.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RichTextEvents } from '../../core/component/rich_text_events'
import { LinkBtn, painted, pressable, Rich, Txt } from '../../core/kit'
import { oneLine } from '../../mgrs/code_base/players_words'
import type { ChatEntry } from '../../newReducers/chat_datas'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { textOf } from '../chat'

export const layout = (
  <column
    width={648}
    gap={4}
    align="start"
    padding={{ left: 24, right: 24, top: 16, bottom: 22 }}
    use={painted('row')}
  >
    <Txt name="txtName" as="label" use={pressable('showSender')} />
    <Rich name="rtText" as="chat" lineHeight={30} maxWidth={600} />
    <LinkBtn name="btnShare" text={['查看', 'Take a look', '보기']} click="showSender" hidden />
  </column>
)

const SHARING = 11
const PLAIN_COLOR = 8

/** A line of the older panel's chat. */
export class common_chat_unit extends BaseComponent {
  private roleId = 0

  initData(_index: number, entry: ChatEntry): void {
    const { roleId = 0, name, lv = 0, spList } = entry.msg
    // If the table has no row for the level, the name goes without brackets and takes PLAIN_COLOR.
    const grade = Config('cardlevel')?.[lv]
    const shares = entry.channel === SHARING
    this.roleId = roleId
    this.shown('txtName', !!name)
    this.write(
      'txtName',
      `${oneLine(name ?? '')}${grade ? ` [${zqx.CodeBase.getConfigRealStr(grade, 'name')}]` : ''}:`,
    )
    zqx.CodeBase.getColorCfg(this.part('txtName', Label), grade?.color ?? PLAIN_COLOR)
    this.write('rtText', textOf(entry))
    this.shown('btnShare', shares)
    const links = this.part('rtText', RichTextEvents)
    // Both ids are set on every fill, as 0 when the entry has none, so that a line filled again
    // doesn't keep those of an earlier entry.
    links.setTxtRoleId(roleId)
    links.setTxtSpeId(spList?.[0]?.key ?? 0)
  }

  showSender(): void {
    // 0 marks an entry without a sender's id, and a tap on it asks for nothing.
    if (this.roleId) zqx.CodeBase.reqRoleInfo(this.roleId)
  }
}
