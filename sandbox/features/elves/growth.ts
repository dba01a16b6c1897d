import { type Bonus, onAll, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { card } from './species'

const COINS = 2
const STAR_SAND = 6034
const DAWN_DEW = 6035
const RANK_CORE = 6036
const EVOLUTION_LAMP = 6037

const NATURES: [zh: string, en: string, up: number, down: number][] = [
  ['平和', 'Calm', 1, 1],
  ['勇敢', 'Brave', 2, 6],
  ['聪慧', 'Bright', 3, 2],
  ['沉稳', 'Steady', 4, 6],
  ['谨慎', 'Careful', 5, 2],
  ['急躁', 'Hasty', 6, 4],
]

/** The attributes as natures name them. */
const SHORT = [
  ['生命', 'HP'],
  ['物攻', 'Attack'],
  ['特攻', 'Magic'],
  ['物防', 'Defence'],
  ['特防', 'Ward'],
  ['速度', 'Speed'],
] as const

const change = (attribute: number, sign: string) => {
  const [zh, en] = SHORT[attribute - 1]!
  return words(`${zh}${sign}10%`, `${en} ${sign}10%`)
}
const EVEN = words('各项能力均衡', 'Even in all things')

export const FORMATIONS: [zh: string, en: string][] = [
  ['晨星阵', 'Morning star'],
  ['锋矢阵', 'Arrowhead'],
  ['磐石阵', 'Rock wall'],
  ['流水阵', 'Stream'],
  ['双翼阵', 'Two wings'],
  ['环月阵', 'Ring of moons'],
  ['归巢阵', 'Homecoming'],
]

const grades = ['凡', '良', '优', '珍', '传']

export const tables: Tables = {
  cardlevel: rows(100, (lv) => ({
    exp: 20 * lv * lv,
    qmexp: 10 * lv,
    name: grades[Math.floor((lv - 1) / 20)]!,
    color: Math.floor((lv - 1) / 20) + 1,
  })),
  cardstar: rows(10, (star) => ({
    lv: star * 8,
    consume: rewards([COINS, 1000 * star], [STAR_SAND, 5 * star]),
    effort: 10,
  })),
  cardawaken: rows(5 * Object.keys(card).length, (row) => {
    const awaken = (row - 1) % 5
    return {
      cardid: Number(Object.keys(card)[Math.floor((row - 1) / 5)]),
      awaken,
      needstar: awaken + 2,
      consumes: rewards([COINS, 5000 * (awaken + 1)], [DAWN_DEW, 10 * (awaken + 1)]),
      samename: 1 + Math.floor(awaken / 2),
    }
  }),
  cardrank: rows(24, (row) => {
    const ranklv = Math.floor((row - 1) / 4)
    const exp = (row - 1) % 4
    const breakthrough = exp === 3
    return {
      ranklv,
      exp,
      change: breakthrough ? 1 : 0,
      awakening: breakthrough ? Math.min(ranklv, 5) : 0,
      consumes: breakthrough ? rewards([COINS, 20000 * (ranklv + 1)], [RANK_CORE, 5 * (ranklv + 1)]) : [],
      samename: breakthrough ? 1 : 0,
      lv: 20 + ranklv * 12 + exp * 3,
      lighten: breakthrough ? [] : rewards([RANK_CORE, exp + 1]),
      inject: Math.min(ranklv + 1, 4),
      strive: breakthrough ? 10 : 0,
      attributes: onAll(10 * (ranklv + 1)),
    }
  }),
  cardevolution: Object.fromEntries(
    Object.entries(card)
      .filter(([, species]) => species.maxevolution > 0)
      .map(([id, { quality }]) => [
        id,
        {
          cardid: Number(id),
          lv: 0,
          qmlv: quality,
          needlv: quality * 8,
          consume: [rewards([COINS, 3000 * quality], [EVOLUTION_LAMP, quality])],
        },
      ]),
  ),
  cardgiant: rows(20, (row) => ({
    type: row > 10 ? 2 : 1,
    lv: ((row - 1) % 10) + 1,
    attribute: onAll(100 * (((row - 1) % 10) + 1), 1),
    cost: rewards([COINS, 10000 * row]),
  })),
  superancient: rows(10, (lv) => ({ attr: onAll(50 * lv) })),
  character: Object.fromEntries(
    NATURES.map(([zh, en, up, down], i) => [
      i + 1,
      {
        name: words(zh, en),
        des1: up === down ? EVEN : change(up, '+'),
        des2: up === down ? EVEN : change(down, '-'),
        attr:
          up === down
            ? []
            : [
                [up, 1000, 1],
                [down, -1000, 1],
              ],
      },
    ]),
  ),
  spiritHelp: rows(6, (place) => ({
    condition: [
      [0, 0, place, 500],
      [1, 30, place, 300],
      [3, 3, place, 500],
    ],
  })),
  embattle: Object.fromEntries(
    FORMATIONS.flatMap(([zh, en], kind) =>
      Array.from({ length: 15 }, (_, level) => [
        (kind + 1) * 100 + level + 1,
        {
          type: kind + 1,
          lv: level + 1,
          exp: 100 * (level + 1),
          name: words(zh, en),
          icon: `${kind + 1}`,
          // One list for each of the six places.
          attribute: [1, 2, 3, 4, 5, 6].map((place): Bonus[] => [
            [((place + kind - 1) % 6) + 1, 50 * (level + 1), 1],
          ]),
        },
      ]),
    ),
  ),
}
