import { Change } from './changes'
import { type ComponentClass, type ComponentType, classNamed } from './classes'
import { bornOn, type Component } from './component'
import { Heard } from './heard'
import { awaitEnd } from './life'
import type { Node } from './node'

/** The part of a node that carries its components. */
export abstract class Carrier extends Heard {
  protected readonly carried: Component[] = []

  get components(): readonly Component[] {
    return this.carried
  }

  addComponent<T extends Component>(this: Node, type: ComponentClass<T>): T
  addComponent(this: Node, name: string): Component
  addComponent(this: Node, type: ComponentClass | string): Component {
    const Type = typeof type === 'string' ? classNamed(type) : type
    if (!Type) throw new Error(`There is no component class "${type}"`)
    const component = bornOn(this, () => new Type())
    this.carry(component)
    return component
  }

  getComponent<T extends Component>(type: ComponentType<T>): T | null
  getComponent(name: string): Component | null
  getComponent(type: ComponentType | string): Component | null {
    const Type = typeof type === 'string' ? classNamed(type) : type
    if (!Type) return null
    for (const component of this.carried) {
      if (component instanceof Type && component.isValid) return component
    }
    return null
  }

  /** Takes a component over from its node, with its state and without its destroy hooks. */
  takeComponent(this: Node, component: Component): void {
    if (!component.isValid) return
    const from = component.node
    component._life.moveTo(this)
    from?.letGo(component)
    this.carry(component)
  }

  _dropComponent(component: Component): void {
    component._life.condemn()
    this.mark(Change.paint)
    awaitEnd(() => {
      this.letGo(component)
      component._life.end()
    })
  }

  /** What a destroyed node is given goes too. */
  private carry(this: Node, component: Component): void {
    this.carried.push(component)
    this.mark(Change.paint)
    if (this.isValid) component._life.wake()
    else component.destroy()
  }

  private letGo(component: Component): void {
    this.carried.splice(this.carried.indexOf(component), 1)
    this.mark(Change.paint)
  }
}
