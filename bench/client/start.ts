import type { Browser } from 'playwright-core'
import type { Figure } from '../figure'
import { COARSE, countRoundTrips, type Line, Phone, withClient } from '../phone'

/** The line of most players who complain. */
const COMMON = { roundTrip: 150, speed: 1.6 }
/** Far from the server, but as fast as the machine. */
const GOOD = { roundTrip: 100 }
const SLOW = { roundTrip: 150, speed: 0.5 }
const MINUTE = 60_000

const kB = (bytes: number) => Math.round(bytes / 1000)

/** What a player waits for on a first visit. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => {
    const trips = await roundTrips(browser, address)
    return [
      ...(await commonLine(browser, address)),
      { name: 'start people time', value: await peopleTime(browser, address, COMMON), unit: 's' },
      {
        name: 'start people time on a good line',
        value: await peopleTime(browser, address, GOOD),
        unit: 's',
        goal: 4,
      },
      trips,
      await slowLine(browser, address),
    ]
  })

/** From Enter until the trainer walks. The run also makes the stand-in's pictures, which take time. */
async function roundTrips(browser: Browser, address: string): Promise<Figure> {
  const phone = await Phone.open(browser, address, { roundTrip: 0 })
  await phone.agree()
  await phone.closeNotice()
  const value = await countRoundTrips(phone.page, async () => {
    await phone.enter()
    await phone.walk()
  })
  await phone.close()
  return { name: 'start enter round trips', value, unit: 'in a row', goal: 6 }
}

async function commonLine(browser: Browser, address: string): Promise<Figure[]> {
  const phone = await Phone.open(browser, address, COMMON)
  await phone.agree()
  const login = { bytes: phone.bytes, requests: phone.requests }
  const holding = await phone.page.evaluate(() => {
    const files = performance.getEntriesByType('resource') as (PerformanceResourceTiming & {
      renderBlockingStatus: string
    })[]
    // The browser also calls some so that it doesn't wait for.
    const [picture] = performance.getEntriesByName('first-contentful-paint')
    return files.filter(
      ({ renderBlockingStatus, responseEnd }) =>
        renderBlockingStatus === 'blocking' && responseEnd < picture!.startTime,
    ).length
  })

  await phone.closeNotice()
  await phone.enter()
  const entered = performance.now()
  await phone.walk()
  const walking = { bytes: phone.bytes, time: performance.now() }
  await phone.page.waitForTimeout(MINUTE)
  const { bytes } = phone
  await phone.close()
  return [
    { name: 'start first picture waits', value: holding, unit: 'files', goal: 0 },
    { name: 'start login size', value: kB(login.bytes), unit: 'kB', goal: 800 },
    { name: 'start login requests', value: login.requests, unit: 'requests', goal: 30 },
    // Some of it comes before Enter is pressed, the more the slower the player is.
    { name: 'start enter size', value: kB(walking.bytes - login.bytes), unit: 'kB', goal: 2500 },
    { name: 'start enter time', value: Math.round((walking.time - entered) / 1000), unit: 's' },
    { name: 'start first minute size', value: kB(bytes - login.bytes), unit: 'kB', goal: 6000 },
  ]
}

/** Seconds until nobody in the first picture of the city is a mere name, for a trainer who has just set out. */
async function peopleTime(browser: Browser, address: string, line: Line): Promise<number> {
  const phone = await Phone.open(browser, address, line, COARSE, undefined, 'newcomer')
  await phone.agree()
  await phone.closeNotice()
  await phone.enter()
  await phone.setOut()
  const time = await phone.gather()
  await phone.close()
  return +(time / 1000).toFixed(1)
}

/** 1 when a slow line keeps the player out for good. */
async function slowLine(browser: Browser, address: string): Promise<Figure> {
  const phone = await Phone.open(browser, address, SLOW)
  const name = 'start shut out at 0.5 Mbit/s'
  try {
    await phone.agree()
    await phone.closeNotice()
    await phone.enter()
    await phone.walk()
    return { name, value: 0, unit: 'times of 1', goal: 0 }
  } catch {
    return { name, value: 1, unit: 'times of 1', goal: 0 }
  } finally {
    await phone.close()
  }
}
