import { now } from '../../clock'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { charge, reward } from '../item/goods'
import { roleOf } from '../role/role'
import { giftsToday, guildOf, levelOf, memberIn, membership, pushGuild, pushMember, record } from './guilds'
import { News } from './journal'

/** The currency that helping the guild earns. */
export const MERIT = 11
const [ORDINARY, ADVANCED] = [1, 2]
const DAILY = 5

function donation(type: number, count: number) {
  const share = (type === ORDINARY ? 1 : 3) * (count + 1)
  return {
    type,
    count,
    consume: rewards(type === ORDINARY ? [COINS, 5000 * count] : [DIAMONDS, 20 * count]),
    allianceExp: 10 * share,
    active: 5 * share,
    contribution: 25 * share,
  }
}

export const tables: Tables = {
  configvalue: { 10318: { content: String(DAILY) } },
  alliancedonation: rows(2 * DAILY, (id) => donation(Math.ceil(id / DAILY), ((id - 1) % DAILY) + 1)),
}

export function midnight(player: Player) {
  const guild = guildOf(player)
  const member = guild && memberIn(guild, roleOf(player).roleId)
  if (member) pushMember(guild, member)
}

export const messages: Handlers = {
  'Alliance.MsgContributeReq'(player, { type }) {
    const { guild, member } = membership(player) ?? {}
    if (!guild || !member) return
    if (giftsToday(member) >= DAILY || ![ORDINARY, ADVANCED].includes(type)) return player.refuse()
    const { consume, allianceExp, active, contribution } = donation(type, giftsToday(member) + 1)
    if (!charge(player, consume)) return
    const level = levelOf(guild)
    guild.contribution += allianceExp
    guild.active += active
    member.merit += contribution
    member.gifts.push(now())
    reward(player, rewards([MERIT, contribution]))
    pushGuild(guild)
    pushMember(guild, member)
    record(guild, News.donated, roleOf(player).name, String(allianceExp))
    if (levelOf(guild) > level) record(guild, News.grown, String(levelOf(guild)))
    player.send('Alliance.MsgContributeRsp', { result: true })
  },
}
