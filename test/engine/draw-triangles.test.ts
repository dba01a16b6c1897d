import type { TextureSource } from 'pixi.js'
import { expect, it } from 'vitest'
import { Patch } from '#engine'
import { Matrix } from '../../src/engine/draw/matrix'
import { Spot } from '../../src/engine/draw/spot'
import { type Cut, Triangles } from '../../src/engine/draw/triangles'

const SIZE = 100
const cut: Cut = { area: { left: 0, bottom: 0, right: SIZE, top: SIZE }, depth: 0 }
const imageOf = () => ({ width: 1, height: 1 }) as TextureSource
const large = Patch.rect({ x: 0, y: 0, width: SIZE, height: SIZE })
large.measure()

/** A large picture that turns over another, written again in frame after frame. */
function turning() {
  const triangles = new Triangles()
  const add = (image: TextureSource) => triangles.add(large, image, new Matrix(), 1, cut)
  triangles.clear(SIZE * SIZE)
  add(imageOf())
  const from = new Spot()
  from.copy(triangles.next)
  const image = imageOf()
  add(image)
  triangles.close()
  return {
    triangles,
    again(drawn = image) {
      triangles.renew(from)
      add(drawn)
    },
  }
}

it('what is written again takes no further place for its image', () => {
  const { triangles, again } = turning()
  for (let frame = 0; frame < 20; frame++) again()
  expect(triangles.fits).toBe(true)
  expect(triangles.runs.map(({ sources }) => sources.length)).toEqual([1, 1])
})

it('another image than before needs a whole frame', () => {
  const { triangles, again } = turning()
  again(imageOf())
  expect(triangles.fits).toBe(false)
})

it('the graphics memory gets every index, also one that a given up renewal has left behind the last', () => {
  const triangles = new Triangles()
  const memory = triangles.indices.slice()
  const corner = new Patch(new Float32Array(12), Uint16Array.of(0, 1, 2))
  corner.measure()
  const add = (patch: Patch) => triangles.add(patch, undefined, new Matrix(), 1, cut)
  const show = (...patches: Patch[]) => {
    triangles.clear(SIZE * SIZE)
    patches.forEach(add)
    triangles.close()
    memory.set(triangles.indices.subarray(0, triangles.changed))
    triangles.changed = 0
  }
  show(large, large, large)
  triangles.renew(new Spot())
  for (const patch of [large, corner, large]) add(patch)
  show(large)
  show(large, corner, large)
  const { used } = triangles.end
  expect(memory.subarray(0, used)).toEqual(triangles.indices.subarray(0, used))
})
