import type { Page } from 'playwright-core'
import { beforeAll, expect, test, vi } from 'vitest'
import type { Sprite } from '#engine'
import { useScene } from './scene'

declare global {
  /** That the graphics memory holds. */
  var images: number
}

const open = useScene('draw')
let page: Page

/** Counts the images that the graphics memory holds. */
function countImages() {
  const { createTexture, deleteTexture } = WebGL2RenderingContext.prototype
  globalThis.images = 0
  Object.assign(WebGL2RenderingContext.prototype, {
    createTexture(this: WebGL2RenderingContext) {
      images += 1
      return createTexture.call(this)
    },
    deleteTexture(this: WebGL2RenderingContext, texture: WebGLTexture) {
      images -= 1
      deleteTexture.call(this, texture)
    },
  })
}

beforeAll(async () => {
  page = await open({}, countImages)
  await page.waitForFunction(() => 'colorsOf' in globalThis)
})

const [red, green, blue, yellow, black] = ['#f00', '#0f0', '#00f', '#ff0', '#000']
const nothing = '-'

type Seen = Record<string, [x: number, y: number, color: string][]>

async function expectColors(wanted: Seen) {
  const each = <T>(take: (point: Seen[string][number]) => T) =>
    Object.fromEntries(Object.entries(wanted).map(([name, points]) => [name, points.map(take)]))
  const seen = await page.evaluate(
    (points) => colorsOf(points),
    each(([x, y]) => [x, y] as [number, number]),
  )
  expect(seen).toEqual(each(([, , color]) => color))
}

/** The four squares of the picture around a middle. */
const four = (reach: number, x = 0, y = 0): Seen[string] => [
  [x - reach, y + reach, red],
  [x + reach, y + reach, green],
  [x - reach, y - reach, blue],
  [x + reach, y - reach, yellow],
]

test('pictures', () =>
  expectColors({
    ground: four(10, 0, -490),
    picture: [...four(38), [42, 0, nothing]],
    'fine picture': [...four(8), [12, 0, nothing]],
    'nine slices': [...four(16), [-58, 0, black], [-50, 15, red], [50, -15, yellow], [0, 23, black]],
    tiled: [...four(10, -30, 15), ...four(10, 10, 15), [45, -30, blue], [0, -33, blue]],
    turned: [
      [0, 30, red],
      [30, 0, green],
      [-30, 0, blue],
      [0, -30, yellow],
      [28, 28, nothing],
    ],
    radial: [
      [-20, 20, red],
      [-35, -20, blue],
      [-20, -35, nothing],
      [20, 20, nothing],
    ],
    clockwise: [
      [20, 20, green],
      [35, -20, yellow],
      [20, -35, nothing],
      [-20, 20, nothing],
    ],
    'from the left': [...four(15), [25, 0, nothing]],
    'from above': [...four(15), [20, -25, nothing]],
    grey: [
      [-20, 20, '#444'],
      [20, 20, '#999'],
      [-20, -20, '#222'],
      [20, -20, '#ddd'],
    ],
    'own colour': [...four(10), [-30, 30, red], [30, 30, black], [-30, -30, black], [30, -30, red]],
    mirrored: [
      [-30, 10, green],
      [30, 10, red],
      [-30, -10, yellow],
      [30, -10, blue],
    ],
    silhouette: [
      [-20, 20, black],
      [20, -20, black],
    ],
    'many pictures': [
      [-40, -30, '#0f0'],
      [40, 30, '#d20'],
    ],
  }))

test('masks, shapes and moving things', () =>
  expectColors({
    mask: [...four(15), [0, 25, nothing], [35, 0, nothing]],
    'turned mask': [...four(18), [-3, 36, red], [38, 38, nothing]],
    'round mask': [...four(20), [30, 30, nothing], [45, 0, nothing]],
    'holes in a mask': [...four(40), [-25, 0, nothing], [10, 0, nothing]],
    'masks in masks': [
      [-3, 34, red],
      [0, 15, nothing],
      [-1, 3, red],
      [42, 42, nothing],
    ],
    shapes: [
      [-30, 0, red],
      [-59, 39, nothing],
      [50, 0, nothing],
      [20, -10, green],
      [30, 31, yellow],
    ],
    particles: [
      [20, 0, '#f0f'],
      [40, 0, blue],
    ],
    skeleton: [
      [30, 25, green],
      [-20, 22, red],
      [42, -25, nothing],
      [-10, 5, '#f80'],
      [-20, -20, blue],
    ],
    'tile map': [
      [-30, 20, red],
      [10, 0, nothing],
      [30, 0, yellow],
      [-30, -20, yellow],
    ],
    'frame animation': [[0, 0, yellow]],
    'later in front': [[0, 0, green]],
    'other order': [[0, 0, red]],
  }))

test('what an opaque ground hides is drawn again once something of it can be seen', async () => {
  const name = 'behind a ground'
  const change = (fields: object) =>
    page.evaluate(([name, fields]) => void Object.assign(things[name]!.child('ground')!, fields), [
      name,
      fields,
    ] as const)
  const moveBeneath = (x: number) =>
    page.evaluate(
      ([name, x]) => {
        things[name]!.child('beneath')!.x = x
        return new Promise<number>((drawn) =>
          requestAnimationFrame(() => requestAnimationFrame(() => drawn(x))),
        )
      },
      [name, x] as const,
    )

  await expectColors({
    [name]: [
      [-20, 20, yellow],
      [20, -20, red],
    ],
  })
  await moveBeneath(40)
  await expectColors({
    [name]: [
      [-20, 20, yellow],
      [20, -20, red],
    ],
  })
  await change({ x: -40 })
  await expectColors({
    [name]: [
      [-20, 20, blue],
      [20, 20, red],
      [20, -20, blue],
    ],
  })
  await change({ x: 0, opacity: 0 })
  await expectColors({
    [name]: [
      [-20, 20, nothing],
      [20, 20, red],
    ],
  })
  await change({ opacity: 255 })
  await expectColors({
    [name]: [
      [-20, 20, yellow],
      [20, 20, blue],
    ],
  })
})

