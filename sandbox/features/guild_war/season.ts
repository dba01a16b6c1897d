/*
 * Ranks the guilds, pays out finished wars and answers requests for the ranking, the pairings and
 * past seasons. A ranking is always worked out from one war: its two guilds count the stars really
 * won, the rest a figure from their level. The daily change uses the same ranking for the prizes
 * before it has the next war made.
 */
import type { AlliFight, RankList } from '../../../src/protocol'
import { dayStart } from '../../clock'
import type { Handlers } from '../../game'
import { readBy } from '../../language'
import type { Player } from '../../player'
import { amountsOf } from '../../rewards'
import { words } from '../../tables'
import { allGuilds, type Guild, LEADER, levelOf, playersIn } from '../guild/guilds'
import { post } from '../mail/mail'
import { strollers } from '../map/strollers'
import { playerWith, roleOf } from '../role/role'
import { warFor } from './challenges'
import { PRIZES } from './rules'
import { PRIZE_LETTER } from './texts'
import { mainData, standingOf, starsLost, type War, warOf, wars } from './wars'

const GUILDS_AT_WAR = 133
const SERVER = words('灯谷', 'Lantern Valley', '등불 골짜기')

/**
 * Each side's stars are those the other has lost, hence the crossing. A guild outside this war
 * gets undefined from the map, which makes standingOf use its default, while a fighting guild with
 * 0 stars keeps its 0. Equal scores stay in the order of allGuilds.
 */
function standings({ ours, theirs }: War) {
  const fought = new Map([
    [ours.guild, starsLost(theirs)],
    [theirs.guild, starsLost(ours)],
  ])
  return allGuilds()
    .map((guild) => ({ guild, rankValue: standingOf(guild, fought.get(guild)) }))
    .sort((a, b) => b.rankValue[0] - a.rankValue[0])
}

const placeOf = (war: War, guild: Guild) => 1 + standings(war).findIndex((each) => each.guild === guild)

function leaderOf({ members }: Guild): RankList.RankOwner {
  // Without a leader the id is 0, and if nobody has the id, the owner is sent with an empty name
  // and default looks.
  const { roleId = 0 } = members.find(({ pos }) => pos === LEADER) ?? {}
  const player = playerWith(roleId)
  const look = player ? roleOf(player) : strollers.find(({ look }) => look.roleId === roleId)?.look
  return {
    name: look?.name ?? '',
    sex: look?.sex ?? 1,
    title: look?.title ?? 0,
    wardrobeid: look?.wardrobe ?? 0,
  }
}

/** Yesterday's wars pay by their places, and today's take their place. */
export function newDay() {
  for (const guild of allGuilds()) {
    // This must read the map directly: warOf would replace the finished war with today's before
    // its places were known.
    const war = wars.get(guild)
    // Guilds without a war are passed over. So are those whose war is already today's, which keeps
    // a second run on the same day from paying twice.
    if (!war || war.day === dayStart()) continue
    const place = placeOf(war, guild)
    // The first range whose end isn't below the place wins: place 5 passes 1, 2 and 3 and stops at
    // 4 to 6. Places beyond the last range get the last prize.
    const { reward } = PRIZES.find(({ ranking }) => place <= ranking[1]) ?? PRIZES.at(-1)!
    // Making the new war here also stores it, so the guild counts as paid from now on.
    const next = mainData(warOf(guild))
    for (const player of playersIn(guild)) {
      post(player, PRIZE_LETTER, amountsOf(reward), [String(place)])
      player.send('AlliFight.MsgGetAlliFightMainDataRsp', next)
    }
  }
}

function pairings(player: Player, war: War): AlliFight.MsgGetAlliFightListRsp {
  const { ours, theirs } = war
  const entry = (guild: Guild) => ({
    alliName: guild.name,
    servName: readBy(player, SERVER),
    servid: 1,
    servRank: placeOf(war, guild),
  })
  // The remaining guilds are paired neighbour with neighbour in list order; with an odd number the
  // last one is left out.
  const others = allGuilds()
    .filter((guild) => guild !== ours.guild && guild !== theirs.guild)
    .map(entry)
  return {
    up: [{ left: entry(ours.guild), right: entry(theirs.guild) }],
    down: others.flatMap((left, at) =>
      at % 2 === 0 && others[at + 1] ? { left, right: others[at + 1]! } : [],
    ),
  }
}

/** The best three of past seasons, as places in the list of all guilds. */
const PAST: [season: number, ...guilds: number[]][] = [
  [2, 0, 3, 1],
  [1, 1, 0, 4],
]

export const messages: Handlers = {
  'RankList.MsgGetRankListReq': {
    when: ({ type }) => type === GUILDS_AT_WAR,
    answer(player) {
      const war = warFor(player)
      if (!war) return
      const list = standings(war).map(({ guild, rankValue }) => ({
        aid: guild.id,
        name: guild.name,
        servid: 1,
        rankValue,
        owner: leaderOf(guild),
      }))
      player.send('RankList.MsgAllianceRankListRsp', { list })
    },
  },

  'AlliFight.MsgGetAlliFightListReq'(player) {
    const war = warFor(player)
    if (war) player.send('AlliFight.MsgGetAlliFightListRsp', pairings(player, war))
  },

  'AlliFight.MsgGetAlliFightHistoryReq'(player) {
    // The numbers after the season index allGuilds, best first, so season 2 lists guilds 0, 3 and
    // 1 as ranks 1, 2 and 3. The highest index is 4, so fewer than five guilds would make this
    // throw.
    const historyBound = PAST.map(([boundCount, ...best]) => ({
      boundCount,
      historyData: best.map((at, i) => ({
        rank: i + 1,
        alliName: allGuilds()[at]!.name,
        alliLv: levelOf(allGuilds()[at]!),
      })),
    }))
    player.send('AlliFight.MsgGetAlliFightHistoryRsp', { historyBound })
  },
}
