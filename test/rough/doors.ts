import { BREEDING_HOUSE } from '../../sandbox/features/breeding/place'
import { CAMP } from '../../sandbox/features/guild/camp'
import { WILDS } from '../../sandbox/features/guild_wilds/areas'
import { HOMELAND } from '../../sandbox/features/homeland/buildings'
import { tables } from '../../sandbox/tables'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { act } from '../play/session'

const [STATUE_PLOT, STATUE] = [2, 5]

/** The first scene of a kind of map. */
const firstOf = (kind: number) =>
  Number(Object.entries(tables.map).find(([, { group }]) => group === kind)?.[0])

/** To screens that a player reaches over some other, most by their folder; chance never wins a game. */
export const doors = {
  breeding_house: () => act('enter', BREEDING_HOUSE),
  cave: () => act('enter', firstOf(701)),
  guild_camp: () => act('enter', CAMP),
  guild_race: () => act('open', 171),
  guild_wilds: () => act('enter', WILDS),
  gyms: () => act('enter', firstOf(1301)),
  homeland: () => act('enter', HOMELAND),
  mines: () => act('enter', firstOf(401)),
  old_books: () => act('show', 'common_book_sys', undefined),
  old_letters: () => act('show', 'common_email_sys', undefined),
  old_rankings: () => act('show', 'common_rank_sys', {}),
  pass: () => act('open', 140),
  race_won: () => act('show', 'guild_match_game_win_pop', { fraction: 7000, maxScore: 3260 }),
  ruins: () => act('open', 228),
  ruins_won: () => act('show', 'ancientRuins_reward_pop', { type: 1, steps: 20 }),
  spar: () => zqx.Net.request(Proto_MAP.System.MsgGmReq, { gmcmd: 'duel' }),
  spirit: () => act('show', 'spirit_uibase_sys', undefined),
  /** Stands from the second visit on. */
  statue() {
    zqx.Net.request(Proto_MAP.HomeBuild.MsgBuildReq, { index: STATUE_PLOT, type: STATUE })
    act('show', 'home_buildstatue_sys', { pos: STATUE_PLOT })
  },
  undercity: () => act('enter', firstOf(1001)),
}
export type Door = keyof typeof doors | number

/** A number is a way, as function buttons have them. */
export const openDoor = (door: Door) => (typeof door === 'number' ? act('open', door) : doors[door]())
