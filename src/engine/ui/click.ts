import type { Build } from '../build/build'
import { nodeAt } from '../build/path'
import type { Component } from '../scene/component'
import { faults, guarded } from '../scene/faults'
import type { Node } from '../scene/node'

/** A method that a control calls, with what happened and a text of its own. */
export interface ClickHandler {
  component: Component
  handler: string
  custom?: string
}

/** A method of the layout's own class, alone or with the text that it gets. */
export type Click = string | readonly [handler: string, custom: string]

/** As descriptions write it. Without `js` the handler belongs to the layout's own class. */
export interface ClickRecord {
  /** Path of the node with the component; the control's own node unless found. */
  nd?: string
  /** Path of the component's script; its last part is the class name. */
  js?: string
  /** The handler's name, then ":" and the text for it. */
  call: string
  /** The component itself, in a copy. */
  of?: Component
}

export function clickRecords(click: Click | undefined): ClickRecord[] {
  if (click === undefined) return []
  return [{ call: typeof click === 'string' ? click : click.join(':') }]
}

export function describeClicks(handlers: readonly ClickHandler[]): ClickRecord[] {
  return handlers.map(({ component, handler, custom }) => ({
    of: component,
    call: custom === undefined ? handler : `${handler}:${custom}`,
  }))
}

/** The handlers of a control, once its tree is complete. One that does not exist is reported and left out. */
export function readClicks(records: readonly ClickRecord[], node: Node, build: Build): ClickHandler[] {
  return records.flatMap(({ nd, js, call, of }) => {
    const [, handler = '', custom] = /^([^:]*)(?::(.*))?$/s.exec(call) ?? []
    const owner = (nd && nodeAt(node, nd)) || node
    const component = of
      ? (build.resolve(of) as Component)
      : js
        ? owner.getComponent(js.split('/').at(-1)!)
        : build.own
    if (component && typeof Reflect.get(component, handler) === 'function') {
      return custom === undefined ? { component, handler } : { component, handler, custom }
    }
    faults.report(`${build.screen}: "${node.name}" calls "${handler}", which does not exist`, component)
    return []
  })
}

export function callHandlers(handlers: readonly ClickHandler[], event: unknown): void {
  for (const { component, handler, custom } of [...handlers]) {
    const method: unknown = Reflect.get(component, handler)
    if (typeof method !== 'function' || !component.isValid) continue
    guarded(`${component.constructor.name}: ${handler} failed`, () => method.call(component, event, custom))
  }
}
