import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { useWorld } from './world'

const open = useWorld()

/** The names of a view folder's screens, with those of their classes; runs in the page. */
const NAMES = `async (file) => Object.entries(await import(location.origin + '/assets/' + file))
  .map(([name, screen]) => [name, screen[name]?.name ?? name])`

test('classes keep their names in the build, since tables and layouts call them', async () => {
  const folders = readdirSync('.cache/client/assets').filter((file) => /^view_.*\.js$/.test(file))
  expect(folders.length).toBeGreaterThan(0)

  const page = await open()
  const names = await page.evaluate<[string, string][][]>(
    `Promise.all(${JSON.stringify(folders)}.map(${NAMES}))`,
  )
  expect(names.flat().filter(([name, screen]) => name !== screen)).toEqual([])
})

test.each([
  ['is too old', () => Reflect.deleteProperty(Array.prototype, 'toSorted')],
  [
    'has no WebGL 2',
    () => {
      const { getContext } = HTMLCanvasElement.prototype
      HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...how: [string]) {
        return how[0] === 'webgl2' ? null : Reflect.apply(getContext, this, how)
      }
    },
  ],
])('who has a browser that %s reads so in place of the picture', async (_, spoil) => {
  const able = await open()
  expect(await able.locator('#unable').isVisible()).toBe(false)
  const page = await able.context().newPage()
  await page.addInitScript(spoil)
  await page.goto(able.url())
  await page.getByText('This browser can’t run the game').waitFor()
})
