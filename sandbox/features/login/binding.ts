import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { refusal } from '../../refusals'
import type { Tables } from '../../tables'
import { prizes } from '../activity/prizes'
import { reward } from '../item/goods'
import { changeRole, roleOf, trainers } from '../role/role'

const GIFT = prizes({ diamonds: 200, purpleStandIn: 1, coins: 50_000 })

export const tables: Tables = { collectionReward: { 2: { reward: GIFT } } }

const BOUND = refusal('账号已经绑定过了', 'This account is already linked', '이미 연동된 계정입니다')
const TAKEN = refusal('这个邮箱已被使用', 'That address is already in use', '이미 사용 중인 이메일입니다')

export const messages: Handlers = {
  // Nobody logs in by address here, so the password is not kept.
  'System.MsgBindMailReq'(player, { accountName: bindname }) {
    if (roleOf(player).bindname) return player.refuse(BOUND)
    if (trainers().some((other) => roleOf(other).bindname === bindname)) return player.refuse(TAKEN)
    changeRole(player, { bindname })
    reward(player, GIFT)
    player.send('System.MsgBindMailRsp', { result: true })
  },
}

/** Binding an account to an e-mail address. */
export const i18n: Texts = {
  1003979: ['请输入邮箱地址', 'Enter your email address', '이메일 주소를 입력하세요'],
  1003980: ['邮箱地址不正确', 'That isn’t a valid email address', '이메일 주소가 올바르지 않습니다'],
  1003981: ['请输入两次密码', 'Enter the password twice', '비밀번호를 두 번 입력하세요'],
  1003982: ['两次输入的密码不一致', 'The passwords don’t match', '비밀번호가 일치하지 않습니다'],
  1003983: ['密码至少6位', 'Passwords need at least 6 characters', '비밀번호는 6자 이상이어야 합니다'],
  1003985: ['绑定成功', 'Account linked', '계정을 연동했습니다'],
}
