import type { Alliance, Messages, Payloads } from '../../../src/protocol'
import { dayStart, now } from '../../clock'
import { tellFeatures } from '../../feature'
import { readBy } from '../../language'
import { type Player, shared } from '../../player'
import { refusal } from '../../refusals'
import type { Words } from '../../tables'
import { everybody } from '../friend/people'
import { ADD, CHANGE, REMOVE } from '../item/bag'
import { changeRole, playerWith, roleOf } from '../role/role'
import { levelAt, roomAt } from './levels'
import { strangersGuilds } from './strangers'

declare module '../../feature' {
  interface Moments {
    /** The player has become a member, and the client knows. */
    joinedGuild(player: Player, guild: Guild): void
  }
}

export const [LEADER, DEPUTY, MEMBER] = [1, 2, 3]

/** A player or a stroller in a guild. */
export interface Member {
  roleId: number
  pos: number
  /** When they joined. */
  since: number
  /** All that they have earned here. */
  merit: number
  /** When they donated. */
  gifts: number[]
}

export interface Guild {
  id: number
  name: string
  declar: string | Words
  auto: boolean
  /** Its experience; the level follows from it. */
  contribution: number
  active: number
  members: Member[]
  /** Role ids. */
  applicants: number[]
  /** The latest first. */
  journal: { txtId: number; str: string[]; time: number }[]
}

export const newMember = (roleId: number, pos: number, since = now(), merit = 0): Member => ({
  roleId,
  pos,
  since,
  merit,
  gifts: [],
})

let lastId = 5000

export const newGuild = (own: Pick<Guild, 'name' | 'declar'> & Partial<Guild>): Guild => ({
  id: ++lastId,
  auto: false,
  contribution: 0,
  active: 0,
  members: [],
  applicants: [],
  journal: [],
  ...own,
})

export const allGuilds: () => Guild[] = shared(() =>
  strangersGuilds().map(({ people, ...guild }) =>
    newGuild({
      ...guild,
      members: people.map((id, i) => newMember(id, Math.min(MEMBER, i + 1), 0, 900 - 70 * i)),
    }),
  ),
)

export const guildOf = (player: Player) => allGuilds().find(({ id }) => id === roleOf(player).aid)
export const memberIn = (guild: Guild, roleId: number) => guild.members.find((one) => one.roleId === roleId)
export const levelOf = (guild: Guild) => levelAt(guild.contribution)
export const isFull = (guild: Guild) => guild.members.length >= roomAt(levelOf(guild))
export const playersIn = (guild: Guild) => guild.members.flatMap(({ roleId }) => playerWith(roleId) ?? [])
export const giftsToday = ({ gifts }: Member) => gifts.filter((time) => time >= dayStart()).length

const NOBODY = { id: 0, name: '', head: 1, lv: 1, vip: 0, power: 0, lastlogout: 0 }

/** Name, head, level and power of a member or an applicant; a ranking may still hold who was deleted. */
export const whoIs = (roleId: number) =>
  everybody().find((one) => one.roleId === roleId) ?? { ...NOBODY, roleId }

const NO_GUILD = refusal('你不在任何公会里', 'You aren’t in any guild', '소속된 길드가 없습니다')
const NO_RIGHT = refusal('你的职位不够', 'Your position doesn’t allow that', '직위가 낮아 할 수 없습니다')

/** The player's guild and their place in it; without a guild, or below that position, they are refused. */
export function membership(player: Player, least = MEMBER): { guild: Guild; member: Member } | undefined {
  const guild = guildOf(player)
  const member = guild && memberIn(guild, roleOf(player).roleId)
  if (member && member.pos <= least) return { guild, member }
  player.refuse(member ? NO_RIGHT : NO_GUILD)
}

// What the clients are told

