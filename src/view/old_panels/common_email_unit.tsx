/*
 * Shows one mail with its title, date and text, then either its attachments or a signature. A mail
 * with attachments can offer to be collected and one without to be marked as read, never both.
 * read and collect only send a request for the mail that initData kept; they don't change the row,
 * which gets its new look when initData runs again.
 */
import { withoutLinks } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Btn, type Caption, painted, Rewards, Rich, Txt } from '../../core/kit'
import { lang } from '../../global'
import { oneLine } from '../../mgrs/code_base/players_words'
import { tell, text } from '../../mgrs/code_base/say'
import { type Mail, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'

const INNER = 632

export const layout = (
  <column
    width={688}
    gap={8}
    align="start"
    padding={{ left: 28, right: 28, top: 18, bottom: 24 }}
    use={painted('row')}
  >
    <node width={INNER} height={72}>
      <Txt name="txtTitle" as="rowTitle" left={0} right={184} top={0} height={38} overflow="shrink" />
      <Txt name="txtDate" as="note" role="note" left={0} top={42} />
      <Btn name="btnRead" text={['标为已读', 'Mark read', '읽음 표시']} as="small" right={-8} click="read" />
      <Btn name="btnCollect" text={['领取', 'Collect', '받기']} as="small" right={-8} click="collect" />
    </node>
    <Rich name="rtText" as="chat" lineHeight={30} maxWidth={INNER} />
    <Rewards name="attachments" named exact most={INNER} />
    <Txt name="txtSender" text={['—— 系统', '— The game team', '— 운영팀']} as="note" role="note" />
  </column>
)

/** The answer to a riddle; the mail names the riddle's row. */
const RIDDLE = 1002155
const BAG_FULL: Caption = 1001518
/** Its second value: how many entries the items' bag holds. */
const BAG_SIZE = 10032
const ITEM_BAG = 2
const WAITING = 1

/**
 * Asked before a text is fetched, so that a mail whose id has no row shows lang.NotHave instead.
 */
const hasText = (id: number) => !!Config('i18n')?.[id]

/** A mail of the older panel, with its text and what came with it. */
export class common_email_unit extends BaseComponent {
  private readonly collecting = new Pending(this)
  private mail!: Mail.MailData

  initData(_index: number, mail: Mail.MailData): void {
    const { attach, status, state, time } = mail
    const parcel = attach.length > 0
    this.mail = mail
    this.write('txtTitle', oneLine(titleOf(mail)))
    this.write('txtDate', zqx.CodeBase.getDateByTimeString(time))
    this.write('rtText', bodyOf(mail))
    this.shown('txtSender', !parcel)
    this.shown('attachments', parcel)
    this.part('attachments', Rewards).show(attach)
    this.shown('btnRead', !parcel && status === 0)
    this.shown('btnCollect', parcel && state === WAITING)
  }

  read(): void {
    zqx.Net.request(Proto_MAP.Mail.MsgMailDataReq, { mailId: this.mail.mailId })
  }

  collect(): void {
    const { attach, mailId } = this.mail
    // An attachment without a row in `item` counts as equipment. A single one of another type
    // makes this false, and the bag's size is then not looked at.
    const onlyGear = attach.every(({ id }) => (Config('item')?.[id]?.type ?? 'EQUIPMENT') === 'EQUIPMENT')
    const held = zqx.DataMgr.getDataInst('Bag').getItemList(ITEM_BAG).length
    // With a limit of 200, 199 entries held let the request go out, and 200 give the message
    // without one. If the constant has no second value the limit is infinite, so the bag never
    // counts as full.
    if (onlyGear && held >= (configNumbers(BAG_SIZE)[1] ?? Number.POSITIVE_INFINITY)) tell(BAG_FULL)
    else this.collecting.ask(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId })
  }
}

function titleOf({ titleId, titleStr }: Mail.MailData): string {
  // A mail without a title id carries its title itself; otherwise `titleStr` is only an argument
  // for the text from the table.
  if (!titleId) return titleStr
  return hasText(titleId) ? text(titleId, titleStr) : lang.NotHave
}

function bodyOf({ txtId, str }: Mail.MailData): string {
  // Both are called apart from zqx.CodeBase, which works only as long as neither needs it as
  // `this`.
  const { getConfigRealStr, getMailTxt } = zqx.CodeBase
  // Without an id the first entry of `str` is the whole text. It doesn't come from the game's own
  // tables, so it goes through withoutLinks.
  if (!txtId) return withoutLinks(str[0] ?? '')
  if (!hasText(txtId)) return lang.NotHave
  if (txtId !== RIDDLE) return getMailTxt(text(txtId), str)
  // Here `str` holds no words but a row's number: "12" puts the question of row 12 into the text.
  return text(RIDDLE, getConfigRealStr(Config('partyguess')?.[Number(str[0])], 'question'))
}
