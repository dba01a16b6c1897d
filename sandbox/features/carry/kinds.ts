import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Rows, type Said, type Tables, words } from '../../tables'
import { about, item } from '../item/items'

/** By attribute: its name, and the trinket that raises it. */
// biome-ignore format: a table
const TRINKETS: [stat: Said, name: Said, icon: string][] = [
  [['生命', 'HP', '체력'], ['果', 'apple', '사과'], 'apple'],
  [['物攻', 'Attack', '공격'], ['角', 'horn', '뿔'], 'horn'],
  [['特攻', 'Magic', '특공'], ['烛', 'candle', '양초'], 'candle'],
  [['物防', 'Defence', '방어'], ['贝', 'shell', '조개'], 'shell'],
  [['特防', 'Ward', '특방'], ['铃', 'bell', '방울'], 'bell'],
  [['速度', 'Speed', '속도'], ['鸢', 'kite', '연'], 'kite'],
]
/** From quality 2 on: the make, its colour, and the percent that it gives. */
// biome-ignore format: a table
const MAKES: [name: Said, colour: number, percent: number][] = [
  [['翠玉', 'Jade', '비취'], 3, 1],
  [['碧空', 'Azure', '하늘빛'], 5, 2],
  [['紫晶', 'Violet', '자수정'], 6, 3],
  [['琥珀', 'Amber', '호박'], 1, 5],
]
/** The attribute that it raises, and what grows with its stars, in place of "#". */
// biome-ignore format: a table
const TREASURES: [name: Said, icon: string, attribute: number, does: Said][] = [
  [['日轮冠', 'Sun crown', '태양의 관'], 'crown-2', 2, ['暴击率提高#%。', 'Lands critical hits #% more often.', '치명타 확률이 #% 오른다.']],
  [['月光坠', 'Moon charm', '달빛 부적'], 'moon-2', 3, ['技能伤害提高#%。', 'Its skills hit #% harder.', '스킬 피해가 #% 오른다.']],
  [['时之砂', 'Timeglass', '시간의 모래'], 'hourglass-2', 6, ['有#%的机会闪避。', 'Dodges #% of all blows.', '#% 확률로 공격을 피한다.']],
  [['长明灯', 'Everlight', '영원의 등'], 'lantern-2', 1, ['受到的伤害降低#%。', 'Takes #% less damage.', '받는 피해가 #% 줄어든다.']],
]

export const GOLDEN = 6
const GOLDEN_PERCENT = 8
const STARS = [0, 1, 2, 3, 4, 5]

export const trinket = (quality: number, attribute: number) => 910600 + 10 * (quality - 2) + attribute
export const treasure = (at: number) => trinket(GOLDEN, at + 1)
const traitOf = (at: number, stars: number) => 910700 + 10 * at + stars

const joined = (of: (language: 0 | 1 | 2) => string): Said => [of(0), of(1), of(2)]
const raising = (attribute: number, percent: number) =>
  joined((l) => `${TRINKETS[attribute - 1]![0][l]} +${percent}%`)
const effect = (at: number, stars: number) =>
  joined((l) => TREASURES[at]![3][l].replace('#', `${4 + 2 * stars}`))
const WHILE_CARRIED: Said = ['携带时#。', '# for the creature that carries it.', '지닌 정령의 #.']

export const [WAX, CLASP] = [910691, 910692]

const items: Record<number, Rows['item']> = {
  [WAX]: item(
    'PROP',
    3,
    'drop-0',
    ['封蜡', 'Sealing wax', '봉랍'],
    about(
      '锁定一件携带物，使它不会被替换。',
      'Locks a held item, so that no new one replaces it.',
      '소지품이 교체되지 않도록 잠급니다.',
    ),
  ),
  [CLASP]: item(
    'PROP',
    4,
    'ring-2',
    ['金扣', 'Golden clasp', '황금 고리'],
    about(
      '用来替换或卸下金色携带物。',
      'Needed to replace a golden item or take it off.',
      '황금 소지품을 교체하거나 해제할 때 씁니다.',
    ),
  ),
}
export const cardcarry: Record<number, Rows['cardcarry']> = {}

function add(
  id: number,
  quality: number,
  icon: string,
  name: Said,
  attribute: number,
  percent: number,
  more: Partial<Rows['cardcarry']> = {},
) {
  const bonus = raising(attribute, percent)
  const des = words(...joined((l) => WHILE_CARRIED[l].replace('#', bonus[l])))
  items[id] = item('CARRYITEM', quality, icon, name, { describe: des, affect: words(...bonus), overLimit: 1 })
  cardcarry[id] = { quality, des, attribute: [[attribute, 100 * percent, 1]], ...more }
}

for (const [rank, [make, colour, percent]] of MAKES.entries())
  for (const [at, [, name, icon]] of TRINKETS.entries())
    add(
      trinket(rank + 2, at + 1),
      rank + 2,
      `${icon}-${colour}`,
      joined((l) => [make[l], name[l]].join(l ? ' ' : '')),
      at + 1,
      percent,
    )

for (const [at, [name, icon, attribute]] of TREASURES.entries())
  add(treasure(at), GOLDEN, icon, name, attribute, GOLDEN_PERCENT, {
    character: STARS.map((stars) => traitOf(at, stars)),
    starcost: STARS.slice(1).map((star) => rewards([COINS, 10_000 * star])),
    samename: [1, 1, 1, 2, 2],
    othercost: [[[3, 2]], [[4, 2]], [[4, 3]], [[5, 2]], [[5, 3]]],
  })

/** Ordinary items that open each golden slot; locks by the number of items; items for a fuse by their quality. */
export const THRESHOLDS = [3, 6, 9]
export const LOCKS = [0, 0, 1, 1, 1, 2, 2, 3, 3, 4]
export const FUSED = [5, 5, 5, 5, 3]
export const PRICES = {
  lock: rewards([WAX, 1]),
  golden: rewards([CLASP, 1]),
  inherit: rewards([DIAMONDS, 100]),
}

export const tables: Tables = {
  item: items,
  cardcarry,
  cardcharacter: Object.fromEntries(
    TREASURES.flatMap(([name], at) =>
      STARS.map((stars) => {
        const des = words(...effect(at, stars))
        return [traitOf(at, stars), { name: words(...name), des, describe: des, icon: '1' }]
      }),
    ),
  ),
  configvalue: {
    10255: { content: LOCKS.join('|') },
    10257: { content: THRESHOLDS.join('|') },
    10301: { content: FUSED.join('|') },
  },
  consume: {
    21: { consumeDefs: PRICES.lock },
    22: { consumeDefs: PRICES.golden },
    23: { consumeDefs: PRICES.inherit },
  },
}
