import { afterEach, expect, test } from 'vitest'
import { heard, play, seconds, sees, tap, type } from '../play'
import { reader } from '../play/acts'

afterEach(() => {
  reader.language = 'en'
})

test.each([
  ['ko', '보내기', /\p{Script=Hangul}/u],
  ['zh', '发送', /\p{Script=Han}/u],
  ['en', 'Send', /^[ -~’]+$/],
] as const)('who plays in %s reads captions and chatter in it', async (language, send, letters) => {
  reader.language = language
  await play('veteran')
  await tap('ndAddchat')
  await type('chat_box', '12345')
  await tap(send)
  await sees('12345')
  await seconds(40)
  const lines = heard('Chat.MsgWorldChatUpdate')
    .flatMap(({ msgList }) => msgList.map(({ msg }) => msg))
    .filter(({ txtId, name }) => txtId === '0' && name !== 'Vera')
  expect(lines.length).toBeGreaterThan(2)
  for (const { str } of lines) expect(str[0]).toMatch(letters)
})
