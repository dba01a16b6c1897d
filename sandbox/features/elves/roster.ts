import type { BaseType } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables } from '../../tables'
import { ADD, bags, CHANGE, REMOVE } from '../item/bag'
import { changeRole, roleOf } from '../role/role'
import { ATTRIBUTES, type Creature, type Grown, hatch, learned, relearn } from './creature'
import { STARTERS } from './species'
import { recordsOf, type StatSources, workOutStats } from './stats'

export { hatch }

const MAIN_TEAM = 1
const TEAM_SIZE = 6
/** The number of their bag. */
export const CREATURES = 1

/** The creatures of a player. */
export const creaturesOf = state((): Creature[] => [])
/** The last uid, which never repeats, and what the attributes were last worked out from. */
const bookOf = state(() => ({ uid: 0, basis: '' }))

export const creatureOf = (player: Player, uid: number) =>
  creaturesOf(player).find((each) => each.uid === uid)

/** Puts a creature into a place of a battle team, both from 1, or takes it out. */
export function stand(creature: Creature, team = 0, place = 0) {
  creature.enter = team > 0
  creature.etype = team
  creature.team = { index: [team, 0, 0, 0, 0, 0, 0, 0], pos: [place, 0, 0, 0, 0, 0, 0, 0] }
}

/** A new creature joins the player; the first six join the first team. */
export function addCreature(player: Player, species: number, level = 1, grown?: Grown): Creature {
  const creatures = creaturesOf(player)
  const creature = hatch(++bookOf(player).uid, species, level, grown)
  const place = membersOf(player, 1).length + 1
  if (creature.uid <= TEAM_SIZE) stand(creature, 1, place)
  creatures.push(creature)
  workOutStats(creature, recordsOf(player))
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: ADD, item: creature }] })
  player.send('CardTeam.MsgUpdateCardDataRsp', { list: teamsOf(player) })
  changeRole(player, { power: teamsOf(player)[0]!.power, cardTotal: creatures.length })
  return creature
}

interface Step {
  /** The creatures that it uses up. */
  gone?: readonly Creature[]
  /** Sends its named reply. */
  reply?(): void
}

/** Changes a creature, once the price is paid, and tells the client: its team, the reply, last the creatures. */
export function grow(
  player: Player,
  creature: Creature,
  change: () => void,
  { gone = [], reply }: Step = {},
) {
  const knew = learned(creature)
  change()
  relearn(creature, knew)
  takeOut(player, gone)
  tell(player, [creature, ...restated(player)], { gone, reply })
}

/** Creatures leave their trainer for good. */
export function dismiss(player: Player, gone: readonly Creature[]) {
  takeOut(player, gone)
  tell(player, restated(player), { gone })
}

function takeOut(player: Player, gone: readonly Creature[]) {
  if (gone.length === 0) return
  const creatures = creaturesOf(player)
  creatures.splice(0, creatures.length, ...creatures.filter((each) => !gone.includes(each)))
  changeRole(player, { cardTotal: creatures.length })
}

/** The creatures whose attributes were out of date. */
function restated(player: Player): Creature[] {
  const records = recordsOf(player)
  return creaturesOf(player).filter((creature) => workOutStats(creature, records))
}

