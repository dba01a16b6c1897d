import type { Texts } from '../../features'

/** What the chat says by itself; every number in a text stands once. */
export const i18n: Texts = {
  1001176: [
    '欢迎来到灯谷！聊天请友善，也别把账号告诉别人。',
    'Welcome to Lantern Valley! Be kind, and keep your account to yourself.',
  ],
  1001178: ['请输入内容', 'Write something first'],
  1001181: ['15级后可以发言', 'You can chat from level 15 on'],
  1001495: ['VIP${str0}', 'VIP ${str0}'],
  1001519: ['说得太快了，歇一歇', 'Not so fast. Take a breath'],
}
