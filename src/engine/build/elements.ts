import { type ColorLike, colorParts, toColor } from '../color'
import type { ComponentClass } from '../scene/classes'
import type { Component } from '../scene/component'
import { AlignMode, type Edges, edgesRecord } from '../ui/widget'
import { type Content, contentOf } from './jsx-runtime'
import type { ComponentRecord, Fields, NodeRecord } from './record'

/**
 * What every element of a layout takes. It stands at `x`, `y` or is held by edges:
 * `left`, `right`, `top`, `bottom`, `centerX`, `centerY`; two opposite ones set its size.
 */
export interface NodeProps extends Edges {
  name?: string
  x?: number
  y?: number
  width?: number
  height?: number
  /** Covers its parent. */
  cover?: boolean
  /** 0.5, 0.5 unless set. */
  anchor?: readonly [x: number, y: number]
  scale?: number | readonly [x: number, y: number]
  /** Degrees, clockwise. */
  rotation?: number
  opacity?: number
  color?: ColorLike
  hidden?: boolean
  /** Order among the siblings. */
  z?: number
  tag?: number
  nickName?: string | number
  /** Touches that it takes go on to what lies beneath. */
  passTouches?: boolean
  /** Fields for the layout's own class; only at its root, and where it is embedded. */
  fields?: Fields
  /** Layouts that the layout's own class makes with `instantiate`; only at its root. */
  needs?: readonly string[]
  /** More components for this node; see `component`. */
  use?: ComponentRecord | readonly ComponentRecord[]
  children?: Content
}

/** The elements of layouts, by name. Each room adds its own by declaration merging and `defineElement`. */
export interface Elements {
  node: NodeProps
  /** Another layout, standing here under this name. */
  prefab: NodeProps & { is: string }
}

export type ElementName = keyof Elements

const elements = new Map<string, (props: never) => NodeRecord>()

export function defineElement<K extends ElementName>(
  name: K,
  make: (props: Elements[K]) => NodeRecord,
): void {
  elements.set(name, make as (props: never) => NodeRecord)
}

export function elementNamed(name: string): (props: never) => NodeRecord {
  const make = elements.get(name)
  if (!make) throw new Error(`There is no layout element <${name}>`)
  return make
}

const COVER: Edges = { left: 0, right: 0, top: 0, bottom: 0 }

/** The record of an element: the common part of its props, with the components that it stands for. */
export function nodeRecord(props: NodeProps, ...components: ComponentRecord[]): NodeRecord {
  const { name, x, y, width, height, anchor, scale, rotation, opacity, color, hidden, z, tag, nickName } =
    props
  const record: NodeRecord = {}
  if (name !== undefined) record.name = name
  if (x !== undefined || y !== undefined) record.pos = { x: x ?? 0, y: y ?? 0 }
  if (width !== undefined || height !== undefined) record.size = { w: width ?? 0, h: height ?? 0 }
  if (anchor) record.anc = { x: anchor[0], y: anchor[1] }
  if (scale !== undefined) {
    const [sx, sy] = typeof scale === 'number' ? [scale, scale] : scale
    record.sca = { x: sx, y: sy }
  }
  if (rotation !== undefined) record.rot = rotation
  if (opacity !== undefined) record.opa = opacity
  if (color !== undefined) record.col = colorParts(toColor(color))
  if (hidden) record.act = 0
  if (z !== undefined) record.zIndex = z
  if (tag !== undefined) record.tag = tag
  if (nickName !== undefined) record.nickName = nickName
  const edges = edgesRecord(props.cover ? COVER : props, AlignMode.resize)
  const coms = [...components, ...[props.use ?? []].flat()]
  if (edges) coms.push({ type: 'widget', ...edges })
  if (coms.length) record.coms = coms
  if (props.passTouches) record.passTouches = true
  if (props.fields) record.fields = props.fields
  if (props.needs) record.needs = props.needs
  const childs = contentOf(props.children)
  if (childs.length) record.childs = childs
  return record
}

type Settable<T> = { [K in keyof T as T[K] extends (...args: never[]) => unknown ? never : K]?: T[K] }

/** A component of a class of ours for an element's `use`, with values for its fields. */
export function component<T extends Component>(
  type: ComponentClass<T>,
  fields: Settable<Omit<T, keyof Component>> = {},
): ComponentRecord {
  return { type: 'script', js: type, fields }
}

defineElement('node', (props) => nodeRecord(props))
defineElement('prefab', ({ is, ...props }) => ({ ...nodeRecord(props), prefab: is }))
