import type { BaseType } from '../../../src/protocol'
import { dice } from '../../dice'
import { type Bonus, COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Rows, Tables } from '../../tables'
import { about, item } from '../item/items'

export const SCRAP = 6064
export const POLISH = 910201
export const LUCK_STONE = 910202
export const GREAT_LUCK_STONE = 910203

export const [COLLAR, CLAWS, MASK] = [1, 2, 3]
export const equipmentId = (shape: number, quality: number) => 910100 + 10 * shape + quality

export const STAR_THRESHOLDS = [10, 20, 30]
/** By quality, the rates per ten thousand. */
export const LUCK_STONES = [0, 0, LUCK_STONE, LUCK_STONE, GREAT_LUCK_STONE]
export const FUSE_RATES = [0, 8000, 6000, 4000, 2500]
export const fusePrice = (quality: number) => rewards([COINS, 2000 * quality])
/** By the number of locked lines. */
export const WASH_PRICES = {
  item: [1, 2, 4, 8].map((count) => rewards([POLISH, count])),
  money: [10, 20, 40, 80].map((count) => rewards([DIAMONDS, count])),
}

const SHAPES = [
  { name: ['项圈', 'collar', '목걸이'], icon: 'collar', grade: 5, level: 1, raises: [1, 4] },
  { name: ['利爪', 'claws', '발톱'], icon: 'claws', grade: 20, level: 20, raises: [2, 6] },
  { name: ['面具', 'mask', '가면'], icon: 'mask', grade: 35, level: 40, raises: [3, 5] },
] as const

/** By quality: the name, the colour, and the extra lines at first and at most. */
const MAKES = [
  { name: ['锡制', 'Tin', '주석'], shade: 8, extras: [0, 0] },
  { name: ['青苔', 'Mossy', '이끼'], shade: 3, extras: [1, 2] },
  { name: ['潮汐', 'Tidal', '파도'], shade: 5, extras: [2, 3] },
  { name: ['暮光', 'Twilight', '황혼'], shade: 6, extras: [2, 4] },
  { name: ['烈阳', 'Sunfire', '태양'], shade: 1, extras: [3, 4] },
] as const

/** Health counts in larger numbers than the other attributes, and speed in smaller ones. */
export const scaled = (attribute: number, amount: number) =>
  Math.ceil(amount * (attribute === 1 ? 5 : attribute === 6 ? 0.4 : 1))

const kinds = SHAPES.flatMap((shape, at) =>
  MAKES.map((make, rank) => ({ id: equipmentId(at + 1, rank + 1), quality: rank + 1, shape, make })),
)

function rowOf({ quality, shape, make }: (typeof kinds)[number]): Rows['cardequipment'] {
  const { grade, level, raises } = shape
  const worth = (star: number) => ((10 + grade) * (quality + 1) * (3 + star)) / 12
  return {
    grade,
    level,
    quality,
    attr: [0, 1, 2, 3].map((star) => raises.map((type): Bonus => [type, scaled(type, worth(star))])),
    cost: [1, 2, 3].map((star) =>
      rewards([COINS, 1000 * star * quality], [SCRAP, 2 * star * quality], [6034, star]),
    ),
    otherattrnum: make.extras[0],
    attrmax: make.extras[1],
  }
}

const attributeOf = (line: number) => ((line - 1) % 6) + 1

/** Each attribute as a plain amount, then each per ten thousand. */
const EXTRA_LINES = rows(12, (id): Rows['cardequipmentdata'] =>
  id <= 6 ? { num: [scaled(id, 10), scaled(id, 60)] } : { num: [100, 600], percentage: 1 },
)

export function rollExtraLine(): BaseType.EquipData {
  const id = dice.below(12) + 1
  const { num, percentage } = EXTRA_LINES[id]!
  return {
    id,
    type: attributeOf(id),
    value: num[0] + dice.below(num[1] - num[0] + 1),
    percent: !!percentage,
    range: [],
  }
}

export const tables: Tables = {
  cardequipment: Object.fromEntries(kinds.map((kind) => [kind.id, rowOf(kind)])),
  cardequipmentdata: EXTRA_LINES,
  item: {
    ...Object.fromEntries(
      kinds.map(({ id, quality, shape, make }) => {
        const [zh, en, kr] = shape.name
        const more = {
          ...about(
            '精灵的装备，每只可穿一件。',
            'Creature gear. Each creature wears one piece.',
            '정령마다 하나씩 착용하는 장비입니다.',
          ),
          sellreturn: rewards([SCRAP, 3 * quality * quality]),
        }
        const icon = `gear/${shape.icon}-${make.shade}`
        return [
          id,
          item(
            'CARDEQUIP',
            quality,
            icon,
            [make.name[0] + zh, `${make.name[1]} ${en}`, `${make.name[2]} ${kr}`],
            more,
          ),
        ]
      }),
    ),
    [SCRAP]: item(
      'PROP',
      3,
      'ingot-8',
      ['装备残片', 'Gear scrap', '장비 조각'],
      about(
        '分解精灵装备获得，用于装备升星。',
        'What is left of old gear. It raises the stars of better pieces.',
        '장비를 분해해 얻으며 별을 올릴 때 씁니다.',
      ),
    ),
    [POLISH]: item(
      'PROP',
      3,
      'flask-4',
      ['洗练油', 'Gear polish', '광택 기름'],
      about(
        '重新洗练精灵装备的附加属性。',
        'Rolls the bonus stats of creature gear again.',
        '정령 장비의 추가 능력치를 다시 정합니다.',
      ),
    ),
    [LUCK_STONE]: item('PROP', 3, 'pearl-3', ['幸运石', 'Luck stone', '행운석'], {
      ...about(
        '融合稀有或史诗装备时，成功率+10%。',
        'Adds 10% to the chance of fusing Rare or Epic gear.',
        '희귀·영웅 장비의 융합 확률 +10%',
      ),
      effectvalue: [1000],
    }),
    [GREAT_LUCK_STONE]: item('PROP', 5, 'pearl-1', ['大幸运石', 'Great luck stone', '큰 행운석'], {
      ...about(
        '融合传说装备时，成功率+15%。',
        'Adds 15% to the chance of fusing Legendary gear.',
        '전설 장비의 융합 확률 +15%',
      ),
      effectvalue: [1500],
    }),
  },
  configvalue: {
    10242: { content: LUCK_STONES.join('|') },
    10243: { content: FUSE_RATES.join('|') },
    10244: { content: STAR_THRESHOLDS.join('|') },
  },
  consume: {
    12: { consumeDefs: WASH_PRICES.item },
    13: { consumeDefs: WASH_PRICES.money },
    18: { consumeDefs: MAKES.map((_, rank) => fusePrice(rank + 1)) },
  },
}
