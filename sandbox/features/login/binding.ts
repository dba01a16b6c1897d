import type { Texts } from '../../features'

/** Binding an account to an e-mail address. */
export const i18n: Texts = {
  1003979: ['请输入邮箱地址', 'Enter an e-mail address'],
  1003980: ['邮箱地址不正确', 'This is no valid e-mail address'],
  1003981: ['请输入两次密码', 'Enter the password twice'],
  1003982: ['两次输入的密码不一致', 'The passwords differ'],
  1003983: ['密码至少6位', 'A password has at least 6 characters'],
  1003985: ['绑定成功', 'Your account is bound'],
}
