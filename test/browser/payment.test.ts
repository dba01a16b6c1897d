/*
 * Orders through the page's `pay` and checks two things against each other: the answer given to
 * the caller and `isrecharge` of the role in the sandbox. Orders are started from outside as
 * strings run in the page, while the sheet is worked through its buttons. The language is set to
 * English before the page opens, since the sheet is found by its words.
 */
import { expect, test } from 'vitest'
import { calendar } from '../../sandbox/features/activity/activities'
import { roleOf } from '../../sandbox/features/role/role'
import { languages } from '../../sandbox/language'
import { trainer, useWorld } from './world'

const open = useWorld()

test('the host’s sheet pays, cancels and fails, and answers once each time', async () => {
  calendar.full = true
  const player = trainer('penny')
  languages.set(player.account, 'en')
  const page = await open('/?debug=1')
  const order = { roleid: roleOf(player).roleId, rechargeid: 221 }
  await page.evaluate('globalThis.answers = []')

  // Makes one order and presses the named buttons in turn. It returns once the sheet has left the
  // page, so the next order can't find the old one.
  async function choose(...buttons: string[]) {
    await page.evaluate(`pay(${JSON.stringify(order)}, ({ result }) => answers.push(result))`)
    await page.getByText('Pretend payment. No money is taken').waitFor()
    await page.getByText('Seven gifts: $5').waitFor()
    for (const name of buttons) await page.getByRole('button', { name }).click()
    await page.locator('dialog').waitFor({ state: 'detached' })
  }

  await choose('Cancel')
  // A failure leaves the sheet open to tell of it, hence the second button.
  await choose('Fail', 'Close')
  expect(roleOf(player).isrecharge).toBe(0)
  await choose('Pay')
  expect(roleOf(player).isrecharge).toBe(1)
  // It is sold only once.
  await choose('Pay', 'Close')
  // Four orders, four answers: a missing or a doubled one would change the length of the list.
  expect(await page.evaluate('answers')).toEqual([false, false, true, false])
})

test('the second half of the double tap that has opened the sheet chooses nothing', async () => {
  const player = trainer('twitchy')
  languages.set(player.account, 'en')
  const page = await open('/?debug=1')
  // Not awaited here, because the promise settles only when the sheet answers, and that takes the
  // presses below.
  const answer = page.evaluate(
    `new Promise((done) => pay({ roleid: ${roleOf(player).roleId}, rechargeid: 103 }, done))`,
  )
  // In the page and as soon as it is there, since a slow machine takes longer for a click from outside.
  await page.evaluate(`new Promise((done) => {
    const look = () => {
      const button = document.querySelector('dialog button')
      if (!button) return
      observer.disconnect()
      const { x, y, width, height } = button.getBoundingClientRect()
      done(document.elementFromPoint(x + width / 2, y + height / 2).click())
    }
    const observer = new MutationObserver(look)
    observer.observe(document.body, { childList: true, subtree: true })
    look()
  })`)
  // The early click landed on the middle of the first button. Nothing is paid, and the sheet must
  // still be there for Cancel to answer.
  expect(roleOf(player).isrecharge).toBe(0)
  await page.getByRole('button', { name: 'Cancel' }).click()
  expect(await answer).toEqual({ result: false })
})

test('a payment that is under way when Escape closes the sheet is told as made', async () => {
  const player = trainer('hasty')
  languages.set(player.account, 'en')
  const page = await open('/?debug=1')
  // Holds the request until Escape has taken the sheet away, so the payment surely reaches the
  // server after that.
  await page.route(/func=Pay/, async (route) => {
    await page.keyboard.press('Escape')
    await page.locator('dialog').waitFor({ state: 'detached' })
    await route.continue()
  })
  const answer = page.evaluate(
    `new Promise((done) => pay({ roleid: ${roleOf(player).roleId}, rechargeid: 103 }, done))`,
  )
  await page.getByRole('button', { name: 'Pay' }).click()
  // The answer is awaited first and `isrecharge` read after it, as the entries of a list are
  // worked out in order.
  expect([await answer, roleOf(player).isrecharge]).toEqual([{ result: true }, 1])
})
