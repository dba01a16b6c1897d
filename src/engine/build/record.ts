import type { ComponentClass, ComponentType } from '../scene/classes'
import type { Component } from '../scene/component'
import type { Node } from '../scene/node'
import type { Prefab } from './prefabs'

/** A colour as descriptions write it. */
export interface ColorRecord {
  r: number
  g: number
  b: number
  a?: number
}

/** A node as plain data: what layouts, copies and downloaded descriptions have in common. */
export interface NodeRecord {
  name?: string
  /** 0: inactive. */
  act?: number
  /** Opacity, 0 to 255. */
  opa?: number
  /** Degrees, clockwise. */
  rot?: number
  pos?: { x: number; y: number }
  size?: { w: number; h: number }
  sca?: { x: number; y: number }
  anc?: { x: number; y: number }
  col?: ColorRecord
  skew?: { x: number; y: number }
  coms?: ComponentRecord[]
  childs?: NodeRecord[]

  zIndex?: number
  tag?: number
  nickName?: string | number
  passTouches?: boolean
  /** The name of a layout that stands here. */
  prefab?: string
  /** A layout that stands here and needs no loading. */
  piece?: Prefab
  /** Layouts that the layout's own class makes itself; only at the root. */
  needs?: readonly string[]
  /** Fields for the layout's own class; only at the root of a layout, and where it is embedded. */
  fields?: Fields
  /** The live node that this one becomes a copy of. */
  copyOf?: Node
}

/** Records by kind of component. Each kind adds its own line by declaration merging. */
export interface ComponentRecords {
  script: {
    /** The class, or its registered name. */
    js: string | ComponentClass
    fields?: Fields
  }
}

export type ComponentKindName = keyof ComponentRecords

/** A component as plain data; `ena` false disables it. */
export type ComponentRecord = {
  [K in ComponentKindName]: { type: K; ena?: boolean } & ComponentRecords[K]
}[ComponentKindName]

/** Values for a component's fields; references among them are resolved. */
export type Fields = Readonly<Record<string, unknown>>

/** Stands in a layout for one of its parts, or for a component on that part. */
export class Ref {
  constructor(
    readonly part: string,
    readonly type?: ComponentType,
  ) {}
}

/** Stands for a value that is found when the field is set, from the node whose component has the field. */
export class Late {
  constructor(readonly find: (node: Node) => unknown) {}
}

/** A part of the same layout, as a value for a field. */
export function ref(part: string): Node
export function ref<T extends Component>(part: string, type: ComponentType<T>): T
export function ref(part: string, type?: ComponentType): unknown {
  return new Ref(part, type)
}
