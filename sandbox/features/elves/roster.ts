import { assistBonuses, assistSlotOf } from '../../../src/rules/assist'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import {
  enlist,
  type Lineup,
  lineupsOf,
  membersOf,
  pushAllTeams,
  recordOf,
  setMembers,
  TeamType,
  teamsOf,
} from '../formation/teams'
import { ADD, bags, CHANGE, REMOVE } from '../item/bag'
import { changeRole, roleOf } from '../role/role'
import { register } from '../zuvodex/collection'
import { type Creature, type Grown, hatch, learned, relearn } from './creature'
import { STARTERS } from './species'
import { recordsOf, type StatSources, servedTables, workOutStats } from './stats'

export { hatch }

export const TEAM_SIZE = 6
/** The number of their bag. */
export const CREATURES = 1

/** The creatures of a player. */
export const creaturesOf = state((): Creature[] => [])
/** The last uid, which never repeats, and what the attributes were last worked out from. */
const bookOf = state(() => ({ uid: 0, basis: '' }))

export const creatureOf = (player: Player, uid: number) =>
  creaturesOf(player).find((each) => each.uid === uid)

/** A new creature joins the player; the first six may join the first team. */
export function addCreature(
  player: Player,
  species: number,
  level = 1,
  grown?: Grown,
  joins = true,
): Creature {
  const creatures = creaturesOf(player)
  const creature = hatch(++bookOf(player).uid, species, level, grown)
  if (joins && creature.uid <= TEAM_SIZE) enlist(player, creature, 1)
  creatures.push(creature)
  register(player, species)
  workOutStats(creature, recordsOf(player), assistBonuses(servedTables, creatures.filter(assistSlotOf)))
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: ADD, item: creature }] })
  pushAllTeams(player)
  changeRole(player, { power: teamsOf(player)[0]!.power, cardTotal: creatures.length })
  return creature
}

interface Step {
  /** The creatures that it uses up. */
  gone?: readonly Creature[]
  /** Others that it changes. */
  also?: readonly Creature[]
  /** Sends its named reply. */
  reply?(): void
}

/** Changes a creature, once the price is paid, and tells the client: its team, the reply, last the creatures. */
export function grow(
  player: Player,
  creature: Creature,
  change: () => void,
  { gone = [], also = [], reply }: Step = {},
) {
  const knew = learned(creature)
  change()
  relearn(creature, knew)
  register(player, creature.id)
  takeOut(player, gone)
  tell(player, [creature, ...also, ...restated(player)], { gone, reply })
}

/** Creatures leave their trainer for good. */
export function dismiss(player: Player, gone: readonly Creature[]) {
  takeOut(player, gone)
  tell(player, restated(player), { gone })
}

/** Tells the client of a changed team and its creatures; with `members` it changes those first. */
export function regroup(player: Player, lineup: Lineup, members?: Lineup['members']) {
  const isNew = lineup.teamType !== TeamType.battle && !membersOf(lineup).length
  const concerned = members ? setMembers(player, lineup, members) : []
  tell(player, [...concerned, ...restated(player)], {}, lineup)
  // For the order: the client puts a new team behind the others.
  if (isNew) pushAllTeams(player)
}

function takeOut(player: Player, gone: readonly Creature[]) {
  if (gone.length === 0) return
  // What they wore goes back into the bag.
  const worn = bags.mapBag
    .of(player)
    .filter(({ enter, owner }) => enter && gone.some(({ uid }) => uid === owner))
  for (const entry of worn) bags.mapBag.changed(player, Object.assign(entry, { enter: false, owner: 0 }))
  const creatures = creaturesOf(player)
  creatures.splice(0, creatures.length, ...creatures.filter((each) => !gone.includes(each)))
  changeRole(player, { cardTotal: creatures.length })
  const without = ({ members }: Lineup) =>
    members.map((each) => (each && gone.includes(each) ? undefined : each))
  const thinned = lineupsOf(player).filter(({ members }) => gone.some((each) => members.includes(each)))
  for (const lineup of thinned) setMembers(player, lineup, without(lineup))
  if (thinned.length > 0) pushAllTeams(player)
}

