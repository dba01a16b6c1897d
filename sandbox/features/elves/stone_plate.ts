import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import type { Commands } from '../gm/commands'

// The short way to the super-ancient form, which the guild's stone plate opens.

export const placeholder = true

const plateOf = state(() => ({ burrStatus: 0, burrLv: 0 }))

const tell = (player: Player) =>
  player.send('AlliBurrstone.MsgBurrstoneInfoRsp', { burrInfo: plateOf(player), stoneInfo: [] })

export const messages: Handlers = { 'AlliBurrstone.MsgBurrstoneInfoReq': tell }

export const commands: Commands = {
  stoneplate(player) {
    plateOf(player).burrStatus = 1
    tell(player)
  },
}
