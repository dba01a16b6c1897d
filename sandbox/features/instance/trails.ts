/*
 * Fills the game's tables for five solo trails of two scenes each: two bosses, two chests and a
 * key in the first, then the last boss and one more chest in the second. TRAILS is the source for
 * them. A trail's place in that list, counted from 1, is its table id, and its scene ids, pictures
 * and icons are worked out from it. The menu button, the daily count and the mode entry are tied
 * together by the constants at the top.
 */
import { trailPlaces } from '../../art/world/trail'
import { DIAMONDS, rewards, rows } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { CHALLENGE, type Modes } from '../adventure/modes'
import type { Counts } from '../item/counts'
import { button, level, NOWHERE } from '../main/button'
import { scene } from '../map/maps'

/**
 * Key of the daily count below, which the mode entry points to as well.
 */
export const RUNS = 18
/**
 * Keys of the same table, `singleBox`, so the three must differ.
 */
export const [LOCKED_BOX, OPEN_BOX, KEY] = [1001, 1002, 2001]
/**
 * The first two may share a number because they are keys of different tables, `buttonsort` and
 * `animpath`.
 */
const [BUTTON, PORTAL, PRICES] = [521_001, 521_001, 1]

interface Trail {
  name: Said
  /** Its second scene. */
  end: Said
  about: Said
  /** Its land, and that of its pictures. */
  land: string
  /**
   * Starts the icon and ground names: for the third trail, 'snow' gives the icon 'snow-3' and the
   * ground 'snow-1'.
   */
  look: string
  /** The last is the goal. */
  bosses: [number, number, number]
  /**
   * Stays out of the tables below, unlike power and rank.
   */
  level: number
  power: number
  rank: number
}

/**
 * Order matters: putting a trail anywhere but at the end renumbers those after it, with their
 * scenes, pictures and `vip` values.
 */
export const TRAILS: Trail[] = [
  {
    name: ['迷雾小径', 'Misty Trail', '안개 오솔길'],
    end: ['迷雾深处', 'Heart of the Mist', '안개의 중심'],
    about: [
      '雾里有人在哭，去看看吧。',
      'Somebody is crying in the mist. Go and see.',
      '안개 속에서 누군가 울고 있어요. 가 보세요.',
    ],
    land: 'trail',
    look: 'field',
    bosses: [1041, 1061, 1082],
    level: 10,
    power: 1000,
    rank: 1,
  },
  {
    name: ['落叶古道', 'Amber Road', '호박빛 길'],
    end: ['古道尽头', 'Road’s End', '길의 끝'],
    about: [
      '落叶下面，有什么在叮当作响。',
      'Something clanks under the fallen leaves.',
      '낙엽 밑에서 무언가 덜컹거립니다.',
    ],
    land: 'autumntrail',
    look: 'autumn',
    bosses: [1012, 1052, 1111],
    level: 26,
    power: 14_000,
    rank: 2,
  },
  {
    name: ['霜冻山口', 'Frost Pass', '서리 고개'],
    end: ['寂静雪原', 'Silent Snows', '고요한 설원'],
    about: [
      '走进去的脚印很多，走出来的很少。',
      'Many tracks lead in. Few lead out.',
      '들어간 발자국은 많은데 나온 발자국은 적습니다.',
    ],
    land: 'snowtrail',
    look: 'snow',
    bosses: [1023, 1063, 1101],
    level: 46,
    power: 40_000,
    rank: 3,
  },
  {
    name: ['退潮之路', 'Ebb Tide Way', '썰물 길'],
    end: ['潮水尽头', 'The Last Dune', '마지막 모래 언덕'],
    about: [
      '只有退潮时，这条路才会出现。',
      'This way only shows when the tide is out.',
      '썰물 때만 드러나는 길입니다.',
    ],
    land: 'beachtrail',
    look: 'beach',
    bosses: [1043, 1033, 1091],
    level: 58,
    power: 60_000,
    rank: 3,
  },
  {
    name: ['无灯之林', 'Lampless Wood', '등불 없는 숲'],
    end: ['暗影之心', 'Shadow’s Seat', '그림자의 자리'],
    about: [
      '再亮的灯，到了这里也会熄灭。',
      'Even the brightest lantern goes out here.',
      '아무리 밝은 등불도 여기서는 꺼집니다.',
    ],
    land: 'trail',
    look: 'night',
    bosses: [1074, 1083, 1121],
    level: 70,
    power: 85_000,
    rank: 3,
  },
]

