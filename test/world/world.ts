import { vi } from 'vitest'
import { assets, type ComponentClass, Node, stage, type Vec2 } from '#engine'
import { settings } from '../../src/config'
import { globals } from '../../src/global'
import { AStar } from '../../src/map/a_star'
import type { map_entity } from '../../src/map/map_entity'
import type { MapThing } from '../../src/map/map_things'
import { codeBase } from '../../src/mgrs/code_base'
import { EntityMgr } from '../../src/mgrs/entity_mgr'
import { Requests } from '../../src/mgrs/requests'
import { type MapEntry, Proto_MAP, ruleOf } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { begin, asked as fetched, files, pass } from '../anim/files'
import { useManagers, useTables } from '../core/world'
import { newStore } from '../store/client'

async function tileFile(address: string): Promise<string> {
  const path = address.slice(settings.RES_SERVER.length)
  fetched.push(path)
  if (!files[path]) throw new Error('404')
  return String(files[path])
}

const CITY = 201
export const PLACE = 'Scene.MsgEnterSceneRsp'
export const SCENE = 20001

/** What the managers were asked to do. */
export const asked = {
  requests: [] as [id: number, fields: unknown][],
  tips: [] as string[],
  masks: [] as string[],
  ways: [] as [way: number, data: unknown][],
  npcs: [] as number[],
}

let current: map_entity | undefined

/** A city of 40 × 40 cells, a card for its creature 7, and managers that keep what they hear. */
export function beginWorld(tables: Record<string, Record<string, unknown>> = {}): void {
  begin()
  assets.handle(['.tmx'], tileFile)
  newStore()
  for (const list of Object.values(asked)) list.length = 0
  Object.assign(globals, {
    WinSize: { width: 720, height: 1280 },
    CilckBox: undefined,
    reqBatUI: false,
    RoleId: null,
  })
  useTables({
    map: { [SCENE]: { group: CITY, res: 'city', pic: 'city', bornpoint: [5, 5], point: [[9, 9]] } },
    image: { 1: { model: 'm1', location: [0, 0] }, 7: { model: '7', follow: 'fox', followscale: 30 } },
    roleimage: { 1: { res: 1 }, 2: { res: 1 } },
    card: { 7: { image: 7, name: 'Fox', quality: 1 } },
    animpath: { 10034: { path: 'frames' }, 10036: { path: 'frames' }, 10055: { path: 'frames' } },
    i18n: {},
    ...tables,
  })
  Object.assign(files, { 'map/city.png': 640, 'map/tiled_jz.png': 16, 'art/follow/fox.png': 64 })
  for (const direction of [0, 45, 90, 135, 180]) {
    files[`art/role/m1/${direction}.png`] = 40
    files[`art/role/m1/${direction}.json`] = files['art/frames.json']!
  }
  const finder = new AStar()
  const requests = new Requests()
  const openWay = (way: number, data?: unknown) => asked.ways.push([way, data])
  useManagers({
    CodeBase: { ...codeBase, openDesignatedUI: openWay as unknown as typeof codeBase.openDesignatedUI },
    EntityMgr: new EntityMgr(),
    SoundMgr: { playMusicByPath: vi.fn() },
    Net: {
      requests,
      request(entry, payload) {
        asked.requests.push([entry.id, payload])
        if (entry.id !== Proto_MAP.Scene.MsgEnterSceneReq.id) return undefined
        const name = 'Scene.MsgEnterSceneReq'
        return requests.add({ ...ruleOf(name), entry, payload: payload as object, name }, true)
      },
    },
    ViewMgr: {
      toggleMain() {},
      getUIByName: () => null,
      getUIJsByName: () => null,
      isUIShow: () => false,
      coversMap: () => false,
      showTips: (text?: string) => asked.tips.push(text ?? ''),
      showMaskBtn: (name?: string) => asked.masks.push(`+${name}`),
      hideMaskBtn: (name?: string) => asked.masks.push(`-${name}`),
      forceHideMask: () => asked.masks.push('none'),
    },
    SceneMgr: {
      _stopClickMap: false,
      getCurMap: () => current,
      addMainRoleFinish: vi.fn(),
      selectNPC: (id) => asked.npcs.push(id),
      getPath: (...way) => finder.getPath(...way),
    },
  })
}

/** The tile file of a map of 16 × 16 pixels a cell. */
export function tiles(width: number, height: number, marked: Record<string, Vec2[]> = {}): string {
  const rows = (cells: Vec2[]) =>
    Array.from({ length: width * height }, (_, i) =>
      Number(cells.some(({ x, y }) => y * width + x === i)),
    ).join()
  const layers = Object.entries(marked).map(
    ([name, cells]) =>
      `<layer name="${name}" width="${width}" height="${height}"><data encoding="csv">${rows(cells)}</data></layer>`,
  )
  return `<map width="${width}" height="${height}" tilewidth="16" tileheight="16">${layers.join('')}</map>`
}

export async function openMap<T extends map_entity>(
  type: ComponentClass<T>,
  file = tiles(40, 40),
): Promise<T> {
  Object.assign(files, { 'map/city.tmx': file })
  const node = new Node('map')
  stage.scene.addChild(node)
  const map = node.addComponent(type)
  current = map
  await new Promise((resolve) => map.loadMaps(SCENE, resolve))
  return map
}

/** Steps the frames until something has come. */
export const until = <T>(find: () => T | undefined): Promise<T> =>
  vi.waitFor(() => {
    pass(0.05)
    const found = find()
    if (!found) throw new Error('it has not come')
    return found
  }, 30_000)

/** The player's own figure, standing on a cell. */
export async function placeRole(map: map_entity, x: number, y: number) {
  map.addMainRole({ x, y })
  return until(() => map.mainRole)
}

/** The cell on whose corner somebody stands, give or take what a walker may be off. */
export const cellOf = (map: map_entity, { node: { x, y } }: MapThing) => [
  Math.round(x / 16),
  Math.round((map.getMapTotalSize().height - y) / 16),
]

export const requestsOf = (entry: MapEntry) =>
  asked.requests.flatMap(([id, fields]) => (id === entry.id ? [fields] : []))

export { pass, zqx }
