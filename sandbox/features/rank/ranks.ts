import type { RankList } from '../../../src/protocol'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { allPlayers, type Player } from '../../player'
import type { Tables } from '../../tables'
import { creaturesOf } from '../elves/roster'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'
import { stagesOf } from '../stages/stages'

const PERIOD = 3600

export const tables: Tables = {
  configvalue: {
    // How many trainers a ranking shows, and the seconds until it is made anew.
    10309: { content: '50' },
    10310: { content: String(PERIOD) },
  },
}

export const i18n: Texts = {
  1002048: ['未上榜', 'Unranked', '순위 없음'],
  1002257: ['第${str0}名', 'Rank ${str0}', '${str0}위'],
  1002530: ['战力', 'Power', '전투력'],
  1002531: ['旅程', 'Journey', '여정'],
  1002532: ['最强精灵', 'Creature', '최강 정령'],
  1002533: ['等级', 'Level', '레벨'],
  1002534: ['洞窟', 'Cave', '동굴'],
  1002535: ['第${str0}关', 'Stage ${str0}', '스테이지 ${str0}'],
  1002536: ['第${str0}层', 'Floor ${str0}', '${str0}층'],
  1003851: ['这就是你自己', 'That’s you!', '자기 자신입니다'],
}

/** What a trainer is ranked by, for each ranking; the species follows the power of a creature. */
type Merits = Record<number, number[]>

interface Contender {
  cfg: Omit<RankList.RankData, 'rankValue'>
  merits: Merits
}

const strongest = (creatures: readonly { id: number; power: number }[]) => {
  const best = creatures.toSorted((a, b) => b.power - a.power)[0]
  return best ? [best.power, best.id] : [0]
}

const strangers = strollers.map(({ look, lv }): Contender => {
  const { roleId, name, head, sex, title, wardrobe, follow } = look
  return {
    cfg: { roleId, name, head, sex, title, wardrobeid: wardrobe, lv },
    merits: {
      10: [lv],
      11: [Math.floor(lv * 1.4)],
      123: [Math.floor(lv / 4)],
      124: [lv * 120],
      125: strongest(follow),
    },
  }
})

function contender(player: Player): Contender {
  const { roleId, name, head, sex, title, wardrobe, lv, power } = roleOf(player)
  return {
    cfg: { roleId, name, head, sex, title, wardrobeid: wardrobe, lv },
    merits: { 10: [lv], 11: [stagesOf(player)], 123: [1], 124: [power], 125: strongest(creaturesOf(player)) },
  }
}

const rankingOf = (type: number): RankList.RankData[] =>
  [...allPlayers().map(contender), ...strangers]
    .map(({ cfg, merits }) => ({ ...cfg, rankValue: merits[type] ?? [0] }))
    .filter(({ roleId, rankValue }) => roleId > 0 && rankValue[0]! > 0)
    .sort((a, b) => b.rankValue[0]! - a.rankValue[0]!)

export const messages: Handlers = {
  'RankList.MsgRefreshRankListReq'(player) {
    const now = Math.floor(Date.now() / 1000)
    player.send('RankList.MsgRefreshRankListRsp', { openServTime: now - (now % PERIOD) })
  },
  'RankList.MsgGetRankListReq': (player, { type }) =>
    player.send('RankList.MsgGetRankListRsp', { type, list: rankingOf(type) }),
}
