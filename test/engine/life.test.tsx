import { afterEach, describe, expect, it, vi } from 'vitest'
import {
  Component,
  component,
  copyNode,
  faults,
  instantiate,
  loop,
  Node,
  ref,
  registerPrefab,
  stage,
  timers,
  wait,
} from '#engine'

const heard: string[] = []

class Teller extends Component {
  get who() {
    return this.node.name
  }
  override onLoad() {
    heard.push(`${this.who} load`)
  }
  override onEnable() {
    heard.push(`${this.who} enable`)
  }
  override start() {
    heard.push(`${this.who} start`)
  }
  override update() {
    heard.push(`${this.who} update`)
  }
  override onDisable() {
    heard.push(`${this.who} disable`)
  }
  override onDestroy() {
    heard.push(`${this.who} destroy`)
  }
  override cleanUp() {
    heard.push(`${this.who} cleanUp`)
  }
}

function teller(name: string, ...children: Node[]): Node {
  const node = new Node(name)
  node.addComponent(Teller)
  for (const child of children) node.addChild(child)
  return node
}

function told(): string[] {
  return heard.splice(0)
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
  told()
})

describe('the life of components', () => {
  it('loads parents before children inside the add call, then enables, then starts before the first update', () => {
    const parent = teller('parent', teller('child'))
    expect(told()).toEqual([])
    stage.scene.addChild(parent)
    expect(told()).toEqual(['parent load', 'child load', 'parent enable', 'child enable'])
    loop.step()
    expect(told()).toEqual(['parent start', 'child start', 'parent update', 'child update'])
  })

  it('loads a child that its parent hides while loading only when it is first shown', () => {
    class Hider extends Component {
      override onLoad() {
        this.node.child('child')!.active = false
      }
    }
    const parent = new Node('parent')
    parent.addComponent(Hider)
    parent.addChild(teller('child'))
    stage.scene.addChild(parent)
    loop.step()
    expect(told()).toEqual([])
    parent.child('child')!.active = true
    expect(told()).toEqual(['child load', 'child enable'])
  })

  it('gives nodes that are added while loading their hooks exactly once', () => {
    class Adder extends Component {
      override onLoad() {
        this.node.addChild(teller('late'))
      }
    }
    const parent = new Node('parent')
    parent.addComponent(Adder)
    stage.scene.addChild(parent)
    expect(told()).toEqual(['late load', 'late enable'])
  })

  it('disables at once on destroy and takes apart at the end of the frame', () => {
    const node = teller('node', teller('child'))
    stage.scene.addChild(node)
    loop.step()
    told()
    const gone = vi.fn()
    node.whenGone(gone)
    node.destroy()
    node.destroy()
    expect(told()).toEqual(['node disable', 'child disable'])
    expect([node.isValid, node.child('child')!.isValid, node.active]).toEqual([false, false, false])
    expect([stage.scene.children, node.parent]).toEqual([[], stage.scene])
    expect(gone).not.toHaveBeenCalled()
    loop.step()
    expect(told()).toEqual(['child destroy', 'child cleanUp', 'node destroy', 'node cleanUp'])
    expect(gone).toHaveBeenCalledTimes(1)
    node.x = 5
    node.addChild(new Node())
    node.active = true
    expect([node.name, node.x, stage.scene.children.length]).toEqual(['node', 5, 0])
  })

  it('cleans up, without hooks, what never joined the scene', () => {
    const node = teller('node')
    node.destroy()
    loop.step()
    expect(told()).toEqual(['node cleanUp'])
  })

  it('ends what a destroyed node or component is still given', () => {
    const node = teller('node')
    const component = node.getComponent(Teller)!
    stage.scene.addChild(node)
    node.destroy()
    loop.step()
    told()
    const call = vi.fn()
    const waiting = timers.count
    component.scheduleOnce(call)
    node.runAction(wait(0), call)
    node.addChild(teller('late'))
    node.addComponent(Teller)
    loop.step()
    loop.step()
    expect(call).not.toHaveBeenCalled()
    expect([timers.count - waiting, told()]).toEqual([0, ['late cleanUp', 'node cleanUp']])
  })

  it('lets a component move to another node with its state', () => {
    const [from, to] = [teller('from'), new Node('to')]
    const component = from.getComponent(Teller)!
    stage.scene.addChild(from)
    stage.scene.addChild(to)
    loop.step()
    told()
    to.takeComponent(component)
    loop.step()
    expect(told()).toEqual(['from disable', 'to enable', 'to update'])
    expect([from.components.length, to.getComponent(Teller)]).toEqual([0, component])
  })

  it('goes on with the frame when a hook throws', () => {
    const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
    class Broken extends Component {
      override update() {
        throw new Error('broken')
      }
    }
    const node = new Node('broken')
    node.addComponent(Broken)
    stage.scene.addChild(node)
    stage.scene.addChild(teller('next'))
    loop.step()
    expect(told()).toContain('next update')
    expect(report).toHaveBeenCalledOnce()
    report.mockRestore()
  })
})

