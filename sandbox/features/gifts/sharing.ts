import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, rewards } from '../../rewards'
import { post } from '../mail/mail'

const LETTER = { title: 1041090, text: 1041091 }
const GIFT = rewards([1, 50], [2, 10_000])

export const i18n: Texts = {
  1041090: ['谢谢你！', 'Thank you!', '감사합니다!'],
  1041091: [
    '灯谷因你而更热闹。请收下这份心意。',
    'The valley is livelier for your help. Here’s a little something in return.',
    '덕분에 골짜기가 더 북적입니다. 작은 선물을 받아 주세요.',
  ],
}

const thankedFor = state(() => new Set<string>())

/** Each deed is rewarded once. */
function thank(player: Player, deed: string): { result: boolean } {
  const deeds = thankedFor(player)
  const result = !deeds.has(deed)
  deeds.add(deed)
  if (result) post(player, LETTER, amountsOf(GIFT))
  return { result }
}

export const messages: Handlers = {
  'System.MsgShareReq': (player) => player.send('System.MsgShareRsp', thank(player, 'share')),
  'System.MsgCareReq': (player) => player.send('System.MsgCareRsp', thank(player, 'follow')),
  'System.MsgLoadReq': (player) => player.send('System.MsgLoadRsp', thank(player, 'app')),
  /** The player has been told of the letter, which is there already. */
  'System.MsgGiveRwdStatusReq': () => {},
}
