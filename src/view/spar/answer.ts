import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

export const answerInvitation = (otherId: number, accepted: boolean) =>
  zqx.Net.request(Proto_MAP.Duel.MsgAcceptReq, { otherId, isAccept: accepted, isDuel: accepted })
