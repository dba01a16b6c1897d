import { afterEach, describe, expect, it, vi } from 'vitest'
import {
  AlignMode,
  copyNode,
  type Edges,
  faults,
  instantiate,
  Layout,
  loop,
  type Node,
  type NodeRecord,
  stage,
  Widget,
} from '#engine'

function show(layout: NodeRecord): Node {
  const root = instantiate({ name: 'screen', layout })
  stage.scene.addChild(root)
  loop.step()
  return root
}

/** Left, bottom, width and height of a node's children, seen from the node's lower left corner. */
function boxes(node: Node): number[][] {
  const { x, y } = node.box
  return node.children.map((child) => {
    const box = child.boxIn(node)
    return [box.x - x, box.y - y, box.width, box.height].map((value) => Math.round(value * 100) / 100)
  })
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
})

describe('edges', () => {
  it.each<[Edges, number[]]>([
    [{ left: 10 }, [10, 80, 50, 40]],
    [{ right: 10, top: 5 }, [240, 155, 50, 40]],
    [{ left: 10, right: 20, bottom: 0 }, [10, 0, 270, 40]],
    [{ left: '10%', right: '20%', top: '25%', bottom: '25%' }, [30, 50, 210, 100]],
    [{ centerX: 0, centerY: -10 }, [125, 70, 50, 40]],
    [{ centerX: '10%', bottom: 3 }, [155, 3, 50, 40]],
  ])('%j hold a node in its parent', (edges, box) => {
    const root = show(
      <node width={300} height={200} anchor={[0, 1]}>
        <node {...edges} width={50} height={40} anchor={[0.2, 0.9]} x={-115 + 150} y={-100 + 16} />
      </node>,
    )
    expect(boxes(root)).toEqual([box])
  })

  it('count what a scaled or mirrored node covers', () => {
    const root = show(
      <node width={300} height={200}>
        <node left={10} top={0} width={50} height={40} scale={[-2, 0.5]} anchor={[0.2, 0]} />
        <node cover scale={0.5} />
      </node>,
    )
    expect(boxes(root)).toEqual([
      [10, 180, 100, 20],
      [0, 0, 300, 200],
    ])
    expect(root.children[1]!.size).toEqual({ width: 600, height: 400 })
  })

  it('are there before anything starts, through several floors', () => {
    const root = instantiate({
      name: 'screen',
      layout: (
        <node cover>
          <node left={10} right={10} top={100} bottom={0}>
            <node name="inner" cover />
          </node>
        </node>
      ),
    })
    stage.scene.addChild(root)
    const { width, height } = stage.window
    expect(root.children[0]!.children[0]!.size).toEqual({ width: width - 20, height: height - 100 })
    stage.resize(960, 1280)
    loop.step()
    expect(root.children[0]!.children[0]!.width).toBe(940)
    stage.resize(width, height)
  })

  it.each([
    ['once', AlignMode.once, [10, 77], [10, 77]],
    ['on a new size', AlignMode.resize, [10, 77], [10, 10]],
    ['always', AlignMode.always, [10, 10], [10, 10]],
  ])('hold %s', (_when, mode, afterMove, afterResize) => {
    const root = show(
      <node width={300} height={200}>
        <node width={50} height={50} use={{ type: 'widget', l: [1, 10, 1], a: mode }} />
      </node>,
    )
    const child = root.children[0]!
    const left = () => child.x - 25 + root.width / 2
    const places = [left()]
    child.x += 67
    loop.step()
    places.push(left())
    expect(places).toEqual(afterMove)
    child.x = 77 + 25 - 150
    root.width = 300.5
    root.width = 300
    loop.step()
    expect([10, left()]).toEqual(afterResize)
  })

  it('hold when an anchor changes', () => {
    const root = show(
      <node width={300} height={200}>
        <node left={10} top={5} width={50} height={20} />
        <row left={10} right={10} bottom={5} height={20}>
          <node width={50} height={20} />
        </row>
      </node>,
    )
    const before = boxes(root)
    const row = root.children[1]!
    for (const node of [root, ...root.children, ...row.children]) node.setAnchor(0, 1)
    loop.step()
    expect(boxes(root)).toEqual(before)
    expect(boxes(row)).toEqual([[0, 0, 50, 20]])
  })

  it('let go while their widget is disabled', () => {
    const root = show(
      <node width={300} height={200}>
        <node name="child" cover />
      </node>,
    )
    const child = root.children[0]!
    const widget = child.getComponent(Widget)!
    widget.enabled = false
    child.setPosition(40, 40)
    root.width = 400
    loop.step()
    expect([child.x, child.width]).toEqual([40, 300])
    widget.enabled = true
    expect([child.x, child.width]).toEqual([0, 400])
  })
})

