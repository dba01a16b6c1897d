/*
 * Describes three islands of shared beasts and turns them into tables for islands, beasts and
 * maps, along with the button, daily count and mode entry. Island ids are places in BEAST_ISLES
 * counted from 1, and a beast's id joins its island with its place in `species`. The battle and
 * catching code in beasts.ts builds its live beasts from the same list and ids, so the order of
 * both lists matters.
 */
import type { Flora } from '../../art/world/atoll'
import { type Said, type Tables, words } from '../../tables'
import { LIMITED, type Modes } from '../adventure/modes'
import { beings, giantOf } from '../elves/natives'
import { BALL, FINE_BALL, SURE_BALL } from '../hunting/gear'
import type { Counts } from '../item/counts'
import { button, level, NOWHERE } from '../main/button'
import { scene } from '../map/maps'
import { BEAST_RULES } from './texts'

export const FIGHTS = 19
/**
 * The catch chances in beasts.ts are looked up by position in this list, and the first ball is
 * also the prize for a won battle.
 */
export const BALLS = [BALL, FINE_BALL, SURE_BALL]
const [BUTTON, PRICES, HALO] = [1029, 1512201, 10037]
const NAME: Said = ['神兽岛', 'Isle of beasts', '신수의 섬']

interface BeastIsle {
  name: Said
  flora: Flora
  /**
   * Read back from the `island` table by beasts.ts, which finds no beast for a player below this
   * level.
   */
  openlv: number
  /** Of its lesser beasts. */
  level: number
  /** The main beast comes first. */
  species: number[]
}

// biome-ignore format: a table
export const BEAST_ISLES: BeastIsle[] = [
  { name: ['龟背岛', 'Turtleback Isle', '거북등 섬'], flora: 'palm', openlv: 32, level: 18, species: [giantOf(1101), 1022, 1062, 1042, 1052, 1032] },
  { name: ['鹿角岛', 'Antler Isle', '사슴뿔 섬'], flora: 'blossom', openlv: 40, level: 28, species: [giantOf(1091), 1033, 1072, 1012, 1111, 1063] },
  { name: ['幽影岛', 'Shadow Isle', '그림자 섬'], flora: 'crystal', openlv: 55, level: 50, species: [giantOf(1121), 1083, 1074, 1053, 1043, 1013] },
]

/**
 * Island 1, place 0 gives 101; island 3, place 5 gives 306. Ids stay unique while an island has at
 * most 100 beasts.
 */
export const beastId = (islandId: number, place: number) => 100 * islandId + place + 1
const sceneOf = (islandId: number) => 50_000 + islandId

/**
 * The main beast, at place 0, stands six levels above the rest: 24 against 18 on the first island.
 */
export const tables: Tables = {
  island: Object.fromEntries(
    BEAST_ISLES.map(({ name, openlv }, at) => [
      at + 1,
      { name: words(...name), openlv, sceneid: sceneOf(at + 1) },
    ]),
  ),
  islandbeast: Object.fromEntries(
    BEAST_ISLES.flatMap(({ species, level }, at) =>
      species.map((id, place) => [
        beastId(at + 1, place),
        { name: beings[id]!.name, card: id, level: place ? level : level + 6, halo: HALO },
      ]),
    ),
  ),
  map: Object.fromEntries(
    BEAST_ISLES.map(({ name, flora }, at) => [
      sceneOf(at + 1),
      { ...scene(501, name, `${flora}lair-1`), ground: 'sea-1', icon: 'beach-1' },
    ]),
  ),
  configvalue: { 10337: { content: BALLS.join('|') } },
  buttonsort: { [BUTTON]: button(NOWHERE, 0, 'shell-4', NAME, level(32), 162) },
}

export const counts: Counts = {
  [FIGHTS]: {
    name: words('神兽挑战', 'beast battles', '신수 도전'),
    daily: 3,
    prices: [30, 60],
    pricesIn: ['configvalue', PRICES],
    buyable: 5,
  },
}

export const modes: Modes = {
  22: {
    tab: LIMITED,
    button: BUTTON,
    name: NAME,
    line: [
      '抢先击败神兽，然后捕捉它。',
      'Be the first to beat a beast, then catch it.',
      '신수를 먼저 쓰러뜨리고 포획하세요.',
    ],
    rules: BEAST_RULES,
    picture: 'beach_palm_turtle-2p',
    count: FIGHTS,
  },
}
