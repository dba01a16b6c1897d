/*
 * Runs the client against the plain server and follows one new player from login to payment. Each
 * step is checked on the screen, in the list of messages the server has heard, or in both. The
 * steps build on one another: the scene has to be entered before the line is cut, and the counts
 * of messages run from the start of the test.
 */
import { chromium } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { openPlainServer } from './plain_server'
import { look, press, see } from './player'

/**
 * Asks again until the matcher agrees, for at most 30 seconds.
 */
const until = <T>(news: () => T) => expect.poll(news, { timeout: 30_000 })

/**
 * Runs in the page. The node may stand there before its picture has come, so the texture has to be
 * ready too.
 */
const LANTERN_IS_LIT = `stage.scene
  .find(({ name }) => name === 'lantern')
  .components.some(({ spriteFrame }) => spriteFrame?.name === 'lit' && spriteFrame.texture.ready)`

test('who knows only SERVERS.md brings a new player past somebody else, over a cut line and through a battle', async () => {
  const server = await openPlainServer('.cache/client', '.cache/protocol')
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
  onTestFinished(async () => {
    await browser.close()
    server.close()
  })
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 }, locale: 'en' })
  const crashes: Error[] = []
  page.on('pageerror', (error) => crashes.push(error))
  const times = (name: string) => server.heard.filter((one) => one === name).length
  await page.goto(server.address)

  await see(page, 'Dawnvale')
  // The closing `&` keeps a longer name that begins with ann from passing.
  expect(server.asked.find((query) => query.includes('func=Login'))).toContain('account=ann&')
  await press(page, 'ndLoginBtn')
  await press(page, 'Set out')
  const before = await see(page, 'Tilda')
  server.tell('Scene.MsgRoleStateUpdate')
  // The news moves Tilda: more than 100 pixels to the right of where she stood at rest.
  await until(async () => (await see(page, 'Tilda')).x).toBeGreaterThan(before.x + 100)

  server.cut()
  // A second request for the bag shows that the client has come back by itself. The server then
  // names the scene without anybody else in it, so Tilda has to go.
  await until(() => times('Bag.MsgBagDataReq')).toBe(2)
  await until(() => look(page, 'Tilda')).toBeUndefined()
  // It is the server that knows where the trainer is.
  expect(times('Scene.MsgEnterSceneReq')).toBe(1)

  await press(page, 'Field')
  await until(() => page.evaluate('zqx.SceneMgr.isIn(10001)')).toBe(true)
  await until(() => look(page, 'loading_map_sys')).toBeUndefined()
  await press(page, 'btnCheckPoint')
  await press(page, 'Fight')
  for (const blow of [1, 2]) {
    const { x, y } = await see(page, 'kzvArrow', { fleeting: true })
    await page.mouse.click(x, y, { delay: 50 })
    await until(() => times('Battle.MsgUnitActionReq')).toBe(blow)
    // The arrow must vanish before the next round, or `see` would take the old one for the second
    // blow.
    await until(() => look(page, 'kzvArrow')).toBeUndefined()
  }
  await see(page, 'Victory!')
  await press(page, 'Bag')
  await see(page, 'Items')
  await see(page, 'X5')
  server.send('System.MsgError', { errorId: 12 })
  await see(page, 'You can’t go there yet', { fleeting: true })

  await page.evaluate('showNews()')
  await see(page, 'Tonight is lantern night!')
  await until(() => page.evaluate(LANTERN_IS_LIT)).toBe(true)
  await page.screenshot({ path: '.cache/pictures/news.png' })
  await press(page, 'Set out')
  await until(() => look(page, 'news')).toBeUndefined()

  await page.evaluate('zqx.SdkMgr.requestRecharge(221)')
  await until(() => server.paid).toHaveLength(1)
  expect(JSON.parse(server.paid[0]!)).toMatchObject({ roleid: '7', rechargeid: '221' })
  // Comes last, so that it covers errors from every step above.
  expect(crashes).toEqual([])
}, 240_000)
