import type { Handlers } from '../../game'

export const messages: Handlers = {
  // The client enters its first scene only when it knows the gym that comes next.
  'Budokan.MsgEnterBudokanReq': (player) =>
    player.send('Budokan.MsgEnterBudokanRsp', { allCount: 0, budokanId: 1, status: false }),
}
