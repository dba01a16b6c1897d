import type { Texts } from '../../features'

/** Binding an account to an e-mail address. */
export const i18n: Texts = {
  1003979: ['请输入邮箱地址', 'Enter your email address', '이메일 주소를 입력하세요'],
  1003980: ['邮箱地址不正确', 'That isn’t a valid email address', '이메일 주소가 올바르지 않습니다'],
  1003981: ['请输入两次密码', 'Enter the password twice', '비밀번호를 두 번 입력하세요'],
  1003982: ['两次输入的密码不一致', 'The passwords don’t match', '비밀번호가 일치하지 않습니다'],
  1003983: ['密码至少6位', 'Passwords need at least 6 characters', '비밀번호는 6자 이상이어야 합니다'],
  1003985: ['绑定成功', 'Account linked', '계정을 연동했습니다'],
}
