import { roleData } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'

const SLOT_LEVELS = 10162

export const roleLevel = () => roleData().lv ?? 0

/** The role's least level for a slot from 0, which is also that for one more creature than that in a team. */
export const levelOfSlot = (slot: number) => Number(configList(SLOT_LEVELS)[slot]) || 0

/** The role's least level for what a function button leads to. */
export const levelOfButton = (btnId: number) =>
  Number([Config('buttonsort')?.[btnId]?.key ?? 0].flat()[0]) || 0

/** Why the second and the third team are closed. */
const TEAM_CLOSED = [0, 1001450, 1001451]

/** Whether the trainer has earned a battle team, from 0; if not, the player is told. */
export function canUseTeam(team: number): boolean {
  const { trainerlv = 1 } = roleData()
  if (team === 0 || team < trainerlv) return true
  refuse(TEAM_CLOSED[team]!)
  return false
}
