import { type ComponentClass, classNamed } from '../scene/classes'
import { Component } from '../scene/component'
import { Node } from '../scene/node'
import { Parts } from '../scene/parts'
import { kindNamed } from './kinds'
import { instantiate } from './prefabs'
import { type ComponentRecord, type Fields, Late, type NodeRecord, Ref } from './record'

/**
 * Makes one tree out of records: first all nodes, then their components, children before parents,
 * then what needs the whole tree.
 */
export class Build {
  private readonly parts: Parts
  private readonly bare: [Node, ComponentRecord[]][] = []
  private readonly last: (() => void)[] = []
  private readonly copies = new Map<Node, Node>()
  /** The component of the layout's own class; there only when the whole tree stands. */
  own: Component | undefined

  /** `screen` names the layout in error texts. */
  constructor(readonly screen: string) {
    this.parts = new Parts(screen)
  }

  /** `type` is the layout's own class; it comes last and gets the root's `fields`. */
  tree(record: NodeRecord, type?: ComponentClass): Node {
    const root = this.node(record)
    this.parts.beneath = root.parts
    root.parts = this.parts
    for (const [node, copy] of this.copies) {
      const parts = copy === root ? node.layoutParts : node.parts
      if (parts) copy.parts = parts.copied(this.copies)
    }
    while (this.bare.length) {
      const [node, components] = this.bare.pop()!
      for (const component of components) this.component(node, component)
    }
    if (type) this.own = this.script(root, type, record.fields)
    for (const step of this.last) step()
    return root
  }

  /** Runs when the whole tree stands. */
  later(step: () => void): void {
    this.last.push(step)
  }

  /** Replaces references by what they stand for: parts of this layout, and the copies of copied nodes and components. */
  resolve(value: unknown): unknown {
    if (value instanceof Ref) {
      return value.type ? this.parts.component(value.part, value.type) : this.parts.get(value.part)
    }
    if (value instanceof Node) return this.copies.get(value) ?? value
    if (value instanceof Component) return this.counterpart(value)
    if (Array.isArray(value)) return value.map((entry) => this.resolve(entry))
    if (isPlain(value)) return this.resolveAll(value)
    return value
  }

  private resolveAll(values: Fields): Fields {
    return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, this.resolve(value)]))
  }

  private node(record: NodeRecord): Node {
    const embedded = record.piece ?? record.prefab
    const node = embedded ? instantiate(embedded) : new Node()
    place(node, record)
    this.parts.add(node)
    if (record.copyOf) this.copies.set(record.copyOf, node)
    if (record.coms) this.bare.push([node, record.coms])
    for (const child of record.childs ?? []) {
      const made = this.node(child)
      node.addChild(made)
      if (child.fields) this.later(() => this.setFields(this.ownOf(made, child), child.fields!))
    }
    return node
  }

  private component(node: Node, record: ComponentRecord): void {
    if (record.type === 'script') {
      const type = typeof record.js === 'string' ? classNamed(record.js) : record.js
      if (!type) throw new Error(`${this.screen}: there is no component class "${record.js}"`)
      this.script(node, type, record.fields).enabled = record.ena !== false
      return
    }
    const kind = kindNamed(record.type)
    if (!kind) throw new Error(`${this.screen}: there is no kind of component "${record.type}"`)
    const component = node.getComponent(kind.type) ?? node.addComponent(kind.type)
    kind.fill(component, record, this)
    component.enabled = record.ena !== false
  }

  private script(node: Node, type: ComponentClass, fields?: Fields): Component {
    const component = node.addComponent(type)
    // In a copy they may point to components that are made later.
    if (fields && this.copies.size) this.later(() => this.setFields(component, fields))
    else if (fields) this.setFields(component, fields)
    return component
  }

  private setFields(component: Component, fields: Fields): void {
    const values = this.resolveAll(fields)
    component._fields = { ...component._fields, ...values }
    for (const [name, value] of Object.entries(values)) {
      Reflect.set(component, name, value instanceof Late ? value.find(component.node) : value)
    }
  }

  /** The class of a layout that is embedded there. */
  private ownOf(node: Node, { prefab = '' }: NodeRecord): Component {
    const own = node.getComponent(prefab)
    if (!own) throw new Error(`${this.screen}: "${node.name}" has fields, but no class of its own`)
    return own
  }

  /** The component at the same place of the copied node. */
  private counterpart(component: Component): Component {
    const copy = this.copies.get(component.node)
    if (!copy) return component
    return copy.getComponent(component.constructor as ComponentClass) ?? component
  }
}

function isPlain(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype
}

function place(node: Node, record: NodeRecord): void {
  if (record.name !== undefined) node.name = record.name
  if (record.tag) node.tag = record.tag
  if (record.nickName !== undefined) node._nickName = record.nickName
  if (record.zIndex) node.zIndex = record.zIndex
  if (record.passTouches) node.passTouches = true
  if (record.anc) node.setAnchor(record.anc.x, record.anc.y)
  if (record.size) node.setSize(record.size.w, record.size.h)
  if (record.pos) node.setPosition(record.pos.x, record.pos.y)
  if (record.sca) node.setScale(record.sca.x, record.sca.y)
  if (record.rot) node.rotation = record.rot
  if (record.skew) {
    node.skewX = record.skew.x
    node.skewY = record.skew.y
  }
  if (record.opa !== undefined) node.opacity = record.opa >= 0 && record.opa <= 255 ? record.opa : 255
  if (record.col) node.color = record.col
  if (record.act === 0) node.active = false
}
