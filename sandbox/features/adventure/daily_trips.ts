/*
 * Offers five kinds of daily dungeon with five stages each, fought or skipped for materials. A
 * single id from 1 to 25 carries both kind and stage, and stepOf, tripOf and groupOf take it
 * apart. Winning a fight marks the stage as cleared, which is what a later skip requires. Fights
 * and skips draw on the same daily count and pay through prizeOf, which also fills the reward
 * columns.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, type RewardList, rewards, rows } from '../../rewards'
import { type Columns, type Tables, words, tables as world } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { series } from '../common/series'
import { type Counts, hasCount, useCount } from '../item/counts'
import { reward } from '../item/goods'
import { roleOf } from '../role/role'
import { DAILY, type Modes } from './modes'

const BATTLE = 3
const FIRST_GROUP = 13
const STAGES = 5

/** By type: what its first stage gives, and who guards it. */
const TRIPS: { name: [zh: string, en: string, kr: string]; gives: [number, number][]; foes: number[] }[] = [
  {
    name: ['经验', 'Experience', '경험치'],
    gives: [
      [4, 4000],
      [6051, 2],
    ],
    foes: [1032, 1031, 1061, 1031],
  },
  {
    name: ['金币', 'Coins', '골드'],
    gives: [
      [COINS, 10_000],
      [6051, 1],
    ],
    foes: [1111, 1041, 1042, 1041],
  },
  {
    name: ['突破', 'Breakthrough', '돌파'],
    gives: [
      [6036, 2],
      [6034, 4],
    ],
    foes: [1052, 1051, 1021, 1051],
  },
  {
    name: ['进化', 'Evolution', '진화'],
    gives: [
      [6037, 1],
      [6038, 2],
    ],
    foes: [1072, 1071, 1081, 1071],
  },
  {
    name: ['装备', 'Gear', '장비'],
    gives: [
      [6022, 5],
      [COINS, 2000],
    ],
    foes: [1012, 1011, 1051, 1011],
  },
]
/** Whether they give an item. */
export const isInTrips = (item: number) => TRIPS.some(({ gives }) => gives.some(([id]) => id === item))

/** By stage. */
const LEVELS = [4, 12, 22, 34, 50]
const POWERS = [400, 4000, 12_000, 26_000, 48_000]

/**
 * Stages count from 0 here. Id 8 gives step 2, the Coins trip and group 14, while id 5 is still
 * the last stage of the first trip.
 */
const stepOf = (id: number) => (id - 1) % STAGES
const tripOf = (id: number) => TRIPS[Math.ceil(id / STAGES) - 1]!
const groupOf = (id: number) => FIRST_GROUP + Math.ceil(id / STAGES) - 1

/**
 * The first stage's gifts grow with the stage and the VIP bonus, then get rounded. Id 8 without a
 * bonus gives 30,000 coins and 3 of item 6051; a bonus of 20 makes that 36,000 and 4. A VIP level
 * without a row counts as no bonus.
 */
function prizeOf(id: number, vip: number): RewardList {
  const times = (stepOf(id) + 1) * (1 + (world.vip[vip]?.richang ?? 0) / 100)
  return rewards(
    ...tripOf(id).gives.map(([item, count]): [number, number] => [item, Math.round(count * times)]),
  )
}

/**
 * Here viplv is the VIP level needed to skip the stage, from 0 for the first to 4 for the fifth.
 * The difficulties run 1, 1, 2, 2, 3.
 */
export const tables: Tables = {
  dailyInstance: rows(TRIPS.length * STAGES, (id) => ({
    type: Math.ceil(id / STAGES),
    difficulty: 1 + Math.floor(stepOf(id) / 2),
    power: POWERS[stepOf(id)]!,
    viplv: stepOf(id),
  })),
}

/**
 * Makes one column for each row of the VIP table, with the same sum that is paid out later.
 */
export const columns: Columns = {
  dailyInstance: (_, id) =>
    Object.fromEntries(Object.keys(world.vip).map((vip) => [`vip${vip}`, prizeOf(id, Number(vip))])),
}

export const counts: Counts = Object.fromEntries(
  TRIPS.map(({ name: [zh, en, kr] }, at) => [
    FIRST_GROUP + at,
    { name: words(`${zh}副本`, `dungeon runs (${en.toLowerCase()})`, `${kr} 던전`), daily: 2 },
  ]),
)

export const i18n: Texts = {
  1002231: ['第${str0}关', 'Stage ${str0}', '스테이지 ${str0}'],
  ...series(
    1002241,
    TRIPS.map(({ name }) => name),
  ),
}

/**
 * The key is the row in the adventure table, and the rules end up under text 1,410,101.
 */
export const modes: Modes = {
  1: {
    tab: DAILY,
    button: 1054,
    name: ['每日副本', 'Daily dungeons', '일일 던전'],
    line: [
      '短途战斗，收获经验、金币和材料。',
      'Short fights for experience, coins and more.',
      '짧은 전투로 경험치, 골드, 재료를 얻으세요.',
    ],
    rules: [
      '每类副本每天可获胜两次，失败不消耗次数。通关过的关卡可以扫荡。VIP等级越高，奖励越多。',
      'You can win two dungeons of each kind a day; a defeat costs nothing. Skip any stage you’ve cleared and still take its rewards. VIP levels raise the rewards.',
      '종류마다 하루 두 번 승리할 수 있고, 패배하면 횟수가 줄지 않습니다. 클리어한 스테이지는 소탕할 수 있습니다. VIP 레벨이 높을수록 보상이 늘어납니다.',
    ],
    picture: 'beach_chest-1_hare',
  },
}

const clearedOf = state(() => new Set<number>())

const tellCleared = (player: Player) =>
  player.send('DailyCopy.MsgGetCopyStatuRsp', { list: [...clearedOf(player)] })

export const messages: Handlers = {
  'DailyCopy.MsgGetCopyStatuReq': tellCleared,

  'DailyCopy.MsgBattleReq'(player, { id }) {
    // Has to come first, as tripOf finds no trip for an id outside the table.
    if (!world.dailyInstance[id]) return player.refuse()
    // This just looks at the count; it is used up on victory, so a defeat costs nothing.
    if (!hasCount(player, groupOf(id))) return
    const started = startBattle(player, {
      type: BATTLE,
      team: teamOf(player),
      foes: wildTeam(tripOf(id).foes.slice(0, stepOf(id) + 1), LEVELS[stepOf(id)]!),
      ended({ won }, result) {
        // The count is touched only after a win. If it has run out by then, the battle ends
        // without a reward and the stage is not marked.
        if (!won || !useCount(player, groupOf(id))) return result()
        clearedOf(player).add(id)
        tellCleared(player)
        result({ reward: prizeOf(id, roleOf(player).vip) })
      },
    })
    if (started) player.send('DailyCopy.MsgBattleRsp', {})
  },

  'DailyCopy.MsgMopUpReq'(player, { id }) {
    const { vip } = roleOf(player)
    // An id gets into clearedOf after passing the table check of a battle, so its row exists when
    // viplv is read.
    if (!clearedOf(player).has(id) || vip < world.dailyInstance[id]!.viplv) return player.refuse()
    // Taken before the reward, so a skip without a run left gives nothing.
    if (!useCount(player, groupOf(id))) return
    reward(player, prizeOf(id, vip))
    player.send('DailyCopy.MsgMopUpRsp', {})
  },
}
