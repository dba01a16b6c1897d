import type { Handlers } from '../../game'
import type { Tables } from '../../tables'
import { about, item } from '../item/items'

/** Only the event's ground, for its page, until there is hunting. */
export const placeholder = true

const EVENT_TICKET = 1611101

export const tables: Tables = {
  configvalue: { 10261: { content: `0|0|${EVENT_TICKET}` } },
  item: {
    [EVENT_TICKET]: item(
      'PROP',
      4,
      'ticket-4',
      ['活动猎场券', 'Great hunt ticket', '이벤트 사냥권'],
      about('在活动猎场寻找下一只精灵。', 'Tracks down the next creature of the great hunt.'),
    ),
  },
}

export const messages: Handlers = {
  'Hunting.MsgHuntingListReq': (player) =>
    player.send('Hunting.MsgHuntingListRsp', {
      list: [
        { idx: 3, cardId: 0, cardList: [1071, 1081, 1121, 1091, 1101], rwdList: [], lucky: 0, result: false },
      ],
    }),
}
