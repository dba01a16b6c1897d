// Runs before each file of tests that don't play the whole game. Since files share a process, the next one finds an
// empty stage, no manager, no table, no timer and nothing loaded or stored.
import { afterAll, vi } from 'vitest'
import { assets, loop, stage, storage, timers } from '#engine'
import { settings } from '../src/config'
import { prefabs, registerPrefab } from '../src/engine/build/prefabs'
import { modules } from '../src/generated/modules'
import { globals, lang, Setting } from '../src/global'
import { setTableArchive } from '../src/tables'
import { zqx } from '../src/zqx'

/** Hears the first argument of each call, until the returned function ends that. */
function hearing<Name extends string, First>(
  owner: { [name in Name]: (first: First, ...others: never[]) => void },
  name: Name,
  first: Set<First>,
): () => void {
  const own = owner[name]
  owner[name] = (...args) => {
    first.add(args[0])
    own.apply(owner, args)
  }
  return () => {
    owner[name] = own
  }
}

const timed = new Set<object>()
const loaded = new Set<string>()
const stored = new Set<string>()
const endHearing = [
  hearing(timers, 'every', timed),
  hearing(assets, 'load', loaded),
  hearing(storage, 'set', stored),
]

const found = [
  { shared: globals, values: structuredClone(globals) },
  { shared: settings, values: { ...settings } },
  { shared: Setting, values: { ...Setting } },
  { shared: lang, values: { ...lang } },
]
const layouts = new Map(prefabs)
const wasBusy = assets.busy

afterAll(async () => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  // A silenced console would hide the errors of the next file.
  vi.restoreAllMocks()
  await vi.dynamicImportSettled()
  clearStage()
  for (const end of endHearing) end()
  for (const owner of timed) timers.stopAll(owner)
  endStandIns()
  const late = [...loaded].filter((address) => !assets.holds(address))
  for (const address of loaded) assets.release(address)
  for (const key of stored) storage.remove(key)
  setTableArchive({ text: () => undefined })
  for (const name of Object.keys(zqx)) Reflect.deleteProperty(zqx, name)
  for (const { shared, values } of found) {
    for (const name of Object.keys(shared)) if (!(name in values)) Reflect.deleteProperty(shared, name)
    Object.assign(shared, values)
  }
  if (assets.busy && !wasBusy) throw new Error(`These tests end before all that they load has come: ${late}`)
})

function clearStage(): void {
  const { error } = console
  // Beside stand-ins for managers, parts may fail to end.
  console.error = () => {}
  stage.scene.clear()
  loop.step()
  console.error = error
  stage.clear()
  stage.showsWholeDesign = false
  stage.resize(stage.design.width, stage.design.height)
}

/** Layouts that the tests have put in the place of the game's own. */
function endStandIns(): void {
  const own = new Set(modules.flatMap(([, names]) => names))
  for (const [name, prefab] of prefabs) {
    const before = layouts.get(name)
    if (prefab === before || !own.has(name)) continue
    if (before) registerPrefab(before)
    else prefabs.delete(name)
  }
}
