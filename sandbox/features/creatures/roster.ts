import type { BaseType } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables } from '../../tables'
import { changeRole, roleOf } from '../role/role'
import { card, STARTERS } from './species'

const MAIN_TEAM = 1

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

/** A new creature joins the player, and the first team while that has room. */
export function addCreature(player: Player, species: number, level = 1) {
  const creatures = creaturesOf(player)
  const creature = hatch(creatures.length + 1, species, level)
  if (creature.uid <= 6) {
    const pos = [creature.uid, 0, 0, 0, 0, 0, 0, 0]
    Object.assign(creature, { enter: true, etype: 1, team: { index: [1], pos } })
  }
  creatures.push(creature)
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: 1, item: creature }] })
  player.send('CardTeam.MsgUpdateCardDataRsp', { list: teamsOf(player) })
  changeRole(player, { power: teamsOf(player)[0]!.power, cardTotal: creatures.length })
}

/** The three battle teams; the first creatures of the player are the first team. */
export function teamsOf(player: Player): BaseType.CardGroupData[] {
  const members = creaturesOf(player).filter((creature) => creature.enter)
  return [members, [], []].map((info, i) => ({
    teamType: MAIN_TEAM,
    index: i + 1,
    info,
    power: info.reduce((sum, { power }) => sum + power, 0),
    form: { formId: 1, stand: ATTRIBUTES.map((place) => info[place - 1]?.uid ?? 0) },
    formInfo: [1, 0],
  }))
}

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

  'CardTeam.MsgSetFollowTeamReq': (player, { pos, uid }) => follow(player, pos, uid),

  'CardAtlas.MsgCardAtlasInfoReq'(player) {
    const list = [...new Set(creaturesOf(player).map((creature) => creature.id))]
    const atlasList = Object.values(tables.atlas).map(({ combination }) => ({
      info: combination.filter((id) => list.includes(id)),
    }))
    player.send('CardAtlas.MsgAtlasInfoRsp', { list, atlasList })
  },
}
