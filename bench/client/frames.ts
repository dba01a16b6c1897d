import type { Browser, Page } from 'playwright-core'
import { enterGame, press, see } from '../../test/browser/player'
import type { Figure } from '../figure'
import { COARSE, Phone, withClient } from '../phone'

interface Drawn {
  frames: number
  /** Those in which something was drawn. */
  redrawn: number
  /** Area of all that the last of them drew, in canvases. */
  fills: number
}

declare global {
  /** Since the last call. */
  var drawnFrames: () => Drawn
  /** Measuring areas takes memory itself. */
  var measureFills: boolean
}

const SETTLING = 8000
/** Until the browser has compiled what runs all the time, which leaves less garbage then. */
const WARMING = 40_000
const WHILE = 15_000

/** What the frames cost while nothing happens: in the city, and in a full view that is still. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => {
    const phone = await Phone.open(browser, address, { roundTrip: 0 }, COARSE, watchFrames)
    const { page } = phone
    await enterGame(page)
    await page.waitForTimeout(WARMING)
    const garbage = await garbageOf(page)
    await page.evaluate(() => {
      measureFills = true
    })
    await press(page, '邮件')
    await see(page, '全部领取')
    await page.waitForTimeout(SETTLING)
    await page.evaluate(() => drawnFrames())
    await page.waitForTimeout(WHILE)
    const { frames, redrawn, fills } = await page.evaluate(() => drawnFrames())
    await phone.close()
    return [
      { name: 'frames, garbage of one in the city', value: +garbage.toFixed(1), unit: 'kB', goal: 20 },
      {
        name: 'frames, redrawn in a still view',
        value: Math.round((100 * redrawn) / frames),
        unit: '%',
        goal: 20,
      },
      {
        name: 'frames, screens filled by one of a still view',
        value: +fills.toFixed(1),
        unit: 'screens',
        goal: 5,
      },
    ]
  })

/** Kilobytes that a frame allocates. Where frames come slowly, each bears the messages and timers of more time. */
async function garbageOf(page: Page): Promise<number> {
  interface Place {
    selfSize: number
    children: Place[]
  }
  const sizeOf = ({ selfSize, children }: Place): number =>
    children.reduce((sum, child) => sum + sizeOf(child), selfSize)

  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.startSampling', {
    samplingInterval: 4096,
    includeObjectsCollectedByMajorGC: true,
    includeObjectsCollectedByMinorGC: true,
  })
  await page.evaluate(() => drawnFrames())
  await page.waitForTimeout(WHILE)
  const { frames } = await page.evaluate(() => drawnFrames())
  const { profile } = await session.send('HeapProfiler.stopSampling')
  return sizeOf(profile.head) / frames / 1000
}

/** Runs in the page before anything else. */
function watchFrames(): void {
  /** Words of a corner; the first two are its place in the canvas. */
  const CORNER = 6
  const graphics = WebGL2RenderingContext.prototype
  const { bufferData, bufferSubData, drawElements } = graphics
  let corners: Float32Array = new Float32Array()
  let indices: Uint32Array = new Uint32Array()
  let seen: Drawn = { frames: 0, redrawn: 0, fills: 0 }
  let drawing = false

  const keep = (data: unknown) => {
    if (data instanceof Float32Array) corners = data
    else if (data instanceof Uint32Array) indices = data
  }
  graphics.bufferData = function (this: WebGL2RenderingContext, ...how: unknown[]) {
    keep(how[1])
    Reflect.apply(bufferData, this, how)
  }
  graphics.bufferSubData = function (this: WebGL2RenderingContext, ...how: unknown[]) {
    keep(how[2])
    Reflect.apply(bufferSubData, this, how)
  }
  graphics.drawElements = function (mode, count, type, offset) {
    drawElements.call(this, mode, count, type, offset)
    if (!drawing) seen.fills = 0
    drawing = true
    if (!globalThis.measureFills) return
    const [left, bottom, width, height]: Int32Array = this.getParameter(this.SCISSOR_BOX)
    const common = (from: number, length: number, places: number[]) =>
      Math.max(0, Math.min(from + length, Math.max(...places)) - Math.max(from, Math.min(...places)))
    const extent = (places: number[]) => Math.max(...places) - Math.min(...places)
    const sizeOf = ([a, b, c]: number[], [d, e, f]: number[]) =>
      Math.abs((b! - a!) * (f! - d!) - (c! - a!) * (e! - d!)) / 2
    let area = 0
    for (let i = offset / 4; i < offset / 4 + count; i += 3) {
      const places = [...indices.subarray(i, i + 3)].map((corner) => corner * CORNER)
      const across = places.map((at) => corners[at]!)
      const up = places.map((at) => corners[at + 1]!)
      const box = extent(across) * extent(up)
      // The part of its box that is seen holds as much of the triangle as the others: nearly all are halves of boxes.
      if (box)
        area += (common(left!, width!, across) * common(bottom!, height!, up) * sizeOf(across, up)) / box
    }
    seen.fills += area / (this.drawingBufferWidth * this.drawingBufferHeight)
  }

  const frame = () => {
    requestAnimationFrame(frame)
    seen.frames += 1
    if (drawing) seen.redrawn += 1
    drawing = false
  }
  requestAnimationFrame(frame)
  globalThis.drawnFrames = () => {
    const now = seen
    seen = { frames: 0, redrawn: 0, fills: now.fills }
    return now
  }
}
