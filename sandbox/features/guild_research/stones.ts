/*
 * Builds the static tables and texts of the stone plate from two short lists, one of stones and
 * one of badges. The stone list becomes STONES, which carries the ids; crossing it with the badges
 * gives one row per badge and level, and a second pass gives the stones' own traits. Prices are
 * functions of a level, exported and also written into the tables, so both come from the same
 * formula. Everything is computed once on loading, and nothing here holds a player's progress.
 */
import { SITES } from '../../art/stone_plate'
import type { Texts } from '../../features'
import { type Bonus, COINS, rewards, rows } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { MERIT } from '../guild/donations'
import { about, item } from '../item/items'
import { gainOf } from './fossil_suits'

const HEALTH: Said = ['生命', 'HP', '체력']
const SPEED: Said = ['速度', 'Speed', '속도']

/** The last two are the special ones. Each can be activated from a level of the guild on. */
// biome-ignore format: a table
const KINDS: [name: Said, guildLevel: number, attribute: number, attributeName: Said][] = [
  [['森林之石', 'Forest stone', '숲의 돌'], 1, 1, HEALTH],
  [['火山之石', 'Volcano stone', '화산의 돌'], 1, 2, ['物攻', 'Attack', '공격']],
  [['星空之石', 'Starlight stone', '별빛의 돌'], 2, 3, ['特攻', 'Magic', '특공']],
  [['海洋之石', 'Ocean stone', '바다의 돌'], 2, 4, ['物防', 'Defence', '방어']],
  [['冰川之石', 'Glacier stone', '빙하의 돌'], 3, 5, ['特防', 'Ward', '특방']],
  [['沙漠之石', 'Desert stone', '사막의 돌'], 4, 6, SPEED],
  [['太阳之石', 'Sun stone', '태양의 돌'], 3, 1, HEALTH],
  [['月亮之石', 'Moon stone', '달의 돌'], 5, 6, SPEED],
]

/**
 * The order matters: a badge's index goes into its item id, its icon, its site on the plate and
 * its second attribute. SITES therefore needs an entry for each badge, and a new badge belongs at
 * the end so that the existing ids stay the same.
 */
const BADGES: [name: Said, places: number[]][] = [
  [
    ['先锋徽章', 'Vanguard badge', '선봉 배지'],
    [1, 2, 3],
  ],
  [
    ['后卫徽章', 'Rearguard badge', '후위 배지'],
    [4, 5, 6],
  ],
  [['勇者徽章', 'Hero badge', '용사 배지'], [2]],
  [
    ['团结徽章', 'Unity badge', '단결 배지'],
    [1, 2, 3, 4, 5, 6],
  ],
]

export const [TOP_BADGE, TOP_RESEARCH] = [5, 10]
export const RUNE_DUST = 1212001
const [FIRST_STONE, FIRST_BADGE] = [82065, 1212011]

/**
 * Badge ids step by 10 from stone to stone, which leaves room for ten badges each. The third stone
 * (at 2) has its fourth badge (nth 3) at 1212011 + 20 + 3 = 1212034. Stones take consecutive ids
 * in the order of KINDS, and `special` depends on that order too.
 */
export const STONES = KINDS.map(([name, guildLevel, attribute, attributeName], at) => ({
  id: FIRST_STONE + at,
  special: at >= 6,
  badges: BADGES.map((_, nth) => FIRST_BADGE + 10 * at + nth),
  ...{ name, guildLevel, attribute, attributeName },
}))

/** Of leaving that level. */
export const badgePrice = (level: number) => rewards([RUNE_DUST, 5 * level], [COINS, 10_000 * level])
/**
 * Level 0 would make the price nothing, so it costs the same 200 merit as level 1; level 3 costs
 * 600.
 */
export const researchPrice = (level: number) => rewards([MERIT, 200 * (level || 1)])

const levels = Array.from({ length: TOP_BADGE }, (_, i) => i + 1)
/**
 * Table rows count from 1 and the list from 0, hence the `id - 1`. A row's number is its place in
 * the list, so inserting an entry renumbers those after it.
 */
const numbered = <Row>(list: Row[]) => rows(list.length, (id) => list[id - 1]!)

/**
 * The rows run by stone, then badge, then level: 8 × 4 × 5 = 160. The second attribute lies nth +
 * 1 steps after the stone's own, wrapping from 6 to 1, so with four badges the two never coincide:
 * attribute 6 with the first badge adds attribute 1. A badge for a single place gains three times
 * as much per level, as 3 / 1 is 3 while 3 / 3 and the rounded-up 3 / 6 are 1. The top level has
 * no material because there is no level to leave it for.
 */
const badgeLevels = STONES.flatMap(({ badges, attribute }, at) =>
  BADGES.flatMap(([name, places], nth) =>
    levels.map((level) => ({
      itemid: badges[nth]!,
      level,
      name: words(...name),
      icon: String(1 + ((at + 2 * nth) % 7)),
      coordinate: SITES[nth]!,
      position: places,
      located: places,
      attr: [attribute, ((attribute + nth) % 6) + 1].map((each) =>
        gainOf(each, level * Math.ceil(3 / places.length)),
      ),
      material: level < TOP_BADGE ? badgePrice(level) : [],
    })),
  ),
)

