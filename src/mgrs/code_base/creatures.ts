import type { Team } from '../../newReducers/CardTeam'
import type { BaseType } from '../../protocol'
import { effortCap, Growth, growthOf } from '../../rules/growth'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { dataOf } from './data'
import { getI18nValue } from './texts'

export { Growth, growthOf }

/** Team types that these lookups ask for. */
const BATTLE = 1
const ASSIST = 5

/** The number of the bag that they are in. */
export const CREATURE_BAG = 1

type Creature = BaseType.CardInfo

/** One of the player's creatures; nothing once it has been released. */
export const creatureOf = (uid: number | undefined): Creature | undefined =>
  zqx.NewStore.getData('bagInfo').cardUidData?.[uid ?? 0]

/** Who is in another trainer's team. An empty place there is a record of nobody. */
export const membersIn = (team: { info: readonly Creature[] } | undefined) =>
  team?.info.filter(({ id }) => id) ?? []

/** The row of its species. */
export const speciesOf = (creature: { id: number } | undefined) => Config('card')?.[creature?.id ?? 0]

export const getElvesValueFunc = (uid: number, type: number) => growthOf(creatureOf(uid), type)

export const teamsOf = (type: number): Team[] =>
  (zqx.NewStore.getData('teamInfo').list ?? []).filter((team) => team.teamType === type)

/** A team by its type and its number from 0. */
const teamAt = (type: number, number: number) => teamsOf(type).findLast((team) => team.index === number + 1)

/** The team's creatures by slot; a slot may be empty. */
export const getTeamFunc = (type: number, number: number) => teamAt(type, number)?.info

/** The team's formation. */
export const getTeamFollowFunc = (type: number, number: number) => teamAt(type, number)?.form

/** Whether a team of the type holds the creature, that team's index, and the slot from 1. */
export function getTeamSpriteEnterFunc(
  type: number,
  uid: number,
): [found: boolean, index: number, slot: number] {
  const slotIn = (team: Team) => team.info.findIndex((creature) => creature?.uid === uid) + 1
  const team = teamsOf(type).findLast(slotIn)
  return team ? [true, team.index, slotIn(team)] : [false, 0, 0]
}

const members = (type: number) =>
  teamsOf(type).flatMap((team) =>
    team.info.filter((creature) => creature !== undefined).map((cfg) => ({ cfg, teamId: team.index })),
  )

/** Every creature of the battle teams, by team. */
export const getTeamTravelFunc = () => members(BATTLE).sort((a, b) => a.teamId - b.teamId)

/** Every creature of the assist team. */
export const getTeamTravelFollow = () => members(ASSIST).map(({ cfg }) => ({ cfg, teamId: 0 }))

const filledTeams = (type: number) => teamsOf(type).filter((team) => team.info.length > 0)

export const getEvelsTeam = () =>
  filledTeams(BATTLE).map(({ index, info, teamType, form }) => ({
    index,
    teamList: info,
    type: teamType,
    ...(form && { stand: form.stand }),
  }))

export const getFollowTeam = () =>
  filledTeams(ASSIST).map(({ index, info, teamType }) => ({ index, teamList: info, type: teamType }))

/** A creature of the battle or assist teams, as it is now: a team's own records are copies. */
export function getElvesInfoByUid(uid: number) {
  const member = [...getTeamTravelFunc(), ...getTeamTravelFollow()].find(({ cfg }) => cfg.uid === uid)
  return member && (creatureOf(uid) ?? member.cfg)
}

const effortOf = (creature: Creature | undefined, type: number) => dataOf(creature?.effortAttr, 'type', type)

/** Whether a creature's effort value has reached its cap. */
export function _getAttrMax(uid: number, type: number) {
  const creature = getElvesInfoByUid(uid)
  const effort = effortOf(creature, type)
  return !!creature && !!effort && (effort.value ?? 0) >= effortCap(Config, creature, type)
}

/** Whether that cap itself has been raised as far as the creature's quality allows. */
export function _getTrainingAttrMax(uid: number, type: number) {
  const creature = getElvesInfoByUid(uid)
  const effort = effortOf(creature, type)
  const quality = speciesOf(creature)?.quality
  if (!effort || !quality) return false
  return (effort.limitAdd ?? 0) >= Number(configList(10323)[quality - 1])
}

/** Name of a creature type, 1 to 18. */
export const getEvelsDepartType = (type: number) => getI18nValue(1001523 + type - 1)
