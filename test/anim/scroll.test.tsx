import { beforeEach, describe, expect, it } from 'vitest'
import {
  Component,
  component,
  instantiate,
  loop,
  type NodeRecord,
  ref,
  registerPrefab,
  ScrollView,
  stage,
  touches,
} from '#engine'
import { ScrollMove } from '../../src/core/component/scroll_move'
import { ScrollOffset } from '../../src/core/component/scroll_offset'
import { KzvscrollSpecify } from '../../src/core/component/scroll_specify'

beforeEach(() => {
  stage.scene.clear()
  loop.step()
})

function open(layout: NodeRecord) {
  const root = instantiate({ name: 'view', layout })
  root.setPosition(200, 200)
  stage.scene.addChild(root)
  loop.step()
  return root.parts!
}

function drag(from: [number, number], to: [number, number], steps = 10) {
  touches.press(...from)
  loop.step()
  for (let i = 1; i <= steps; i++) {
    touches.move(from[0] + ((to[0] - from[0]) * i) / steps, from[1] + ((to[1] - from[1]) * i) / steps)
    loop.step()
  }
}

const cells = (count: number) =>
  Array.from({ length: count }, (_, i) => <node name={`cell${i}`} width={100} height={100} />)

describe('a strip joined to its list', () => {
  const layout = (
    <scroll name="list" width={200} height={200}>
      <column>
        <scroll name="strip" direction="horizontal" width={200} height={100} use={component(ScrollMove)}>
          <row>{cells(6)}</row>
        </scroll>
        {cells(6)}
      </column>
    </scroll>
  )
  const offsets = (parts: ReturnType<typeof open>) => [
    Math.round(parts.component('strip', ScrollView).offset.x),
    Math.round(parts.component('list', ScrollView).offset.y),
  ]

  it('moves with it in one drag, each along its own axis, and alone outside of it', () => {
    const parts = open(layout)
    drag([200, 250], [160, 290])
    expect(offsets(parts)).toEqual([40, 40])
    touches.move(100, 420)
    loop.step()
    expect(offsets(parts)).toEqual([100, 40])
  })
})

describe('arrows beside a scroll view', () => {
  const layout = (
    <node>
      <scroll
        name="strip"
        direction="horizontal"
        width={250}
        height={100}
        use={component(ScrollOffset, { left: ref('left'), right: ref('right'), interva: 0 })}
      >
        <row gap={10}>{cells(4)}</row>
      </scroll>
      <node name="left" y={-100} width={50} height={50} />
      <node name="right" x={100} y={-100} width={50} height={50} />
    </node>
  )

  it('bring the next cell whole into view, and are seen only while there is more', () => {
    const parts = open(layout)
    const strip = parts.component('strip', ScrollView)
    const arrows = () => [parts.get('left').active, parts.get('right').active]
    const tap = (x: number) => {
      touches.press(x, 100)
      touches.lift(x, 100)
      loop.step()
    }
    expect([strip.offset.x, ...arrows()]).toEqual([0, false, true])
    tap(300)
    expect([strip.offset.x, ...arrows()]).toEqual([75, true, true])
    tap(300)
    expect([strip.offset.x, ...arrows()]).toEqual([180, true, false])
    tap(200)
    expect([strip.offset.x, ...arrows()]).toEqual([105, true, true])
  })
})

describe('a strip without end', () => {
  class prize_unit extends Component {
    text = ''
    initData(_index: number, entry: string): void {
      this.text = entry
    }
  }
  registerPrefab({ name: 'prize_unit', layout: <node width={80} height={80} />, type: prize_unit })

  it('goes on at the other end of its list, one step at a time', () => {
    const parts = open(
      <node>
        <node name="strip" use={component(KzvscrollSpecify, { pfItem: 'prize_unit' })} />
      </node>,
    )
    const strip = parts.component('strip', KzvscrollSpecify)
    const seen = () =>
      [...strip.node.children]
        .sort((one, other) => one.x - other.x)
        .slice(1, -1)
        .map((slot) => `${slot.children[0]!.getComponent(prize_unit)!.text} ${slot.children[0]!.scaleX}`)
    strip.showList(['a', 'b', 'c', 'd', 'e', 'f'])
    expect(seen()).toEqual(['f 0.5', 'a 1', 'b 0.5'])
    for (let i = 0; i < 3; i++) {
      strip.rightScrollIndex()
      strip.rightScrollIndex()
      for (let frame = 0; frame < 40; frame++) loop.step()
    }
    expect(seen()).toEqual(['c 0.5', 'd 1', 'e 0.5'])
  })
})
