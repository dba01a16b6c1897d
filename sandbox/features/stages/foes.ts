import { type Team, wildTeam } from '../battle/teams'
import { giantOf } from '../elves/natives'
import { LINEAGES } from '../elves/species'

/** Stages from which one more foe joins. */
const REINFORCED = [4, 10, 18, 28, 40]

const common = LINEAGES.filter((forms) => forms.length > 1)

export const hasBoss = (stage: number) => stage % 5 === 0

/** Who guards a stage, the boss first. Further along the road they have evolved. */
export function speciesAt(stage: number): number[] {
  const form = Math.floor(stage / 45)
  const count = 1 + REINFORCED.filter((from) => stage >= from).length
  return Array.from({ length: count }, (_, i) => {
    const boss = i === 0 && hasBoss(stage)
    const line = boss
      ? LINEAGES[(stage / 5 + 2) % LINEAGES.length]!
      : common[(stage + 2 + 3 * i) % common.length]!
    return line[Math.min(form + (boss ? 1 : 0), line.length - 1)]!
  })
}

/** The same as they stand there: a boss is a giant. */
export const guardsAt = (stage: number) =>
  speciesAt(stage).map((species, at) => (at === 0 && hasBoss(stage) ? giantOf(species) : species))

/** The last thirty stages are steep. */
export const levelAt = (stage: number) => Math.ceil(stage / 3 + 2 * Math.max(0, stage - 70))

/** How many times its HP somebody has who stands alone. */
const ALONE = 1.6

/** On the first stages they hold back; one that stands alone doesn't fall at a blow. */
export function heldBack(team: Team, stage: number): Team {
  const might = Math.min(1, 0.4 + 0.04 * stage)
  const isAlone = team.fighters.length === 1 && !team.fighters[0]!.boss
  const fighters = team.fighters.map((fighter) => ({
    ...fighter,
    maxHp: Math.ceil(fighter.maxHp * (isAlone ? ALONE : might)),
    attack: Math.ceil(fighter.attack * might),
    magic: Math.ceil(fighter.magic * might),
  }))
  return { ...team, fighters }
}

export const foesAt = (stage: number): Team =>
  heldBack(wildTeam(guardsAt(stage), levelAt(stage), { boss: hasBoss(stage) }), stage)
