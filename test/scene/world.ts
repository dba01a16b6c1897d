import { vi } from 'vitest'
import { type Finger, type FingerEvent, instantiate, Node, registerPrefab, stage } from '#engine'
import { globals } from '../../src/global'
import { AStar } from '../../src/map/a_star'
import { getButtonOpenLevel, getButtonOpenOrClose } from '../../src/mgrs/data/role/unlock_rules'
import { SceneMgr } from '../../src/mgrs/scene_mgr'
import { Proto_MAP } from '../../src/protocol'
import { layout, loading_map_sys } from '../../src/view/map/loading_map_sys'
import { files } from '../anim/files'
import { useManagers } from '../core/world'
import { say } from '../store/client'
import { beginWorld, PLACE, requestsOf, tiles, until, zqx } from '../world/world'

export const CITY = 20001
export const FIELD = 10001
/**
 * Shares group 201 with the city, so there are two scenes of one group to go between.
 */
export const HARBOUR = 20002
/** Its files are nowhere. */
export const LOST = 10002

const CURTAIN = 'loading_map_sys'
/**
 * The real unlock rules, handed out whatever data is asked for.
 */
const role = { getButtonOpenLevel, getButtonOpenOrClose }
const map = (group: number, res = 'city') => ({ group, res, pic: 'city', bornpoint: [5, 5] })

/** Hears that the first scene of a login stands. */
export const loadFinish = vi.fn()

/** A player who has logged in; `records` is what the store holds. */
export function logIn(
  tables: Record<string, Record<string, unknown>> = {},
  records: Record<string, object> = {},
): SceneMgr {
  registerPrefab({ name: CURTAIN, layout, type: loading_map_sys })
  // Clears the scene of an earlier login while its manager is still there. The first login has
  // none, hence the optional calls.
  zqx.SceneMgr?.cleanLastScene?.()
  // The tables are spread before map, and their own map rows inside it. A test can so add or
  // replace rows without losing the four built-in ones.
  beginWorld({
    ...tables,
    map: {
      [CITY]: map(201),
      [FIELD]: map(101),
      [HARBOUR]: map(201),
      [LOST]: map(101, 'lost'),
      ...tables.map,
    },
  })
  Object.assign(files, { 'map/city.tmx': tiles(40, 40) })
  Object.assign(globals, { firstloading: true, gameSceneInit: true, FirstLoadEnd: false })
  // A record that a test didn't give reads as an empty object, not as undefined.
  Object.assign(zqx.NewStore, { getData: (key: string) => records[key] ?? {} })
  loadFinish.mockClear()
  const opened = (name: string) => stage.scene.find((node) => node.name === name) ?? null
  useManagers({
    SceneMgr: new SceneMgr(),
    Game: { loadFinish, canTouch() {}, delayCanTouch() {} },
    DataMgr: { getDataInst: (() => role) as unknown as typeof zqx.DataMgr.getDataInst },
    RPMgr: { startCheck: vi.fn() },
    ViewMgr: {
      ...zqx.ViewMgr,
      getUIByName: opened,
      getUIJsByName: () => null,
      closeAllUI: vi.fn(),
      closeUI: () => false,
      // Only the curtain is ever shown. One that is already open is used again, and the callback
      // runs at once, after the node is on the stage.
      showUI(name, ...[shown]) {
        if (name !== CURTAIN) return
        const node = opened(name) ?? instantiate(name)
        if (!node.parent) stage.scene.addChild(node)
        shown?.(node.getComponent(loading_map_sys) as never, node)
      },
    },
  })
  // The layer gets its AStar and its place on the stage before initSceneMgr receives it.
  const layer = new Node('layer_map')
  layer.addComponent(AStar)
  stage.scene.addChild(layer)
  zqx.SceneMgr.initSceneMgr(layer)
  return zqx.SceneMgr
}

/** The city with the role in it. */
export async function standInCity(...data: Parameters<typeof logIn>): Promise<SceneMgr> {
  const scenes = logIn(...data)
  // The order matters: the request goes out before it is answered, the map has to be there before
  // loadMainUIEnd, and the role is awaited after that.
  scenes.enterScene(CITY)
  answer(CITY)
  await until(() => scenes.getCurMap())
  scenes.loadMainUIEnd()
  await until(() => scenes.getCurMap()?.mainRole)
  return scenes
}

/** A tap on that cell of the map. */
export function tap(scenes: SceneMgr, x: number, y: number): void {
  const map = scenes.getCurMap()!
  // Goes from the cell to a position in the map and from there to the world, where fingers are
  // measured.
  const point = map.node.toWorld(map.transfromPosByZQXGrid({ x, y }))
  const finger = { id: 0, point } as Finger
  stage.scene.child('layer_map')!.emit('touch-end', { finger } as FingerEvent)
}

/** The scenes that the server was asked for. */
export const wanted = () =>
  requestsOf(Proto_MAP.Scene.MsgEnterSceneReq).map((fields) => (fields as { sceneId: number }).sceneId)

export function answer(sceneId: number): void {
  // Three steps in this order: the open requests hear the answer, the store gets the message with
  // no roles or events in it, and then tell runs.
  zqx.Net.requests.hear(PLACE, { sceneId })
  say(PLACE, { sceneId, roleList: [], eventList: [] })()
  zqx.Net.requests.tell()
}

/** The next thing that the server says is that something can't be. */
export function refuse(): void {
  zqx.Net.requests.refuse()
  zqx.Net.requests.tell()
}

/**
 * Gives null when no curtain is on the stage.
 */
export const curtain = () => stage.scene.child(CURTAIN) ?? null
