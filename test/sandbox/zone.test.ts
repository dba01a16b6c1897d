import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, expect, test } from 'vitest'
import { clock, secondOfDay, weekday } from '../../sandbox/clock'
import { openWorld } from '../../sandbox/server'
import { type HostSettings, makeSettings } from '../../src/config'
import { getCurDayAndSecond } from '../../src/mgrs/code_base/clock'
import { useManagers } from '../core/world'

afterEach(() => {
  clock.zone = 8
})

/** What the page's settings set. */
async function settingsOf(zone: number, search: string): Promise<HostSettings> {
  const server = createServer()
  openWorld(server, (_, response) => response.end(), zone)
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))
  const answer = await fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}/settings.js`)
  server.close()
  const set = {}
  new Function('location', 'globalThis', await answer.text())({ origin: '', search }, set)
  return set
}

test.each([0, 8, 5.5, -8])('world and client share the clock of a device in zone %s', async (zone) => {
  for (const search of ['', '?debug=1']) {
    const { TimeZone = 0 } = makeSettings(await settingsOf(zone, search))
    const stamp = Date.parse('2026-03-04T03:30:00Z') / 1000
    useManagers({ TimeMgr: { getServTimes: () => stamp, getServTimeZone: () => TimeZone || -7 } })
    expect(getCurDayAndSecond()).toEqual({ day: weekday(stamp), second: secondOfDay(stamp) })
    expect(secondOfDay(stamp)).toBe(((3.5 + zone + 24) % 24) * 3600)
  }
})
