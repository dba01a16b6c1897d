import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { state } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf } from '../../rewards'
import { prizes } from '../activity/prizes'
import { post } from '../mail/mail'

/** The README names it. */
const CODE = 'LANTERN'
const GIFT = prizes({ diamonds: 200, chest: 2 })
const LETTER = { title: 1710601, text: 1710602 }

export const i18n: Texts = {
  1001030: ['请输入兑换码', 'Type your code', '쿠폰 코드를 입력하세요'],
  1001031: ['兑换码不能为空', 'Type a code first', '먼저 쿠폰 코드를 입력하세요'],
  [LETTER.title]: ['兑换码礼物', 'Your gift', '쿠폰 선물'],
  [LETTER.text]: [
    '这是兑换码的礼物，祝旅途愉快！',
    'Here’s the gift for your code. Enjoy the road!',
    '쿠폰 선물이 도착했어요. 즐거운 여행 되세요!',
  ],
}

const UNKNOWN = refusal('兑换码无效', 'That code isn’t valid', '유효하지 않은 쿠폰입니다')
const USED = refusal('你已经用过这个兑换码了', 'You’ve already used this code', '이미 사용한 쿠폰입니다')

const codeOf = state(() => ({ used: false }))

export const messages: Handlers = {
  'Gift.MsgCDKReq'(player, { key }) {
    if (key.toUpperCase() !== CODE) return player.refuse(UNKNOWN)
    if (codeOf(player).used) return player.refuse(USED)
    codeOf(player).used = true
    post(player, LETTER, amountsOf(GIFT))
    player.send('Gift.MsgCDKRsp', {})
  },
}
