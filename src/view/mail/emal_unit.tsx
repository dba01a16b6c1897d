import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Piece, painted, pressable, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type Mail, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { mailTitle } from './mail_title'

const TEXT_LEFT = 116

export const layout = (
  <node
    name="ndRow"
    width={688}
    height={128}
    use={[painted('row'), looks('skin/row-on', 'skin/row'), pressable('open')]}
  >
    <sprite name="spIcon" frame="skin/icon-mail" left={20} centerY={2} width={76} height={76} />
    <Piece name="ndUnread" is="dot" left={78} top={18} />
    <Txt name="txtTitle" as="rowTitle" left={TEXT_LEFT} right={116} top={18} height={40} overflow="shrink" />
    <Txt name="txtStatus" as="label" role="note" right={28} top={20} />
    <Txt name="txtDate" as="note" role="note" left={TEXT_LEFT} bottom={24} />
    <Txt name="txtLeft" as="note" role="note" right={28} bottom={24} />
  </node>
)

const UNREAD = 1001508
const READ = 1001509
const TITLE = 1001506
const DAYS_LEFT = 1001515

const DAY = 86400
const DAYS_KEPT = 30
const SEEN_OPACITY = 150

/** One mail of the list; a tap opens it. */
export class emal_unit extends BaseComponent {
  readonly wide = true
  private mail: Mail.MailData | undefined

  initData(_index: number, mail: Mail.MailData): void {
    this.mail = mail
    const unread = mail.status === 0
    this.part('ndRow', SpriteList).index = !unread
    this.part('spIcon').opacity = unread ? 255 : SEEN_OPACITY
    this.shown('ndUnread', unread)
    this.write('txtStatus', text(unread ? UNREAD : READ))
    this.write('txtTitle', text(TITLE) + mailTitle(mail))
    this.write('txtDate', zqx.CodeBase.getDateAndTime(mail.time))
    const left = mail.time + DAYS_KEPT * DAY - zqx.CodeBase.getServTime()
    const days = Math.min(DAYS_KEPT, Math.ceil(left / DAY))
    this.write('txtLeft', left > 0 ? text(DAYS_LEFT, days) : '')
  }

  open(): void {
    const { MsgGetAttachmentReq, MsgMailDataReq } = Proto_MAP.Mail
    if (!this.mail || zqx.Net.requests.awaits(MsgGetAttachmentReq)) return
    zqx.Net.request(MsgMailDataReq, { mailId: this.mail.mailId })
    zqx.ViewMgr.showUI('emal_get_sys', null, 0, { emalUnitInfo: this.mail })
  }
}
