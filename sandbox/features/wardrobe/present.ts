import type { Texts } from '../../features'
import type { Player } from '../../player'
import { post } from '../mail/mail'
import { COURIER } from './outfits'
import { TITLE_ITEM } from './titles'

const LETTER = { title: 1110201, text: 1110202 }

export const i18n: Texts = {
  [LETTER.title]: ['送给老朋友', 'For an old friend', '오랜 친구에게'],
  [LETTER.text]: [
    '没有人收到的信比你更多了。请收下这套制服和称号，你已经是我们的一员。 —— 灯谷邮局',
    'Nobody gets more letters than you. Please accept this outfit and title: you’re one of us now. Yours, the Valley Post Office',
    '당신만큼 편지를 많이 받는 분은 없답니다. 이 제복과 칭호를 받아 주세요. 등불 골짜기 우체국 드림',
  ],
}

export const veteran = (player: Player) =>
  post(
    player,
    LETTER,
    [COURIER, TITLE_ITEM].map((id) => ({ id, count: 1 })),
  )
