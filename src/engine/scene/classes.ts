import type { Component } from './component'

/** A component class that can be made; layouts and tables name it by text. */
export type ComponentClass<T extends Component = Component> = new () => T

/** A component class to look for: abstract bases count too. */
export type ComponentType<T extends Component = Component> = abstract new (...args: never[]) => T

const byName = new Map<string, ComponentClass>()

/** Makes a component class known under its own name, or under the given ones (any text, blanks included). */
export function registerClass(type: ComponentClass, ...names: string[]): void {
  for (const name of names.length ? names : [type.name]) byName.set(name, type)
}

export function classNamed(name: string): ComponentClass | undefined {
  return byName.get(name)
}
