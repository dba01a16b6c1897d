import { expect, test } from 'vitest'
import { press, see } from './player'
import { useWorld } from './world'

const open = useWorld()

test('a new player comes from the page into the choice of a server', async () => {
  const page = await open()
  await press(page, '同意')
  await press(page, '登录')
  await see(page, '欢迎来到灯谷')
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(/token/i)
})
