import { type ElementName, type Elements, elementNamed } from './elements'
import type { NodeRecord } from './record'

/** What may stand between the tags of a layout; nothing, false and nested lists are fine. */
export type Content = NodeRecord | false | null | undefined | readonly Content[]

type Component = (props: never) => NodeRecord

/** Layout markup makes plain node records. */
export function jsx(type: ElementName | Component, props: object): NodeRecord {
  const make = typeof type === 'string' ? elementNamed(type) : type
  return make(props as never)
}

export const jsxs = jsx

export function jsxDEV(type: ElementName | Component, props: object): NodeRecord {
  return jsx(type, props)
}

/** The records between the tags, without the gaps. */
export function contentOf(content: Content): NodeRecord[] {
  if (!content) return []
  return isList(content) ? content.flatMap(contentOf) : [content]
}

function isList(content: NodeRecord | readonly Content[]): content is readonly Content[] {
  return Array.isArray(content)
}

export namespace JSX {
  export type Element = NodeRecord
  export type ElementType = ElementName | ((props: never) => NodeRecord)
  export interface ElementChildrenAttribute {
    children: unknown
  }
  export interface IntrinsicElements extends Elements {}
}
