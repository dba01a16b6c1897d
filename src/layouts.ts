import {
  type ComponentClass,
  type NodeRecord,
  type Prefab,
  prefabNamed,
  prefabsIn,
  registerPrefab,
} from '#engine'
import { modules } from './generated/modules'
import { loadScript } from './mgrs/code_base/new_version'

/** A screen, pop-up, cell or figure: its layout, beside the class named like the file. */
interface LayoutFile {
  layout: NodeRecord
  [className: string]: unknown
}

/** The layouts of a folder come together, in one script. */
const folders = new Map(modules.flatMap(([load, names]) => names.map((name) => [name, load])))

/** Loads the file of a layout, and the files of all layouts that it names. */
export async function loadLayout(name: string): Promise<Prefab> {
  await gather(name, new Set())
  return prefabNamed(name)!
}

async function gather(name: string, seen: Set<string>): Promise<void> {
  if (seen.has(name)) return
  seen.add(name)
  const prefab = prefabNamed(name) ?? (await read(name))
  await Promise.all([...prefabsIn(prefab.layout)].map((inner) => gather(inner, seen)))
}

async function read(name: string): Promise<Prefab> {
  const load = folders.get(name)
  if (!load) throw new Error(`There is no layout file "${name}"`)
  const file = ((await loadScript(load)) as Record<string, LayoutFile>)[name]!
  const prefab = { name, layout: file.layout, type: file[name] as ComponentClass | undefined }
  registerPrefab(prefab)
  return prefab
}
