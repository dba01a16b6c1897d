import { city } from '../../art/world/city'
import { field } from '../../art/world/field'
import type { Land } from '../../art/world/land'
import type { Texts } from '../../features'
import { type Tables, words } from '../../tables'

type Cell = readonly [x: number, y: number]
type Line = [zh: string, en: string]

declare module '../../tables' {
  interface Rows {
    npc: {
      name: Words
      /** 2 speaks before anything opens; 1 opens it at once. */
      type: 1 | 2
      /** The kind of scene that shows the figure; 0 for those who only come for a trainer's first steps. */
      map: number
      mapID: number
      location: Cell
      /** Where one stands to talk. */
      fakepoint: Cell
      /** The text of the bubble. */
      i18id?: number
      animpath: number
      scale: number
      size: [width: number, height: number]
      /** The way that opens, and the button that must be open for it. */
      buttonsort?: number
      buttonsortid?: number
      /** The scene behind a gate, and where one arrives in it. */
      entermap?: number
      born?: Cell
    }
  }
}

const FIRST_LINE = 1_080_000
const FIRST_FIGURE = 30_000

interface Person {
  id: number
  name: Line
  /** The figure's name among the pictures. */
  figure: string
  at: Cell
  line?: Line
  way?: number
  button?: number
  leadsTo?: number
}

const { folk, gate } = city.places
const meadows = field.places.folk

const CITY: Person[] = [
  {
    id: 1,
    name: ['赏金商人罗恩', 'Rowan the bounty trader'],
    figure: 'm14',
    at: folk.trader!,
    line: [
      '新的悬赏令贴出来了。敢不敢接一张？',
      'Fresh bounties on the board. Are you brave enough to take one?',
    ],
    way: 276,
  },
  {
    id: 2,
    name: ['会长格蕾塔', 'Guildmaster Greta'],
    figure: 'f18',
    at: folk.guildMaster!,
    line: [
      '一个人走得快，一群人走得远。来看看公会吧。',
      'Alone you go fast. Together you go far. Come and see the guilds.',
    ],
    way: 123,
  },
  {
    id: 3,
    name: ['图书管理员伊芙', 'Eve the librarian'],
    figure: 'f10',
    at: folk.librarian!,
    way: 219,
    button: 1032,
  },
  {
    id: 4,
    name: ['饲育员珀西', 'Percy the breeder'],
    figure: 'm30',
    at: folk.breeder!,
    leadsTo: 16002,
    button: 1145,
  },
  {
    id: 5,
    name: ['护士安妮', 'Nurse Annie'],
    figure: 'f6',
    at: folk.nurse!,
    line: ['让伙伴们歇一歇吧，训练也要讲节奏。', 'Give your friends a rest. Good training needs its pauses.'],
    way: 131,
  },
  {
    id: 6,
    name: ['店主老豆', 'Beans the shopkeeper'],
    figure: 'm22',
    at: folk.shopkeeper!,
    line: ['早上刚到的货，手慢无！', 'It all came in this morning, and it never lasts long!'],
    way: 71,
  },
  {
    id: 7,
    name: ['馆主西奥', 'Theo of the Dawn Gym'],
    figure: 'm9',
    at: folk.gymLeader!,
    leadsTo: 130101,
    button: 1099,
  },
  {
    id: 8,
    name: ['邮差小鹿', 'Fawn the postwoman'],
    figure: 'f26',
    at: folk.postman!,
    line: ['有你的信！让我翻翻包……', 'I have something for you! Let me look in my bag …'],
    way: 25,
  },
  {
    id: 9,
    name: ['钓鱼人墨菲', 'Murphy the angler'],
    figure: 'm33',
    at: folk.angler!,
    line: ['嘘，别说话。河里那位大家伙快咬钩了。', 'Shh. The big one is just about to bite.'],
  },
  {
    id: 10,
    name: ['园丁阿莓', 'Berry the gardener'],
    figure: 'f34',
    at: folk.gardener!,
    line: [
      '这些灯笼花只在夜里开。白天它们在做梦。',
      'These lantern flowers open at night. By day they dream.',
    ],
  },
  {
    id: 11,
    name: ['城门守卫巴特', 'Bart of the gate'],
    figure: 'm41',
    at: folk.guard!,
    line: [
      '出城往南就是流萤草甸。想去哪儿，先看看地图。',
      'The meadows lie beyond the gate. Where to? Have a look at the map.',
    ],
    way: 136,
  },
  {
    id: 12,
    name: ['守灯老人', 'The old lantern keeper'],
    figure: 'm50',
    at: folk.elder!,
    line: [
      '每盏灯都记得点亮它的人。今天你点亮了几盏？',
      'Every lantern remembers who lit it. How many did you light today?',
    ],
    way: 211,
  },
  {
    id: 20,
    name: ['灯芯博士', 'Doctor Wick'],
    figure: 'm3',
    at: folk.doctor!,
    line: [
      '路上有伙伴，天黑也不怕。来，看看你的精灵。',
      'Nobody walks alone in this valley. Come, let us see your creatures.',
    ],
    way: 901,
  },
  // Drawn behind everybody who passes.
  { id: 32, name: ['草甸之门', 'To the meadows'], figure: '', at: gate, leadsTo: 10001 },
]

