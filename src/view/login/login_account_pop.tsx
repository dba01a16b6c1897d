import { EditBox } from '#engine'
import { settings } from '../../config'
import { Btn, Field, Pop, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { whenTextsAreThere } from './early_texts'
import { logInByRealName } from './real_name'

export const layout = (
  <Pop width={576} close={false} fields={{ switch: false }}>
    <Txt name="txtTips2" width={440} align="center" />
    <Field name="editAccount" placeholder={['账号', 'Account', '계정']} returned="didClickLoginBtn" />
    <column name="ndRealName" gap={12} hidden>
      <Field
        name="editPassword"
        placeholder={['密码', 'Password', '비밀번호']}
        password
        returned="didClickLoginBtn"
      />
      <Btn as="small" text={['注册', 'Register', '가입']} click="clickRegister" />
    </column>
    <Btn as="wide" kind="gold" label="txtLogin" click="didClickLoginBtn" />
    <Txt name="txtTips" as="note" role="note" width={440} align="center" />
  </Pop>
)

/** Asks for the account, and for a password where players register with their real names. */
export class login_account_pop extends view_base {
  private readonly editAccount = this.part('editAccount', EditBox)

  override initWidget(): void {
    whenTextsAreThere(this, () => {
      const { getErrTxt } = zqx.CodeBase
      this.write('txtTitle', getErrTxt(37010))
      this.write('txtTips2', getErrTxt(37003))
      this.write('txtLogin', getErrTxt(37001))
      this.write('txtTips', getErrTxt(37037))
    })
    this.shown('ndRealName', !!settings.OpenRealName)
    if (settings.OpenRealName) return
    const { savedAccount } = zqx.LoginMgr
    this.editAccount.string = String(savedAccount || zqx.CodeBase.getMathFloorArenaNum(0, 10_000))
    this.editAccount.isProposal = !savedAccount
  }

  didClickLoginBtn(): void {
    const account = this.editAccount.string.trim()
    if (settings.OpenRealName) {
      logInByRealName(this, { account, password: this.part('editPassword', EditBox).string })
    } else if (account) {
      zqx.LoginMgr.account = account
      this.close()
    } else tell(zqx.CodeBase.getErrTxt(37009))
  }

  clickRegister(): void {
    this.close()
    zqx.ViewMgr.showUI('login_register_pop')
  }
}
