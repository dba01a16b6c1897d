/*
 * Supplies the chat's table rows and fixed messages. `tables` gives 24 faces, each row carrying
 * its own position, and two stop words, one English and one Chinese. `i18n` maps a text id to one
 * message in Chinese, English and Korean, in that order.
 */
import type { Texts } from '../../features'
import { rows } from '../../rewards'
import type { Tables } from '../../tables'

export const tables: Tables = {
  faces: rows(24, (position) => ({ position })),
  stopword: { 1: { word: 'darn' }, 2: { word: '笨蛋' } },
}

/** What the chat says by itself; every number in a text stands once. */
export const i18n: Texts = {
  1001176: [
    '欢迎来到灯谷！聊天请友善，也别把账号告诉别人。',
    'Welcome to Lantern Valley! Be kind, and never share your account details.',
    '등불 골짜기에 오신 것을 환영합니다! 고운 말을 쓰고 계정 정보는 알려 주지 마세요.',
  ],
  1001178: ['请输入内容', 'Type something first', '내용을 입력하세요'],
  1001181: ['15级后可以发言', 'Chat unlocks at level 15', '15레벨부터 채팅할 수 있습니다'],
  1001495: ['VIP${str0}', 'VIP ${str0}', 'VIP ${str0}'],
  1001519: ['说得太快了，歇一歇', 'Not so fast. Take a breath', '너무 빠릅니다. 잠시 쉬어 가세요'],
}
