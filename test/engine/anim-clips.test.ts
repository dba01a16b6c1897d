import { beforeEach, describe, expect, it } from 'vitest'
import {
  Animation,
  type AnimationClip,
  copyNode,
  loop,
  Node,
  Sprite,
  SpriteFrame,
  stage,
  Texture,
} from '#engine'

const sheet = new Texture({ width: 400, height: 100 })
const frames = [10, 20, 30].map(
  (width) => new SpriteFrame(sheet, { rect: { x: 0, y: 0, width, height: 10 } }),
)
const times = [0, 0.1, 0.2]

const walk: AnimationClip = {
  name: 'walk',
  duration: 0.3,
  tracks: [
    { sets: 'frame', times, values: frames },
    { sets: 'anchorY', times, values: [0, 0.25, 0.5] },
    { sets: 'scaleX', times, values: [1, 2, 3] },
  ],
}

let node: Node
let animation: Animation

function figure(): Node {
  const figure = new Node('figure')
  figure.addComponent(Sprite)
  figure.addComponent(Animation)
  stage.scene.addChild(figure)
  return figure
}

function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 100); i++) loop.step(0.01)
}

const shown = () => frames.indexOf(node.getComponent(Sprite)!.spriteFrame!)

beforeEach(() => {
  stage.scene.clear()
  loop.step()
  node = figure()
  animation = node.getComponent(Animation)!
})

describe('animation clips', () => {
  it('shows each step from its time on, with anchor, scale and size', () => {
    animation.add(walk)
    expect(animation.play('run')).toBeUndefined()
    animation.play('walk')
    const seen = [0, 0.05, 0.1, 0.1, 0.1].map((seconds) => {
      pass(seconds)
      return [shown(), node.anchorY, node.scaleX, node.width]
    })
    expect(seen).toEqual([
      [0, 0, 1, 10],
      [0, 0, 1, 10],
      [1, 0.25, 2, 20],
      [2, 0.5, 3, 30],
      [0, 0, 1, 10],
    ])
  })

  it('keeps speed and play mode apart on nodes that share a clip', () => {
    const other = figure().getComponent(Animation)!
    animation.add(walk).loops = false
    other.add(walk)
    const notices: string[] = []
    node.on('clip-passed', () => notices.push('passed'))
    node.on('clip-finished', () => notices.push('finished'))
    other.node.on('clip-passed', () => notices.push('other passed'))
    animation.play('walk', 2)
    other.play('walk')
    pass(0.2)
    expect(notices).toEqual(['passed', 'finished'])
    expect(shown()).toBe(2)
    pass(0.45)
    expect(notices).toEqual(['passed', 'finished', 'other passed', 'other passed'])
  })

  it('tells every pass of a long frame until the node is destroyed', () => {
    let left = 3
    node.on('clip-passed', () => {
      left -= 1
      if (left === 0) node.destroy()
    })
    animation.add(walk)
    animation.play('walk')
    loop.step(2)
    expect(left).toBe(0)
  })

  it('stands still while paused or hidden, and can be set again by hand', () => {
    animation.add(walk)
    const state = animation.play('walk')!
    animation.pause()
    pass(0.15)
    expect(shown()).toBe(0)
    animation.resume()
    node.active = false
    pass(0.15)
    node.active = true
    pass(0.05)
    expect(shown()).toBe(0)
    node.anchorY = 0.9
    state.time = 0.25
    animation.sample()
    expect([shown(), node.anchorY]).toEqual([2, 0.5])
  })

  it('moves and colours nodes below, also on a copy', () => {
    const star = new Node('star')
    const arrow = new Node('arrow')
    arrow.addChild(star)
    node.addChild(arrow)
    animation.add({
      name: 'point',
      duration: 1,
      tracks: [
        {
          path: 'arrow',
          sets: 'position',
          times: [0, 0.5],
          values: [
            { x: 0, y: 5 },
            { x: 1, y: 9 },
          ],
        },
        { path: 'arrow/star', sets: 'color', times: [0.5], values: [0xff0000] },
        { path: 'arrow/moon', sets: 'scaleX', times: [0], values: [2] },
      ],
    })
    animation.play('point')
    const copy = copyNode(node)
    stage.scene.addChild(copy)
    pass(0.6)
    for (const top of [node, copy]) {
      const [moved] = top.children
      expect([moved!.x, moved!.y, moved!.children[0]!.color]).toEqual([1, 9, 0xff0000])
    }
  })
})
