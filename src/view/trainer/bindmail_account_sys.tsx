import { EditBox } from '#engine'
import { Pending } from '../../core/component/pending'
import { Whirls } from '../../core/component/whirls'
import { Btn, Field, Pop, Txt } from '../../core/kit'
import { lang } from '../../global'
import { md5 } from '../../lib/md5'
import { refuse, tell } from '../../mgrs/code_base/say'
import { askNavigation } from '../../mgrs/login_mgr/navigation'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const BOX = { width: 496, maxLength: 100 }

export const layout = (
  <Pop width={576} title={['绑定账号', 'Link account', '계정 연동']} gap={20}>
    <Txt
      text={[
        '以后可以用这个邮箱和密码登录。',
        'You’ll sign in with this email and password.',
        '이 이메일과 비밀번호로 로그인합니다.',
      ]}
      width={496}
      align="center"
    />
    <Field
      name="editMail"
      {...BOX}
      tabIndex={1}
      keyboard="email"
      placeholder={['邮箱地址', 'Email address', '이메일 주소']}
    />
    <Field
      name="editPassword"
      {...BOX}
      tabIndex={2}
      password
      placeholder={['密码（至少6位）', 'Password (6 or more characters)', '비밀번호 (6자 이상)']}
    />
    <Field
      name="editPasswordAgain"
      {...BOX}
      tabIndex={3}
      password
      placeholder={['再次输入密码', 'Repeat the password', '비밀번호 확인']}
    />
    <Btn name="btnSure" text={['绑定', 'Link', '연동']} kind="gold" click="didClickSureBtn" />
  </Pop>
)

/** Of the address, and of the password. */
const SHORTEST = 6

const NO_ADDRESS = 1003979
const BAD_ADDRESS = 1003980
const NO_PASSWORD = 1003981
const UNEQUAL = 1003982
const TOO_SHORT = 1003983
const UNPROTECTED = [
  '连接未加密，无法发送密码',
  'This connection isn’t secure, so your password wasn’t sent',
  '보안 연결이 아니어서 비밀번호를 보내지 않았습니다',
] as const
const FAILED = ['账号绑定失败', 'Your account couldn’t be linked', '계정을 연동하지 못했습니다'] as const

function faultOf(password: string, again: string): number | undefined {
  if (!password || !again) return NO_PASSWORD
  if (password !== again) return UNEQUAL
  return password.length < SHORTEST ? TOO_SHORT : undefined
}

/** Binds the account to an e-mail address and a password. */
export class bindmail_account_sys extends view_base {
  private readonly binding = new Pending(this)
  private checking = false

  override initWidget(): void {
    this.addStateLister(({ result }) => (result ? this.close() : refuse(FAILED)), 'MsgBindMailRsp')
  }

  private typed(box: string): string {
    return this.part(box, EditBox).string
  }

  didClickSureBtn(): void {
    if (this.checking || this.binding.holdsBack()) return
    const email = this.typed('editMail')
    if (email.length < SHORTEST) return tell(email ? BAD_ADDRESS : NO_ADDRESS)
    this.checking = true
    const endWhirl = new Whirls(this).awaitTapped()
    const ended = (next: () => void) => {
      this.checking = false
      endWhirl()
      if (this.isValid) next()
    }
    askNavigation<{ result: boolean }>(
      'Game',
      'checkEmail',
      { email },
      {
        succ: ({ result }) => ended(() => this.checked(email, result)),
        fail: () => ended(() => refuse(lang.TxtNetErrorTips)),
      },
    )
  }

  private checked(accountName: string, valid = false): void {
    const password = this.typed('editPassword')
    const fault = valid ? faultOf(password, this.typed('editPasswordAgain')) : BAD_ADDRESS
    if (fault) tell(fault)
    else if (!zqx.Net.linked) tell(lang.TxtNetErrorTips)
    else if (!zqx.Net.confidential) tell(UNPROTECTED)
    else this.bind(accountName, password)
  }

  /** Without `back` the request is not kept, so it can't go out again over a connection that nobody has checked. */
  private bind(accountName: string, password: string): void {
    const { back: _, ...once } = Proto_MAP.System.MsgBindMailReq
    this.binding.ask(once, { accountName, password: md5(password) })
  }
}
