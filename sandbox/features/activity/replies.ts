import type { Messages } from '../../../src/protocol'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { rows } from '../../rewards'
import type { Tables } from '../../tables'

type Name = keyof Messages

/** Events without a feature yet whose state comes under another name than the request's: it is empty. */
const REPLIES: Partial<Record<Name, Name>> = {
  'Activity.MsgCrossWheelInfoReq': 'Activity.MsgCrossWheelUpdate',
  'Activity.MsgGetActYXCrazeBoxReq': 'Activity.MsgActYXCrazeBoxInfoRsp',
  'Activity.MsgGetFortuneCatMainDataReq': 'Activity.MsgGetFortuneCatMainDataRsq',
  'Activity.MsgActGroupBuyingSuperReq': 'Activity.MsgActGroupBuyingSuperDataRsp',
}

export const messages: Handlers = Object.fromEntries(
  Object.entries(REPLIES).map(([request, reply]) => [
    request,
    (player: Player) => player.send(reply, {} as never),
  ]),
)

export const tables: Tables = { tovanixpark: rows(5, () => ({})) }

export const placeholder = true
