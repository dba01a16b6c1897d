import type { ZuvoArena } from '../../../src/protocol'
import { ROBOT_NAMES, robotLook } from '../common/robots'
import { LINEAGES } from '../elves/species'
import { strollers } from '../map/strollers'

export const ARENA_BATTLE = 16
export const ARENA_POINTS = 10

/** Somebody who fights in the arena, with all that any of its lists tells. */
export type Rival = ZuvoArena.MasterData & { head: number; level: number; species: number[] }

const MIGHTIEST = 120_000

/** Of a team of six. */
export const powerAt = (rank: number) => Math.round(MIGHTIEST / (1 + rank / 40))

/** The same number always gives the same trainer; every third is a robot. */
export function rival(number: number, power: number): Rival {
  const { look, lv } = strollers[number % strollers.length]!
  const { roleId = 0, name = '', sex = 1, title = 0, head = 1, wardrobe = 0 } = look
  const species = [0, 1, 2, 3, 4, 5].map((at) => LINEAGES[(number + 5 * at) % LINEAGES.length]!.at(-1)!)
  const trainer = { roleId, name, sex, title, head, wardrobe, power, species, level: 20 + Math.ceil(lv / 2) }
  if (number % 3 > 0) return { ...trainer, isRobot: true }
  const row = 1 + ((number / 3) % ROBOT_NAMES)
  const robot = robotLook(row)
  return {
    ...trainer,
    isRobot: false,
    roleId: row,
    name: '',
    title: 0,
    sex: robot.sex,
    head: robot.outfit,
    wardrobe: robot.outfit,
  }
}
