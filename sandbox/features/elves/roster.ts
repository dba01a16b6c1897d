import type { BaseType } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables } from '../../tables'
import { changeRole, roleOf } from '../role/role'
import { card, STARTERS } from './species'

const MAIN_TEAM = 1
const TEAM_SIZE = 6
/** The number of their bag. */
const CREATURES = 1

const LEVEL = 1
const TRACKS = [1, 2, 3, 4, 5, 6, 7, 8]
const ATTRIBUTES = [1, 2, 3, 4, 5, 6]
const COLUMNS = ['hp', 'phyattack', 'speattack', 'phydefense', 'spedefense', 'speed'] as const

/** The creatures of a player. */
export const creaturesOf = state((): BaseType.CardInfo[] => [])

/** A creature of the species at a level, as it comes to its trainer. */
export function hatch(uid: number, species: number, level: number): BaseType.CardInfo {
  const row = card[species]!
  const attrList = COLUMNS.map((column, i) => ({
    type: i + 1,
    value: Math.floor(row[column] * (1 + level / 10)),
  }))
  return {
    uid,
    id: species,
    count: 1,
    cultureAttr: TRACKS.map((type) => ({ type, value: type === LEVEL ? level : 0, exp: 0 })),
    selfAttr: ATTRIBUTES.map((type) => ({ type, value: 10 })),
    effortAttr: ATTRIBUTES.map((type) => ({ type, value: 0 })),
    attrList,
    power: attrList.reduce((sum, { value }) => sum + value, 0),
    clCount: 0,
    character: 1 + (uid % 6),
    sex: 1 + (uid % 2),
    skill: [],
    carryitem: [],
    supercarry: [],
    multiteam: [],
  }
}

/** Puts a creature into a place of a battle team, both from 1, or takes it out. */
function stand(creature: BaseType.CardInfo, team = 0, place = 0) {
  creature.enter = team > 0
  creature.etype = team
  creature.team = { index: [team, 0, 0, 0, 0, 0, 0, 0], pos: [place, 0, 0, 0, 0, 0, 0, 0] }
}

/** A new creature joins the player, and the first team while that has room. */
export function addCreature(player: Player, species: number, level = 1) {
  const creatures = creaturesOf(player)
  const creature = hatch(creatures.length + 1, species, level)
  if (creature.uid <= TEAM_SIZE) stand(creature, 1, creature.uid)
  creatures.push(creature)
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: 1, item: creature }] })
  player.send('CardTeam.MsgUpdateCardDataRsp', { list: teamsOf(player) })
  changeRole(player, { power: teamsOf(player)[0]!.power, cardTotal: creatures.length })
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
  roleOf(player).follow.flatMap((uid) => creaturesOf(player).find((creature) => creature.uid === uid) ?? [])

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
      const creature = creaturesOf(player).find((each) => each.uid === uid)
      const before = membersOf(player, index)
      const place = taruid ? before.findIndex((each) => each.uid === taruid) : before.length
      const fits = replace ? place >= 0 && place < TEAM_SIZE && !creature?.enter : before.length > 1
      if (!creature || !fits) return player.refuse()
      const after = replace
        ? before.toSpliced(place, 1, creature)
        : before.filter((each) => each !== creature)
      for (const each of before) stand(each)
      for (const [at, each] of after.entries()) stand(each, index, at + 1)
      player.send('CardTeam.MsgUpdateOneCardDataRsp', { team: teamsOf(player)[index - 1] })
      const list = [...new Set([...before, creature])].map((item) => ({ opt: 2, item }))
      player.send('Bag.MsgUpdateCardBagRsp', { list })
      changeRole(player, { power: teamsOf(player)[0]!.power })
    },
  },

  'Bag.MsgLockReq': {
    when: ({ bagType }) => bagType === CREATURES,
    answer(player, { uid, lock = 0 }) {
      const item = creaturesOf(player).find((creature) => creature.uid === uid)
      if (!item) return player.refuse()
      item.lock = lock
      player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: 2, item }] })
    },
  },

  'CardTeam.MsgSetFollowTeamReq': (player, { pos, uid }) => follow(player, pos, uid),

  'CardAtlas.MsgCardAtlasInfoReq'(player) {
    const list = [...new Set(creaturesOf(player).map((creature) => creature.id))]
    const atlasList = Object.values(tables.atlas).map(({ combination = [] }) => ({
      info: combination.filter((id) => list.includes(id)),
    }))
    player.send('CardAtlas.MsgAtlasInfoRsp', { list, atlasList })
  },
}
