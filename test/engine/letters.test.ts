import { expect, test, vi } from 'vitest'
import { Letters } from '../../src/engine/draw/letters'
import type { Line } from '../../src/engine/draw/line'

vi.mock('pixi.js', () => ({
  TextureSource: class {
    destroy() {}
  },
}))

test('much text comes to rest, however it is spread over the pages', () => {
  const pen = { canvas: {}, setTransform() {}, clearRect() {} }
  vi.stubGlobal('document', { createElement: () => ({ getContext: () => pen }) })
  const letters = new Letters({
    texture: { resetState() {}, getGlSource: () => ({}) },
    gl: { bindTexture() {}, pixelStorei() {}, texSubImage2D() {} },
  } as never)
  const writing = { width: 511, height: 39, margin: 0, draw() {} }
  const lines = Array.from(
    { length: 240 },
    (_, at) => ({ scale: 1, fit() {}, writing: { ...writing, look: `${at}` } }) as unknown as Line,
  )
  const changesWith = (shown: Line[]) => {
    letters.begin()
    for (const line of shown) letters.sourceOf(line, 1)
    return letters.end()
  }
  changesWith(lines)
  // Of the first four pages a bit more than a quarter each, and little of the fifth.
  const few = lines.filter((_, at) => (at < 192 ? at % 48 < 14 : at < 197))
  expect(Array.from({ length: 5 }, () => changesWith(few)).at(-1)).toBe(false)
})
