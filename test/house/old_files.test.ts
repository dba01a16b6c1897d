import { mkdirSync, mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { clearOldFiles } from '../../tools/old_files.mjs'

const HOUR = 3_600_000

afterEach(() => {
  vi.useRealTimers()
})

test('each build leaves the scripts of the one before for three days, and the settings for ever', () => {
  const client = mkdtempSync(join(tmpdir(), 'client-'))
  onTestFinished(() => rmSync(client, { recursive: true }))
  mkdirSync(`${client}/assets`)
  vi.useFakeTimers({ toFake: ['Date'], now: 0 })
  const build = (hours: number, script: string) => {
    vi.setSystemTime(hours * HOUR)
    clearOldFiles(client)
    for (const file of ['index.html', `assets/${script}`, 'assets/same.webp']) {
      writeFileSync(`${client}/${file}`, '')
      utimesSync(`${client}/${file}`, hours * 3600, hours * 3600)
    }
    return readdirSync(`${client}/assets`)
  }

  writeFileSync(`${client}/settings.js`, '')
  build(1, 'a.js')
  // However long it was served.
  expect(build(1000, 'b.js')).toEqual(['a.js', 'b.js', 'same.webp'])
  expect(build(1001, 'c.js')).toEqual(['a.js', 'b.js', 'c.js', 'same.webp'])
  expect(build(1073, 'd.js')).toEqual(['b.js', 'c.js', 'd.js', 'same.webp'])
  expect(readdirSync(client)).toContain('settings.js')
})
