import type { Placed } from '../../../src/tables/rows/singleInstance'
import { field } from '../../art/world/field'
import { DAY, now } from '../../clock'
import type { Handlers } from '../../game'
import { rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import type { Rankings } from '../rank/ranks'

type Cell = readonly [x: number, y: number]
const { born, folk, gate, wild } = field.places
const [first, second] = [11101, 11102]
const FLOORS = 20

const at = (id: number, pos: Cell | undefined): Placed => ({ id, pos: pos ?? born })

export const tables: Tables = {
  singleInstance: {
    1: {
      name: words('迷雾小径', 'Misty Trail'),
      describe: words('雾里有人在哭，去看看吧。', 'Somebody cries in the mist. Go and see.'),
      icon: 'meadow-5',
      needworld: 1,
      fightPower: 1000,
      copyID: 0,
      vip: 2,
      sceneID: [first, second],
      showMonster: [[at(1041, wild[0]), at(1061, wild[1])], [at(1082, wild[4])]],
      boxpos: [[at(1001, wild[2])], [at(1002, wild[5])]],
      keypos: [[at(2001, wild[3])], []],
      delivery: [{ ...at(second, gate), animpath: 30032 }],
      clear: [1, second, 1082],
      passReward: 1,
    },
  },
  singleBox: {
    1001: { icon: 'chest-2', type: 1 },
    1002: { icon: 'chest-5', type: 2 },
    2001: { icon: 'key-2', type: 2 },
  },
  passReward: { 1: { price: rewards([1, 0], [1, 20], [1, 40]) } },
  spelunk: rows(FLOORS, () => ({ map: 70001, monsterborn: [800, 900], door: [800, 1100] })),
  dungeonpass: rows(FLOORS, () => ({ map: 100101, born: folk.ranger ?? born, door: gate })),
  adventurelandmap: { 90001: { name: words('秘境庭院', 'Secret Garden'), point: wild } },
  dailyInstance: rows(25, (id) => ({ type: Math.ceil(id / 5), power: 400 * (1 + ((id - 1) % 5)) })),
  configvalue: {
    // The cave's last floor; seconds before the end of a season without fights; what decorates the homestead.
    10306: { content: String(FLOORS) },
    10359: { content: '600' },
    10369: { content: '' },
  },
}

const SEASON = 7 * DAY

export const rankings: Rankings = { 123: { merit: () => [1], stranger: ({ lv }) => [Math.floor(lv / 4)] } }

export const messages: Handlers = {
  // A season of the city below ends every week.
  'Dungeons.MsgGetDungeonsInfoReq'(player) {
    const seasonStartTime = now() - (now() % SEASON)
    player.send('Dungeons.MsgGetDungeonsInfoRsp', {
      season: Math.floor(now() / SEASON) % 100,
      percent: 0,
      robotPoolId: 1,
      passId: 1,
      fateCount: 0,
      seasonStartTime,
      seasonEndTime: seasonStartTime + SEASON,
      seasonReward: false,
      passAll: false,
    })
  },

  'Spelunk.MsgSpelunkDataReq': (player) =>
    player.send('Spelunk.MsgSpelunkDataRsp', {
      data: {
        floor: 1,
        pass: false,
        getex: 0,
        count: 5,
        buff: { id: 0, type: 0, num: 1, time: 0 },
        passNum: 0,
      },
    }),
}

export const placeholder = true