describe('rows, columns and grids', () => {
  const a = <node width={40} height={20} />
  const b = <node width={60} height={40} anchor={[0, 1]} />
  const c = <node width={20} height={10} scale={[-2, 2]} anchor={[0.2, 0]} />

  it.each<[string, NodeRecord, number[], number[][]]>([
    [
      'a row as big as its children',
      <row gap={10} padding={5}>
        {[a, b, c]}
      </row>,
      [170, 50],
      [
        [5, 15, 40, 20],
        [55, 5, 60, 40],
        [125, 15, 40, 20],
      ],
    ],
    [
      'a row of fixed size, from the right, at the top',
      <row width={300} height={100} gap={10} padding={{ right: 20, top: 4 }} reverse align="start">
        {[a, b]}
      </row>,
      [300, 100],
      [
        [240, 76, 40, 20],
        [170, 56, 60, 40],
      ],
    ],
    [
      'children that share a row and fill it',
      <row width={310} height={100} gap={10} share align="stretch">
        {[a, c]}
      </row>,
      [310, 100],
      [
        [0, 0, 150, 100],
        [160, 0, 150, 100],
      ],
    ],
    [
      'a column, to the right',
      <column gap={10} align="end">
        {[a, b]}
      </column>,
      [60, 70],
      [
        [20, 50, 40, 20],
        [0, 0, 60, 40],
      ],
    ],
    [
      'a grid of two columns',
      <grid columns={2} gap={[10, 5]}>
        {[a, b, c]}
      </grid>,
      [110, 65],
      [
        [0, 45, 40, 20],
        [50, 25, 60, 40],
        [0, 0, 40, 20],
      ],
    ],
    [
      'a grid that wraps at its width',
      <grid width={90} gap={10}>
        {[a, a, a]}
      </grid>,
      [90, 50],
      [
        [0, 30, 40, 20],
        [50, 30, 40, 20],
        [0, 0, 40, 20],
      ],
    ],
    [
      'a described grid that fills columns upwards with cells',
      <node
        width={200}
        height={50}
        use={{ type: 'layout', tm: 3, axis: 1, v: 1, sm: 2, cellw: 30, cellh: 20, x: 1, y: 2 }}
      >
        {[a, b, c]}
      </node>,
      [200, 50],
      [
        [0, 0, 30, 20],
        [0, 22, 30, 20],
        [31, 0, 60, 40],
      ],
    ],
    [
      'a described column that leaves its children where they stand across',
      <node width={200} height={50} use={{ type: 'layout', tm: 2, y: 2 }}>
        <node width={20} height={20} x={-90} />
        <node width={20} height={20} x={7} />
      </node>,
      [200, 42],
      [
        [0, 22, 20, 20],
        [97, 0, 20, 20],
      ],
    ],
  ])('%s', (_case, layout, size, children) => {
    const root = show(layout)
    expect([root.width, root.height]).toEqual(size)
    expect(boxes(root)).toEqual(children)
  })

  it('follow their children: hidden, grown, in another order, destroyed', () => {
    const root = show(
      <row gap={10}>
        <node name="a" width={10} height={10} />
        <node name="b" width={20} height={10} />
        <node name="c" width={30} height={10} />
      </row>,
    )
    const [a, b, c] = root.children as [Node, Node, Node]
    const lefts = () => {
      loop.step()
      return [a, b, c].map((node) => node.active && node.x - node.width / 2 + root.width / 2)
    }
    expect(lefts()).toEqual([0, 20, 50])
    b.active = false
    expect(lefts()).toEqual([0, false, 20])
    b.active = true
    a.width = 100
    expect(lefts()).toEqual([0, 110, 140])
    a.zIndex = 1
    expect(lefts()).toEqual([70, 0, 30])
    b.destroy()
    loop.step()
    expect(root.width).toBe(140)
  })

  it('can be forced, also outside the scene, and see the order of that moment', () => {
    const root = instantiate({
      name: 'row',
      layout: (
        <row>
          <node width={10} height={10} />
          <node width={30} height={10} />
        </row>
      ),
    })
    const [first] = root.children
    first!.zIndex = 5
    root.getComponent(Layout)!.updateLayout()
    expect([root.width, first!.x]).toEqual([40, 15])
    const copy = copyNode(root)
    copy.getComponent(Layout)!.spacingX = 10
    copy.getComponent(Layout)!.updateLayout()
    expect(copy.width).toBe(50)
  })

  it('settle within one frame through several floors, and a screen at rest costs nothing', () => {
    const root = show(
      <column gap={10}>
        <row gap={5}>
          <node name="text" width={10} height={10} />
          <node width={10} height={10} />
        </row>
        <node left={0} right={0} height={3} />
      </column>,
    )
    const [row, line] = root.children as [Node, Node]
    row.children[0]!.setSize(200, 50)
    const update = vi.spyOn(Layout.prototype, 'updateLayout')
    loop.step()
    expect([root.width, root.height, line.width]).toEqual([215, 63, 215])
    update.mockClear()
    loop.step()
    expect(update).not.toHaveBeenCalled()
    update.mockRestore()
  })

  it('do not hang the frame when two of them undo each other', () => {
    const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
    const root = show(<row gap={1} use={{ type: 'widget', l: [1, 0, 1], r: [1, 0, 1] }} />)
    expect(root.isValid).toBe(true)
    expect(report).toHaveBeenCalled()
    report.mockRestore()
  })
})
