/*
 * Furnishes the scenes with two bosses, the champions' statues and the weather. WEATHERS feeds two
 * tables at once: its entries become the weather rows, and their sky becomes the animpath row that
 * res points to. The weather in force follows from the clock alone, so nothing is stored for it.
 * Boss health and champions are fixed values that the handlers send to whoever asks.
 */
import type { RankList } from '../../../src/protocol'
import { field } from '../../art/world/field'
import type { Handlers } from '../../game'
import { type Tables, words } from '../../tables'
import { strollers } from './strollers'

type Cell = readonly [x: number, y: number]

/**
 * Declaration merging adds these two rows to the interface in tables, without an edit there.
 */
declare module '../../tables' {
  interface Rows {
    /** 1 the boss of the whole valley, with a creature for each of its stages; 2 the guardian of a guild. */
    boss: { cardid: number[]; point: Cell }
    weather: {
      name: Words
      des: Words
      /** Animation that stands for it. */
      res: number
      music: number[]
      background?: string
      /** 1001 falls thickly, anything else lightly. */
      particle?: number
      sandflutter?: Drifting[]
      cloudflutter?: Drifting[]
      anime?: number
    }
  }
}

interface Drifting {
  path: string
  scale: number
  speed: number
  y: number
}

/** Where the champions of the city below stand: between the bridge and the fountain. */
const STATUES: Cell[] = [
  [50, 39],
  [47, 41],
  [53, 41],
]

/**
 * Key of the first sky in animpath; the others follow by position, so Drizzle, the third, has
 * 30103.
 */
const FIRST_SKY = 30_101
const cloud = (y: number, scale: number, speed = 14): Drifting => ({ path: 'cloud', scale, speed, y })

/**
 * The position decides the weather's number, from 1, and its half hour: a new entry shifts the
 * cycle.
 */
const WEATHERS = [
  {
    name: words('晴朗', 'Clear'),
    des: words('阳光正好，适合出门。', 'The sun is out, and so is everybody else.'),
    sky: 'effect/rays-2',
    cloudflutter: [cloud(420, 70)],
  },
  {
    name: words('多云', 'Cloudy'),
    des: words('风系精灵今天心情不错。', 'Creatures of the wind are in high spirits.'),
    sky: 'effect/smoke-8',
    cloudflutter: [cloud(420, 110), cloud(180, 80), cloud(-140, 95)],
  },
  {
    name: words('细雨', 'Drizzle'),
    des: words('水系精灵最爱这样的天气。', 'Creatures of the water love days like this.'),
    sky: 'effect/ripple-5',
    particle: 1002,
    cloudflutter: [cloud(460, 130), cloud(300, 110)],
  },
  {
    name: words('流萤', 'Fireflies'),
    des: words('灯谷最美的时刻，记得抬头。', 'The valley at its best. Remember to look up.'),
    sky: 'effect/rise-2',
    particle: 1001,
  },
]

/**
 * A configvalue holds text, so the statues' places go in as JSON.
 */
export const tables: Tables = {
  boss: {
    1: { cardid: [1121, 1111, 1083], point: [92, 50] },
    2: { cardid: [1101], point: field.places.born },
  },
  configvalue: { 10370: { content: JSON.stringify(STATUES) } },
  weather: Object.fromEntries(
    WEATHERS.map(({ sky, ...weather }, i) => [i + 1, { ...weather, res: FIRST_SKY + i, music: [] }]),
  ),
  animpath: Object.fromEntries(WEATHERS.map(({ sky }, i) => [FIRST_SKY + i, { type: 0, path: sky }])),
}

/** The weather turns every half hour, for everybody. */
export const weather = () => 1 + (Math.floor(Date.now() / 1_800_000) % WEATHERS.length)

/**
 * Borrows the first strollers, one for each statue; their rankValue falls by 7 from place to
 * place: 60, 53, 46.
 */
const champions = strollers.slice(0, STATUES.length).map(
  ({ look, lv }, i): RankList.RankData => ({
    roleId: look.roleId,
    name: look.name,
    head: look.head,
    sex: look.sex,
    title: look.title,
    wardrobeid: look.wardrobe,
    lv,
    rankValue: [60 - 7 * i],
  }),
)

/**
 * Sent as the maximum; the boss is shown at 62 percent of it, 3,100,000.
 */
const BOSS_HEALTH = 5_000_000

export const messages: Handlers = {
  'WorldBoss.MsgWorldBossInfoReq': (player, { id }) =>
    player.send('WorldBoss.MsgWorldBossInfoRsp', {
      bossInfo: { id, index: 1, bossId: id, hp: BOSS_HEALTH * 0.62, maxhp: BOSS_HEALTH },
    }),

  'Dungeons.MsgGetStatueDataReq': (player) =>
    player.send('Dungeons.MsgGetStatueDataRsp', { statueData: champions }),
}
