import { readdirSync } from 'node:fs'
import { basename, extname } from 'node:path'
import { expect, test } from 'vitest'
import { useWorld } from './world'

const open = useWorld()

/** The classes of a module whose name is not the one that they are exported under; a text, to run in the page. */
const RENAMED = `async (file) => Object.entries(await import(location.origin + '/assets/' + file))
  .filter(([name, part]) => typeof part === 'function' && part.name !== name)
  .map(([name]) => name)`

test('classes keep their names in the build, since tables and layouts call them', async () => {
  const files = readdirSync('src/view', { recursive: true, encoding: 'utf8' })
  const screens = new Set(files.map((file) => basename(file, extname(file))))
  const chunks = readdirSync('.cache/client/assets').filter((file) =>
    screens.has(file.replace(/-.{8}\.js$/, '')),
  )
  expect(chunks.length).toBeGreaterThan(0)

  const page = await open()
  const renamed = await page.evaluate(`Promise.all(${JSON.stringify(chunks)}.map(${RENAMED}))`)
  expect((renamed as string[][]).flat()).toEqual([])
})