// Only the trait of the stone's present level counts, so each outdoes the one before.
const traits = STONES.flatMap(({ id, name, attribute, attributeName: [zh, en, kr] }) =>
  levels.slice(1).map((level) => {
    // Level 1 has no trait, so the steps go from 0.5% at level 2 to 2% at level 5. The bonus below
    // is in hundredths of a percent, so level 2 stores 50, and its third element marks it as a
    // share instead of a flat gain.
    const percent = (level - 1) / 2
    return {
      itemid: id,
      level,
      name: words(...name),
      txt: words(
        `${level}级：所有精灵的${zh}加成升至${percent}%`,
        `Lv.${level}: every creature’s ${en} bonus rises to ${percent}%`,
        `Lv.${level}: 모든 정령의 ${kr} 보너스가 ${percent}%로 상승`,
      ),
      special: [[attribute, 100 * percent, 1]] satisfies Bonus[],
    }
  }),
)

/**
 * The special stones are type 2 and get no `attribute` of their own, as their effect comes from
 * the trait rows alone. The two top levels go out in one string split by a bar, badge first.
 */
export const tables: Tables = {
  configvalue: { 10380: { content: `${TOP_BADGE}|${TOP_RESEARCH}` } },
  item: {
    [RUNE_DUST]: item('ALLIANCE', 4, 'pouch-4', ['符文粉', 'Rune dust', '룬 가루'], {
      ...about(
        '用来提升石板上的徽章。',
        'Raises the badges of the stone plate.',
        '석판의 배지를 강화합니다.',
      ),
      getway: words(
        '公会商店、寻宝、公会竞速',
        'The guild shop, digs and race chests',
        '길드 상점, 발굴, 경주 상자',
      ),
    }),
  },
  alliburrstone: Object.fromEntries(
    STONES.map(({ id, special, attribute }, at) => [
      id,
      {
        itemid: id,
        type: special ? 2 : 1,
        map: String(at),
        ...(!special && { attribute: gainOf(attribute, 8) }),
      },
    ]),
  ),
  alliburrstonelvup: rows(TOP_RESEARCH, (level) => ({
    research: researchPrice(level),
    attr: [1, 2, 3, 4, 5, 6].map((attribute) => gainOf(attribute, 4 * level)),
    txt:
      level < TOP_RESEARCH
        ? words(
            '每级研究都会提升全部六项属性。',
            'Each level of research adds to all six stats.',
            '연구할 때마다 여섯 능력치가 모두 오릅니다.',
          )
        : words('石板已经没有秘密了。', 'The plate has no secrets left.', '석판의 비밀을 모두 풀었습니다.'),
  })),
  allibadgelvup: numbered(badgeLevels),
  allibadgecharacter: numbered(traits),
  animpath: {
    509534: { type: 1, path: 'shipan/orbit' },
    509535: { type: 1, path: 'shipan/unroll' },
  },
}

/**
 * The `${str0}` in these texts stands in plain quotes, so it stays literal for a later
 * replacement; backticks would try to evaluate it here. The long help text repeats numbers from
 * KINDS, such as eight stones and guild level 5, and has to be changed along with them.
 */
export const i18n: Texts = {
  1003542: ['远古石板', 'Stone plate', '고대 석판'],
  1003584: ['石板的核心苏醒了', 'The heart of the plate stirs', '석판의 심장이 깨어납니다'],
  1003585: [
    '激活全部八块古石，石板即告完成',
    'Activate all eight stones to complete the plate',
    '돌 여덟 개를 모두 활성화하세요',
  ],
  1003586: ['点击古石，查看它的徽章', 'Tap a stone to see its badges', '돌을 눌러 배지를 확인하세요'],
  1003593: ['对所有位置生效', 'Affects all positions', '모든 자리에 적용'],
  1003595: ['对${str0}号位生效', 'Affects position ${str0}', '${str0}번 자리에 적용'],
  1003598: [
    '公会等级越高，可以激活的古石就越多；公会5级时八块全部开放。外圈的每块古石都会提升所有精灵的一项属性；自行车赛中，太阳之石让你多支持一位选手，月亮之石让加速免费。\n\n石板完成后，可以用公会贡献进行研究、用符文粉提升徽章，精灵也能获得超远古形态。',
    'As your guild levels up, more stones can be activated: all eight by guild level 5. Each stone of the outer ring raises one stat of all your creatures. In the bicycle race the Sun stone lets you back a second rider, and the Moon stone makes boosts free.\n\nOnce the plate is complete, you can research it with guild merit and raise its badges with rune dust, and your creatures can take their ancient form.',
    '길드 레벨이 오를수록 더 많은 돌을 활성화할 수 있으며, 길드 5레벨에 여덟 개가 모두 열립니다. 바깥쪽 돌은 모든 정령의 능력치를 하나씩 올립니다. 자전거 경주에서는 태양의 돌이 있으면 선수를 한 명 더 응원하고, 달의 돌이 있으면 부스트가 무료입니다.\n\n석판을 완성하면 길드 공헌도로 연구하고 룬 가루로 배지를 강화할 수 있으며, 정령이 초고대 형태를 얻을 수 있습니다.',
  ],
}
