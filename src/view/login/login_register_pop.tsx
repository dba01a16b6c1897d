import { EditBox } from '#engine'
import { Btn, Buttons, Field, Pop, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { logInByRealName } from './real_name'

export const layout = (
  <Pop
    width={576}
    title={['实名注册', 'Register', '가입']}
    close="backToLogin"
    gap={16}
    fields={{ switch: false }}
  >
    <Txt
      as="note"
      role="note"
      width={440}
      align="center"
      text={[
        '姓名和身份证号只用来确认年龄',
        'Your name and ID number are only used to check your age',
        '이름과 신분증 번호는 나이 확인에만 사용됩니다',
      ]}
    />
    <Field name="editName" placeholder={['姓名', 'Name', '이름']} />
    <Field name="editCard" placeholder={['身份证号', 'ID number', '신분증 번호']} />
    <Field name="editAccount" placeholder={['账号', 'Account', '계정']} />
    <Field name="editPassword" placeholder={['密码', 'Password', '비밀번호']} password />
    <Txt
      name="txtMissing"
      as="note"
      role="short"
      text={['请填写姓名和身份证号', 'Enter your name and ID number', '이름과 신분증 번호를 입력하세요']}
      hidden
    />
    <Buttons>
      <Btn text={['返回', 'Back', '뒤로']} width={206} click="backToLogin" />
      <Btn text={['注册', 'Register', '가입']} width={206} kind="gold" click="register" />
    </Buttons>
  </Pop>
)

/** Registers an account under the player's real name, and logs it in. */
export class login_register_pop extends view_base {
  register(): void {
    const typed = (name: string) => this.part(name, EditBox).string.trim()
    const form = {
      name: typed('editName'),
      cardid: typed('editCard'),
      account: typed('editAccount'),
      password: typed('editPassword'),
    }
    const complete = !!form.name && !!form.cardid
    this.shown('txtMissing', !complete)
    if (complete) logInByRealName(this, form)
  }

  backToLogin(): void {
    this.close()
    zqx.ViewMgr.showUI('login_account_pop')
  }
}
