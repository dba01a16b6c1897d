/*
 * Describes the rankings as data: how each asks the server, where its replies are stored, what the
 * player's own value is and how a value is written. The panel works through these members without
 * knowing which ranking it shows. Three of them share one request and differ by a number; the
 * arena has its own request and store.
 */
import type { Caption, Wash } from '../../core/kit'
import { passLv, roleData } from '../../mgrs/code_base/role'
import { type Arena, Proto_MAP, type RankList } from '../../protocol'
import { zqx } from '../../zqx'

export type Ranked = RankList.RankData | Arena.ArenaRank

/** A list of the older ranking panel. */
export interface RankTab {
  name: Caption
  /** What it ranks. */
  kind: Caption
  wash: Wash
  hero: string
  ask(): void
  stored(): readonly Ranked[]
  /** The player's own value. */
  own(): number
  /** A value as it is written; a plain number unless set. */
  level?(value: number): string
}

/**
 * The same number goes into the request and picks the stored list. Until a list is stored under
 * it, the ranking is empty.
 */
const ofType = (type: number) => ({
  ask: () => zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type }),
  stored: () => zqx.NewStore.getData('rankInfo')[type] ?? [],
})

export const RANK_TABS: readonly RankTab[] = [
  {
    name: ['等级', 'Level', '레벨'],
    kind: ['最资深的训练师', 'The most seasoned trainers', '가장 노련한 트레이너'],
    wash: 'night',
    hero: 'fox',
    ...ofType(10),
    own: () => roleData().lv ?? 0,
    // An empty name falls back to the level's number.
    level: (lv) => zqx.CodeBase.getConfigStr('cardlevel', lv, 'name') || String(lv),
  },
  {
    name: ['旅程', 'Journey', '여정'],
    kind: ['通过的关卡', 'Stages cleared', '클리어한 스테이지'],
    wash: 'leaf',
    hero: 'bird',
    ...ofType(11),
    own: passLv,
  },
  {
    name: ['飞升', 'Ascent', '도약'],
    kind: ['飞升的等级', 'Heights reached', '도약한 단계'],
    wash: 'water',
    hero: 'moth',
    ...ofType(104),
    own: () => roleData().riselv ?? 0,
  },
  {
    name: ['竞技场', 'Arena', '투기장'],
    kind: ['竞技场的段位', 'Titles won in the arena', '투기장 티어'],
    wash: 'fire',
    hero: 'drake',
    ask: () => zqx.Net.request(Proto_MAP.Arena.MsgRankListReq, { type: 1 }),
    stored: () => zqx.NewStore.getData('arenaRankInfo').list ?? [],
    own: () => zqx.NewStore.getData('arenaInfo').point ?? 0,
    level: (points) => zqx.CodeBase.setTitleName(points),
  },
]

/**
 * Only the arena's entries are told by `point`; the others use the first of their values, so [37,
 * 5] counts as 37 and an empty list as 0.
 */
export const meritOf = (entry: Ranked) => ('point' in entry ? entry.point : (entry.rankValue[0] ?? 0))
