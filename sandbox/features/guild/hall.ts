import { DAY, HOUR, now } from '../../clock'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Tables, words } from '../../tables'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'
import {
  allGuilds,
  appoint,
  DEPUTY,
  enrol,
  guildOf,
  LEADER,
  MEMBER,
  memberIn,
  memberRecord,
  membership,
  newGuild,
  newMember,
  pushGuild,
  record,
  release,
  whoIs,
} from './guilds'
import { MOTTO } from './joining'
import { News } from './journal'
import { endOf } from './levels'

const DEPUTIES = 2
const VETERANS_GUILD = 'Lantern Keep'

export const tables: Tables = {
  allianceposition: { [LEADER]: { num: 1 }, [DEPUTY]: { num: DEPUTIES }, [MEMBER]: {} },
  configvalue: {
    10316: {
      content: words('信息|成员|申请|日志', 'Hall|Members|Applicants|Journal', '정보|길드원|신청|일지'),
    },
  },
}

/** Leads those who talk in the guild's chat. */
export function veteran(player: Player) {
  const { roleId, name } = roleOf(player)
  const ids = strollers.map(({ look }) => look.roleId)
  const founded = now() - 40 * DAY
  const mates = ids
    .slice(0, 4)
    .map((id, i) => newMember(id, i ? MEMBER : DEPUTY, founded + (i + 1) * 101 * HOUR, 1450 - 310 * i))
  const taken = allGuilds().some((guild) => guild.name === VETERANS_GUILD)
  const guild = newGuild({
    name: taken ? `Keep ${roleId}` : VETERANS_GUILD,
    declar: words(
      '每天捐献，一起守护营地。新朋友请先打个招呼！',
      'Donate daily and guard the camp together. New here? Say hello in the chat!',
      '매일 기부하고 함께 야영지를 지켜요. 처음 오셨다면 인사해 주세요!',
    ),
    contribution: endOf(4) + 380,
    active: 5200,
    members: mates,
    applicants: ids.slice(-3),
    journal: [
      { txtId: News.founded, str: [name], time: founded },
      ...mates.map((mate) => ({ txtId: News.joined, str: [whoIs(mate.roleId).name], time: mate.since })),
    ].reverse(),
  })
  allGuilds().push(guild)
  enrol(guild, newMember(roleId, LEADER, founded, 1860))
}

export function caughtUp(player: Player) {
  guildOf(player)!.applicants = []
}

/** A member below the player, who has at least that position; otherwise the player is refused. */
function below(player: Player, least: number, roleId: number) {
  const own = membership(player, least)
  const other = own && memberIn(own.guild, roleId)
  if (own && other && other.pos > own.member.pos) return { ...own, other }
  if (own) player.refuse()
}

export const messages: Handlers = {
  'Alliance.MsgAllianceMemberListReq'(player) {
    const { guild } = membership(player) ?? {}
    if (guild) player.send('Alliance.MsgAllianceMemberListRsp', { list: guild.members.map(memberRecord) })
  },

  'Alliance.MsgModDeclarReq'(player, { txt }) {
    const { guild } = membership(player, DEPUTY) ?? {}
    if (!guild) return
    if (txt.length > MOTTO) return player.refuse()
    guild.declar = txt
    pushGuild(guild)
    record(guild, News.motto, roleOf(player).name)
    player.send('Alliance.MsgModDeclarRsp', { result: true })
  },

  'Alliance.MsgUpgradeMemberReq'(player, { roleId, pos }) {
    const { guild, other } = below(player, LEADER, roleId) ?? {}
    if (!guild || !other) return
    const deputies = guild.members.filter((member) => member.pos === DEPUTY).length
    const fits = pos === MEMBER || (pos === DEPUTY && deputies < DEPUTIES)
    if (!fits || pos === other.pos) return player.refuse()
    appoint(guild, other, pos)
    record(guild, pos === DEPUTY ? News.promoted : News.demoted, whoIs(roleId).name)
    player.send('Alliance.MsgUpgradeMemberRsp', { result: true })
  },

  'Alliance.MsgDemiseReq'(player, { roleId }) {
    const found = below(player, LEADER, roleId)
    if (!found) return
    const { guild, member, other } = found
    appoint(guild, member, other.pos)
    appoint(guild, other, LEADER)
    pushGuild(guild)
    record(guild, News.leads, whoIs(roleId).name)
    player.send('Alliance.MsgDemiseRsp', { result: true })
  },

  'Alliance.MsgKickMemberReq'(player, { roleId }) {
    const { guild, other } = below(player, DEPUTY, roleId) ?? {}
    if (!guild || !other) return
    release(guild, other)
    record(guild, News.removed, roleOf(player).name, whoIs(roleId).name)
    player.send('Alliance.MsgKickMemberRsp', { result: true })
  },

  // Who leaves hears the answer first: the loss of the guild closes the windows that wait for it.

  'Alliance.MsgQuitReq'(player) {
    const { guild, member } = membership(player) ?? {}
    if (!guild || !member) return
    if (member.pos === LEADER) return player.refuse()
    player.send('Alliance.MsgQuitRsp', { result: true })
    release(guild, member)
    record(guild, News.left, roleOf(player).name)
  },

  'Alliance.MsgDismissReq'(player) {
    const { guild, member } = membership(player, LEADER) ?? {}
    if (!guild || !member) return
    if (guild.members.length > 1) return player.refuse()
    player.send('Alliance.MsgDismissRsp', { result: true })
    release(guild, member)
  },
}
