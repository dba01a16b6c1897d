import { expect, test } from 'vitest'
import { Component, instantiate, Label, type NodeProps, type NodeRecord, prefabsIn } from '#engine'

class Tag extends Component {
  static layout({ sign = '', ...props }: NodeProps & { sign?: string }): NodeRecord {
    return (
      <node width={80} height={30} {...props} fields={{ sign }}>
        <label name="text" />
      </node>
    )
  }
  sign = ''
  show(text: string): void {
    this.part('text', Label).string = this.sign + text
  }
}

test('pieces keep their parts to themselves; their names and children belong to the layout around them', () => {
  const layout = (
    <node>
      <Tag name="first" sign="#" x={5}>
        <node name="text" />
      </Tag>
      <Tag name="second" width={120} />
    </node>
  )
  const parts = instantiate({ name: 'two', layout }).parts!
  parts.component('first', Tag).show('1')
  parts.component('second', Tag).show('2')
  const seen = ['first', 'second'].map((name) => parts.get(name))
  expect(
    seen.map((node) => [node.children[0]!.getComponent(Label)!.string, node.x, node.width, node.height]),
  ).toEqual([
    ['#1', 5, 80, 30],
    ['2', 0, 120, 30],
  ])
  expect(parts.get('text')).toBe(seen[0]!.children[1])
})

test('a piece can be the whole of a layout, and tells its size before it is built', () => {
  const layout = <Tag name="tag" />
  const root = instantiate({ name: 'cell', layout })
  root.parts!.component('tag', Tag).show('alone')
  expect([root.children[0]!.getComponent(Label)!.string, layout.size]).toEqual(['alone', { w: 80, h: 30 }])
})

test('the layouts that a piece names are loaded with the layout around it', () => {
  class Holder extends Component {
    static layout = (_: NodeProps) => <node needs={['inner']} />
  }
  expect([...prefabsIn(<Holder />)]).toEqual(['inner'])
})
