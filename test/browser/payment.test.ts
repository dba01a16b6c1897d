import { expect, test } from 'vitest'
import { roleOf } from '../../sandbox/features/role/role'
import { languages } from '../../sandbox/language'
import { trainer, useWorld } from './world'

const open = useWorld()

test('the host’s sheet pays, cancels and fails, and answers once each time', async () => {
  const player = trainer('penny')
  languages.set(player.account, 'en')
  const page = await open('/?debug=1')
  const order = { roleid: roleOf(player).roleId, rechargeid: 221 }
  await page.evaluate('globalThis.answers = []')

  async function choose(...buttons: string[]) {
    await page.evaluate(`pay(${JSON.stringify(order)}, ({ result }) => answers.push(result))`)
    await page.getByText('Pretend payment. No money is taken').waitFor()
    await page.getByText('Seven gifts: $30').waitFor()
    for (const name of buttons) await page.getByRole('button', { name }).click()
    await page.locator('dialog').waitFor({ state: 'detached' })
  }

  await choose('Cancel')
  await choose('Fail', 'Close')
  expect(roleOf(player).isrecharge).toBe(0)
  await choose('Pay')
  expect(roleOf(player).isrecharge).toBe(1)
  // It is sold only once.
  await choose('Pay', 'Close')
  expect(await page.evaluate('answers')).toEqual([false, false, true, false])
})

test('a payment that is under way when Escape closes the sheet is told as made', async () => {
  const player = trainer('hasty')
  languages.set(player.account, 'en')
  const page = await open('/?debug=1')
  await page.route(/func=Pay/, async (route) => {
    await page.keyboard.press('Escape')
    await page.locator('dialog').waitFor({ state: 'detached' })
    await route.continue()
  })
  const answer = page.evaluate(
    `new Promise((done) => pay({ roleid: ${roleOf(player).roleId}, rechargeid: 103 }, done))`,
  )
  await page.getByRole('button', { name: 'Pay' }).click()
  expect([await answer, roleOf(player).isrecharge]).toEqual([{ result: true }, 1])
})
