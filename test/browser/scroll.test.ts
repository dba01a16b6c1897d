import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useScene } from './scene'

const open = useScene('scroll')

/** A small piece of the page around a point, as the player sees it. */
function look(page: Page, x: number, y: number): Promise<string> {
  return page
    .screenshot({ clip: { x: x - 20, y: y - 20, width: 40, height: 40 } })
    .then((shot) => shot.toString('base64'))
}

function frames(page: Page, count: number): Promise<void> {
  return page.evaluate(async (left) => {
    for (; left > 0; left--) await new Promise(requestAnimationFrame)
  }, count)
}

test('a finger drags a list by its buttons, and taps them', async () => {
  const page = await open()
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  await page.waitForFunction(() => document.title === 'Tapped:')

  const seventh = await look(page, 360, 860)
  await page.mouse.move(360, 860)
  await page.mouse.down()
  await page.mouse.move(360, 660, { steps: 10 })
  // A finger that rests before it is lifted leaves the list where it is.
  await frames(page, 20)
  await page.mouse.up()
  await frames(page, 20)
  expect(await look(page, 360, 660), 'the seventh button went with the finger').toBe(seventh)
  expect(await look(page, 360, 860)).not.toBe(seventh)
  expect(await page.title()).toBe('Tapped:')

  await page.mouse.click(360, 660)
  expect(await page.title()).toBe('Tapped: 7')
  expect(errors).toEqual([])
})
