import { readdirSync, readFileSync } from 'node:fs'
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import type { Piece } from '../../src/skin/piece'
import table from '../../src/skin/skin.json'
import { packSkin } from '../../tools/skin'

const pieces = Object.entries<Piece>(table)
const { frames, pages } = await packSkin()
const all = Object.entries(frames)

const open = (svg: string | Buffer, zoom = 1) =>
  new Resvg(svg, { fitTo: { mode: 'zoom', value: zoom }, font: { loadSystemFonts: false } })
const drawing = (name: string) => readFileSync(`src/skin/pieces/${name}.svg`)

/** Paints a drawing and takes its pixels once: every look at them copies them all. */
function paint(svg: string | Buffer, zoom?: number) {
  const { width, pixels } = open(svg, zoom).render()
  return { width, pixels }
}

test('every piece has a drawing of its size, and every drawing is a piece', () => {
  const drawings = readdirSync('src/skin/pieces').map((file) => {
    const name = file.replace('.svg', '')
    const { width, height } = open(drawing(name))
    return `${name} ${width} ${height}`
  })
  expect(drawings.sort()).toEqual(
    pieces.map(([name, { width, height }]) => `${name} ${width} ${height}`).sort(),
  )
})

test('slices and pads leave room in the middle', () => {
  const tight = pieces.filter(([, { width, height, slice, pad }]) =>
    [slice, pad].some((insets) => insets && (insets.l + insets.r >= width || insets.t + insets.b >= height)),
  )
  expect(tight).toEqual([])
})

test('pieces keep four pixels between them', () => {
  const touching = all.flatMap(([name, a], i) =>
    all
      .slice(i + 1)
      .filter(
        ([, b]) =>
          a.page === b.page &&
          a.x < b.x + b.w + 4 &&
          b.x < a.x + a.w + 4 &&
          a.y < b.y + b.h + 4 &&
          b.y < a.y + a.h + 4,
      )
      .map(([other]) => `${name} ${other}`),
  )
  expect(touching).toEqual([])
})

test('a page shows every piece as it was drawn, with its edge repeated around it', async () => {
  const painted = await Promise.all(
    pages.map(async (file) => {
      const { data, info } = await sharp(file).png().toBuffer({ resolveWithObject: true })
      const { width, height } = info
      const href = `data:image/png;base64,${data.toString('base64')}`
      return paint(
        `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><image width="${width}" height="${height}" href="${href}"/></svg>`,
      )
    }),
  )
  const clamp = (value: number, size: number) => Math.min(Math.max(value, 0), size - 1)
  const wrong = all.filter(([name, { page, x, y, w, h, slice, repeat, density = 2 }]) => {
    const drawn = paint(drawing(name), density)
    const shown = painted[page]!
    const border = repeat ? 0 : 2
    const leftPart = slice ? slice.l * 2 + 2 : w
    for (let row = -border; row < h + border; row++) {
      for (let column = -border; column < w + border; column++) {
        const from = clamp(column, w)
        const source = clamp(row, h) * drawn.width + (from < leftPart ? from : from + drawn.width - w)
        const target = (y + row) * shown.width + x + column
        for (let channel = 0; channel < 4; channel++) {
          const difference = drawn.pixels[source * 4 + channel]! - shown.pixels[target * 4 + channel]!
          if (Math.abs(difference) > 2) return true
        }
      }
    }
    return false
  })
  expect(wrong.map(([name]) => name)).toEqual([])
})
