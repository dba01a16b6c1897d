import type { Texts } from '../../features'
import type { Player } from '../../player'
import { amountsOf, COINS, DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { post } from '../mail/mail'
import { placeIn, type Rankings } from '../rank/ranks'
import { STAR_SAND, stagesOf } from './stages'

const STAGES = 11
const LETTER = { title: 711301, text: 711302 }

/** The last place of each band. */
const BANDS = [1, 2, 3, 10, 20, 50, 100].map((last, i, all) => {
  const worth = all.length - i
  return {
    rank: [(all[i - 1] ?? 0) + 1, last] satisfies [number, number],
    reward: rewards([DIAMONDS, 50 * worth], [COINS, 5000 * worth], [STAR_SAND, 2 * worth]),
  }
})

export const tables: Tables = { mainpassreward: Object.fromEntries(BANDS.map((band, i) => [i + 1, band])) }

export const i18n: Texts = {
  711301: ['关卡排行奖励', 'Stage ranking reward', '스테이지 랭킹 보상'],
  711302: [
    '你在昨天的关卡排行中名列第${player0}名，请收下奖励。',
    'You finished yesterday at rank ${player0} on the road of stages. Here’s your reward.',
    '어제 스테이지 랭킹에서 ${player0}위를 차지했습니다. 보상을 받아 주세요.',
  ],
}

export const rankings: Rankings = {
  [STAGES]: { merit: (player) => [stagesOf(player)], stranger: ({ lv }) => [Math.floor(lv * 1.4)] },
}

export function midnight(player: Player) {
  const place = placeIn(STAGES, player)
  const band = BANDS.find(({ rank: [first, last] }) => first <= place && place <= last)
  if (band) post(player, LETTER, amountsOf(band.reward), [`${place}`])
}
