import { afterEach, expect, it } from 'vitest'
import { Node, stage, Widget } from '#engine'
import { noteTap, shakeTapped } from '../../src/mgrs/code_base/refusal'
import { frames } from './world'

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

function button(): Node {
  const node = new Node('button')
  node.setSize(100, 100)
  stage.scene.addChild(node)
  return node
}

/** From frame to frame, in whole pixels. */
const way = (node: Node) =>
  Array.from({ length: 20 }, () => {
    frames(1)
    return Math.round(node.x)
  })

it('the refused button shakes three times, also one that is held at an edge, and then stands where it stood', () => {
  const [free, held] = [button(), button()]
  held.addComponent(Widget).left = 40
  frames(1)
  for (const node of [free, held]) {
    const { x } = node
    noteTap(node)
    shakeTapped()
    const steps = way(node).map((at) => at - x)
    const sides = steps.filter(Boolean).map(Math.sign)
    const turns = sides.filter((side, i) => i > 0 && side !== sides[i - 1]).length
    expect([Math.max(...steps), Math.min(...steps), turns, steps.at(-1)]).toEqual([6, -6, 5, 0])
  }
})

it('a tap is answered once, and not by a refusal long after it', () => {
  const node = button()
  noteTap(node)
  shakeTapped()
  way(node)
  shakeTapped()
  expect(new Set(way(node)).size).toBe(1)
  noteTap(node)
  frames(60 * 6)
  shakeTapped()
  expect(new Set(way(node)).size).toBe(1)
})
