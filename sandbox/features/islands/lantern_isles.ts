/*
 * Lays out five islands for sea trips and derives their tables from ISLES: maps, doors, costs,
 * prizes and the blessings found on the way. An island's id is its place in the list from 1; map
 * ids come from the island id, and scene ids from the map ids. voyages.ts plays the trips and
 * calls `traitAt`, `gainOf` and `prizesOf`, so what a player reads and what a fighter gains come
 * from the same numbers.
 */
import { cayPlaces, type Flora } from '../../art/world/atoll'
import { landOf } from '../../art/world/lands'
import { amountsOf, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { STRAW } from '../breeding/house'
import { HOMELAND } from '../homeland/buildings'
import { scene } from '../map/maps'
import type { People } from '../map/npcs'

type Said = [zh: string, en: string, kr: string]

interface Isle {
  name: Said
  flora: Flora
  /**
   * Sets the length of a trip; the last map holds the boss and has no door onward.
   */
  maps: number
  level: number
  /** Two kinds of monster, and the boss. */
  species: [number, number, number]
}

// biome-ignore format: a table
export const ISLES: Isle[] = [
  { name: ['椰风岛', 'Coconut Cay', '야자 섬'], flora: 'palm', maps: 2, level: 8, species: [1021, 1061, 1023] },
  { name: ['落樱岛', 'Petal Isle', '꽃잎 섬'], flora: 'blossom', maps: 2, level: 14, species: [1031, 1071, 1091] },
  { name: ['红叶礁', 'Amber Reef', '단풍 암초'], flora: 'amber', maps: 3, level: 28, species: [1012, 1052, 1013] },
  { name: ['浮冰岛', 'Frost Skerry', '유빙 섬'], flora: 'frost', maps: 3, level: 42, species: [1023, 1063, 1101] },
  { name: ['星晶岛', 'Starshard Isle', '별수정 섬'], flora: 'crystal', maps: 4, level: 58, species: [1074, 1083, 1121] },
]

/**
 * In percent, used both for the shown text and for the factor in `gainOf`.
 */
const BLESSING = 20
/**
 * Trait ids run on from here in the order of BLESSINGS, and `gainOf` subtracts it to find the
 * entry again.
 */
const FIRST_TRAIT = 1512401
// biome-ignore format: a table
const BLESSINGS = [
  { stats: ['attack', 'magic'], icon: 'sword-0', name: ['烈日祝福', 'Sun’s blessing', '태양의 축복'], of: ['攻击', 'Attack', '공격'] },
  { stats: ['defence', 'ward'], icon: 'shell-5', name: ['潮汐祝福', 'Tide’s blessing', '파도의 축복'], of: ['防御', 'Defence', '방어'] },
  { stats: ['speed'], icon: 'feather-3', name: ['海风祝福', 'Wind’s blessing', '바람의 축복'], of: ['速度', 'Speed', '속도'] },
  { stats: ['maxHp'], icon: 'herb-3', name: ['雨露祝福', 'Rain’s blessing', '비의 축복'], of: ['生命', 'HP', '체력'] },
] as const

/** The trait that lies on an island's map of that number, from 0. */
export const traitAt = (step: number) => FIRST_TRAIT + (step % BLESSINGS.length)
/** What a trait raises, and by what factor. */
export const gainOf = (trait: number) => ({
  stats: BLESSINGS[trait - FIRST_TRAIT]!.stats,
  factor: 1 + BLESSING / 100,
})

/**
 * Grows with the island: the second gives 10 straw, 20 of item 6034 and 2 of item 6036. There must
 * be three prizes, since voyages.ts puts each in a ball and counts on three.
 */
export const prizesOf = (islandId: number) =>
  amountsOf(rewards([STRAW, 5 * islandId], [6034, 10 * islandId], [6036, islandId]))

const [PRICES, RISING_LIGHT] = [1512501, 13001]
/**
 * Island 1 has maps 11 and 12, island 5 has 51 to 54. More than ten maps on an island would run
 * into the ids of the next.
 */
const mapsOf = (islandId: number) =>
  Array.from({ length: ISLES[islandId - 1]!.maps }, (_, i) => 10 * islandId + i + 1)
/**
 * Map 11 is shown in scene 15101, map 54 in scene 15144.
 */
const sceneOf = (mapId: number) => 15_090 + mapId
/**
 * One entry per map, with its island's fields and its own id and step, so that the tables below
 * needn't nest two loops.
 */
const MAPS = ISLES.flatMap((isle, at) => mapsOf(at + 1).map((id, step) => ({ ...isle, id, step })))

/**
 * Each map but the last has a gate to the next id, and voyages.ts accepts no other move. Pictures
 * alternate by step between two for each flora. The price list is read by position: the first
 * three for single picks in turn, the fourth for taking the three prizes together.
 */
export const tables: Tables = {
  varrowenisland: rows(ISLES.length, (id) => ({
    name: words(...ISLES[id - 1]!.name),
    island: ISLES[id - 1]!.flora,
    rearing: id,
    consume: 10 + 10 * id,
    itemshow: prizesOf(id).map((prize) => prize.id),
    passReward: PRICES,
    mapID: mapsOf(id),
  })),
  varrowenmap: Object.fromEntries(
    MAPS.map(({ id, step, maps }) => [
      id,
      { mapID: sceneOf(id), delivery: step + 1 < maps ? [{ pos: cayPlaces.gate, id: id + 1 }] : [] },
    ]),
  ),
  map: Object.fromEntries(
    MAPS.map(({ id, step, name, flora }) => [
      sceneOf(id),
      { ...scene(151, name, `${flora}cay-${step % 2}`), ground: 'sea-1', icon: 'beach-1' },
    ]),
  ),
  cardcharacter: Object.fromEntries(
    BLESSINGS.map(({ name: [zh, en, kr], of, icon }, step) => {
      // `language` is a position in the Chinese, English, Korean order: 1 gives 'Attack +20%' for
      // the first blessing.
      const gain = (language: number) => `${of[language]} +${BLESSING}%`
      const des = words(gain(0), gain(1), gain(2))
      return [traitAt(step), { name: words(zh, en, kr), des, describe: des, icon, effect: RISING_LIGHT }]
    }),
  ),
  passReward: { [PRICES]: { price: rewards([DIAMONDS, 0], [DIAMONDS, 15], [DIAMONDS, 30], [DIAMONDS, 40]) } },
}

export const people: People = {
  24: {
    scene: HOMELAND,
    name: ['领航员玛拉', 'Mara the pilot', '뱃사공 마라'],
    figure: 'f52',
    at: landOf('home-1').places.folk.pilot!,
    line: [
      '顺风！带宠物们出海吧？',
      'Fair wind! Shall we take the pets to sea?',
      '순풍이에요! 펫들과 바다로 나갈까요?',
    ],
    way: 254,
  },
}
