import { afterEach, expect, it, vi } from 'vitest'
import {
  Component,
  component,
  instantiate,
  type NodeRecord,
  ref,
  registerPrefab,
  stage,
  touches,
} from '#engine'
import { ClickShow } from '../../src/core/component/click_show'
import { ScrollOffset } from '../../src/core/component/scroll_offset'
import { Touches } from '../../src/core/component/touches'
import { Barrage, EllipseScroll } from '../../src/core/kit'
import { globals } from '../../src/global'
import { frames } from '../common/world'

afterEach(() => {
  stage.scene.clear()
  globals.StopTouch = false
  frames(1)
})

/** With its middle at 300, 300. */
function open(layout: NodeRecord) {
  const root = instantiate({ name: 'show', layout })
  root.setPosition(300, 300)
  stage.scene.addChild(root)
  frames(1)
  return root
}

function openRing() {
  const fields = { content: ref('ring'), width: 400, height: 100, depth: 0.5, color: 0x808080 }
  const root = open(
    <node width={600} height={300} use={component(EllipseScroll, fields)}>
      <node name="ring">
        {['a', 'b', 'c', 'd'].map((name) => (
          <button name={name} width={80} height={80} />
        ))}
      </node>
    </node>,
  )
  const ring = root.getComponent(EllipseScroll)!
  const ended: number[] = []
  ring.setScrollEndedCall(({ index }) => ended.push(index))
  const look = (name: string) => {
    const { x, y, scaleX, color } = root.parts!.get(name)
    return [...[x, y, scaleX * 100].map((value) => Math.round(value) + 0), color === 0xffffff]
  }
  frames(30)
  return { root, ring, ended, look }
}

it('a carousel stands on its ellipse, and turns an item to the front by its slot', () => {
  const { ring, ended, look } = openRing()
  expect(['a', 'b', 'c', 'd'].map(look)).toEqual([
    [0, -50, 100, true],
    [200, 0, 75, false],
    [0, 50, 50, false],
    [-200, 0, 75, false],
  ])
  ring.scrollToIndex(5)
  frames(120)
  expect([look('b'), ended]).toEqual([[0, -50, 100, true], [1]])
  ring.removeContent(0)
  frames(30)
  expect([ring.getSelectIndex(), look('c')[0]]).toEqual([0, 173])
})

it.each([
  ['that rested goes back', 10, 0],
  ['that is flung goes on', 0, 3],
])('a drag %s, and presses no item', (_, rest, slot) => {
  const { root, ended } = openRing()
  const clicks: unknown[] = []
  root.parts!.get('a').on('click', () => clicks.push('a'))
  touches.press(300, 250)
  for (const x of [400, 500]) {
    frames(1)
    touches.move(x, 250)
  }
  frames(1 + rest)
  expect(ended).toEqual([])
  touches.lift(300, 250)
  frames(120)
  expect([ended, clicks]).toEqual([[slot], []])
})

it.each([
  [false, 300],
  [true, 300],
  [false, 30],
])(
  'messages cross a lane (to the right: %s, %i high) in turn, and their nodes serve again',
  (leftToRight, height) => {
    const launched: string[] = []
    class word_unit extends Component {
      setBarrageInfo(word: string): void {
        launched.push(word)
      }
    }
    const pfbBarrage = 'word_unit'
    registerPrefab({ name: pfbBarrage, layout: <node width={120} height={20} />, type: word_unit })
    const lane = open(
      <node width={600} height={height} use={component(Barrage, { pfbBarrage, leftToRight })} />,
    )
    const flying = () => lane.children.filter(({ active }) => active).length
    lane.getComponent(Barrage)!.showBarrageList(['a', 'b'])
    frames(25)
    expect(launched).toEqual(['a'])
    frames(185)
    expect([launched, flying()]).toEqual([['a', 'b'], 2])
    for (const { worldBox } of lane.children) expect(worldBox.y).toBeGreaterThanOrEqual(300 - height / 2)
    frames(45)
    expect(flying()).toBe(0)
    lane.getComponent(Barrage)!.showBarrageList(['c'])
    frames(1)
    expect([flying(), lane.children.length]).toEqual([1, 2])
  },
)

it('a hint goes by itself', () => {
  const root = open(
    <node use={component(ClickShow, { target: ref('hint'), delay: 2 })}>
      <node name="hint" />
    </node>,
  )
  const seen = (count: number) => {
    frames(count)
    return root.child('hint')!.active
  }
  expect(seen(1)).toBe(false)
  root.getComponent(ClickShow)!.clickShow()
  expect([seen(115), seen(10)]).toEqual([true, false])
})

it('no touch gets through while touches are stopped', () => {
  const root = open(
    <node width={600} height={600} use={component(Touches)}>
      <button name="go" width={100} height={100} />
    </node>,
  )
  const clicks: boolean[] = []
  root.child('go')!.on('click', () => clicks.push(globals.StopTouch))
  for (globals.StopTouch of [true, false]) {
    touches.press(300, 300)
    touches.lift(300, 300)
    frames(1)
  }
  expect(clicks).toEqual([false])
})

it.each([
  ['right after it, at the same place', 0, 0, 0],
  ['later', 0.3, 0, 1],
  ['at another place', 0, 60, 1],
])(
  'the tap that follows one that closed a window reaches what lay beneath: %s',
  (_, later, aside, clicks) => {
    const root = open(
      <node width={600} height={600} use={component(Touches)}>
        <button name="beneath" width={300} height={100} />
        <button name="window" width={300} height={100} />
      </node>,
    )
    const beneath = vi.fn()
    root.child('beneath')!.on('click', beneath)
    root.child('window')!.on('click', () => root.child('window')!.destroy())
    const tap = (x: number) => {
      touches.press(x, 300)
      touches.lift(x, 300)
      frames(1)
    }
    tap(300)
    frames(Math.round(later * 60))
    tap(300 + aside)
    expect(beneath).toHaveBeenCalledTimes(clicks)
  },
)

it('who reads on by quick taps is heard each time, though every line comes anew', () => {
  const root = open(
    <node width={600} height={600} use={component(Touches)}>
      <button name="line" width={300} height={100} />
    </node>,
  )
  const line = root.child('line')!
  const read = vi.fn(() => {
    line.active = false
    line.active = true
  })
  line.on('click', read)
  for (let taps = 0; taps < 3; taps++) {
    touches.press(300, 300)
    touches.lift(300, 300)
    frames(6)
  }
  expect(read).toHaveBeenCalledTimes(3)
})

it.each([
  ['vertical', 'scrollToIndex', { x: 0, y: 400 }],
  ['vertical', 'scrollIndexToBottom', { x: 0, y: 200 }],
  ['horizontal', 'scrollToIndex', { x: 400, y: 0 }],
  ['horizontal', 'scrollIndexToRight', { x: 200, y: 0 }],
] as const)('in a %s strip %s brings a cell to its edge', (direction, step, offset) => {
  const cells = Array.from({ length: 10 }, () => <node width={100} height={100} />)
  const [width, height] = direction === 'vertical' ? [100, 300] : [300, 100]
  const root = open(
    <scroll direction={direction} width={width} height={height}>
      {direction === 'vertical' ? <column>{cells}</column> : <row>{cells}</row>}
    </scroll>,
  )
  const arrows = root.addComponent(ScrollOffset)
  arrows[step](4)
  frames(40)
  expect(arrows.scrollView!.offset).toEqual(offset)
})
