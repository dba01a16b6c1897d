import { basename } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { faults, instantiate } from '#engine'
import { loadLayout } from '../../src/layouts'
import { NewStore } from '../../src/newStore'
import { zqx } from '../../src/zqx'

// Layouts name parts, methods and other layouts by texts that no compiler checks.

const files = import.meta.glob<object>('../../src/{view,map,entity}/**/*.tsx', { eager: true })
/** Some files only hold what several layouts share. */
const names = Object.entries(files).flatMap(([path, file]) =>
  'layout' in file ? basename(path, '.tsx') : [],
)

const ASKED = /this\.(?:part|write|shown|picture|list)\(["']([^"']+)["']/g

// A `Pending` listens as soon as its class is made.
zqx.NewStore = new NewStore()

afterEach(() => vi.restoreAllMocks())

test.each(names)('%s has all that it names', async (name) => {
  const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
  const prefab = await loadLayout(name)
  const root = instantiate(prefab)
  const missing = [...String(prefab.type).matchAll(ASKED)].flatMap(([, part]) =>
    root.parts!.find(part!) ? [] : part,
  )
  expect(missing, 'parts').toEqual([])
  expect(report.mock.calls.map(([text]) => text)).toEqual([])
})
