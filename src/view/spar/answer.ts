import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

/** Who has invited the player to a spar. */
export const invitations = () => zqx.NewStore.getData('Duel').duelList ?? []

export const answerInvitation = (otherId: number, accepted: boolean) =>
  zqx.Net.request(Proto_MAP.Duel.MsgAcceptReq, { otherId, isAccept: accepted, isDuel: accepted })
