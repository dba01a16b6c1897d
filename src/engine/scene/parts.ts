import type { ComponentType } from './classes'
import type { Component } from './component'
import type { Node } from './node'

/** The named nodes of one layout. What lies inside an embedded layout is not among them. */
export class Parts {
  private readonly byName = new Map<string, Node | 'several'>()
  /** Those of a layout that is embedded as this one's root. */
  beneath: Parts | undefined

  /**
   * `screen` is the layout's name, for error texts. The parts of a copy are those of the `original`, as far as they
   * were copied.
   */
  constructor(
    readonly screen: string,
    private readonly original?: Parts,
    private readonly copies?: ReadonlyMap<Node, Node>,
  ) {}

  copied(copies: ReadonlyMap<Node, Node>): Parts {
    return new Parts(this.screen, this, copies)
  }

  add(node: Node): void {
    if (node.name) this.byName.set(node.name, this.byName.has(node.name) ? 'several' : node)
  }

  find(name: string): Node | undefined {
    const found = this.original?.find(name)
    if (found) return this.copies?.get(found) ?? found
    const node = this.byName.get(name)
    if (node === 'several') throw new Error(`${this.screen}: the part "${name}" stands there more than once`)
    return node ?? this.beneath?.find(name)
  }

  get(name: string): Node {
    const node = this.find(name)
    if (!node) throw new Error(`${this.screen}: there is no part "${name}"`)
    return node
  }

  component<T extends Component>(name: string, type: ComponentType<T>): T {
    const component = this.get(name).getComponent(type)
    if (!component) throw new Error(`${this.screen}: the part "${name}" has no ${type.name}`)
    return component
  }
}
