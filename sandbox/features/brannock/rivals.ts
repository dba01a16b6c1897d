/*
 * Makes the opponents of the trial, both the trainers of the ranking and the robots. Everything
 * about them follows from a score and a seed: the tier, the size and level of their three teams,
 * and which creatures stand in them. The same score and seed therefore pick the same species at
 * the same level.
 */
import type { BaseType, Brannocks } from '../../../src/protocol'
import { TIER_NAMES } from '../../art/tiers'
import { rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { ROBOT_NAMES, robotLook } from '../common/robots'
import { hatch } from '../elves/creature'
import { LINEAGES } from '../elves/species'
import { TeamType } from '../formation/teams'
import { strollers } from '../map/strollers'

export const TEAMS = [1, 2, 3]
export const FIRST_SCORE = 1000
/** The points from which on each tier is held. */
const TIERS = [0, 1100, 1250, 1400, 1600, 1800]

export const tables: Tables = {
  brannockrank: rows(TIERS.length, (dan) => ({
    name: words(...TIER_NAMES[dan - 1]!),
    icon: `${dan}`,
    text: `name/${dan}`,
  })),
}

/**
 * A score of 1340 passes 0, 1100 and 1250, so its tier is 3. Tiers count from 1; a score below
 * zero would give 0.
 */
export const tierAt = (score: number) => TIERS.findLastIndex((from) => score >= from) + 1

export interface Rival {
  record: Brannocks.RankRecord & { score: number }
  teams: BaseType.CardGroupData[]
}

/** The more points, the more and the stronger creatures; no line serves twice. */
function teamsAt(score: number, seed: number): BaseType.CardGroupData[] {
  // Tier 1 has 2 creatures a team, tier 3 has 3 and tier 6 has 4. The cap leaves enough lines for
  // three teams without a repeat.
  const size = Math.min(1 + Math.ceil(tierAt(score) / 2), Math.floor(LINEAGES.length / TEAMS.length))
  // 1000 points give level 13 and 1880 give 43; the level never goes below 10.
  const level = Math.max(10, Math.round((score - 600) / 30))
  return TEAMS.map((index) => {
    const info = Array.from({ length: size }, (_, slot) => {
      // Numbers the creatures through all three teams: with 3 a team, the second team starts at 3.
      // As these numbers stay below the count of lines, the remainder below can't pick a line
      // twice.
      const number = (index - 1) * size + slot
      const species = LINEAGES[(seed + number) % LINEAGES.length]!.at(-1)!
      return { ...hatch(number + 1, species, level), team: { index: [0, index], pos: [0, slot + 1] } }
    })
    const power = info.reduce((sum, member) => sum + member.power, 0)
    return { teamType: TeamType.trial, index, info, power, formInfo: [] }
  })
}

function rival(who: Brannocks.Fighter, score: number, seed: number): Rival {
  const teams = teamsAt(score, seed)
  const power = teams.reduce((sum, team) => sum + (team.power ?? 0), 0)
  return { record: { ...who, score, power, dan: tierAt(score), servId: 1 + (seed % 3) }, teams }
}

/**
 * Filled at the first call and kept, so all players meet the same trainers. Callers should not
 * change the list.
 */
let trainers: Rival[] | undefined

/** The other trainers in the ranking, the best first. */
export function rankedRivals(): Rival[] {
  // The highest level comes first with 1880 points, and each one after has 53 fewer. The place
  // also serves as the seed of the teams.
  trainers ??= strollers
    .toSorted((a, b) => b.lv - a.lv)
    .map(({ look: { roleId = 0, name = '', head = 1 } }, at) =>
      rival({ roleId, name, head }, 1880 - 53 * at, at),
    )
  return trainers
}

export function robotAt(score: number, number: number): Rival {
  // Rows count from 1, so `robotPoolId` is never 0 and can be used to tell robots from trainers.
  const row = 1 + (number % ROBOT_NAMES)
  return rival({ roleId: row, name: '', head: robotLook(row).outfit, robotPoolId: row }, score, number)
}
