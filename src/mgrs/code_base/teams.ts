import { configList } from '../../tables/config_value'
import { roleData } from './role'
import { refuse, text } from './say'

export const TEAMS = [0, 1, 2]
export const SLOTS = [0, 1, 2, 3, 4, 5]

const SLOT_LEVELS = 10162
const TEAM_NAME = 1001255
const FROM_LEVEL = 1001811
/** Why the second and the third team are closed. */
const TEAM_CLOSED = [0, 1001450, 1001451]

export const teamName = (team: number) => text(TEAM_NAME + team)

/** The role's least level for a slot from 0, which is also that for one more creature than that in a team. */
export const levelOfSlot = (slot: number) => Number(configList(SLOT_LEVELS)[slot]) || 0

/** What stands on a slot that the player's level has not opened yet. */
export const lockOfSlot = (slot: number) =>
  (roleData().lv ?? 0) < levelOfSlot(slot) ? text(FROM_LEVEL, levelOfSlot(slot)) : undefined

/** Whether the trainer has earned a battle team, from 0; if not, the player is told. */
export function canUseTeam(team: number): boolean {
  const { trainerlv = 1 } = roleData()
  if (team === 0 || team < trainerlv) return true
  refuse(TEAM_CLOSED[team])
  return false
}