const FIELD: Person[] = [
  {
    id: 41,
    name: ['巡林员海伦', 'Ranger Helen'],
    figure: 'f42',
    at: meadows.ranger!,
    line: [
      '草丛在动？那多半是精灵。要去别处的话，我有地图。',
      'Rustling grass means creatures. If you want to move on, I have a map.',
    ],
    way: 136,
  },
  {
    id: 42,
    name: ['露营者奥斯卡', 'Oscar the camper'],
    figure: 'm45',
    at: meadows.camper!,
    line: ['汤还要煮一会儿。坐下来烤烤火吧。', 'The soup needs a while yet. Sit down by the fire.'],
  },
  {
    id: 43,
    name: ['湖边的小满', 'Minnow by the lake'],
    figure: 'f48',
    at: meadows.angler!,
    line: [
      '听说湖底有一盏从没熄过的灯。',
      'They say a lantern burns at the bottom of the lake. It never went out.',
    ],
  },
  {
    id: 44,
    name: ['旅人阿舟', 'Drift the wanderer'],
    figure: 'm52',
    at: meadows.wanderer!,
    line: [
      '我走过六片原野，每一片的星星都不一样。',
      'I have crossed six fields, and each has stars of its own.',
    ],
  },
  {
    id: 45,
    name: ['打盹的贝拉', 'Bella, half asleep'],
    figure: 'f56',
    at: meadows.sleeper!,
    line: ['呼……再睡五分钟……', 'Mmh … five more minutes …'],
  },
]

const GUILD: Person[] = [
  {
    id: 19,
    name: ['秘境之门', 'To the guild wilds'],
    figure: '',
    at: field.places.gate,
    leadsTo: 30002,
  },
]

/** They wait on the square for a trainer who has just arrived. */
const FIRST_STEPS: Person[] = [
  { id: 17, name: ['灯芯博士', 'Doctor Wick'], figure: 'm3', at: folk.doctor! },
  { id: 18, name: ['小试牛刀的尼克', 'Nick, the young rival'], figure: 'm7', at: folk.rival! },
]

const PORTAL = 'effect/portal-5'
const everybody = [...CITY, ...FIELD, ...GUILD, ...FIRST_STEPS]

/** Cells between two who talk; there are always two. */
const [AWAY, CLOSE] = [4, 2]

/** One walks into a gate, and up to a person. */
function before([x, y]: Cell, land: Land): Cell {
  const room = Array.from({ length: AWAY }, (_, i) => !land.isBlocked(x, y + i + 1))
  return [x, y + (room.includes(false) ? CLOSE : AWAY)]
}

const rowOf =
  (group: number, mapID: number, land: Land = field) =>
  ({ id, name, at, line, way, button, leadsTo, figure }: Person) => [
    id,
    {
      name: words(...name),
      type: line ? 2 : 1,
      map: group,
      mapID,
      location: at,
      fakepoint: figure ? before(at, land) : at,
      ...(line && { i18id: FIRST_LINE + id }),
      animpath: FIRST_FIGURE + id,
      scale: 100,
      size: [110, 150],
      buttonsort: way,
      buttonsortid: button,
      entermap: leadsTo,
    },
  ]

export const tables: Tables = {
  npc: Object.fromEntries([
    ...CITY.map(rowOf(201, 20001, city)),
    ...FIELD.map(rowOf(101, 10001)),
    ...GUILD.map(rowOf(301, 30001)),
    ...FIRST_STEPS.map(rowOf(0, 20001, city)),
  ]),
  animpath: Object.fromEntries(
    everybody.map(({ id, figure }) => [
      FIRST_FIGURE + id,
      { type: 0, path: figure ? `npc/${figure}` : PORTAL },
    ]),
  ),
  view: {
    // Whoever has no creature yet chooses the first one.
    901: {
      viewName: 'common_uibase_sys',
      ComBaseId: 'elves_system_sys',
      cond: [{ name: 'cardTotal', viewId: 902 }],
    },
    902: { viewName: 'select_partner_sys' },
  },
}

export const i18n: Texts = Object.fromEntries(
  everybody.flatMap(({ id, line }) => (line ? [[FIRST_LINE + id, line]] : [])),
)
