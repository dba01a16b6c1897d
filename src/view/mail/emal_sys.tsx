import { Btn, BtnFace, Footer, FullView, List, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { type Mail, Proto_MAP } from '../../protocol'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { lacksRoom } from './bag_room'
import { emal_unit } from './emal_unit'

const FOOTER = 138

export const layout = (
  <FullView
    title={['邮件', 'Mail', '우편']}
    beside={
      <Footer>
        <row left={32} centerY={-8} gap={12}>
          <sprite frame="skin/icon-mail" width={56} height={56} />
          <Txt name="txtCount" as="number" dark />
        </row>
        <Btn
          name="btnCollect"
          text={['全部领取', 'Collect all', '모두 받기']}
          as="wide"
          kind="gold"
          click="collectAll"
          right={24}
          centerY={-8}
        />
      </Footer>
    }
  >
    <List
      name="mails"
      cell="emal_unit"
      empty={['没有邮件', 'No mail', '우편이 없습니다']}
      emptyIcon="icon-mail"
      ending={['没有更多邮件了', 'That’s all your mail', '우편은 여기까지예요']}
      left={0}
      right={0}
      top={0}
      bottom={FOOTER}
    />
  </FullView>
)

const MAILBOX_SIZE = 10037
const COLLECTED = 2

/** Lists the trainer's mail. */
export class emal_sys extends view_base {
  override initWidget(): void {
    this.follow(this.showMails)
  }

  private showMails(): void {
    const mails = storedMails().toSorted((a, b) => isRead(a) - isRead(b) || b.time - a.time || a.id - b.id)
    this.write('txtCount', `${mails.length}/${configList(MAILBOX_SIZE)[0]}`)
    this.part('btnCollect', BtnFace).show(mails.length ? 'gold' : 'grey')
    this.list('mails', emal_unit).showItem(mails)
  }

  collectAll(): void {
    const mails = storedMails()
    if (!mails.length) return
    const waiting = mails.flatMap(({ attach, state }) => (state === COLLECTED ? [] : (attach ?? [])))
    const refusal = lacksRoom(waiting, true)
    if (refusal) refuse(refusal)
    else zqx.Net.request(Proto_MAP.Mail.MsgGetAllRwdReq)
  }
}

const storedMails = () => zqx.NewStore.getData('mailInfo').list ?? []
const isRead = ({ status }: Mail.MailData) => Number(status !== 0)
