import { tellFeatures } from '../../feature'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { forgetPlayer, type Player } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { tellFriends } from '../friend/friends'
import { charge } from '../item/goods'
import { NAME_TAKEN } from '../login/texts'
import { reappear } from '../map/presence'
import { changeRole, isNameTaken, roleOf } from '../role/role'

declare module '../../feature' {
  interface Moments {
    /** The trainer is about to be deleted. */
    deleted(player: Player): void
  }
}

const PRICES = [0, 100, 200, 400]
const RENAMES = 20

export const tables: Tables = {
  configvalue: {
    10001: { content: String(RENAMES) },
    10002: { content: ['gold', ...PRICES].join('|') },
  },
}

/** What the trainer card and its windows say. */
export const i18n: Texts = {
  1001013: ['使用', 'Use', '사용'],
  1001016: ['解锁', 'Unlock', '해금'],
  1001022: ['已复制', 'Copied', '복사했습니다'],
  1001028: ['要切换到另一个账号吗？', 'Sign out and switch to another account?', '다른 계정으로 전환할까요?'],
  1001038: [
    '切换语言需要重新登录，确定吗？',
    'Changing the language will sign you out. Continue?',
    '언어를 바꾸려면 다시 로그인해야 합니다. 계속할까요?',
  ],
  1001041: ['输入新的名字', 'Your new name', '새 이름을 입력하세요'],
  1001042: ['剩余改名次数：', 'Renames left: ', '남은 변경 횟수: '],
  1001044: ['名字太长了', 'That name is too long', '이름이 너무 깁니다'],
  1001046: ['改名次数已用完', 'You have no renames left', '이름 변경 횟수를 모두 사용했습니다'],
  1001049: ['暂无', 'None', '없음'],
  1004012: ['确认注销', 'delete me', '삭제 확인'],
  1004019: ['输入的文字不对', 'The text doesn’t match', '입력한 문구가 일치하지 않습니다'],
}

const TAKEN = refusal(...NAME_TAKEN)

export const messages: Handlers = {
  'Role.MsgChangeNameReq'(player, { name }) {
    const { changecount } = roleOf(player)
    const price = PRICES[changecount] ?? PRICES.at(-1)!
    if (changecount >= RENAMES) return player.refuse()
    if (isNameTaken(player, name)) return player.refuse(TAKEN)
    if (!charge(player, rewards([DIAMONDS, price]))) return
    changeRole(player, { name, changecount: changecount + 1 })
    tellFriends(player)
    reappear(player)
  },
  'Role.MsgDelMyAccountReq'(player) {
    tellFeatures('deleted', player)
    forgetPlayer(player)
  },
}