describe('timers', () => {
  it('keep their beat, stand still while hidden, replace the same callback and end with their component', () => {
    const node = new Node()
    const component = node.addComponent(Component)
    stage.scene.addChild(node)
    const call = vi.fn()
    component.schedule(call, 0.1)
    for (let i = 0; i < 60; i++) loop.step(1 / 60)
    expect(call).toHaveBeenCalledTimes(10)
    component.schedule(call, 0.1)
    node.active = false
    for (let i = 0; i < 60; i++) loop.step(1 / 60)
    expect(call).toHaveBeenCalledTimes(10)
    node.active = true
    for (let i = 0; i < 6; i++) loop.step(1 / 60)
    expect(call).toHaveBeenCalledTimes(11)
    node.destroy()
    for (let i = 0; i < 30; i++) loop.step(1 / 60)
    expect(call).toHaveBeenCalledTimes(11)
  })

  it('work for a component without a node, and may stop themselves', () => {
    const component = new Component()
    const call = vi.fn(() => component.unschedule(call))
    component.schedule(call, 0.05)
    for (let i = 0; i < 30; i++) loop.step()
    expect(call).toHaveBeenCalledOnce()
  })
})

describe('layouts', () => {
  class star_pop extends Component {
    title = this.part('txtName')
    missing = this.partIf('nothing')
    popupNode?: Node
  }

  it('gives the class its parts while it is made, and its fields afterwards', () => {
    const layout = (
      <node width={632} fields={{ popupNode: ref('window') }}>
        <node name="window">
          <node name="txtName" />
        </node>
      </node>
    )
    registerPrefab({ name: 'star_pop', layout, type: star_pop })
    const root = instantiate('star_pop')
    const pop = root.getComponent(star_pop)!
    expect([root.name, pop.title.name, pop.missing, pop.popupNode?.name]).toEqual([
      'star_pop',
      'txtName',
      undefined,
      'window',
    ])
    const copy = copyNode(root).getComponent(star_pop)!
    expect(copy.popupNode).not.toBe(pop.popupNode)
    expect(copy.popupNode).toBe(copy.node.child('window'))
  })

  it.each([
    ['a part that is not there', <node />, 'star_pop: there is no part "txtName"'],
    [
      'a name that stands twice',
      <node>
        <node name="txtName" />
        <node name="txtName" />
      </node>,
      'star_pop: the part "txtName" stands there more than once',
    ],
  ])('names the screen and %s', (_case, layout, message) => {
    expect(() => instantiate({ name: 'star_pop', layout, type: star_pop })).toThrow(message)
  })

  it('does not search inside an embedded layout', () => {
    registerPrefab({
      name: 'cell',
      layout: (
        <node>
          <node name="txtName" />
        </node>
      ),
    })
    const layout = (
      <node>
        <prefab is="cell" name="reward" />
        <node name="txtName" />
      </node>
    )
    const root = instantiate({ name: 'star_pop', layout, type: star_pop })
    expect(root.getComponent(star_pop)!.title.parent).toBe(root)
    expect(root.children.map((child) => child.name)).toEqual(['reward', 'txtName'])
  })

  it('keeps the parts and fields of each embedded layout apart in a copy, whatever was added since', () => {
    class star_cell extends Component {
      name = this.part('txtName')
      mark?: Node
      count = 1
      screen?: Component
    }
    const cell = (
      <node fields={{ mark: ref('txtName') }}>
        <node name="txtName" />
      </node>
    )
    registerPrefab({ name: 'star_cell', layout: cell, type: star_cell })
    const layout = (
      <node name="top" use={component(Teller)}>
        <prefab is="star_cell" name="first" />
        <prefab is="star_cell" name="second" fields={{ count: 5, screen: ref('top', Teller) }} />
        <node name="txtName" />
      </node>
    )
    const root = instantiate({ name: 'star_pop', layout, type: star_pop })
    root.addChild(copyNode(root.child('txtName')!))
    const copy = copyNode(root)
    const cells = copy.children.slice(0, 2).map((node) => node.getComponent(star_cell)!)
    expect(cells.map(({ node, name, mark, count }) => [name.parent === node, mark === name, count])).toEqual([
      [true, true, 1],
      [true, true, 5],
    ])
    expect(copy.getComponent(star_pop)!.title).toBe(copy.children[2])
    expect(cells[1]!.screen).toBe(copy.getComponent(Teller))
  })
})
