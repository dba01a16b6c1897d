import { readdirSync } from 'node:fs'
import { basename, extname } from 'node:path'
import { expect, test } from 'vitest'
import { useWorld } from './world'

const open = useWorld()

/** The classes and functions of a module whose names the build shortened; a text, to run in the page. */
const SHORTENED = `async (file) => Object.values(await import(location.origin + '/assets/' + file))
  .filter((part) => typeof part === 'function' && part.name.length < 3)
  .map(String)`

test('classes keep their names in the build, since tables and layouts call them', async () => {
  const files = readdirSync('src/view', { recursive: true, encoding: 'utf8' })
  const screens = new Set(files.map((file) => basename(file, extname(file))))
  const chunks = readdirSync('.cache/client/assets').filter((file) =>
    screens.has(file.replace(/-.{8}\.js$/, '')),
  )
  expect(chunks.length).toBeGreaterThan(0)

  const page = await open()
  const shortened = await page.evaluate(`Promise.all(${JSON.stringify(chunks)}.map(${SHORTENED}))`)
  expect((shortened as string[][]).flat()).toEqual([])
})
