import { WILDS } from '../../sandbox/features/guild_wilds/areas'
import { HOMELAND } from '../../sandbox/features/homeland/buildings'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { act } from '../play/session'

/** To screens that a player reaches over some other, by their folder. */
export const doors = {
  guild_race: () => act('open', 171),
  guild_wilds: () => act('enter', WILDS),
  homeland: () => act('enter', HOMELAND),
  old_books: () => act('show', 'common_book_sys', undefined),
  old_letters: () => act('show', 'common_email_sys', undefined),
  old_rankings: () => act('show', 'common_rank_sys', {}),
  pass: () => act('open', 140),
  ruins: () => act('open', 228),
  spar: () => zqx.Net.request(Proto_MAP.System.MsgGmReq, { gmcmd: 'duel' }),
  spirit: () => act('show', 'spirit_uibase_sys', undefined),
}
export type Door = keyof typeof doors
