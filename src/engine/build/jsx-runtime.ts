import type { ComponentClass } from '../scene/classes'
import { type ElementName, type Elements, elementNamed, type NodeProps, nodeRecord } from './elements'
import type { NodeRecord } from './record'

/** What may stand between the tags of a layout; nothing, false and nested lists are fine. */
export type Content = NodeRecord | false | null | undefined | readonly Content[]

type Component = (props: never) => NodeRecord

/** A class that brings its own layout. It stands in layouts under its name, and its parts are its own. */
type Piece = ComponentClass & { layout: Component }

/** Name, more components and children belong to the layout in which the piece stands. */
function embed(type: Piece, { name, use, children, ...props }: NodeProps): NodeRecord {
  const layout = type.layout(props as never)
  const { size } = layout
  return {
    ...nodeRecord({ name, use, children }),
    ...(size && { size }),
    piece: { name: type.name, layout, type },
  }
}

/** Layout markup makes plain node records. */
export function jsx(type: ElementName | Component | Piece, props: object): NodeRecord {
  if (typeof type !== 'string' && 'layout' in type) return embed(type, props)
  const make = typeof type === 'string' ? elementNamed(type) : type
  return make(props as never)
}

export const jsxs = jsx

export function jsxDEV(type: ElementName | Component | Piece, props: object): NodeRecord {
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
  export type ElementType = ElementName | Component | Piece
  export type LibraryManagedAttributes<Type, Props> = Type extends { layout(props: infer Own): NodeRecord }
    ? Own
    : Props
  export interface ElementChildrenAttribute {
    children: unknown
  }
  export interface IntrinsicElements extends Elements {}
}
