import type { ComponentClass } from '../scene/classes'
import type { Component } from '../scene/component'
import type { Build } from './build'
import type { ComponentKindName, ComponentRecords } from './record'

/** How one kind of component is filled from its record, and told as a record again. */
export interface Kind<T extends Component = Component, R = object> {
  readonly type: ComponentClass<T>
  fill(component: T, record: R, build: Build): void
  /** Layout values and the component's own state, for a copy. */
  describe(component: T): R
}

const kinds = new Map<string, Kind>()

export function registerKind<K extends ComponentKindName, T extends Component>(
  name: K,
  kind: Kind<T, ComponentRecords[K]>,
): void {
  kinds.set(name, kind as unknown as Kind)
}

export function kindNamed(name: string): Kind | undefined {
  return kinds.get(name)
}

/** The kind that a component was made as; the class itself counts, not its bases. */
export function kindOf(component: Component): { name: ComponentKindName; kind: Kind } | undefined {
  for (const [name, kind] of kinds) {
    if (kind.type === component.constructor) return { name: name as ComponentKindName, kind }
  }
  return undefined
}
