import type { RankList } from '../../../src/protocol'
import { now } from '../../clock'
import { offered } from '../../feature'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import type { Tables } from '../../tables'
import { type Stroller, strollers } from '../map/strollers'
import { roleOf, trainers } from '../role/role'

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

/** Merits begin with the ranked value; who has 0 there is not listed. */
export interface Ranking {
  merit(player: Player): number[]
  /** The same for a trainer whom no player leads; `i` counts them from 0. */
  stranger(stroller: Stroller, i: number): number[]
  /** How many are listed at most. */
  places?: number
  /** The smallest value leads. */
  rising?: boolean
  /** Its event pays by place when it ends: with its first rows, or with those that follow `from` others. */
  pays?: { event: number; from?: number }
}

/** By their types. */
export type Rankings = Record<number, Ranking>

declare module '../../feature' {
  interface Offers {
    rankings: Rankings
  }
}

function playerEntry(player: Player, rankValue: number[]): RankList.RankData {
  const { roleId, name, head, sex, title, wardrobe, lv, vip, power, realServId, aname } = roleOf(player)
  return {
    roleId,
    name,
    head,
    sex,
    title,
    wardrobeid: wardrobe,
    lv,
    vip,
    power,
    servid: realServId,
    aname,
    rankValue,
  }
}

function strangerEntry({ look, lv, vip, power }: Stroller, rankValue: number[]): RankList.RankData {
  const { roleId, name, head, sex, title, wardrobe } = look
  return { roleId, name, head, sex, title, wardrobeid: wardrobe, lv, vip, power, servid: 1, rankValue }
}

export function rankingOf(type: number): RankList.RankData[] {
  const ranking = offered('rankings')[type]
  if (!ranking) {
    console.warn(`No feature of the stand-in world has the ranking ${type}`)
    return []
  }
  const { merit, stranger, places, rising } = ranking
  return [
    ...trainers().map((player) => playerEntry(player, merit(player))),
    ...strollers.map((stroller, i) => strangerEntry(stroller, stranger(stroller, i))),
  ]
    .filter(({ rankValue }) => rankValue[0]! > 0)
    .sort((a, b) => (b.rankValue[0]! - a.rankValue[0]!) * (rising ? -1 : 1))
    .slice(0, places)
}

/** From 1; 0 for a player who is not listed. */
export const placeIn = (type: number, player: Player) =>
  1 + rankingOf(type).findIndex(({ roleId }) => roleId === roleOf(player).roleId)

export const messages: Handlers = {
  'RankList.MsgRefreshRankListReq': (player) =>
    player.send('RankList.MsgRefreshRankListRsp', { openServTime: now() - (now() % PERIOD) }),
  'RankList.MsgGetRankListReq': (player, { type }) =>
    player.send('RankList.MsgGetRankListRsp', { type, list: rankingOf(type) }),
}
