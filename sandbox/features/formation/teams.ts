import type { BaseType } from '../../../src/protocol'
import { type Player, state } from '../../player'
import type { Creature } from '../elves/creature'

export const TeamType = {
  battle: 1,
  trial: 2,
  gym: 3,
  zodiac: 4,
  assist: 5,
  arena: 6,
  master: 7,
  casino: 8,
} as const

interface TeamKind {
  teams: number
  size: number
  /** Its members are taken: `enter` is set on them. */
  binds?: boolean
  /** Its members keep their slots and stand in no formation; elsewhere they close up. */
  seated?: boolean
  /** A creature may serve in several of its teams. */
  lends?: boolean
}

export const TEAM_KINDS: Record<number, TeamKind> = {
  [TeamType.battle]: { teams: 3, size: 6, binds: true },
  [TeamType.trial]: { teams: 3, size: 6, binds: true },
  [TeamType.gym]: { teams: 1, size: 6 },
  [TeamType.zodiac]: { teams: 1, size: 6 },
  [TeamType.assist]: { teams: 1, size: 6, binds: true, seated: true },
  [TeamType.arena]: { teams: 1, size: 1 },
  [TeamType.master]: { teams: 18, size: 6, lends: true },
  [TeamType.casino]: { teams: 1, size: 6 },
}

export const SPOTS = [0, 1, 2, 3, 4, 5]

/** A team as the world keeps it. */
export interface Lineup {
  readonly teamType: number
  readonly index: number
  /** By slot; changed through `setMembers`. */
  members: (Creature | undefined)[]
  formId: number
  /** The uid on each spot of the formation, 0 for none. */
  stand: number[]
  pet?: BaseType.BagData | undefined
}

const fresh = (teamType: number, index: number): Lineup => ({
  teamType,
  index,
  members: [],
  formId: 1,
  stand: SPOTS.map(() => 0),
})

/**
 * The battle teams are there from the start, the others from their first use. The battle teams stay last, since of a
 * creature's teams the last one's formation counts.
 */
export const lineupsOf = state(() => [1, 2, 3].map((index) => fresh(TeamType.battle, index)))

/** Nothing for a team that the game doesn't have. */
export function lineupOf(player: Player, teamType: number = TeamType.battle, index = 1): Lineup | undefined {
  if (index < 1 || index > (TEAM_KINDS[teamType]?.teams ?? 0)) return undefined
  const lineups = lineupsOf(player)
  const known = lineups.find((each) => each.teamType === teamType && each.index === index)
  if (known) return known
  lineups.unshift(fresh(teamType, index))
  return lineups[0]
}

export const membersOf = ({ members }: Lineup) => members.filter((member) => member !== undefined)

/** Level and experience by formation, from 1. They hold for all teams. */
export const formationLevels = state((): Record<number, [level: number, exp: number]> => ({}))
export const levelOf = (player: Player, formId: number) => formationLevels(player)[formId] ?? [1, 0]

/** A team as the protocol has it. */
export function recordOf(player: Player, lineup: Lineup): BaseType.CardGroupData {
  const { teamType, index, formId, stand, pet } = lineup
  const info = membersOf(lineup)
  const isFormed = !TEAM_KINDS[teamType]!.seated && info.length > 0
  return {
    ...{ teamType, index, info, power: info.reduce((sum, { power }) => sum + power, 0) },
    formInfo: isFormed ? [...levelOf(player, formId)] : [],
    ...(isFormed && { form: { formId, stand } }),
    ...(pet && { pet }),
  }
}

/** The teams of a type, in the order of their first use; the three battle teams unless told. */
export const teamsOf = (player: Player, type: number = TeamType.battle) =>
  lineupsOf(player).flatMap((lineup) => (lineup.teamType === type ? recordOf(player, lineup) : []))

export function pushAllTeams(player: Player) {
  const list = lineupsOf(player).map((lineup) => recordOf(player, lineup))
  player.send('CardTeam.MsgUpdateCardDataRsp', { list })
}

/**
 * Changes a team without a word to the client, and answers with the creatures that it concerns. Those who stay keep
 * their spots; a newcomer takes one that has just been left, or else the first free one.
 */
export function setMembers(
  player: Player,
  lineup: Lineup,
  members: readonly (Creature | undefined)[],
): Creature[] {
  const before = membersOf(lineup)
  lineup.members = TEAM_KINDS[lineup.teamType]!.seated ? [...members] : members.filter(Boolean)
  const after = membersOf(lineup)
  const left = SPOTS.filter(
    (spot) => lineup.stand[spot] && !after.some(({ uid }) => uid === lineup.stand[spot]),
  )
  const free = [...left, ...SPOTS.filter((spot) => !lineup.stand[spot])]
  for (const spot of left) lineup.stand[spot] = 0
  for (const { uid } of after) if (!lineup.stand.includes(uid)) lineup.stand[free.shift()!] = uid
  const concerned = [...new Set([...before, ...after])]
  for (const creature of concerned) mark(player, creature)
  return concerned
}

/** Adds a creature to a battle team, without a word. */
export function enlist(player: Player, creature: Creature, index: number) {
  const lineup = lineupOf(player, TeamType.battle, index)!
  setMembers(player, lineup, [...lineup.members, creature])
}

/** Writes into a creature's record where it serves. */
function mark(player: Player, creature: Creature) {
  const serving = lineupsOf(player).filter(({ members }) => members.includes(creature))
  const byType = Object.values(TeamType).map((type) => serving.find(({ teamType }) => teamType === type))
  creature.enter = serving.some(({ teamType }) => TEAM_KINDS[teamType]!.binds)
  creature.etype = byType[0]?.index ?? 0
  creature.team = {
    index: byType.map((lineup) => lineup?.index ?? 0),
    pos: byType.map((lineup) => (lineup?.members.indexOf(creature) ?? -1) + 1),
  }
}
