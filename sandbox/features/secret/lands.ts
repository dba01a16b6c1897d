/*
 * Describes the secret lands: five difficulties, the three garden scenes they use, the teams met
 * there and the table rows for all of it. LANDS is the one source: POOLS turns each entry into
 * seven teams under ids made by poolOf, foesOf builds a fight from such an id, and tables writes
 * out the same teams. A passId is a place in LANDS counted from 1, so reordering LANDS changes
 * what every passId and pool id means.
 */
import { PLOTS } from '../../art/world/garden'
import { COINS, rewards, rows } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { CHALLENGE, type Modes } from '../adventure/modes'
import { wildTeam } from '../battle/teams'
import { scene } from '../map/maps'

const GARDENS: [land: string, ground: string, name: Said][] = [
  ['garden', 'field', ['秘境庭院', 'Secret Garden', '비밀의 정원']],
  ['autumngarden', 'autumn-1', ['落叶迷园', 'Amber Maze', '호박빛 미로']],
  ['snowgarden', 'snow-1', ['霜花庭', 'Frosted Court', '서리 뜰']],
]
const FIRST_SCENE = 90001

/** By difficulty: the level of its creatures, the power for it, three that roam there, and three bosses. */
// biome-ignore format: a table
export const LANDS = [
  { level: 12, power: 4000, wild: [1041, 1051, 1061], bosses: [1012, 1022, 1032] },
  { level: 20, power: 9000, wild: [1011, 1021, 1031], bosses: [1072, 1082, 1111] },
  { level: 30, power: 18_000, wild: [1042, 1052, 1062], bosses: [1043, 1053, 1063] },
  { level: 42, power: 34_000, wild: [1013, 1083, 1033], bosses: [1091, 1101, 1073] },
  { level: 60, power: 64_000, wild: [1073, 1083, 1111], bosses: [1121, 1074, 1023] },
]

/**
 * Five lands share three gardens in turn: passId 1 to 3 give 90001 to 90003, then 4 gives 90001
 * again.
 */
export const sceneOf = (passId: number) => FIRST_SCENE + ((passId - 1) % GARDENS.length)

/** Rows of `adventurelandrobot`: a land's packs are 1 to 3, its elite is 4, its bosses follow. */
export const poolOf = (passId: number, kind: number) => 100 * passId + kind
export const ELITE = 4

/**
 * Seven teams a land, with i counting from 0 and ids from 1. So the elite is at i 3, and i >=
 * ELITE holds only for the three bosses, 205 to 207 in land 2. The elite's level grows faster than
 * its land's: 12 * 1.3 = 15.6 becomes 16 in the first, 60 * 2.5 = 150 in the last.
 */
const POOLS = new Map(
  LANDS.flatMap(({ level, wild, bosses }, at) =>
    [
      ...wild.map((species) => ({ monstercard: [species, species], level })),
      { monstercard: [...wild, ...wild.slice(0, 2)], level: Math.round(level * (1.3 + 0.3 * at)) },
      ...bosses.map((boss) => ({ monstercard: [boss, ...wild.slice(0, 2)], level })),
    ].map((pool, i) => [poolOf(at + 1, i + 1), { ...pool, boss: i >= ELITE }] as const),
  ),
)

export function foesOf(poolId: number) {
  // The id must be one that poolOf makes from a land of 1 to 5 and a kind of 1 to 7; for another,
  // get yields undefined and this line throws.
  const { monstercard, level, boss } = POOLS.get(poolId)!
  return wildTeam(monstercard, level, { boss })
}

/**
 * The quotes are plain, not backticks, so ${str0} stays in the text as a placeholder.
 */
const TASKS: [name: Said, describe: Said][] = [
  [
    ['追踪${str0}', 'Tracking ${str0}', '${str0} 추적'],
    [
      '树篱间有${str0}的新鲜脚印。顺着它们往北走。',
      'Fresh tracks of ${str0} run between the hedges. They lead north.',
      '울타리 사이에 ${str0}의 발자국이 있습니다. 북쪽으로 이어집니다.',
    ],
  ],
  [
    ['${str0}的宝藏', '${str0}’s hoard', '${str0}의 보물'],
    [
      '${str0}把偷来的装备藏在了庭院北边。',
      '${str0} has hidden stolen gear at the north end of the garden.',
      '정원 북쪽에 훔친 장비가 숨겨져 있습니다. 범인은 ${str0}!',
    ],
  ],
  [
    ['沉睡的${str0}', '${str0} awakes', '깨어난 ${str0}'],
    [
      '园丁们吵醒了北边的${str0}，现在没人敢进去。',
      'The gardeners woke ${str0} up north, and now nobody dares go in.',
      '정원사들이 북쪽에서 자던 ${str0}의 잠을 깨워 아무도 들어가지 못합니다.',
    ],
  ],
]

export const tables: Tables = {
  map: Object.fromEntries(
    GARDENS.map(([land, ground, name], at) => [
      FIRST_SCENE + at,
      { ...scene(901, name, `${land}-1`), ground, icon: ground },
    ]),
  ),
  adventurelandmap: Object.fromEntries(
    GARDENS.map(([land], at) => [FIRST_SCENE + at, { point: PLOTS, massif: `bg-${land}` }]),
  ),
  adventureland: rows(LANDS.length, (id) => ({
    challenge: 4 + 2 * id,
    difficulty: id,
    weight: 9500 - 1000 * id,
    bosscard: LANDS[id - 1]!.bosses,
    condition: id === LANDS.length ? 1 : 2,
    otherReward: rewards([3, 100 * id], [COINS, 4000 * id], [6034, 5 * id]),
    show: [1, COINS, 4, 6052, 6036],
  })),
  adventurelandname: rows(TASKS.length, (id) => {
    const [name, describe] = TASKS[id - 1]!
    return { name: words(...name), describe: words(...describe) }
  }),
  adventurelandrobot: Object.fromEntries(
    [...POOLS].map(([id, { monstercard }]) => [id, { bosscard: monstercard[0]!, monstercard }]),
  ),
}

export const modes: Modes = {
  13: {
    tab: CHALLENGE,
    button: 1147,
    name: ['秘境', 'Secret land', '비경'],
    line: [
      '翻开地块，赢取精灵装备。',
      'Uncover the garden and win creature gear.',
      '정원을 탐험하고 정령 장비를 얻으세요.',
    ],
    rules: [
      '消耗行动力翻开地块，寻找宝箱和首领。小心陷阱！',
      'Spend action points to open plots and find chests and the boss. Mind the traps!',
      '행동력을 써서 구역을 열고 상자와 보스를 찾으세요. 함정을 조심하세요!',
    ],
    picture: 'wood_none_moth',
  },
}