test('texts that are gone leave the graphics memory', async () => {
  const before = await page.evaluate(() => images)
  await page.evaluate(() => talk(20))
  expect(await page.evaluate(() => images)).toBeLessThan(before + 5)
})

test('an image out of a file is not kept beside the graphics memory', async () => {
  await expectColors({ 'from a file': four(38) })
  const kept = await page.evaluate(
    () => things['from a file']!.components.map((part) => part as Sprite)[0]!.spriteFrame!.texture.image,
  )
  expect(kept).toBeUndefined()
})

test('a picture that comes into view in the frame in which its row leaves is there when the row returns', async () => {
  await page.evaluate(async () => {
    const row = things['late in view']!
    // Once all rests, only what changes is drawn again.
    for (let i = 0; i < 5; i++) await colorsOf({})
    row.child('picture')!.x = 0
    row.x = 5000
    await colorsOf({})
    row.x = 0
  })
  await expectColors({ 'late in view': four(38) })
})

test('a large image is held no larger than it is seen', async () => {
  const share = (name: string) =>
    page.evaluate((name) => {
      const { texture } = things[name]!.components.map((part) => part as Sprite)[0]!.spriteFrame!
      return (texture._upload as { resolution?: number } | undefined)?.resolution
    }, name)
  const size = (name: string, width: number) =>
    page.evaluate(([name, width]) => things[name]!.setSize(width, width), [name, width] as const)

  const [whole, middle] = ['from a large file', 'middle of a large file']
  await expectColors({ [whole]: four(38), [middle]: four(30) })
  expect([await share(whole), await share(middle)]).toEqual([0.5, 0.75])
  for (const [name, large] of [
    [whole, 1200],
    [middle, 120],
  ] as const) {
    await size(name, large)
    await vi.waitFor(async () => expect(await share(name)).toBe(1), 10_000)
    await expectColors({ [name]: four(20) })
    await size(name, 80)
    await expectColors({ [name]: four(38) })
  }
})

test('a huge image can be in the graphics memory before it is seen', async () => {
  const kept = await page.evaluate(async () => {
    const node = things.prepared!
    const { texture } = node.components.map((part) => part as Sprite)[0]!.spriteFrame!
    await texture.prepare()
    node.active = true
    return texture.image
  })
  expect(kept).toBeUndefined()
  await expectColors({ prepared: [...four(38), ...four(2)] })
})

test('a changed tree, a released picture and a lost drawing context', async () => {
  const changed: Seen = {
    'from a file': four(38),
    prepared: four(38),
    'later in front': [[0, 0, green]],
    'other order': [[0, 0, green]],
    'other parent': four(30),
    released: [[-20, 20, nothing]],
    picture: four(38),
    'turned mask': four(18),
  }
  await page.evaluate(() => {
    const thing = (name: string) => things[name]!
    thing('later in front').child('red')!.active = false
    thing('other order').child('red')!.zIndex = -1
    const [old, next] = thing('other parent').children
    next!.addChild(old!.children[0]!)
    release('released')
  })
  await expectColors(changed)

  // A line through the letters.
  const across = { 'large text': Array.from({ length: 60 }, (_, i): [number, number] => [i - 30, 0]) }
  const letters = await page.evaluate((points) => colorsOf(points), across)
  expect(letters['large text']).toContain('#fff')
  const lost = await page.evaluateHandle(() => {
    const context = document
      .querySelector('canvas')!
      .getContext('webgl2')!
      .getExtension('WEBGL_lose_context')!
    context.loseContext()
    return context
  })
  await page.waitForTimeout(300)
  await lost.evaluate((context) => {
    const make = createImageBitmap
    // Memory is short at first.
    globalThis.createImageBitmap = () => Promise.reject(new Error('no memory'))
    setTimeout(() => Object.assign(globalThis, { createImageBitmap: make }), 1000)
    context.restoreContext()
  })
  await vi.waitFor(() => expectColors(changed), 10_000)
  expect(await page.evaluate((points) => colorsOf(points), across)).toEqual(letters)
})

test('what is drawn again in its old place looks as if all were drawn anew', async () => {
  // Fewer pixels are drawn and compared sooner.
  await page.setViewportSize({ width: 180, height: 320 })
  await page.waitForFunction(() => document.querySelector('canvas')!.height === 320)
  const { wrong, parts } = await page.evaluate(() => stir(100))
  expect(wrong).toEqual([])
  expect(parts).toBeGreaterThan(20)
})

const MEASURED_TWICE = `(async () => {
  const { Label, Node, stage } = await import('/src/engine/index.ts')
  const label = new Node().addComponent(Label)
  stage.scene.addChild(label.node)
  label.font = { family: 'Late, monospace', weight: 400, size: 100 }
  label.string = 'iii'
  const standIn = label.node.width
  const come = new Promise((done) => document.fonts.addEventListener('loadingdone', done, { once: true }))
  const file = '/node_modules/@fontsource/nunito/files/nunito-latin-700-normal.woff2'
  document.fonts.add(new FontFace('Late', 'url(' + file + ')'))
  await Promise.all([document.fonts.load('100px Late'), come])
  return [standIn, label.node.width]
})()`

test('a text is measured anew once its own letters have come', async () => {
  const [standIn, own] = await page.evaluate<[number, number]>(MEASURED_TWICE)
  expect(own).toBeLessThan(standIn * 0.8)
})
