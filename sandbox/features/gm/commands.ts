import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { tables } from '../../tables'
import { addCreature } from '../elves/roster'
import { give } from '../item/bag'
import { changeRole } from '../role/role'

/** What developers type into the console of the game. */
const COMMANDS: Record<string, (player: Player, ...words: string[]) => void> = {
  setrolelv: (player, lv) => changeRole(player, { lv: Number(lv) }),
  roledata: (player, field, value) => changeRole(player, { [String(field)]: Number(value) }),
  additem: (player, id, count = '1') => give(player, Number(id), Number(count)),
  addcard(player, id) {
    for (const species of Number(id) ? [id] : Object.keys(tables.card))
      addCreature(player, Number(species), 30)
  },
}

export const messages: Handlers = {
  'System.MsgGmReq'(player, { gmcmd }) {
    const [command = '', ...words] = gmcmd.trim().split(/\s+/)
    COMMANDS[command]?.(player, ...words)
    if (!COMMANDS[command]) player.refuse(UNKNOWN, command)
  },
}

const UNKNOWN = 9
export const refusals: Texts = {
  [UNKNOWN]: ['没有这个命令：${str0}', 'Unknown command: ${str0}', '없는 명령어입니다: ${str0}'],
}
