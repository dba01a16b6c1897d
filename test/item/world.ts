/*
 * Builds the surroundings that the item tests share: tables, store, managers and a scene, with the
 * outside replaced by recorders. useWorld() has to run first, as it resets the arrays and the
 * clock and installs the managers; after it show() puts one layout into the scene. What the code
 * under test then tells, asks or opens ends up in the exported arrays, and hear() plays the
 * server's part.
 */
import { type Component, instantiate, stage } from '#engine'
import { loadLayout } from '../../src/layouts'
import { noteRead } from '../../src/lib/reads'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { Requests } from '../../src/mgrs/requests'
import { type MapEntry, type Messages, readProtoMap, ruleOf } from '../../src/protocol'
import protoMapFile from '../../src/protocol/generated/protoMap.json'
import { zqx } from '../../src/zqx'
import { frames, openViews } from '../common/world'
import { useManagers, useTables } from '../core/world'

const { names, fullNames } = readProtoMap(protoMapFile.protoMap as never)

/** What the player was told, what the server was asked, and what was opened, each with its data. */
export const told: string[] = []
export const asked: [message: string, fields: unknown][] = []
export const opened: [view: string, data: unknown][] = []
/** The server's time. */
export const clock = { now: 1000 }

/** Tables and store of a test. */
export function useWorld(tables: Record<string, object>, store: Record<string, object> = {}) {
  // The old nodes go, and a frame passes, before tables and managers change, so that views of the
  // last test do not run on the new data.
  stage.scene.clear()
  frames(1)
  // Emptied in place, because the tests hold on to these very arrays through their imports.
  for (const list of [told, asked, opened]) list.length = 0
  clock.now = 1000
  // The three empty tables are defaults, and a test's own tables override them.
  useTables({ color: {}, configvalue: {}, i18n: {}, ...tables } as Record<string, Record<string, unknown>>)
  openViews()
  zqx.DataMgr = new DataMgr()
  // The read is noted as the real store would do it, and a missing key gives an empty object
  // instead of undefined.
  zqx.NewStore.getData = ((key: string) => {
    noteRead(key)
    return store[key] ?? {}
  }) as never
  zqx.ResMgr.load = () => {}
  // Opening is recorded with the view's data, and no view is built.
  const showUI = (view: string, _shown: unknown, _z: number, data: unknown) => opened.push([view, data])
  Object.assign(zqx.ViewMgr, { showUI, showTips: (text: string) => told.push(text) })
  const requests = new Requests()
  const request = (entry: MapEntry, payload: object) => {
    const name = fullNames[entry.id]!
    asked.push([names[entry.id]!, payload])
    // The request stays registered with its rule, so that hear() can find and settle it later.
    return requests.add({ ...ruleOf(name, payload), entry, payload, name }, true)
  }
  useManagers({
    Game: { node: stage.scene, canTouch() {}, delayCanTouch() {} } as never,
    SoundMgr: { playMusicByPath() {} } as never,
    TimeMgr: { getServTimes: () => clock.now, getServTimeZone: () => 0 } as never,
    Net: { request, requests } as never,
  })
}

/** What the server answers. */
export function hear(name: keyof Messages & string, message: object): void {
  // The waiting requests learn of the message first, then it goes out as an event under the part
  // of its name after the dot.
  zqx.Net.requests.hear(name, message)
  zqx.Net.requests.tell()
  zqx.NewStore.dispatchEvent(name.split('.')[1] as never, message as never)
}

/** A layout in the scene, filled the way its opener or its list does it. */
export async function show<T extends Component>(name: string, ...data: unknown[]): Promise<T> {
  const node = instantiate(await loadLayout(name))
  const part = node.getComponent(name) as T & { initData?(...data: unknown[]): void }
  // The data comes before the node enters the scene, so the first frame already shows it.
  part.initData?.(...data)
  stage.scene.clear()
  stage.scene.addChild(node)
  frames(1)
  return part
}
