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

interface NamedKind {
  readonly name: ComponentKindName
  readonly kind: Kind
}

const byName = new Map<string, Kind>()
const byType = new Map<unknown, NamedKind>()

export function registerKind<K extends ComponentKindName, T extends Component>(
  name: K,
  kind: Kind<T, ComponentRecords[K]>,
): void {
  const known = kind as unknown as Kind
  byName.set(name, known)
  byType.set(kind.type, { name, kind: known })
}

export function kindNamed(name: string): Kind | undefined {
  return byName.get(name)
}

/** The kind that a component was made as; the class itself counts, not its bases. */
export function kindOf(component: Component): NamedKind | undefined {
  return byType.get(component.constructor)
}
