import { beforeEach, describe, expect, it, vi } from 'vitest'
import {
  blink,
  call,
  easeIn,
  fadeOut,
  forever,
  loop,
  moveBy,
  moveTo,
  Node,
  repeat,
  rotateBy,
  rotateTo,
  scaleTo,
  sequence,
  stage,
  together,
  wait,
} from '#engine'

let node: Node

beforeEach(() => {
  stage.scene.clear()
  loop.step()
  node = new Node('moved')
  stage.scene.addChild(node)
})

function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 60); i++) loop.step(1 / 60)
}

function rounded(values: number[]) {
  return values.map((value) => Math.round(value * 1000) / 1000 + 0)
}

describe('actions', () => {
  it.each([
    ['moves', () => moveTo(1, 100, 40), () => [node.x, node.y], [50, 20], [100, 40]],
    ['turns clockwise over many turns', () => rotateTo(1, 720), () => [node.rotation], [360], [720]],
    ['eases', () => moveTo(1, 100, 0, easeIn(2)), () => [node.x], [25], [100]],
    ['scales each axis', () => scaleTo(1, 3, -1), () => [node.scaleX, node.scaleY], [2, 0], [3, -1]],
    ['fades', () => fadeOut(1), () => [node.opacity], [127.5], [0]],
    [
      'plays side by side',
      () => together(moveTo(0.5, 10, 0), rotateBy(1, 90)),
      () => [node.x, node.rotation],
      [10, 45],
      [10, 90],
    ],
  ])('%s and ends exactly', (_name, action, read, half, end) => {
    node.runAction(action())
    pass(0.5)
    expect(rounded(read())).toEqual(half)
    pass(0.6)
    expect(rounded(read())).toEqual(end)
  })

  it('adds up relative moves that run at the same time', () => {
    node.runAction(moveBy(1, 60, 0))
    node.runAction(moveBy(0.5, 0, 30), moveBy(0.5, 0, -30))
    pass(0.5)
    expect(rounded([node.x, node.y])).toEqual([30, 30])
    pass(0.6)
    expect(rounded([node.x, node.y])).toEqual([60, 0])
  })

  it('carries the time left over into the next step of a sequence', () => {
    const done = vi.fn()
    node.runAction(repeat(10, sequence(wait(0.01), wait(0.015))), call(done))
    pass(0.25 - 1 / 60)
    expect(done).not.toHaveBeenCalled()
    loop.step(1 / 60)
    expect(done).toHaveBeenCalledOnce()
  })

  it('never calls back for what was stopped, destroyed or is paused or hidden', () => {
    const ended = vi.fn()
    const other = new Node()
    stage.scene.addChild(other)
    const one = node.runAction(moveTo(0.1, 5, 5), call(ended))
    node.stopAction(one)
    node.runAction(wait(0.1), call(ended))
    node.stopAllActions()
    other.runAction(wait(0.1), call(ended))
    other.destroy()
    pass(0.5)
    expect(ended).not.toHaveBeenCalled()
    node.runAction(moveTo(1, 60, 0))
    node.active = false
    pass(0.5)
    node.active = true
    node.pauseAllActions()
    pass(0.5)
    expect(node.x).toBe(0)
    node.resumeAllActions()
    pass(0.5)
    expect(node.x).toBeCloseTo(30)
  })

  it('repeats for ever without hanging on rounds that take no time', () => {
    const round = vi.fn()
    node.runAction(forever(call(round)))
    pass(0.1)
    expect(round).toHaveBeenCalledTimes(6)
  })

  it('blinks and is hidden at the end', () => {
    node.runAction(blink(1, 2))
    pass(0.1)
    const seen = Array.from({ length: 4 }, () => {
      const { opacity } = node
      pass(0.25)
      return opacity
    })
    expect(node.opacity).toBe(0)
    expect(seen).toEqual([0, 255, 0, 255])
  })
})