/** The creatures whose attributes were out of date. */
function restated(player: Player): Creature[] {
  const records = recordsOf(player)
  // The assist team first, since it lends a share of its attributes to all others.
  const helpers = creaturesOf(player).filter(assistSlotOf)
  const changed = helpers.filter((helper) => workOutStats(helper, records))
  const lent = assistBonuses(servedTables, helpers)
  return [
    ...changed,
    ...creaturesOf(player).filter((each) => !assistSlotOf(each) && workOutStats(each, records, lent)),
  ]
}

function tell(
  player: Player,
  changed: readonly Creature[],
  { gone = [], reply }: Step = {},
  regrouped?: Lineup,
) {
  const teams = teamsOf(player)
  if (teams[0]!.power !== roleOf(player).power) changeRole(player, { power: teams[0]!.power })
  const touched = lineupsOf(player).filter(({ members }) => changed.some((each) => members.includes(each)))
  // Clients take the first team that they hear of for the answer.
  for (const lineup of new Set(regrouped ? [regrouped, ...touched] : touched))
    player.send('CardTeam.MsgUpdateOneCardDataRsp', { team: recordOf(player, lineup) })
  reply?.()
  const list = [
    ...[...new Set(changed)].map((item) => ({ opt: CHANGE, item })),
    ...gone.map((item) => ({ opt: REMOVE, item })),
  ]
  if (list.length > 0) player.send('Bag.MsgUpdateCardBagRsp', { list })
}

/** Whatever the trainer wins or puts on, the creatures' attributes follow by themselves. */
export function settled(player: Player) {
  const { roleInfo, teamInfo, ...others } = recordsOf(player)
  const forms = teamInfo?.list?.map(({ form, formInfo }) => [form, formInfo])
  const basis = JSON.stringify([roleInfo?.roleData?.lv, forms, others])
  if (basis === bookOf(player).basis) return
  bookOf(player).basis = basis
  const changed = restated(player)
  if (changed.length > 0) tell(player, changed)
}

/** The client is about to ask for everything. */
export function joined(player: Player) {
  player.quietly(() => settled(player))
}

export const statSources: StatSources = {
  roleInfo: (player) => ({ roleData: { ...roleOf(player) } }),
  teamInfo: (player) => ({ list: teamsOf(player) }),
  bagInfo: (player) => ({
    mapBag: bags.mapBag.of(player).filter(({ enter, equipdata }) => enter || equipdata.length > 0),
    carryBag: bags.carryBag.of(player).filter(({ enter }) => enter),
    stoneBag: bags.stoneBag.of(player).filter(({ enter }) => enter),
  }),
}

/** The creatures that walk behind their trainer. */
export const followersOf = (player: Player) =>
  roleOf(player).follow.flatMap((uid) => creatureOf(player, uid) ?? [])

/** Lets a creature follow in one of the places, 1 to 3; 0 sends the one there home. Two followers change places. */
export function setFollower(player: Player, place: number, uid: number) {
  const before = [0, 1, 2].map((at) => roleOf(player).follow[at] ?? 0)
  const moved = before.map((each) => (uid && each === uid ? before[place - 1]! : each))
  roleOf(player).follow = moved.with(place - 1, uid)
  player.send('CardTeam.MsgSetFollowTeamRsp', { follow: roleOf(player).follow })
}

export const messages: Handlers = {
  // The first friend of a new trainer; nobody gets a second one this way.
  'Setting.MsgGuideAddCardReq'(player, { index }) {
    if (creaturesOf(player).length === 0) {
      addCreature(player, STARTERS[index - 1] ?? STARTERS[0]!)
      setFollower(player, 1, 1)
    }
    player.send('Setting.MsgGuideAddCardRsp', {})
  },

  'Bag.MsgLockReq': {
    when: ({ bagType }) => bagType === CREATURES,
    answer(player, { uid, lock = 0 }) {
      const item = creatureOf(player, uid)
      if (!item) return player.refuse()
      item.lock = lock
      player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: CHANGE, item }] })
    },
  },
}
