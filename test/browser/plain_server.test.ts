import { chromium } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { openPlainServer } from './plain_server'
import { press, see } from './player'

test('who knows only SERVERS.md brings a new player into the city, into the bag and over a cut line', async () => {
  const server = await openPlainServer('.cache/client', '.cache/protocol')
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
  onTestFinished(async () => {
    await browser.close()
    server.close()
  })
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 }, locale: 'en' })
  const crashes: Error[] = []
  page.on('pageerror', (error) => crashes.push(error))
  await page.goto(`${server.address}?uid=ann`)

  await see(page, 'Dawnvale')
  await press(page, 'ndLoginBtn')
  await press(page, 'Set out')
  await press(page, 'Bag')
  await see(page, 'Items')
  await see(page, 'X3')
  server.send('System.MsgError', { errorId: 12 })
  await see(page, 'Your bag is full', { fleeting: true })

  server.cut()
  const times = (name: string) => server.heard.filter((one) => one === name).length
  await expect.poll(() => times('Bag.MsgBagDataReq'), { timeout: 30_000 }).toBe(2)
  await see(page, 'X3')
  // It is the server that knows where the trainer is.
  expect(times('Scene.MsgEnterSceneReq')).toBe(1)
  expect(crashes).toEqual([])
})
