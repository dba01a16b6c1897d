import { withoutLinks } from '#engine'
import { Btn, BtnFace, type Caption, LongText, Panel, Pop, Rewards } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { type Mail, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { isCreature, lacksRoom } from './bag_room'
import { mailTitle } from './mail_title'

export const layout = (
  <Pop width={688}>
    <LongText name="rtText" width={608} most={460} />
    <Panel is="inset" name="ndAttachments" width={608} padding={20} hidden>
      <Rewards name="attachments" columns={5} most={220} />
    </Panel>
    <Btn name="btnCollect" text={['领取', 'Collect', '받기']} kind="gold" click="collect" />
  </Pop>
)

/** State of a mail whose gifts were taken. */
const COLLECTED = 2

/** On the button of a mail without gifts. */
const GOT_IT: Caption = ['知道了', 'Got it', '확인']

/** A mail, and what came with it. */
export class emal_get_sys extends view_base {
  private mail: Mail.MailData | undefined

  override initData({ emalUnitInfo }: { emalUnitInfo?: Mail.MailData } = {}): void {
    this.mail = emalUnitInfo
  }

  override initWidget(): void {
    const { mail } = this
    if (!mail) return
    this.write('txtTitle', mailTitle(mail))
    this.write('rtText', textOf(mail))
    this.shown('ndAttachments', this.attachments.length > 0)
    this.part('attachments', Rewards).show(this.attachments)
    if (!this.attachments.length) this.part('btnCollect', BtnFace).show('blue', GOT_IT)
  }

  /** Those that still wait. */
  private get attachments() {
    const { state, attach = [] } = this.mail ?? {}
    return state === COLLECTED ? [] : attach
  }

  collect(): void {
    const { mail, attachments } = this
    if (!mail || (mail.state === COLLECTED && mail.attach.length)) return this.close()
    const refusal = attachments.length && lacksRoom(attachments, attachments.some(isCreature))
    if (refusal) return refuse(refusal)
    zqx.Net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: mail.mailId })
    this.close()
  }
}

function textOf({ txtId, str = [] }: Mail.MailData): string {
  return txtId ? zqx.CodeBase.getMailTxt(text(txtId), str) : withoutLinks(str[0] ?? '')
}
