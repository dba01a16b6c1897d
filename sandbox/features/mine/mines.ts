import { landOf } from '../../art/world/lands'
import { HOUR } from '../../clock'
import { COINS } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import type { Counts } from '../item/counts'
import { about, item } from '../item/items'
import { button, FIELD, level } from '../main/button'
import { scene } from '../map/maps'
import type { People } from '../map/npcs'

type Name = [zh: string, en: string, kr: string]

export const ROBBERIES = 11
/** The row of `globalcount` with the hours that everybody has beside those of their VIP level. */
export const MINING_HOURS = 10
export const PROTECTION = HOUR / 2

const LIST_WAY = 149
const FIRST_SCENE = 40001
/** Far enough from the map's edge that the bottom bar doesn't hide the exit. */
const ARRIVAL = [50, 80] as const

const MINES: [name: Name, depth: number, level: number, land: string][] = [
  [['萤石矿', 'Glowstone Mine', '형석 광산'], 1, 22, 'rock-2'],
  [['琥珀矿坑', 'Amber Pit', '호박 갱도'], 1, 45, 'rock-5'],
  [['翡翠回廊', 'Jade Gallery', '비취 회랑'], 2, 35, 'rock-6'],
  [['月影深渊', 'Moonshadow Deep', '달그림자 심연'], 2, 55, 'rock-7'],
  [['熔心洞', 'Emberheart Cavern', '불씨 동굴'], 3, 40, 'rock-8'],
  [['星陨之底', 'Starfall Abyss', '별똥 나락'], 3, 70, 'rock-9'],
]

interface VeinKind {
  name: Name
  /** The number of its colour. */
  colour: number
  /** What a minute of work brings in the first mine; deeper ones give a multiple. */
  yields: [id: number, count: number]
  /** One of these turns up in about an hour. */
  rare?: number[]
}

export const VEINS: Record<number, VeinKind> = {
  1: { name: ['金矿脉', 'Gold vein', '금맥'], colour: 2, yields: [COINS, 60] },
  2: { name: ['强化石矿脉', 'Iron seam', '철광맥'], colour: 5, yields: [6022, 0.1] },
  3: {
    name: ['星尘矿脉', 'Stardust lode', '별가루 광맥'],
    colour: 6,
    yields: [6034, 0.1],
    rare: [8303, 8304, 8305, 8306],
  },
}

const pictureOf = (meid: number) => 1011700 + meid

const mine = ([name, needworld, level, land]: (typeof MINES)[number], at: number): Rows['mine'] => ({
  name: words(...name),
  ...{ cjid: FIRST_SCENE + at, level, needworld },
  // The trainer stands two rows before a vein, and the land keeps those cells free.
  mineral: landOf(land).places.wild.map(([x, y], spot) => ({ id: spot + 1, pos: [x, y - 2] })),
})

const kinds = Object.entries(VEINS).map(([meid, kind]) => ({ meid: Number(meid), ...kind }))

export const tables: Tables = {
  mine: Object.fromEntries(MINES.map((row, at) => [at + 1, mine(row, at)])),
  map: Object.fromEntries(
    MINES.map(([name, , , land], at) => [
      FIRST_SCENE + at,
      { ...scene(401, name, land), icon: `mine-${at}`, bornpoint: ARRIVAL },
    ]),
  ),
  mineReward: Object.fromEntries(
    kinds.map(({ meid, name, yields: [id], rare }) => [
      meid,
      {
        name: words(...name),
        resourcetype: rare ? 2 : 1,
        icon: pictureOf(meid),
        probability: id,
        ...(rare && { rare }),
      },
    ]),
  ),
  item: Object.fromEntries(
    kinds.map(({ meid, name, colour }) => [
      pictureOf(meid),
      item(
        'PROP',
        3,
        `vein-${colour}`,
        name,
        about('矿洞里的一条矿脉。', `A ${name[1].toLowerCase()} deep in a mine.`, '광산 속의 광맥입니다.'),
      ),
    ]),
  ),
  configvalue: { 10212: { content: String(PROTECTION) } },
  globalcount: {
    [MINING_HOURS]: {
      name: words('开采时长', 'mining hours', '채굴 시간'),
      show: words('开采时长', 'mining hours', '채굴 시간'),
      costCount: 0,
      count: 2,
    },
  },
  buttonsort: { 1103: button(FIELD, 3, 'pick', ['矿山', 'Mine', '광산'], level(22), LIST_WAY) },
}

export const counts: Counts = {
  [ROBBERIES]: { name: words('抢夺', 'robberies', '약탈'), daily: 3, buyable: 0 },
}

export const people: People = {
  1011701: {
    scene: 20001,
    name: ['矿工朵拉', 'Dora the miner', '광부 도라'],
    figure: 'f38',
    at: [52, 72],
    line: [
      '矿洞里又亮起来了。带上镐子，我领你下去。',
      'The veins are glowing again. Grab a pick and I’ll take you down.',
      '광맥이 다시 빛나고 있어. 곡괭이를 챙겨, 안내할게.',
    ],
    way: LIST_WAY,
  },
}
