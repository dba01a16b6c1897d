/*
 * Measures how many megabytes of pictures a page holds a minute after a player has come to the
 * city. Before the page's own scripts run, the browser functions that make and free bitmaps and
 * textures are wrapped, so that sizes land in one of two tallies, decoded or uploaded. The bench
 * reads their sum through a global function just before the phone closes.
 */
import type { Browser } from 'playwright-core'
import type { Figure } from '../figure'
import { Phone, withClient } from '../phone'

declare global {
  /** The bytes of all pictures that the page holds, decoded and in the graphics memory. */
  var pictureBytes: () => number
}

const MINUTE = 60_000

/** What a phone holds after the first minute in the city of somebody who has played for long. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => {
    const phone = await Phone.open(browser, address, { roundTrip: 0 }, 3, countPictures)
    const { page } = phone
    // Listens before Enter is pressed, since a response that comes earlier than the listener is
    // missed; the minute below then counts from this picture.
    const figure = page.waitForResponse(/\/role\/.*png$/, { timeout: 5 * MINUTE })
    await phone.agree()
    await phone.closeNotice()
    await phone.enter()
    await figure
    await page.waitForTimeout(MINUTE)
    const bytes = await page.evaluate(() => pictureBytes())
    await phone.close()
    return [{ name: 'city pictures', value: Math.round(bytes / 1e6), unit: 'MB', goal: 140 }]
  })

/** Runs in the page before anything else. */
function countPictures(): void {
  const PIXEL = 4
  const SMALLER_ONES = 4 / 3
  const decoded = new Map<number, number>()
  const uploaded = new Map<WebGLTexture, number>()

  const ids = new WeakMap<ImageBitmap, number>()
  // Bitmaps dropped without `close` leave the tally when the garbage collector takes them. The
  // tally has ids for keys, as a reference to the image would keep it alive.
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
    // The long form of the call has width and height at 3 and 4; the short one has six arguments
    // and takes the size from the image at its end.
    const [width, height] = how.length > 6 ? [Number(how[3]), Number(how[4])] : [image!.width, image!.height]
    uploaded.set(texture, width * height * PIXEL)
  }
  graphics.generateMipmap = function (target) {
    generateMipmap.call(this, target)
    const texture = bound(this)
    // The smaller levels add a quarter, a sixteenth and so on, a third in all: 3,000,000 bytes
    // become 4,000,000.
    if (texture) uploaded.set(texture, (uploaded.get(texture) ?? 0) * SMALLER_ONES)
  }
  graphics.deleteTexture = function (texture) {
    deleteTexture.call(this, texture)
    if (texture) uploaded.delete(texture)
  }

  const sum = (sizes: Iterable<number>) => [...sizes].reduce((all, size) => all + size, 0)
  globalThis.pictureBytes = () => sum(decoded.values()) + sum(uploaded.values())
}
