import { beforeEach, describe, expect, it, vi } from 'vitest'
import { type ComponentRecord, component, instantiate, loop, type Node, stage } from '#engine'
import { AnimMgr } from '../../src/core/component/anim_mgr'
import { Fade, FadeType } from '../../src/core/component/motion/fade'
import { Joint, JointMode } from '../../src/core/component/motion/joint'
import { man_breathe } from '../../src/core/component/motion/man_breathe'
import { Direction, Move } from '../../src/core/component/motion/move'
import { Reverse } from '../../src/core/component/motion/reverse'
import { Rotate } from '../../src/core/component/motion/rotate'
import { Scale, ScaleMode } from '../../src/core/component/motion/scale'
import { spread_out } from '../../src/core/component/motion/spread_out'
import { useManagers } from '../core/world'

beforeEach(() => {
  stage.scene.clear()
  pass(0.05)
  const clocks = instantiate({ name: 'clocks', layout: <node use={component(AnimMgr)} /> })
  stage.scene.addChild(clocks)
  useManagers({ AnimMgr: clocks.getComponent(AnimMgr)! })
})

function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 20); i++) loop.step(0.05)
}

function show(use: ComponentRecord): Node {
  const node = instantiate({ name: 'moved', layout: <node x={10} width={4} height={4} use={use} /> })
  stage.scene.addChild(node)
  return node
}

const round = (value: number) => Math.round(value * 100) / 100 + 0

describe('motions of a layout', () => {
  it.each<[string, ComponentRecord, (node: Node) => number, [seconds: number, value: number][]]>([
    [
      'rises, comes back, rests, and does it again',
      component(Move, { length: { length: 20 }, time: 1, forever: true, nextDelay: 0.3 }),
      ({ y }) => y,
      [
        [0.5, 20],
        [0.5, 0],
        [0.3, 0],
        [0.25, 10],
      ],
    ],
    [
      'starts at the first check after its delay',
      component(Move, { point: { points: [{ x: 50, y: 0 }] }, time: 0.2, delay: 0.5 }),
      ({ x }) => x,
      [
        [0.55, 10],
        [0.2, 50],
      ],
    ],
    [
      'turns, and ends where it began',
      component(Rotate, { time: 1, rotate: [{ rotate: 90 }], endToOrig: true }),
      ({ rotation }) => rotation,
      [
        [0.5, 45],
        [0.6, 0],
      ],
    ],
    [
      'grows only upwards, and takes that height back',
      component(Scale, { scaleMode: ScaleMode.VERTICAL, time: 1, scale: [{ scale: 3 }], endToOrig: true }),
      ({ scaleX, scaleY }) => scaleX * 10 + scaleY,
      [
        [0.5, 12],
        [0.6, 11],
      ],
    ],
    [
      'fades in from nothing',
      component(Fade, { fadeType: FadeType.IN, time: 1 }),
      ({ opacity }) => opacity / 255,
      [
        [0, 0],
        [0.5, 0.5],
        [0.5, 1],
      ],
    ],
    [
      'flips every second',
      component(Reverse, { delay: 1 }),
      ({ scaleY }) => scaleY,
      [
        [0.95, 1],
        [0.1, -1],
        [1, 1],
      ],
    ],
    [
      'swells with half the period',
      component(man_breathe, { speed: 1, maxScale: 2 }),
      ({ scaleX, scaleY }) => scaleX * 10 + scaleY,
      [
        [0.5, 21.5],
        [0.25, 16.25],
      ],
    ],
  ])('%s', (_, motion, value, moments) => {
    const node = show(motion)
    for (const [seconds, expected] of moments) {
      pass(seconds)
      expect(round(value(node))).toBe(expected)
    }
  })

  it('begins anew also after a pause', () => {
    const node = show(component(Move, { length: { length: 20 }, time: 1 }))
    const move = node.getComponent(Move)!
    pass(0.25)
    move.pause()
    pass(1)
    expect(round(node.y)).toBe(10)
    move.run()
    pass(0.5)
    expect(round(node.y)).toBe(20)
  })

  it('begins anew when a value of its records changes', () => {
    const node = show(component(Move, { length: { length: 20 }, time: 1 }))
    pass(0.25)
    node.getComponent(Move)!.length!.direction = Direction.RIGHT
    pass(0.5)
    expect([node.x, node.y].map(round)).toEqual([30, 0])
    const turning = show(component(Rotate, { time: 1, rotate: [{ rotate: 90 }] }))
    Object.assign(turning.getComponent(Rotate)!.rotate[0]!, { rotate: 40 })
    pass(0.5)
    expect(round(turning.rotation)).toBe(20)
  })

  it('joins nodes that come later; one that is missing is at (0, 0)', () => {
    const node = show(component(Joint))
    const joint = node.getComponent(Joint)!
    const far = show({ type: 'mask' })
    far.setPosition(0, 50)
    joint.nodes = { node2: far }
    expect([node.x, node.height]).toEqual([0, 50])
    joint.nodes.node1 = far
    expect([node.y, node.height]).toEqual([50, 0])
  })

  it('move in step when they share a group, at the speed of the first', () => {
    const error = vi.spyOn(console, 'error')
    const settings = { group: 3, minScale: 0, maxScale: 1 }
    const nodes = [
      show(component(spread_out, { ...settings, spreadSpeed: 1 })),
      show(component(spread_out, { ...settings, spreadSpeed: 5 })),
      show(component(spread_out, { ...settings, spreadSpeed: 5, timeOffset: 0.5 })),
    ]
    pass(0.2)
    const scales = nodes.map(({ scaleX }) => scaleX)
    expect(scales[1]).toBe(scales[0])
    expect(round(scales[2]! - scales[0]!)).toBe(0.5)
    for (const node of nodes) node.destroy()
    pass(0.05)
    expect(error).not.toHaveBeenCalled()
  })

  it.each([
    [JointMode.VERTICAL, { x: 100, y: 0 }, [4, 100, 90]],
    [JointMode.VERTICAL, { x: 0, y: 50 }, [4, 50, 0]],
    [JointMode.HORIZONTAL, { x: 0, y: 50 }, [50, 4, -90]],
  ])('reaches from point to point (%s, %o)', (scaleMode, point2, expected) => {
    const { width, height, rotation } = show(
      component(Joint, { scaleMode, points: { point1: { x: 0, y: 0 }, point2 } }),
    )
    expect([width, height, rotation].map(round)).toEqual(expected)
  })
})
