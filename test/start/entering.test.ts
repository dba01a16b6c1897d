import { beforeEach, expect, it, vi } from 'vitest'
import { loop, Node } from '#engine'
import type { AlertOptions } from '../../src/mgrs/view_mgr/alerts'
import { readProtoMap } from '../../src/protocol'
import { protoMap } from '../../src/protocol/generated/protoMap.json'
import { Entering } from '../../src/view/game/entering'
import { useManagers, useStore } from '../core/world'

type Loaded = (loaded: boolean) => void

/** Table archives and layouts on their way. */
let tables: Loaded[]
let layouts: { name: string; arrive(node?: Node): void }[]
let alerts: AlertOptions[]
const enterScene = vi.fn()
const enterSpeScene = vi.fn()

beforeEach(() => {
  readProtoMap(protoMap as never)
  tables = []
  layouts = []
  alerts = []
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  useStore({ PassLv: { passLv: 0 }, budokanEnterData: { budokanId: 1001 } })
  useManagers({
    ResMgr: {
      initConfigData: (callback) => void tables.push(callback),
      loadPref: (name, callback) =>
        void layouts.push({ name, arrive: (node) => callback(node ? null : new Error('404'), node) }),
    },
    DataMgr: { getDataInst: () => ({ initData() {}, askForMine() {} }) as never },
    CodeBase: { loadLangCnData() {} },
    ViewMgr: { showAlert: (alert) => void alerts.push(alert), showUI() {} },
    LoginMgr: { requestAllData: vi.fn() },
    Net: { online: false },
    SceneMgr: { initSceneMgr() {}, enterScene, enterSpeScene },
  })
})

const arrive = (node?: Node) => layouts.shift()!.arrive(node)

it('offers what could not be loaded again, and does without the pre-loaded figure', () => {
  const map = new Node()
  new Entering(map).start()
  tables.shift()!(false)
  alerts.shift()!.destroyCallback!()
  tables.shift()!(true)
  arrive()
  alerts.shift()!.destroyCallback!()
  arrive(new Node('layer_map'))
  arrive()
  expect(map.children.map(({ name }) => name)).toEqual(['layer_map'])
  expect(enterScene).toHaveBeenCalledExactlyOnceWith(20001)
})

it.each([
  ['tables', 0],
  ['map layer', 1],
  ['data of the role', 3],
])('enters once after a reset that came before the %s', (_, arrivals) => {
  const next = () => (tables.length ? tables.shift()!(true) : arrive(new Node('layer_map')))
  const map = new Node()
  const entering = new Entering(map)
  useStore({})
  entering.start()
  for (let i = 0; i < arrivals; i++) next()
  entering.stop()
  const scene = { id: 20002, x: 1, y: 2 }
  useStore({
    PassLv: { passLv: 3 },
    budokanEnterData: { budokanId: 1001 },
    roleInfo: { roleData: { scene } },
  })
  entering.start()
  while (tables.length || layouts.length) next()
  loop.step(0.1)
  expect(map.children).toHaveLength(1)
  expect(enterSpeScene).toHaveBeenCalledExactlyOnceWith(scene)
})

it('takes the tables that came while the player was at the login, and waits for those on their way', () => {
  const entering = new Entering(new Node())
  entering.prepare()
  entering.start()
  expect(tables).toHaveLength(1)
  entering.stop()
  tables.shift()!(true)
  expect(layouts).toEqual([])
  entering.start()
  expect(tables).toEqual([])
  arrive(new Node('layer_map'))
  arrive()
  expect(enterScene).toHaveBeenCalledOnce()
})

it('waits for the gym', () => {
  useStore({ PassLv: { passLv: 0 } })
  new Entering(new Node()).start()
  tables.shift()!(true)
  arrive(new Node())
  arrive(new Node())
  for (let i = 0; i < 100; i++) loop.step(0.1)
  expect(enterScene).not.toHaveBeenCalled()
  useStore({ PassLv: { passLv: 0 }, budokanEnterData: { budokanId: 1001 } })
  loop.step(0.1)
  expect(enterScene).toHaveBeenCalledOnce()
})
