/*
 * Follows the two first offers from their buttons through the shop to the claims, after which the
 * buttons disappear. Diamonds are compared with a balance taken beforehand, as the purchase and
 * the gift both add to it.
 */
import { expect, test } from 'vitest'
import { held, lit, topUp } from '../activity/events'
import { closeAll, count, pay, picture, play, scrollTo, sees, seesNo, tap, views } from '../play'

async function tapButton(name: string) {
  await scrollTo(name)
  await tap(name)
}

test('both first offers lead to the shop, pay after a tier, and then their buttons go', async () => {
  await play('veteran')
  const before = held(1)
  await tapButton('First gift')
  await sees('Glimmoth', 'Dawnmoth')
  await picture('first gift')
  await tap('Top up')
  expect(views()).toContain('shop_recharge_pop')
  await closeAll()

  await tapButton('First buy')
  await sees('Grovestag', '680 diamonds', '×3')
  await seesNo('Claim')
  await picture('first charge')
  await tap('$68')
  await tap('Pouch')
  // A cancelled payment must leave the offer as it was, so the next one still counts as the first:
  // 3 × 680 = 2040 diamonds.
  await pay('cancel')
  expect(lit('getFirstRechargeRedPoint')).toBe(false)
  await tap('Pouch')
  await pay()
  expect(held(1)).toBe(before + 3 * 680)
  await tap('ndCloseBtn')
  expect(count('btnRecharge')).toBe(0)
  await picture('first charge paid')
  await tap('Claim')
  await seesNo('Claim')
  await closeAll()
  await seesNo('First buy')

  expect(lit('getActivityRepoint')).toBe(true)
  await tapButton('First gift')
  await tap('Claim')
  await seesNo('First gift')
  expect(held(1)).toBe(before + 3 * 680 + 100)
})

test('a small package earns the gift but is no first charge, and only the first tier is tripled', async () => {
  await play('new')
  await topUp(60)
  expect(lit('getFirstRechargeRedPoint')).toBe(true)
  await tapButton('First buy')
  await sees('$68')
  await seesNo('Claim')
  await topUp(680)
  // Taken after the tier of 680, which was the first charge. The tier of 1280 is therefore
  // doubled, not tripled.
  const before = held(1)
  await topUp(1280)
  expect(held(1)).toBe(before + 2 * 1280)
})
