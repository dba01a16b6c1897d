import type { BaseType } from '../../../src/protocol'
import { Growth } from '../../../src/rules/growth'
import { dice } from '../../dice'
import { COINS, rewards } from '../../rewards'
import { type Rows, type Said, type Tables, words } from '../../tables'
import { about, item } from '../item/items'
import { scaled } from './equipment_kinds'

export const DUST = 15
export const SPRING_WATER = 911201
export const CAPACITY = 200

export const [RUBY, SAPPHIRE, EMERALD, TOPAZ] = [1, 2, 3, 4]
export const stoneId = (kind: number, level: number) => 911100 + 10 * kind + level

/** The growth that opens each socket. */
export const SOCKETS = [
  [Growth.LEVEL, 20],
  [Growth.STAR, 3],
  [Growth.AWAKENING, 3],
  [Growth.LEVEL, 60],
] as const

/** The first line of a stone raises an attribute of its kind. */
const KINDS = [
  { name: ['红宝石', 'Ruby', '루비'], shade: 0, raises: [2, 3] },
  { name: ['蓝宝石', 'Sapphire', '사파이어'], shade: 5, raises: [4, 5] },
  { name: ['绿宝石', 'Emerald', '에메랄드'], shade: 3, raises: [1] },
  { name: ['黄宝石', 'Topaz', '토파즈'], shade: 2, raises: [6] },
] as const

const QUALITIES = [2, 2, 3, 3, 4, 4, 5, 6, 7]

export const linesAt = (level: number) => 1 + Math.ceil(level / 3)

export function rollStoneLine({ lv, type: kind }: Rows['pstone'], at: number): BaseType.EquipData {
  const type = at === 0 ? dice.pick<number>(KINDS[kind - 1]!.raises) : dice.below(6) + 1
  const percent = at > 0 && dice.chance(0.3)
  const worth = lv * (4 + dice.below(7))
  return { id: type, type, value: percent ? 5 * worth : scaled(type, worth), percent, range: [] }
}

const stones = KINDS.flatMap(({ name: [zh, en, kr], shade }, at) =>
  QUALITIES.map((quality, rank) => {
    const lv = rank + 1
    const name: Said = [`${lv}级${zh}`, `${en} Lv.${lv}`, `${kr} Lv.${lv}`]
    return { id: stoneId(at + 1, lv), type: at + 1, lv, quality, name, icon: `gear/stone${lv}-${shade}` }
  }),
)

function rowOf({ lv, type, name }: (typeof stones)[number]): Rows['pstone'] {
  const cardlv = Math.max(1, 8 * (lv - 1))
  const factors = Array.from({ length: linesAt(lv) }, (_, locked) => 2 ** locked)
  return {
    name: words(...name),
    des: words(
      `需要精灵达到${cardlv}级`,
      `For creatures of Lv.${cardlv} and up`,
      `Lv.${cardlv} 이상의 정령만 장착 가능`,
    ),
    lv,
    type,
    cardlv,
    cost: rewards([COINS, 1000 * lv * lv]),
    bathitem: factors.map((factor) => rewards([SPRING_WATER, factor])),
    bathgold: factors.map((factor) => rewards([COINS, 2000 * lv * factor])),
  }
}

export const tables: Tables = {
  pstone: Object.fromEntries(stones.map((stone) => [stone.id, rowOf(stone)])),
  item: {
    ...Object.fromEntries(
      stones.map(({ id, lv, quality, icon, name }) => [
        id,
        item('PROP', quality, icon, name, {
          ...about(
            '镶嵌后提升精灵的属性。',
            'A power stone. Set it in a socket to strengthen a creature.',
            '장착하면 정령의 능력치가 오릅니다.',
          ),
          sellreturn: rewards([DUST, 10 * 3 ** (lv - 1)]),
        }),
      ]),
    ),
    [SPRING_WATER]: item(
      'PROP',
      3,
      'drop-4',
      ['灵泉水', 'Spring water', '샘물'],
      about(
        '重新洗练力量石的属性。',
        'Rerolls the stats of a power stone.',
        '힘의 돌의 능력치를 다시 정합니다.',
      ),
    ),
  },
  configvalue: {
    10223: { content: SOCKETS.join('|') },
    10275: { content: `${CAPACITY}` },
    // Which attributes read as percentages: all after the six of every creature.
    10327: { content: '0|0|0|0|0|0|1|1|1|1|1|1' },
  },
}
