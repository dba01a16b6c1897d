/*
 * Keeps the best race score of each player, ranks members and guilds by them, and mails the day's
 * prizes. Ended runs come in through recordRun, which also notes who ran today. At the change of
 * day the guilds are ranked and the runners among the best ten guilds get a letter. The best
 * scores themselves stay from day to day.
 */
import type { Handlers } from '../../game'
import { type Player, shared, state } from '../../player'
import { amountsOf, DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { MERIT } from '../guild/donations'
import { allGuilds, type Guild, guildOf, LEADER, memberIn, whoIs } from '../guild/guilds'
import { RUNE_DUST } from '../guild_research/stones'
import { post } from '../mail/mail'
import { type Rankings, rankingOf } from '../rank/ranks'
import { playerWith } from '../role/role'
import { PRIZE_LETTER } from './texts'

const [MEMBERS, GUILDS] = [130, 131]
const FIRST_PRIZE = 1211501

/** By the guild's place. */
const PRIZES = [100, 80, 60, 50, 40, 35, 30, 25, 20, 15].map((diamonds) =>
  rewards([DIAMONDS, diamonds], [MERIT, 2 * diamonds], [RUNE_DUST, diamonds / 5]),
)

export const tables: Tables = {
  rankingawards: Object.fromEntries(
    PRIZES.map((_, at) => [FIRST_PRIZE + at, { rankid: GUILDS, rank: at + 1, reward: FIRST_PRIZE + at }]),
  ),
  reward: Object.fromEntries(PRIZES.map((rewardDefs, at) => [FIRST_PRIZE + at, { rewardDefs }])),
}

export const recordOf = state(() => ({ best: 0 }))
const ranToday = shared(() => new Set<Player>())

export function recordRun(player: Player, score: number) {
  recordOf(player).best = Math.max(recordOf(player).best, score)
  ranToday().add(player)
}

/**
 * Members who are not players get a made-up score that is the same each time, from 600 to 4890 in
 * steps of ten: role 3 gives 519 % 430 = 89, hence 1490.
 */
function bestOf(roleId: number): number {
  const player = playerWith(roleId)
  return player ? recordOf(player).best : 600 + 10 * ((roleId * 173) % 430)
}

/** The sum of its five best runners' scores. */
export const guildScore = ({ members }: Guild) =>
  members
    .map(({ roleId }) => bestOf(roleId))
    .sort((a, b) => b - a)
    .slice(0, 5)
    .reduce((sum, best) => sum + best, 0)

/**
 * A score of 0 is falsy, so guilds whose members have yet to score are left out of the ranking.
 */
const rankedGuilds = () =>
  allGuilds()
    .filter(guildScore)
    .sort((a, b) => guildScore(b) - guildScore(a))

export const rankings: Rankings = {
  [MEMBERS]: { merit: (player) => [recordOf(player).best], stranger: ({ look }) => [bestOf(look.roleId)] },
}

/**
 * The ranking is worked out once, before any letter. A runner without a guild finds no place, and
 * -1 or a place past the tenth has no prize, so no letter goes out. Clearing the set at the end
 * keeps today's runners from being paid again tomorrow.
 */
export function newDay() {
  const ranked = rankedGuilds()
  for (const player of ranToday()) {
    const at = ranked.findIndex(({ id }) => id === guildOf(player)?.id)
    if (PRIZES[at]) post(player, PRIZE_LETTER, amountsOf(PRIZES[at]), [String(at + 1)])
  }
  ranToday().clear()
}

function guildEntry(guild: Guild) {
  const leader = guild.members.find(({ pos }) => pos === LEADER)
  const owner = { name: leader ? whoIs(leader.roleId).name : '', sex: 1, title: 0, wardrobeid: 0 }
  return { aid: guild.id, name: guild.name, servid: 1, rankValue: [guildScore(guild)], owner }
}

export const messages: Handlers = {
  'RankList.MsgGetRankListReq': {
    // Claims just these two kinds of list. The members' list is cut down to the player's own guild
    // and is empty without one.
    when: ({ type }) => type === MEMBERS || type === GUILDS,
    answer(player, { type }) {
      if (type === GUILDS)
        return player.send('RankList.MsgAllianceRankListRsp', { list: rankedGuilds().map(guildEntry) })
      const guild = guildOf(player)
      const list = rankingOf(MEMBERS).filter(({ roleId }) => guild && memberIn(guild, roleId))
      player.send('RankList.MsgGetRankListRsp', { type, list })
    },
  },
}
