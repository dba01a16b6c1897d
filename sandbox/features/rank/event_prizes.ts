/*
 * Mails a player the prize for their place in each ranking whose event ends as the new day starts.
 * The place comes from the live ranking, the prize from the rows of the event's activity.
 */
import { dayStart } from '../../clock'
import { offered } from '../../feature'
import type { Texts } from '../../features'
import type { Player } from '../../player'
import { amountsOf } from '../../rewards'
import { windowOf } from '../activity/activities'
import { post } from '../mail/mail'
import { placeIn } from './ranks'

const LETTER = { title: 1510401, text: 1510402 }

export const i18n: Texts = {
  [LETTER.title]: ['活动排行奖励', 'Your ranking prize', '이벤트 랭킹 보상'],
  [LETTER.text]: [
    '活动结束了，你获得第${player0}名。这是你的奖励。',
    'The event is over, and you finished in place ${player0}. Here’s your prize.',
    '이벤트가 끝났습니다. ${player0}위 보상을 받으세요.',
  ],
}

/** When an event has ended, the ranked find their prizes in the mail. */
export function midnight(player: Player) {
  for (const [type, { pays }] of Object.entries(offered('rankings'))) {
    // Equality, not "later than", keeps the prize from being sent again on the following days.
    if (!pays || dayStart() !== windowOf(pays.event).end) continue
    const place = placeIn(Number(type), player)
    if (!place) continue
    // Place 1 takes the first row of its group: with `from` 3, place 2 reads row 3 + 2 - 1 = 4,
    // counted from 0.
    const row = offered('activities')[pays.event]!.rows[(pays.from ?? 0) + place - 1]
    // A place beyond the group finds no row, or one whose `cond` names another place, and gets no
    // letter.
    if (row?.cond.includes(place)) post(player, LETTER, amountsOf(row.reward), [String(place)])
  }
}
