import {
  type ComponentClass,
  type NodeRecord,
  type Prefab,
  prefabNamed,
  prefabsIn,
  registerPrefab,
} from '#engine'

/** A screen, pop-up, cell or figure: its layout, beside the class named like the file. */
interface LayoutFile {
  layout: NodeRecord
  [className: string]: unknown
}

const files = new Map(
  Object.entries(import.meta.glob<LayoutFile>('./{view,map,entity}/**/*.tsx')).map(([path, load]) => [
    path.replace(/^.*\/|\.tsx$/g, ''),
    load,
  ]),
)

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
  const load = files.get(name)
  if (!load) throw new Error(`There is no layout file "${name}"`)
  const file = await load()
  const prefab = { name, layout: file.layout, type: file[name] as ComponentClass | undefined }
  registerPrefab(prefab)
  return prefab
}
