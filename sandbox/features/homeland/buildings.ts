import { PRODUCING } from '../../../src/rules/homeland'
import { homeDoor } from '../../art/world/city'
import { landOf } from '../../art/world/lands'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { TIMBER } from '../bag/trinkets'
import { about, item } from '../item/items'
import { button, level, NOWHERE } from '../main/button'
import { scene } from '../map/maps'
import type { People } from '../map/npcs'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

export const HOMELAND = 16001
export const STONE = 7029
export const STATUE = 2
const CITY = 20001
const GENERAL_STORE = 1
const BUTTON = 512101
const LEVELS = 5
const MINUTES = 30
const PERIODS_A_DAY = (24 * 60) / MINUTES
const [SPARKLES, KITE] = [512101, 512102]

const { wild, gate } = landOf('home-1').places

/** By the land's places: the kind of each plot, and the level of the breeding room that opens it. */
// biome-ignore format: a table
export const PLOTS: [type: number, limit: number][] = [
  [PRODUCING, 1], [STATUE, 1], [PRODUCING, 2], [PRODUCING, 3], [STATUE, 3], [PRODUCING, 4], [PRODUCING, 5], [STATUE, 5],
]

interface Kind {
  name: Said
  icon: string
  about: Said
  daily: Said
  /** What a workshop makes in a period, at level 1. */
  makes?: [item: number, count: number]
  most: number
}

const CHEER: Said = ['每天带来${str0}点心情', 'Lifts the mood by ${str0} a day', '하루에 기분 ${str0} 증가']

const KINDS: Kind[] = [
  {
    name: ['烘焙坊', 'Bakery', '빵집'],
    icon: 'bakery',
    about: ['出售面包，赚取金币。', 'Sells fresh bread for coins.', '빵을 팔아 골드를 법니다.'],
    daily: ['每天赚取${str0}金币', 'Earns ${str0} coins a day', '하루에 골드 ${str0}'],
    makes: [COINS, 200],
    most: 2,
  },
  {
    name: ['木工坊', 'Sawmill', '목공소'],
    icon: 'sawmill',
    about: ['制作建造用的建材包。', 'Turns logs into builder’s kits.', '건축 꾸러미를 만듭니다.'],
    daily: ['每天制作${str0}个建材包', 'Makes ${str0} kits a day', '하루에 꾸러미 ${str0}개'],
    makes: [TIMBER, 1],
    most: 1,
  },
  {
    name: ['石匠铺', 'Stonemason', '석공소'],
    icon: 'quarry',
    about: ['切割雕像用的石料。', 'Cuts stone for your statues.', '조각상에 쓸 석재를 다듬습니다.'],
    daily: ['每天切割${str0}块石料', 'Cuts ${str0} stones a day', '하루에 석재 ${str0}개'],
    makes: [STONE, 1],
    most: 1,
  },
  {
    name: ['星砂磨坊', 'Star mill', '별모래 방앗간'],
    icon: 'mill',
    about: ['把流星磨成星砂。', 'Grinds fallen stars into stardust.', '별똥별을 갈아 별모래를 만듭니다.'],
    daily: ['每天磨出${str0}份星砂', 'Grinds ${str0} stardust a day', '하루에 별모래 ${str0}개'],
    makes: [6034, 1],
    most: 1,
  },
  {
    name: ['提灯人', 'The Lamplighter', '등불지기 상'],
    icon: 'lamplighter',
    about: ['每天让宠物们开心一点。', 'Cheers your pets up daily.', '매일 펫의 기분을 조금 올려 줍니다.'],
    daily: CHEER,
    most: 1,
  },
  {
    name: ['森鹿像', 'The Old Stag', '숲사슴 상'],
    icon: 'stag',
    about: [
      '宠物们爱在它脚下打盹。',
      'Pets love to doze at its feet.',
      '펫들이 그 발치에서 낮잠을 즐깁니다.',
    ],
    daily: CHEER,
    most: 2,
  },
]

function levelOf({ makes }: Kind, type: number, level: number) {
  const [product = 0, count = 0] = makes ?? []
  const price = rewards([makes ? TIMBER : STONE, 4 * (level + 1)], [COINS, 5000 * (level + 1)])
  return {
    type,
    level,
    expend: level < LEVELS ? price : [],
    everyday: level * (makes ? count * PERIODS_A_DAY : 5),
    capacity: (count * level * PERIODS_A_DAY) / 2,
    yield: makes ? rewards([product, count * level]) : [],
    time: makes ? [MINUTES] : [],
  }
}

export const levelId = (type: number, level: number) => type * 100 + level

export const tables: Tables = {
  map: { [HOMELAND]: scene(161, ['家园', 'Homeland', '마이홈'], 'home-1') },
  buildposition: Object.fromEntries(
    PLOTS.map(([type, limit], at) => [at + 1, { position: wild[at]!, limit, type }]),
  ),
  build: Object.fromEntries(
    KINDS.map(({ name, icon, about, daily, makes, most }, at) => [
      at + 1,
      {
        name: words(...name),
        describe: words(...about),
        builtdescribe: words(...daily),
        icon,
        animpathid: makes ? 0 : SPARKLES,
        buildtype: makes ? PRODUCING : STATUE,
        nummax: most,
      },
    ]),
  ),
  homeBuild: Object.fromEntries(
    KINDS.flatMap((kind, at) =>
      Array.from({ length: LEVELS + 1 }, (_, level) => [
        levelId(at + 1, level),
        levelOf(kind, at + 1, level),
      ]),
    ),
  ),
  item: {
    [STONE]: item(
      'PROP',
      3,
      'ingot-8',
      ['石料', 'Cut stone', '석재'],
      about(
        '用来建造和升级家园的雕像。',
        'Builds and improves the statues of your homeland.',
        '마이홈의 조각상을 짓고 개선합니다.',
      ),
    ),
  },
  animpath: {
    [SPARKLES]: { type: 0, path: 'effect/orbit-2' },
    [KITE]: { type: 0, path: 'effect/kite' },
  },
  configvalue: { 10369: { content: `${KITE}|${KITE}` } },
  buttonsort: { [BUTTON]: button(NOWHERE, 0, 'hammer-2', ['家园', 'Homeland', '마이홈'], level(25)) },
}

export const wares: Wares = shelf(GENERAL_STORE, 5121001, [
  [TIMBER, 10, DIAMONDS, 30],
  [STONE, 10, DIAMONDS, 30],
])

export const people: People = {
  512101: {
    scene: CITY,
    name: ['家园', 'Homeland', '마이홈'],
    figure: '',
    at: homeDoor,
    leadsTo: HOMELAND,
    button: BUTTON,
    row: { fakepoint: [42, 60], scale: 65 },
  },
  512102: { scene: HOMELAND, name: ['回城', 'To the city', '마을로'], figure: '', at: gate, leadsTo: CITY },
}
