import type { Browser } from 'playwright-core'
import type { Figure } from '../figure'
import { Phone, withClient } from '../phone'

const LINE = { roundTrip: 100, speed: 4 }
/** Than this machine's processor. */
const TIMES_SLOWER = 4
/** What the client does with its images depends on the pixels of the phone. */
const RESOLUTION = 2
const RUNS = 5

/** For how long the picture stands still on a weak phone; the best run counts. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => {
    const runs: number[][] = []
    while (runs.length < RUNS) runs.push(await enterCity(browser, address))
    const best = (part: number) => Math.round(Math.min(...runs.map((run) => run.at(part)!)))
    return [
      { name: 'freeze before the first tap', value: best(0), unit: 'ms', goal: 700 },
      { name: 'freeze from Enter to the city', value: best(-1), unit: 'ms', goal: 300 },
    ]
  })

async function enterCity(browser: Browser, address: string): Promise<number[]> {
  await browser.startTracing(undefined, { categories: ['blink.user_timing', 'gpu'] })
  const phone = await Phone.open(browser, address, LINE, RESOLUTION, markFrames)
  const session = await phone.page.context().newCDPSession(phone.page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: TIMES_SLOWER })
  await phone.agree()
  await phone.closeNotice()
  await phone.enter()
  await phone.gather()
  const trace = await browser.stopTracing()
  await phone.close()
  return longestFrames(JSON.parse(trace.toString()).traceEvents)
}

/** Runs in the page before anything else. */
function markFrames(): void {
  // Where the processor has to draw, as it hasn't on a phone, one pixel is enough.
  const graphics = WebGL2RenderingContext.prototype
  const { scissor } = graphics
  graphics.scissor = function () {
    scissor.call(this, 0, 0, 1, 1)
  }
  addEventListener('pointerdown', () => performance.mark('touch'), true)
  const frame = () => {
    performance.mark('frame')
    requestAnimationFrame(frame)
  }
  frame()
}

/** Times in microseconds: `tts` and `tdur` by the thread's own clock, which stands while other programs run. */
interface TraceEvent {
  name: string
  pid: number
  tid: number
  ts: number
  tts: number
  dur: number
  tdur: number
}

/** Milliseconds of the longest frame before the first touch, and after each. */
function longestFrames(events: TraceEvent[]): number[] {
  const page = events.find(({ name }) => name === 'frame')!
  const own = events.filter(({ pid, tid }) => pid === page.pid && tid === page.tid)
  const longest = [0]
  let waited = 0
  let last = Number.POSITIVE_INFINITY
  for (const { name, tts, dur, tdur } of own.sort((a, b) => a.ts - b.ts)) {
    if (name === 'touch') longest.push(0)
    // The graphics have a process of their own, for which the page stands still too.
    if (name.startsWith('CommandBufferProxyImpl::WaitFor')) waited += dur - tdur
    if (name !== 'frame') continue
    const now = (tts + waited) / 1000
    longest.push(Math.max(longest.pop()!, now - last))
    last = now
  }
  return longest
}
