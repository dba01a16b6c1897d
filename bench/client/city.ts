import type { Browser } from 'playwright-core'
import { build } from 'vite'
import { press } from '../../test/browser/player'
import { openServer } from '../../test/browser/server'
import { reachable } from '../../tools/reachable'

declare global {
  /** The bytes of all pictures that the page holds, decoded and in the graphics memory. */
  var pictureBytes: () => number
}

const CLIENT = '.cache/bench-city'
const MINUTE = 60_000

/** What a phone holds after the first minute in the city of somebody who has played for long. */
export async function bench(browser: Browser) {
  await build({
    plugins: [reachable()],
    build: { outDir: CLIENT, emptyOutDir: true, reportCompressedSize: false },
    logLevel: 'error',
  })
  const server = await openServer(CLIENT)
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 3,
    locale: 'zh-CN',
  })
  try {
    const page = await context.newPage()
    await page.addInitScript(countPictures)
    await page.goto(`${server.address}/?uid=veteran`)
    const figure = page.waitForResponse(/\/role\/.*png$/, { timeout: 5 * MINUTE })
    for (const step of ['同意', 'ndCloseBtn', 'ndLoginBtn']) await press(page, step)
    await figure
    await page.waitForTimeout(MINUTE)
    const bytes = await page.evaluate(() => pictureBytes())
    return [{ name: 'city pictures', value: Math.round(bytes / 1e6), unit: 'MB', goal: 140 }]
  } finally {
    await context.close()
    server.close()
  }
}

/** Runs in the page before anything else. */
function countPictures(): void {
  const PIXEL = 4
  const SMALLER_ONES = 4 / 3
  const decoded = new Map<number, number>()
  const uploaded = new Map<WebGLTexture, number>()

  const ids = new WeakMap<ImageBitmap, number>()
  const collected = new FinalizationRegistry<number>((id) => decoded.delete(id))
  const { createImageBitmap } = globalThis
  let lastId = 0
  globalThis.createImageBitmap = async (...how: unknown[]) => {
    const image: ImageBitmap = await Reflect.apply(createImageBitmap, globalThis, how)
    lastId += 1
    ids.set(image, lastId)
    collected.register(image, lastId)
    decoded.set(lastId, image.width * image.height * PIXEL)
    return image
  }
  const { close } = ImageBitmap.prototype
  ImageBitmap.prototype.close = function () {
    decoded.delete(ids.get(this) ?? 0)
    close.call(this)
  }

  const graphics = WebGL2RenderingContext.prototype
  const bound = (context: WebGL2RenderingContext): WebGLTexture | null =>
    context.getParameter(context.TEXTURE_BINDING_2D)
  const { texImage2D, generateMipmap, deleteTexture } = graphics
  graphics.texImage2D = function (this: WebGL2RenderingContext, ...how: unknown[]) {
    Reflect.apply(texImage2D, this, how)
    const [target, level] = how
    const texture = bound(this)
    if (target !== this.TEXTURE_2D || level !== 0 || !texture) return
    const image = how.at(-1) as ImageBitmap | null
    const [width, height] = how.length > 6 ? [Number(how[3]), Number(how[4])] : [image!.width, image!.height]
    uploaded.set(texture, width * height * PIXEL)
  }
  graphics.generateMipmap = function (target) {
    generateMipmap.call(this, target)
    const texture = bound(this)
    if (texture) uploaded.set(texture, (uploaded.get(texture) ?? 0) * SMALLER_ONES)
  }
  graphics.deleteTexture = function (texture) {
    deleteTexture.call(this, texture)
    if (texture) uploaded.delete(texture)
  }

  const sum = (sizes: Iterable<number>) => [...sizes].reduce((all, size) => all + size, 0)
  globalThis.pictureBytes = () => sum(decoded.values()) + sum(uploaded.values())
}