/**
 * Two scene ids in a row per trail, so that none overlap: id 1 gives 11101 and 11102, id 5 gives
 * 11109 and 11110.
 */
const scenesOf = (id: number) => [11_099 + 2 * id, 11_100 + 2 * id] as const
/**
 * Both scenes use the same spots: `folk.second` holds the second boss in the first scene and the
 * last boss in the second, and `wild[0]` holds the key, then a chest.
 */
const { gate, folk, wild } = trailPlaces

/**
 * The nested lists hold one inner list per scene, in walking order, so `keypos` keeps an empty one
 * for the second. Map pictures are numbered 2 * at + i, which lets two trails share the land
 * 'trail': the first gets trail-0 and trail-1, the fifth trail-8 and trail-9.
 */
export const tables: Tables = {
  singleInstance: rows(TRAILS.length, (id) => {
    const { name, about, look, bosses, power, rank } = TRAILS[id - 1]!
    // The portal leads to this scene and `clear` names it too, so both take it from here.
    const [, last] = scenesOf(id)
    return {
      name: words(...name),
      describe: words(...about),
      icon: `${look}-${id}`,
      needworld: rank,
      fightPower: power,
      copyID: id - 1,
      vip: id + 1,
      sceneID: [...scenesOf(id)],
      showMonster: [
        [
          { id: bosses[0], pos: folk.first },
          { id: bosses[1], pos: folk.second },
        ],
        [{ id: bosses[2], pos: folk.second }],
      ],
      boxpos: [
        [
          { id: LOCKED_BOX, pos: wild[1]! },
          { id: OPEN_BOX, pos: wild[2]! },
        ],
        [{ id: OPEN_BOX, pos: wild[0]! }],
      ],
      keypos: [[{ id: KEY, pos: wild[0]! }], []],
      delivery: [{ id: last, pos: gate, animpath: PORTAL }],
      clear: [1, last, bosses[2]],
      passReward: PRICES,
    }
  }),
  map: Object.fromEntries(
    TRAILS.flatMap(({ name, end, land, look }, at) =>
      scenesOf(at + 1).map((id, i) => [
        id,
        {
          ...scene(111, i ? end : name, `${land}-${2 * at + i}`),
          ground: `${look}-1`,
          icon: `${look}-${at + 1}`,
        },
      ]),
    ),
  ),
  singleBox: {
    [LOCKED_BOX]: { icon: 'chest-2', type: 1 },
    [OPEN_BOX]: { icon: 'chest-5', type: 2 },
    [KEY]: { icon: 'key-2', type: 2 },
  },
  passReward: { [PRICES]: { price: rewards([DIAMONDS, 0], [DIAMONDS, 20], [DIAMONDS, 40], [DIAMONDS, 50]) } },
  animpath: { [PORTAL]: { type: 0, path: 'effect/portal-4' } },
  buttonsort: {
    [BUTTON]: button(NOWHERE, 0, 'compass', ['迷雾小径', 'Misty trails', '안개 오솔길'], level(12), 138),
  },
}

export const counts: Counts = { [RUNS]: { name: words('迷雾小径', 'trail runs', '오솔길 탐험'), daily: 3 } }

/**
 * The mode sets no limit itself; its `count` leads to the three daily runs above.
 */
export const modes: Modes = {
  11: {
    tab: CHALLENGE,
    button: BUTTON,
    name: ['迷雾小径', 'Misty trails', '안개 오솔길'],
    line: [
      '独自穿过迷雾，寻找宝箱。',
      'Walk the mist alone and hunt for chests.',
      '홀로 안개를 걸으며 상자를 찾으세요.',
    ],
    rules: [
      '走近首领即可开战，金色宝箱需要钥匙。击败最后的首领后可以挑选奖励。通关过的小径可以扫荡。',
      'Walk into a boss to fight it. Golden chests need a key. Beat the last boss to pick your reward. Skip any trail that you’ve cleared.',
      '보스에게 다가가면 전투가 시작됩니다. 황금 상자에는 열쇠가 필요합니다. 마지막 보스를 이기면 보상을 고릅니다. 클리어한 길은 소탕할 수 있습니다.',
    ],
    picture: 'mist_well_toadstool',
    count: RUNS,
  },
}
