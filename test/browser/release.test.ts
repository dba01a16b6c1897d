import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { press, see } from './player'
import { useWorld } from './world'

const open = useWorld()

/** A page whose errors are part of the test. */
async function openSpoilt(spoil: (page: Page) => Promise<unknown>): Promise<Page> {
  const whole = await open('/?uid=vera')
  const page = await whole.context().newPage()
  await spoil(page)
  await page.goto(whole.url())
  return page
}

test('a page whose first script fails tries once more by itself, then when the player wants it', async () => {
  let failures = 2
  const page = await openSpoilt((page) =>
    page.route(/index-.*\.js/, (route) =>
      failures-- > 0 ? route.fulfill({ status: 502 }) : route.continue(),
    ),
  )
  await page.getByText('The game could not be loaded').waitFor()
  expect(failures).toBe(0)
  await page.getByText('Retry').click()
  await see(page, '同意')
})

test('a page whose scripts went with a release leads to the new one, and to its settings', async () => {
  const page = await openSpoilt(async (page) => {
    await page.route(/shared-/, (route) => route.fulfill({ status: 404 }))
    await page.route(/\?uid=vera$/, (route) =>
      route.request().resourceType() === 'fetch' ? route.fulfill({ body: 'index-new.js' }) : route.continue(),
    )
  })
  await press(page, '同意')
  await see(page, '发现新版本，请刷新页面')
  const settings = page.waitForRequest(
    (request) => request.url().endsWith('settings.js') && request.resourceType() === 'fetch',
  )
  const again = page.waitForEvent('framenavigated')
  await press(page, '确定')
  await settings
  await again
})

test('the game needs no more than the policy of SERVERS.md lets it', async () => {
  const policy = readFileSync('SERVERS.md', 'utf8').match(/Content-Security-Policy "(.*?)"/)![1]!
  const refusals: string[] = []
  const page = await openSpoilt(async (page) => {
    page.on('console', (line) => line.type() === 'error' && refusals.push(line.text()))
    await page.route(/\?uid=vera$/, async (route) => {
      const response = await route.fetch()
      const headers = { ...response.headers(), 'content-security-policy': policy }
      await route.fulfill({ response, headers })
    })
  })
  await see(page, '同意')
  expect(refusals).toEqual([])
})
