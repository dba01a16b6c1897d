import { type Team, wildTeam } from '../battle/teams'
import { giantOf } from '../elves/natives'
import { LINEAGES } from '../elves/species'

/** Stages from which one more foe joins. */
const REINFORCED = [4, 8, 18, 28, 40]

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

/** At first the foes are nearly as old as the trainer's own; the last thirty stages are steep. */
export function levelAt(stage: number): number {
  const early = Math.min(0.3 * stage, 0.08 * Math.max(0, 45 - stage))
  return Math.ceil(stage / 3 + early + 2 * Math.max(0, stage - 70))
}

/** Until then a single creature wins. */
const GENTLE = 3

/** On the first stages they hit softly; but none falls at a blow. */
export function heldBack(team: Team, stage: number): Team {
  const might = stage <= GENTLE ? 0.4 : Math.min(1, 0.7 + 0.03 * stage)
  const endurance = Math.max(1, 2.3 - stage / 30)
  const fighters = team.fighters.map((fighter) => ({
    ...fighter,
    maxHp: Math.ceil(fighter.maxHp * (fighter.boss ? 1 : endurance)),
    attack: Math.ceil(fighter.attack * might),
    magic: Math.ceil(fighter.magic * might),
  }))
  return { ...team, fighters }
}

export const foesAt = (stage: number): Team =>
  heldBack(wildTeam(guardsAt(stage), levelAt(stage), { boss: hasBoss(stage) }), stage)
