import { offered } from '../../feature'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'

/** What developers type into the console of the game, by its first word. */
export type Commands = Record<string, (player: Player, ...words: string[]) => void>

declare module '../../feature' {
  interface Offers {
    commands: Commands
  }
}

const UNKNOWN = refusal('没有这个命令：${str0}', 'There is no command ${str0}', '없는 명령어입니다: ${str0}')

export const messages: Handlers = {
  'System.MsgGmReq'(player, { gmcmd }) {
    const [name = '', ...words] = gmcmd.trim().split(/\s+/)
    const command = offered('commands')[name]
    if (command) command(player, ...words)
    else player.refuse(UNKNOWN, name)
  },
}
