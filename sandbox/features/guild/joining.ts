import { after, MINUTE } from '../../clock'
import type { Handlers } from '../../game'
import { refusal } from '../../refusals'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { ADD } from '../item/bag'
import { charge } from '../item/goods'
import { playerWith, roleOf } from '../role/role'
import {
  allGuilds,
  DEPUTY,
  endApplication,
  enrol,
  type Guild,
  guildOf,
  guildRecord,
  isFull,
  LEADER,
  MEMBER,
  membership,
  newGuild,
  newMember,
  playersIn,
  pushGuild,
  record,
  tellGuild,
  whoIs,
} from './guilds'
import { News } from './journal'

const PRICE = 300
const NAME = 18
export const MOTTO = 90
const APPLICATIONS = 3
/** How long a stroller thinks about an application. */
const THINKING = 5 * MINUTE

export const tables: Tables = {
  configvalue: {
    10174: { content: `${DIAMONDS}|${PRICE}` },
    10385: { content: String(NAME) },
    10350: { content: String(MOTTO) },
  },
}

const FULL = refusal('公会已经满员', 'The guild is full', '길드 정원이 가득 찼습니다')
const TAKEN = refusal(
  '已经有同名的公会了',
  'A guild of that name exists already',
  '같은 이름의 길드가 이미 있습니다',
)

function accept(guild: Guild, roleId: number) {
  enrol(guild, newMember(roleId, MEMBER))
  record(guild, News.joined, whoIs(roleId).name)
}

function turnDown(guild: Guild, roleId: number, by: string) {
  endApplication(guild, roleId)
  record(guild, News.turnedDown, by, whoIs(roleId).name)
}

function apply(guild: Guild, roleId: number) {
  guild.applicants.push(roleId)
  tellGuild(guild, 'Alliance.MsgUpdateCheckListRsp', { roleId, opt: ADD })
  if (playersIn(guild).length > 0) return
  after(THINKING, () => {
    if (playerWith(roleId) && guild.applicants.includes(roleId) && !isFull(guild)) accept(guild, roleId)
  })
}

export const messages: Handlers = {
  'Alliance.MsgAllianceListReq': (player) =>
    player.send('Alliance.MsgAllianceListRsp', {
      list: allGuilds().map((guild) => guildRecord(guild, player)),
    }),

  'Alliance.MsgNewAllianceReq'(player, { name, declar = '' }) {
    if (guildOf(player) || !name.trim() || name.length > NAME || declar.length > MOTTO) return player.refuse()
    if (allGuilds().some((guild) => guild.name === name)) return player.refuse(TAKEN)
    if (!charge(player, rewards([DIAMONDS, PRICE]))) return
    const guild = newGuild({ name, declar })
    allGuilds().push(guild)
    enrol(guild, newMember(roleOf(player).roleId, LEADER))
    record(guild, News.founded, roleOf(player).name)
    player.send('Alliance.MsgNewAllianceRsp', { result: true })
  },

  'Alliance.MsgJoinAllianceReq'(player, { allianceId }) {
    const { roleId } = roleOf(player)
    const guild = allGuilds().find(({ id }) => id === allianceId)
    const asked = allGuilds().filter(({ applicants }) => applicants.includes(roleId))
    if (!guild || guildOf(player) || asked.includes(guild) || asked.length >= APPLICATIONS)
      return player.refuse()
    if (isFull(guild)) return player.refuse(FULL)
    if (guild.auto) accept(guild, roleId)
    else apply(guild, roleId)
    player.send('Alliance.MsgJoinAllianceRsp', { result: true })
  },

  'Alliance.MsgRequestListReq'(player) {
    const list = (guildOf(player)?.applicants ?? []).map(whoIs).map((one) => ({ ...one, totallv: one.lv }))
    player.send('Alliance.MsgRequestListRsp', { list })
  },

  'Alliance.MsgReqListOptReq'(player, { roleId, opt }) {
    const { guild } = membership(player, DEPUTY) ?? {}
    if (!guild) return
    if (!guild.applicants.includes(roleId)) return player.refuse()
    if (opt && isFull(guild)) return player.refuse(FULL)
    if (opt) accept(guild, roleId)
    else turnDown(guild, roleId, roleOf(player).name)
    player.send('Alliance.MsgReqListOptRsp', { result: true })
  },

  'Alliance.MsgReqListOneClickReq'(player, { opt }) {
    const { guild } = membership(player, DEPUTY) ?? {}
    if (!guild) return
    for (const roleId of [...guild.applicants])
      if (opt && !isFull(guild)) accept(guild, roleId)
      else turnDown(guild, roleId, roleOf(player).name)
    player.send('Alliance.MsgReqListOneClickRsp', { result: true })
  },

  'Alliance.MsgModAskRuleReq'(player, { auto }) {
    const { guild } = membership(player, DEPUTY) ?? {}
    if (!guild) return
    guild.auto = auto
    pushGuild(guild)
    record(guild, auto ? News.opened : News.closed, roleOf(player).name)
    player.send('Alliance.MsgModAskRuleRsp', { result: true })
  },
}