function tell(player: Player, changed: readonly Creature[], { gone = [], reply }: Step = {}) {
  const teams = teamsOf(player)
  if (teams[0]!.power !== roleOf(player).power) changeRole(player, { power: teams[0]!.power })
  for (const team of teams)
    if (changed.some(({ etype }) => etype === team.index))
      player.send('CardTeam.MsgUpdateOneCardDataRsp', { team })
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

function atlasOf(player: Player) {
  const list = [...new Set(creaturesOf(player).map((creature) => creature.id))]
  const atlasList = Object.values(tables.atlas).map(({ combination = [] }) => ({
    info: combination.filter((id) => list.includes(id)),
  }))
  return { list, atlasList }
}

/** The collection as the client was last told it. */
const collectionOf = state(atlasOf)

export const statSources: StatSources = {
  roleInfo: (player) => ({ roleData: { ...roleOf(player) } }),
  teamInfo: (player) => ({ list: teamsOf(player) }),
  AtlasData: (player) => collectionOf(player),
  bagInfo: (player) => ({
    mapBag: bags.mapBag.of(player).filter(({ enter, equipdata }) => enter || equipdata.length > 0),
    carryBag: bags.carryBag.of(player).filter(({ enter }) => enter),
    stoneBag: bags.stoneBag.of(player).filter(({ enter }) => enter),
  }),
}

/** The members of a battle team, from 1, by their places. */
const membersOf = (player: Player, team: number) =>
  creaturesOf(player)
    .filter(({ etype }) => etype === team)
    .sort((a, b) => a.team!.pos[0]! - b.team!.pos[0]!)

/** The three battle teams. */
export const teamsOf = (player: Player): BaseType.CardGroupData[] =>
  [1, 2, 3].map((index) => {
    const info = membersOf(player, index)
    return {
      teamType: MAIN_TEAM,
      index,
      info,
      power: info.reduce((sum, { power }) => sum + power, 0),
      form: { formId: 1, stand: ATTRIBUTES.map((place) => info[place - 1]?.uid ?? 0) },
      formInfo: [1, 0],
    }
  })

/** The creatures that walk behind their trainer. */
export const followersOf = (player: Player) =>
  roleOf(player).follow.flatMap((uid) => creatureOf(player, uid) ?? [])

/** Lets a creature follow in one of the places, 1 to 3; 0 sends the one there home. */
function follow(player: Player, place: number, uid: number) {
  const followers = roleOf(player).follow
  roleOf(player).follow = [1, 2, 3].map((one) => (one === place ? uid : (followers[one - 1] ?? 0)))
  player.send('CardTeam.MsgSetFollowTeamRsp', { follow: roleOf(player).follow })
}

export const messages: Handlers = {
  // With the formations come the teams that stand in them.
  'CardTeam.MsgGetAllFormationInfoReq'(player) {
    player.send('CardTeam.MsgUpdateCardDataRsp', { list: teamsOf(player) })
    player.send('CardTeam.MsgGetAllFormationInfoRsp', {
      list: [1, 2, 3, 4, 5, 6, 7].map((formId) => ({ formId, info: [1, 0] })),
    })
  },

  // The first friend of a new trainer; nobody gets a second one this way.
  'Setting.MsgGuideAddCardReq'(player, { index }) {
    if (creaturesOf(player).length === 0) {
      addCreature(player, STARTERS[index - 1] ?? STARTERS[0]!, 5)
      follow(player, 1, 1)
    }
    player.send('Setting.MsgGuideAddCardRsp', {})
  },

  // A creature takes the place of another, the next free one, or leaves.
  'CardTeam.MsgReplaceCardReq': {
    when: ({ teamType = MAIN_TEAM }) => teamType === MAIN_TEAM,
    answer(player, { index, uid, replace, taruid }) {
      const creature = creatureOf(player, uid)
      const before = membersOf(player, index)
      const place = taruid ? before.findIndex((each) => each.uid === taruid) : before.length
      const fits = replace ? place >= 0 && place < TEAM_SIZE && !creature?.enter : before.length > 1
      if (!creature || !fits) return player.refuse()
      const after = replace
        ? before.toSpliced(place, 1, creature)
        : before.filter((each) => each !== creature)
      for (const each of before) stand(each)
      for (const [at, each] of after.entries()) stand(each, index, at + 1)
      tell(player, [...before, creature, ...restated(player)])
    },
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

  'CardTeam.MsgSetFollowTeamReq': (player, { pos, uid }) => follow(player, pos, uid),

  'CardAtlas.MsgCardAtlasInfoReq': (player) =>
    player.send('CardAtlas.MsgAtlasInfoRsp', Object.assign(collectionOf(player), atlasOf(player))),
}
