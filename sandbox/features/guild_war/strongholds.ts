/*
 * Fills a side's strongholds with defenders and turns them into the records sent to players.
 * Members come with a snapshot of their team, robots make up the number, and sorting by power sets
 * the places. The resulting holds are live objects: battles change their stars, raids and attacks
 * in place, and holdRecord reads them afresh each time. The bonuses on fighters are applied here
 * too, for attackers and defenders alike.
 */
import type { AlliFight, BaseType } from '../../../src/protocol'
import type { Bonus } from '../../rewards'
import type { Team } from '../battle/teams'
import { ROBOT_NAMES, robotLook } from '../common/robots'
import { hatch } from '../elves/roster'
import { card } from '../elves/species'
import { teamsOf } from '../formation/teams'
import { strollers } from '../map/strollers'
import { playerWith, roleOf } from '../role/role'
import { RAIDS } from './rules'

const STRONGHOLDS = 20

/** Who attacks or defends. A robot's `roleId` is the row of its name. */
export interface Warrior {
  roleId: number
  robot: boolean
  name: string
  sex: number
  wardrobeid: number
  team: BaseType.CardGroupData
}

/**
 * `pos` counts from 1 and is one more than the index in the side's list.
 */
export interface Hold {
  pos: number
  defender: Warrior
  stars: number
  raidsLeft: number
  /** The latest first. */
  attacks: AlliFight.StrongHoldDefenseData[]
}

const lineUp = (info: BaseType.CardInfo[], formId: number): BaseType.CardGroupData => ({
  index: 1,
  info,
  power: info.reduce((sum, { power }) => sum + power, 0),
  form: { formId, stand: info.map(({ uid }) => uid) },
  formInfo: [1, 0],
})

/** A player with the battle team as it is now, or a stroller. */
export function warriorOf(roleId: number): Warrior {
  // The player's team is cloned so that later changes to it don't reach into the war or its
  // records. An id that belongs to neither a player nor a stroller throws below, so pass only
  // those of guild members.
  const player = playerWith(roleId)
  if (player) {
    const { name, sex, wardrobe, defaultteam } = roleOf(player)
    const team = structuredClone(teamsOf(player)[defaultteam - 1] ?? teamsOf(player)[0]!)
    return { roleId, robot: false, name, sex, wardrobeid: wardrobe ?? 0, team }
  }
  const { look, team } = strollers.find(({ look }) => look.roleId === roleId)!
  const { name, sex, wardrobe } = look
  return { roleId, robot: false, name, sex, wardrobeid: wardrobe ?? 0, team: lineUp(team, 1 + (roleId % 4)) }
}

/**
 * Strength grows with i: robot 0 has two creatures of level 5, and robot 8 is the first with the
 * full six, at level 21. The steps of 7 and 4 through the species vary the teams.
 */
function robot(i: number): Warrior {
  const species = Object.keys(card).map(Number)
  const roleId = 1 + (i % ROBOT_NAMES)
  const { sex, outfit } = robotLook(roleId)
  const team = Array.from({ length: Math.min(6, 2 + Math.floor(i / 2)) }, (_, at) =>
    hatch(at + 1, species[(i * 7 + at * 4) % species.length]!, 5 + 2 * i),
  )
  return {
    roleId,
    robot: true,
    name: '',
    sex,
    wardrobeid: outfit,
    team: lineUp(team, 1 + (i % 4)),
  }
}

/** Robots hold what the members can't; the weakest stand first. */
export function manned(roleIds: number[]): Hold[] {
  // Members with an empty team are dropped before the cut to 20, so they take up no place. The cut
  // also keeps the number of robots from going negative: 5 members leave 15, numbered 0 to 14.
  const members = roleIds
    .map(warriorOf)
    .filter(({ team }) => team.info.length > 0)
    .slice(0, STRONGHOLDS)
  return [...members, ...Array.from({ length: STRONGHOLDS - members.length }, (_, i) => robot(i))]
    .sort((a, b) => (a.team.power ?? 0) - (b.team.power ?? 0))
    .map((defender, at) => ({ pos: at + 1, defender, stars: 0, raidsLeft: RAIDS, attacks: [] }))
}

/**
 * Each failed attack in the history counts as a successful defence.
 */
export function holdRecord({ pos, defender, stars, raidsLeft, attacks }: Hold): AlliFight.StrongHold {
  const { roleId, robot, name, sex, wardrobeid, team } = defender
  return {
    ...{ pos, stars, roleId, name, sex, wardrobeid, servid: 1, isRobot: !robot },
    power: team.power ?? 0,
    defenseCount: attacks.filter(({ success }) => !success).length,
    ruinsCount: raidsLeft,
    formInfo: team.form?.formId ?? 1,
    cardData: team.info.map(({ id, cultureAttr }) => ({ cardId: id, lv: cultureAttr[0]?.value ?? 1 })),
  }
}

/** By their attributes, from 1. */
const STATS = ['maxHp', 'attack', 'magic', 'defence', 'ward', 'speed'] as const

export function buffed(team: Team, bonuses: readonly Bonus[]): Team {
  // The fighters are copied first, so the team passed in stays unchanged. Shares are in
  // ten-thousandths of the present value: 300 on an attack of 2000 adds 60. Bonuses work in order,
  // so a share after a flat gain on the same stat includes that gain.
  const fighters = team.fighters.map((fighter) => ({ ...fighter }))
  for (const [attribute, value, share] of bonuses) {
    const stat = STATS[attribute - 1]!
    for (const fighter of fighters)
      fighter[stat] += share ? Math.round((fighter[stat] * value) / 10_000) : value
  }
  return { ...team, fighters }
}
