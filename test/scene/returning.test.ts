/*
 * Logs a player in on small tables and records, hands a saved place to enterSpeScene, and checks
 * which scene enterScene is then called with and where the role is born. An undefined cell in a
 * row means that the saved cell isn't used. Instances and mines depend on what the server says, so
 * those tests play its answer before they look at the spy. The last test gives no answer and looks
 * at the scene requests instead.
 */
import { expect, it, vi } from 'vitest'
import type { Vec2 } from '#engine'
import { Proto_MAP } from '../../src/protocol'
import { say } from '../store/client'
import { pass, requestsOf, zqx } from '../world/world'
import { CITY, FIELD, logIn, wanted } from './world'

const TABLES = {
  map: {
    30001: { group: 301 },
    30201: { group: 302 },
    70101: { group: 701 },
    11101: { group: 111 },
    11109: { group: 111 },
    40101: { group: 401 },
    100101: { group: 1001 },
    90101: { group: 901 },
    15101: { group: 151 },
  },
  npc: { 19: { id: 19, entermap: 30201 } },
  singleInstance: { 3: { id: 3, sceneID: [11100, 11101] } },
  mine: { 8: { id: 8, cjid: 40101 } },
  spelunk: { 2: { map: 70102 }, 9: { map: 70109 } },
  configvalue: { 10306: { content: '9|1' } },
  dungeonpass: { 4: { map: 100104 } },
  adventurelandmap: {
    90102: {
      point: [
        [1, 1],
        [7, 8],
      ],
    },
  },
  varrowenmap: { 6: { mapID: 15106 } },
  i18n: { 1001180: { value: 'no guild' } },
}

/**
 * The rows with this record stay in the guild's scenes; the same scenes without it lead to the
 * city.
 */
const member = { roleInfo: { roleData: { aid: 5 } } }
const land = { Adventureland: { curLandInfo: { sceneId: 90102, bornPoint: 2 } } }

// Floors with no row show both fallbacks: floor 12 lies past the last row, 9, and leads to that
// row's map 70109, while floor 5 lies among the rows and leads to the city. In the secret land
// bornPoint counts from one, so 2 picks the second point, [7, 8].
it.each<[from: string, saved: number, to: number, at: Vec2 | undefined, records?: Record<string, object>]>([
  ['the city', CITY, CITY, { x: 3, y: 4 }],
  ['a field', FIELD, CITY, undefined],
  ['a scene that is no more', 77, CITY, undefined],
  ['the camp of the guild', 30001, 30001, { x: 3, y: 4 }, member],
  ['the camp of a guild that is left', 30001, CITY, undefined],
  ['the dungeon of the guild', 30201, 30201, { x: 3, y: 4 }, member],
  ['the dungeon of a guild that is left', 30201, CITY, undefined],
  ['a floor of the cave', 70101, 70102, undefined, { SpelunkData: { data: { floor: 2 } } }],
  ['below the last floor of the cave', 70101, 70109, undefined, { SpelunkData: { data: { floor: 12 } } }],
  ['a floor of the cave that is no more', 70101, CITY, undefined, { SpelunkData: { data: { floor: 5 } } }],
  ['the city below', 100101, 100104, undefined, { dungeonsData: { passId: 4 } }],
  ['the gate of the city below', 100101, 100101, { x: 3, y: 4 }],
  ['the secret land', 90101, 90102, { x: 7, y: 8 }, land],
  ['an island', 15101, 15106, undefined, { VarrowenIslandData: { islandData: { sceneData: { mapId: 6 } } } }],
  ['an island that is left', 15101, CITY, undefined, { VarrowenIslandData: { islandData: {} } }],
  ['an instance that is no more', 11109, CITY, undefined],
])('who was in %s', (_, saved, to, at, records) => {
  const scenes = logIn(TABLES, records)
  // The spy comes after logIn, which makes a new SceneMgr each time.
  const enter = vi.spyOn(scenes, 'enterScene')
  scenes.enterSpeScene({ id: saved, x: 3, y: 4 })
  // The whole call list is compared, so a second entry would fail too.
  expect(enter.mock.calls).toEqual([[to, { born: at }]])
})

it.each([
  ['goes on', { curPassInfo: { sceneInfo: [{ sceneId: 11100 }] } }, 11101, { x: 3, y: 4 }],
  ['is over', {}, CITY, undefined],
])('an instance that %s', (_, singPassInfo, to, at) => {
  const scenes = logIn(TABLES, { singPassInfo })
  const enter = vi.spyOn(scenes, 'enterScene')
  scenes.enterSpeScene({ id: 11101, x: 3, y: 4 })
  // Scene 11101 stands in the sceneID list of row 3, hence passId 3. Nothing is known of the run
  // until the answer below.
  expect(requestsOf(Proto_MAP.SinglePass.MsgCurPassDataReq)).toEqual([{ passId: 3 }])
  zqx.NewStore.triggerDesignListener('MsgCurPassDataRsp')
  expect(enter.mock.calls).toMatchObject([[to, { born: at }]])
})

it.each([
  ['is still there', 8, 40101, { x: 3, y: 4 }],
  ['is not listed any more', 9, CITY, undefined],
])('a mine that %s', (_, id, to, at) => {
  const scenes = logIn(TABLES)
  const enter = vi.spyOn(scenes, 'enterScene')
  scenes.enterSpeScene({ id: 40101, x: 3, y: 4 })
  const tell = () => {
    say('ZuvoMine.MsgMineGetListRsp', {
      list: [{ id, count: 1, total: 9, rare: false }],
      mineTime: 0,
      rewardTime: 0,
      occupyTime: 0,
    })()
    say('ZuvoMine.MsgMineGetInfoRsp', { id })()
  }
  // The server tells twice, but the single expected call shows that the second telling doesn't
  // enter again.
  tell()
  tell()
  expect(enter.mock.calls).toEqual([[to, { born: at }]])
})

it('a server that says nothing for ten seconds sends nobody into the void', () => {
  logIn(TABLES).enterSpeScene({ id: 40101, x: 0, y: 0 })
  // 9.9 seconds are still short of the limit; 0.2 more make 10.1, and the city is asked for.
  pass(9.9)
  expect(wanted()).toEqual([])
  pass(0.2)
  expect(wanted()).toEqual([CITY])
})
