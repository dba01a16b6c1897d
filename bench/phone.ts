import type { Browser, CDPSession, Page } from 'playwright-core'
import { build } from 'vite'
import type { stage as Stage } from '#engine'
import { forgetPlayers } from '../sandbox/player'
import type { MapThing } from '../src/map/map_things'
import type { Managers } from '../src/zqx'
import { press } from '../test/browser/player'
import { openServer } from '../test/browser/server'
import { reachable } from '../tools/reachable'

declare const zqx: Managers
declare const stage: typeof Stage

const CLIENT = '.cache/bench-client'

/** The built client beside the stand-in world, until the measuring is done. */
export async function withClient<T>(measure: (address: string) => Promise<T>): Promise<T> {
  await build({
    plugins: [reachable()],
    build: { outDir: CLIENT, emptyOutDir: true, reportCompressedSize: false },
    logLevel: 'error',
  })
  const server = await openServer(CLIENT)
  try {
    return await measure(server.address)
  } finally {
    server.close()
  }
}

/** A resolution with so few pixels that the machine keeps up with the frames, as a phone does. */
export const COARSE = 0.25

export interface Line {
  /** In milliseconds. */
  roundTrip: number
  /** In Mbit/s; without it the line is as fast as the machine. */
  speed?: number
}

/** A phone on its first visit, as somebody who has played for long unless told otherwise, and all that its line carries. */
export class Phone {
  private readonly sizes = new Map<string, number>()
  private scriptCount = 0

  private constructor(
    readonly page: Page,
    line: CDPSession,
  ) {
    line.on('Network.requestWillBeSent', ({ requestId, type, request }) => {
      if (!request.url.startsWith('http')) return
      this.sizes.set(requestId, 0)
      if (type === 'Script') this.scriptCount += 1
    })
    line.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
      const before = this.sizes.get(requestId)
      if (before !== undefined) this.sizes.set(requestId, before + encodedDataLength)
    })
    line.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (this.sizes.has(requestId)) this.sizes.set(requestId, encodedDataLength)
    })
  }

  /** At a coarse resolution it draws faster, where only counts matter. `first` runs in the page before all else. */
  static async open(
    browser: Browser,
    address: string,
    line: Line,
    resolution = 1,
    first: () => void = () => {},
    account = 'veteran',
  ): Promise<Phone> {
    forgetPlayers()
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      deviceScaleFactor: resolution,
      locale: 'zh-CN',
    })
    const page = await context.newPage()
    await page.addInitScript(countTouches)
    await page.addInitScript(first)
    page.on('pageerror', (error) => console.error(error))
    const session = await context.newCDPSession(page)
    const phone = new Phone(page, session)
    const perSecond = line.speed ? (line.speed * 1e6) / 8 : -1
    await session.send('Network.enable')
    await session.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: line.roundTrip,
      downloadThroughput: perSecond,
      uploadThroughput: perSecond,
    })
    await page.goto(`${address}/?uid=${account}`, { waitUntil: 'commit' })
    return phone
  }

  close(): Promise<void> {
    return this.page.context().close()
  }

  get bytes(): number {
    return [...this.sizes.values()].reduce((sum, size) => sum + size, 0)
  }
  get requests(): number {
    return this.sizes.size
  }
  get scripts(): number {
    return this.scriptCount
  }

  /** The first tap that the login takes. */
  agree(): Promise<void> {
    return press(this.page, '同意', PATIENCE)
  }

  closeNotice(): Promise<void> {
    return press(this.page, 'ndCloseBtn', PATIENCE)
  }
  enter(): Promise<void> {
    return press(this.page, 'ndLoginBtn', PATIENCE)
  }

  /** Of a new trainer. */
  setOut(): Promise<void> {
    return press(this.page, '开始旅程', PATIENCE)
  }

  /** Milliseconds from the city's first picture until everybody in sight is there. */
  gather(): Promise<number> {
    return this.page.evaluate(gathered)
  }

  /** Sends the trainer a few steps through the city, and waits until that can be seen. */
  async walk(): Promise<void> {
    await this.page.waitForFunction(hasWalked, undefined, { polling: 'raf', timeout: PATIENCE })
  }
}

/**
 * Counts the round trips in a row until the deed is done: all that the page asks for is held back, and goes
 * together once nothing more is asked. So it doesn't depend on the speed of the line or the machine.
 */
export async function countRoundTrips(page: Page, deed: () => Promise<void>): Promise<number> {
  let held: (() => void)[] = []
  let running = 0
  const turn = () => new Promise<void>((go) => held.push(go))
  await page.route('**', async (route) => {
    await turn()
    running += 1
    await route.continue()
  })
  page.on('requestfinished', () => {
    running -= 1
  })
  await page.routeWebSocket(/./, async (line) => {
    await turn()
    const server = line.connectToServer()
    line.onMessage(async (message) => {
      await turn()
      server.send(message)
    })
  })

  let done = false
  const doing = deed().finally(() => {
    done = true
  })
  let rounds = 0
  for (let asked = 0; !done; asked = held.length) {
    await page.evaluate(frames, CALM)
    if (!held.length || held.length > asked || running > 0) continue
    rounds += 1
    for (const go of held) go()
    held = []
  }
  await doing
  return rounds
}

/** Frames without a new request after which none is to come. Figures wait a tenth of a second before they ask. */
const CALM = 12

/** Runs in the page before anything else: the browser takes each of our looks into the page for the player's touch. */
function countTouches(): void {
  let hasBeenActive = false
  addEventListener(
    'pointerdown',
    () => {
      hasBeenActive = true
    },
    true,
  )
  Object.defineProperty(navigator, 'userActivation', { get: () => ({ hasBeenActive }) })
}

/** Runs in the page, for so many frames. */
async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise((next) => requestAnimationFrame(next))
}

/** Slow lines may take minutes. */
const PATIENCE = 300_000

/** Runs in the page, until the figure is there and has left its place. */
function hasWalked(): boolean {
  const map = zqx.SceneMgr.getCurMap()
  const role = map?.mainRole
  if (!map || !role || !zqx.Game._loadFinish) return false
  const figure = role.node.find(({ name }) => name === 'ani')
  if (!figure?.components.some((part) => 'spriteFrame' in part && part.spriteFrame)) return false
  if (role._stateMachine.state === 'M') return true
  // Pop-ups welcome the player.
  zqx.ViewMgr.closeAllUI()
  const { x, y } = map.transformPosToZQXGrid(role.node.position)
  map.moveTo({ x: x + 3, y })
  return false
}

/** Runs in the page. */
async function gathered(): Promise<number> {
  const frame = () => new Promise((next) => requestAnimationFrame(next))
  const lacks = () => {
    const map = zqx.SceneMgr.getCurMap()!
    const { width, height } = stage.window
    const things: MapThing[] = [...map._objects.values(), ...map._otherObjects.values()]
    return things.some(({ node, nameTag }) => {
      if (!node.isValid || !nameTag?.activeInHierarchy) return false
      const { x, y } = nameTag.worldBox
      if (x < 0 || x > width || y < 0 || y > height) return false
      return !node.find(
        ({ components }) =>
          components.some((part) => 'pause' in part) &&
          components.some((part) => 'spriteFrame' in part && part.spriteFrame),
      )
    })
  }
  while (!zqx.Game._loadFinish) await frame()
  const start = performance.now()
  // They are put there one by one.
  const rest = 2000
  let last = start
  while (performance.now() < last + rest) {
    await frame()
    if (lacks()) last = performance.now()
  }
  return last - start
}
