import { type ComponentClass, registerClass } from '../scene/classes'
import type { Node } from '../scene/node'
import { Build } from './build'
import type { ComponentRecord, NodeRecord } from './record'

/** A layout with its class, ready to be built any number of times. */
export interface Prefab {
  readonly name: string
  readonly layout: NodeRecord
  /** The component of the same name at the root, if the layout has one. */
  readonly type?: ComponentClass
}

const prefabs = new Map<string, Prefab>()

export function registerPrefab(prefab: Prefab): void {
  prefabs.set(prefab.name, prefab)
  if (prefab.type) registerClass(prefab.type, prefab.name)
}

export function prefabNamed(name: string): Prefab | undefined {
  return prefabs.get(name)
}

/** A new tree of a registered layout, with no hook run yet. */
export function instantiate(prefab: Prefab | string): Node {
  const found = typeof prefab === 'string' ? prefabs.get(prefab) : prefab
  if (!found) throw new Error(`There is no layout "${prefab}"`)
  const root = new Build(found.name).tree(found.layout, found.type)
  root.name = found.name
  return root
}

/** The names of the layouts that a layout embeds or hands to its components. */
export function prefabsIn(layout: NodeRecord, into = new Set<string>()): Set<string> {
  if (layout.prefab) into.add(layout.prefab)
  if (layout.piece) prefabsIn(layout.piece.layout, into)
  for (const name of layout.needs ?? []) into.add(name)
  for (const component of layout.coms ?? []) {
    for (const name of namedBy(component)) into.add(name)
  }
  for (const child of layout.childs ?? []) prefabsIn(child, into)
  return into
}

/** A component record may name layouts in its member `prefabs`. */
function namedBy(component: ComponentRecord): readonly string[] {
  return 'prefabs' in component && Array.isArray(component.prefabs) ? component.prefabs : []
}
