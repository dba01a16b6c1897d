import type { BaseType } from '../../../src/protocol'
import type { Player } from '../../player'
import { COINS, rewards } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { bags } from '../item/bag'
import { type Goods, singlyIn } from '../item/goods'
import { about, item } from '../item/items'

export const WHETSTONE = 6022
export const QUENCHING_OIL = 1111101
export const SUNSTEEL = 1111201

export const SLOTS: [zh: string, en: string, kr: string, icon: string][] = [
  ['提灯', 'lantern', '등불', 'lantern'],
  ['斗篷', 'cloak', '망토', 'coat'],
  ['手套', 'gloves', '장갑', 'gloves'],
  ['长靴', 'boots', '장화', 'boots'],
  ['护符', 'charm', '부적', 'amulet'],
  ['背包', 'backpack', '배낭', 'sack'],
]

/** A set's pieces follow its id by their slots: item 8102 is the traveller's cloak. */
export const SETS = {
  patched: { id: 1110900, quality: 1, lv: 1, hue: 8, name: ['补丁', 'Patched', '낡은'] },
  traveller: { id: 8100, quality: 2, lv: 1, hue: 1, name: ['旅人', 'Traveller’s', '여행자의'] },
  ranger: { id: 8200, quality: 3, lv: 21, hue: 2, name: ['守林', 'Ranger’s', '숲지기의'] },
  starlit: { id: 8300, quality: 4, lv: 41, hue: 3, name: ['星辉', 'Starlit', '별빛'] },
  daybreak: { id: 8400, quality: 5, lv: 60, hue: 4, name: ['晨曦', 'Daybreak', '새벽'] },
  ember: { id: 1110910, quality: 6, lv: 80, hue: 0, name: ['余烬', 'Ember', '잿불'] },
} as const

const pieces = Object.values(SETS).flatMap(({ id, name: [zhSet, enSet, krSet], ...set }) =>
  SLOTS.map(([zh, en, kr, icon], at) => ({
    ...set,
    id: id + at + 1,
    type: at + 1,
    icon: `${icon}-${set.hue}`,
    name: [zhSet + zh, `${enSet} ${en}`, `${krSet} ${kr}`] as Said,
  })),
)

export const pieceOf = (id = 0) => pieces.find((piece) => piece.id === id)

/** Health comes in larger numbers than the other attributes. */
export const scaled = (attribute: number, value: number) => (attribute === 1 ? 5 * value : value)

/** The row of `equipmentAttribute` for a line, by the quality of its piece. */
const lineId = (quality: number, attribute: number) => 10 * quality + attribute
const rangeOf = (quality: number, attribute: number): [number, number] => [1, scaled(attribute, 5 * quality)]

/** A line of a piece; `luck` from 0 to 1 says where in its range the value lies. */
export function lineOf(id: number, type: number, luck: number): BaseType.EquipData {
  const { quality } = pieceOf(id)!
  const [least, most] = rangeOf(quality, type)
  return { id: lineId(quality, type), type, value: Math.round(least + luck * (most - least)), range: [] }
}

/** The lines that a piece comes with: one for each quality above grey, up to four. */
export const firstLines = (id: number) =>
  [0.5, 0.25, 0.8, 0.35]
    .slice(0, pieceOf(id)!.quality - 1)
    .map((luck, at) => lineOf(id, 1 + ((id + 2 * at + (at >> 1)) % 6), luck))

export const addPiece = (player: Player, id: number, equipdata = firstLines(id)) =>
  bags.mapBag.add(player, { id, equipdata })

export const goods: Goods = {
  equipment: singlyIn(
    bags.mapBag,
    (id) => !!pieceOf(id),
    (id) => ({ equipdata: firstLines(id) }),
  ),
}

const byId = <Row>(row: (piece: (typeof pieces)[number]) => Row, among = pieces) =>
  Object.fromEntries(among.map((piece) => [piece.id, row(piece)]))

/** Each locked line doubles the price. */
export const washPrices = (id: number) => ({
  item: [1, 2, 4, 8].map((times) => rewards([QUENCHING_OIL, times])),
  money: [1, 2, 4, 8].map((times) => rewards([COINS, 2000 * pieceOf(id)!.quality * times])),
})

export const tables: Tables = {
  item: {
    ...byId(({ quality, icon, name, type }) =>
      item('EQUIPMENT', quality, icon, name, {
        equipmenttype: type,
        ...about(
          '训练师的装备，穿上后全队都会变强。',
          'Trainer gear. Wear it and your whole team grows stronger.',
          '트레이너 장비. 착용하면 팀 전체가 강해집니다.',
        ),
      }),
    ),
    [QUENCHING_OIL]: item('PROP', 3, 'flask-6', ['淬火油', 'Quenching oil', '담금질 기름'], {
      ...about(
        '用来洗练装备的附加属性。',
        'Rerolls the bonus stats of your gear.',
        '장비의 추가 능력치를 다시 정합니다.',
      ),
      getway: words('熔炼装备获得', 'Left over from melted gear', '장비를 녹여 획득'),
    }),
    [SUNSTEEL]: item(
      'PROP',
      5,
      'ingot-1',
      ['日钢', 'Sunsteel', '태양 강철'],
      about('用来进阶橙色装备。', 'Advances a piece of orange gear.', '주황색 장비를 승급시킵니다.'),
    ),
  },
  equipment: byId(({ id, type, lv, quality }) => ({
    type,
    lv,
    quality,
    initial: [[type, scaled(type, lv + 2 * quality), 0]],
    smeltfales: 10 * quality,
    itemcost: washPrices(id).item,
    cost: washPrices(id).money,
  })),
  equipAdvanced: byId(
    () => ({ cost: rewards([SUNSTEEL, 5], [COINS, 200_000]) }),
    pieces.filter(({ quality }) => quality === SETS.daybreak.quality),
  ),
  equipmentAttribute: Object.fromEntries(
    pieces.map(({ quality, type }) => [lineId(quality, type), { num: rangeOf(quality, type) }]),
  ),
}
