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
  await page.goto(whole.url(), { waitUntil: 'commit' })
  return page
}

/** The page's own patience ends at once; runs in the page. */
function loseHope() {
  const { setTimeout } = window
  Object.assign(window, {
    setTimeout(task: () => void) {
      Object.assign(window, { setTimeout })
      setTimeout(task)
    },
  })
}

test('a page whose first script fails tries once more by itself, then when the player wants it', async () => {
  let failures = 2
  const page = await openSpoilt((page) =>
    page.route(/index-.*\.js/, (route) =>
      failures-- > 0 ? route.fulfill({ status: 502 }) : route.continue(),
    ),
  )
  await page.getByText('Retry').waitFor()
  expect(failures).toBe(0)
  await page.getByText('Retry').click()
  await see(page, '同意')
})

test('a page whose first script keeps it waiting says so, to who looks at it, until that comes', async () => {
  let come = () => {}
  const held = new Promise<void>((passed) => {
    come = passed
  })
  const page = await openSpoilt(async (page) => {
    await page.addInitScript(loseHope)
    await page.addInitScript(() => {
      Object.defineProperty(document, 'hidden', { value: true, configurable: true })
    })
    await page.route(/index-.*\.js/, (route) => held.then(() => route.continue()))
  })
  await page.waitForFunction("document.getElementById('waiting')")
  await page.waitForTimeout(500)
  expect(await page.getByText('Retry').isVisible()).toBe(false)
  await page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { value: false })
    document.dispatchEvent(new Event('visibilitychange'))
  })
  await page.getByText('Retry').waitFor()
  come()
  await see(page, '同意')
  expect(await page.getByText('Retry').isVisible()).toBe(false)
})

test('half a script that the browser keeps is fetched anew by "Retry"', async () => {
  let kept = 'half('
  const page = await openSpoilt(async (page) => {
    await page.addInitScript(loseHope)
    await page.route(/login-.*\.js/, (route) => {
      if (route.request().resourceType() === 'fetch') kept = ''
      return kept ? route.fulfill({ contentType: 'text/javascript', body: kept }) : route.continue()
    })
  })
  await page.getByText('Retry').click()
  await see(page, '同意')
})

test('a page whose scripts went with a release leads to the new one, and to its settings', async () => {
  const page = await openSpoilt(async (page) => {
    await page.route(/view_mail-/, (route) => route.fulfill({ status: 404 }))
    await page.route(/\?uid=vera$/, async (route) => {
      if (route.request().resourceType() !== 'fetch') return route.continue()
      const newest = (await (await route.fetch()).text()).replace('index-', 'index-new-')
      // Time enough to see what else is told.
      await page.waitForTimeout(500)
      await route.fulfill({ body: newest })
    })
  })
  await see(page, '同意')
  await page.evaluate("zqx.ViewMgr.showUI('emal_sys')")
  const told = ['加载失败，请重试或刷新页面', '发现新版本，请刷新页面'].map(async (text) => {
    await see(page, text, { fleeting: true })
    return text
  })
  expect(await Promise.race(told)).toBe('发现新版本，请刷新页面')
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