export function guildRecord(guild: Guild, reader: Player): Alliance.AllianceData {
  const { id, name, auto, contribution, active, members, applicants } = guild
  const leader = members.find(({ pos }) => pos === LEADER)
  return {
    id,
    name,
    auto,
    contribution,
    active,
    lv: levelOf(guild),
    num: members.length,
    owner: leader ? whoIs(leader.roleId).name : '',
    accuse: [],
    declar: readBy(reader, guild.declar),
    isreq: applicants.includes(roleOf(reader).roleId),
  }
}

export function memberRecord(member: Member): Alliance.AllianceMemberData {
  const { roleId, pos, merit } = member
  const { name, head, lv, power, lastlogout } = whoIs(roleId)
  const earned = { contribution: merit, totalpay: merit, contricount: giftsToday(member), active: 0 }
  return { roleId, pos, name, head, lv, power, lastlogout, ...earned }
}

export function tellGuild<Name extends keyof Messages>(guild: Guild, name: Name, message: Payloads[Name]) {
  for (const player of playersIn(guild)) player.send(name, message)
}

/** After any change of the guild's record. */
export function pushGuild(guild: Guild) {
  for (const player of playersIn(guild)) {
    if (roleOf(player).allilv !== levelOf(guild)) changeRole(player, { allilv: levelOf(guild) })
    player.send('Alliance.MsgAllianceListUpdate', { opt: CHANGE, data: guildRecord(guild, player) })
  }
}

export const pushMember = (guild: Guild, member: Member, opt = CHANGE) =>
  tellGuild(guild, 'Alliance.MsgAllianceMemberListUpdate', { opt, data: memberRecord(member) })

const JOURNAL = 50

/** Writes a text of `i18n` into the journal. */
export function record(guild: Guild, txtId: number, ...str: string[]) {
  const entry = { txtId, str, time: now() }
  guild.journal = [entry, ...guild.journal].slice(0, JOURNAL)
  tellGuild(guild, 'Alliance.MsgUpdateAlliLogRsp', { list: [entry] })
}

// Coming and going

/** The application is decided on, or gone with who has made it; those who lead the guild hear so. */
export function endApplication(guild: Guild, roleId: number) {
  if (!guild.applicants.includes(roleId)) return
  guild.applicants = guild.applicants.filter((id) => id !== roleId)
  tellGuild(guild, 'Alliance.MsgUpdateCheckListRsp', { roleId, opt: REMOVE })
}

export function enrol(guild: Guild, member: Member) {
  guild.members.push(member)
  for (const each of allGuilds()) endApplication(each, member.roleId)
  const player = playerWith(member.roleId)
  if (player)
    changeRole(player, { aid: guild.id, allipos: member.pos, aname: guild.name, allilv: levelOf(guild) })
  pushMember(guild, member, ADD)
  pushGuild(guild)
  if (player) tellFeatures('joinedGuild', player, guild)
}

/** The guild goes with its last member. */
export function release(guild: Guild, member: Member) {
  guild.members = guild.members.filter((one) => one !== member)
  if (guild.members.length === 0) allGuilds().splice(allGuilds().indexOf(guild), 1)
  const player = playerWith(member.roleId)
  if (player) changeRole(player, { aid: 0, allipos: 0, aname: '', allilv: 0 })
  pushMember(guild, member, REMOVE)
  pushGuild(guild)
}

/** The next in rank leads in the place of a leader. */
export function deleted(player: Player) {
  const { roleId } = roleOf(player)
  for (const each of allGuilds()) endApplication(each, roleId)
  const guild = guildOf(player)
  const member = guild && memberIn(guild, roleId)
  if (!guild || !member) return
  const [heir] = guild.members.filter((one) => one !== member).toSorted((a, b) => a.pos - b.pos)
  if (heir && member.pos === LEADER) appoint(guild, heir, LEADER)
  release(guild, member)
}

export function appoint(guild: Guild, member: Member, pos: number) {
  member.pos = pos
  const player = playerWith(member.roleId)
  if (player) changeRole(player, { allipos: pos })
  pushMember(guild, member)
}
