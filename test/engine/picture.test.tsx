import { afterEach, expect, it, vi } from 'vitest'
import {
  copyNode,
  instantiate,
  Mask,
  Node,
  type Patch,
  Shapes,
  SizeMode,
  Sprite,
  SpriteFrame,
  stage,
  Texture,
} from '#engine'
import { screen } from '../../src/engine/scene/changes'

afterEach(() => stage.scene.clear())

/** Where a patch lies: left, bottom, right, top. */
function edges(patch: Patch): number[] {
  patch.measure()
  const { middleX, middleY, halfWidth, halfHeight } = patch
  return [middleX - halfWidth, middleY - halfHeight, middleX + halfWidth, middleY + halfHeight]
}

/** The columns of a patch made of rectangles, as [from, to, first pixel, last pixel]. */
function columns({ vertices }: Patch, count: number): number[][] {
  return Array.from({ length: count }, (_, i) => {
    const [left, right] = [i * 16, i * 16 + 4]
    return [vertices[left]!, vertices[right]!, vertices[left + 2]!, vertices[right + 2]!]
  })
}

const texture = new Texture({ width: 100, height: 100 })

it('a sliced picture keeps its edges, and shares the room when there is too little', () => {
  const node = new Node()
  const sprite = node.addComponent(Sprite)
  sprite.sizeMode = SizeMode.custom
  sprite.spriteFrame = new SpriteFrame(texture, { density: 2, insets: { l: 10, r: 20, t: 5, b: 5 } })
  node.setSize(100, 50)
  expect(columns(sprite.paint()[0]!, 3)).toEqual([
    [-50, -40, 0, 20],
    [-40, 30, 20, 60],
    [30, 50, 60, 100],
  ])
  node.setSize(15, 50)
  expect(columns(sprite.paint()[0]!, 2)).toEqual([
    [-7.5, -2.5, 0, 20],
    [-2.5, 7.5, 60, 100],
  ])
})

it('a picture whose empty margins were cut off stands where it stood', () => {
  const node = new Node()
  const sprite = node.addComponent(Sprite)
  const rect = { x: 0, y: 0, width: 20, height: 10 }
  sprite.spriteFrame = new SpriteFrame(texture, {
    rect,
    size: { width: 60, height: 40 },
    offset: { x: 5, y: -5 },
  })
  expect(node.size).toEqual({ width: 20, height: 10 })
  sprite.sizeMode = SizeMode.raw
  expect(node.size).toEqual({ width: 60, height: 40 })
  expect(edges(sprite.paint()[0]!)).toEqual([-5, -10, 15, 0])
  node.setSize(120, 80)
  expect(edges(sprite.paint()[0]!)).toEqual([-10, -20, 30, 0])
})

it.each([
  ['its rectangle', () => {}, [true, true, false]],
  ['all but its rectangle', (mask: Mask) => Object.assign(mask, { inverted: true }), [false, false, true]],
  ['a drawn circle', (mask: Mask) => mask.drawing.circle({ x: 0, y: 0 }, 30), [true, false, false]],
  [
    'all but two drawn shapes',
    (mask: Mask) => {
      mask.inverted = true
      mask.drawing.circle({ x: 0, y: 0 }, 30)
      mask.drawing.rect({ x: -80, y: -10, width: 20, height: 20 })
    },
    [false, true, false],
  ],
])('a turned mask lets through %s; its copy as well', (_, change, seen) => {
  const root = instantiate({ name: 'mask', layout: <mask width={100} height={20} rotation={90} x={200} /> })
  change(root.getComponent(Mask)!)
  for (const node of [root, copyNode(root)]) {
    stage.scene.addChild(node)
    const mask = node.getComponent(Mask)!
    // On the mask: its middle, its end, beyond its end.
    expect([0, 45, 70].map((along) => mask.holds({ x: 200, y: along }))).toEqual(seen)
  }
})

it('shapes of any outline are filled, and copied with their node', () => {
  const node = new Node()
  const corners = [0, 0, 40, 0, 40, 40, 20, 10, 0, 40]
  const polygon = corners.flatMap((x, i) => (i % 2 ? [] : [{ x, y: corners[i + 1]! }]))
  for (const outline of [polygon, polygon.toReversed()]) {
    node.addComponent(Shapes).drawing.polygon(outline, { fill: 'red', opacity: 51 })
  }
  for (const { drawing } of copyNode(node).components as Shapes[]) {
    const points = [
      [5, 20],
      [35, 20],
      [20, 5],
      [20, 30],
    ] as const
    expect(points.map(([x, y]) => drawing.holds({ x, y }))).toEqual([true, true, true, false])
    expect(drawing.patches[0]).toMatchObject({ color: 0xff0000, opacity: 0.2 })
  }
})

it('a picture that cannot be made again is asked for after a while, each time a longer one', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockReturnValue()
  const image = { width: 4, height: 4, close() {} }
  const make = vi.fn(async () => image)
  vi.stubGlobal('createImageBitmap', make)
  const badge = new Texture({ address: 'badge' })
  await badge.read(new Blob())
  badge.rest()
  make.mockRejectedValueOnce(new Error('no memory')).mockRejectedValueOnce(new Error('no memory'))
  for (const pause of [2000, 4000]) {
    await badge._readAgain()
    screen.stale = false
    await vi.advanceTimersByTimeAsync(pause - 1)
    await badge._readAgain()
    expect([badge.image, screen.stale]).toEqual([undefined, false])
    await vi.advanceTimersByTimeAsync(1)
    expect(screen.stale).toBe(true)
  }
  await badge._readAgain()
  expect(badge.image).toBe(image)
})
