import type { Browser } from 'playwright-core'
import { modules } from '../../src/generated/modules'
import { type LayoutName, layoutNamed } from '../../src/layouts/names'
import type { Managers } from '../../src/zqx'
import { enterGame, see } from '../../test/browser/player'
import type { Figure } from '../figure'
import { COARSE, Phone, withClient } from '../phone'

declare const zqx: Managers

/** Only the console and the gallery open the screens of their folders. */
const RARE = ['kit_gallery', 'gm_sys', 'common_book_sys', 'spirit_Info_sys']

/** One screen of each other view folder, as the folder is loaded at once. */
const SCREENS = modules
  .filter(([, layouts]) => !RARE.some((name) => layouts.includes(name)))
  .map(([, layouts]) => layouts.find((name) => name.endsWith('_sys')) ?? layouts[0]!)
  .filter((name) => name !== 'game')

const SECOND = 1000
const MINUTE = 60 * SECOND

/** How many scripts a screen waits for when it first opens. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => [
    {
      name: 'screen scripts',
      value: await mostScripts(browser, address, forgetLater),
      unit: 'requests',
      goal: 1,
    },
    {
      name: 'screen scripts after a rest',
      value: await mostScripts(browser, address, rest),
      unit: 'requests',
      goal: 0,
    },
  ])

async function mostScripts(
  browser: Browser,
  address: string,
  before: (phone: Phone) => Promise<void>,
): Promise<number> {
  const phone = await Phone.open(browser, address, { roundTrip: 0 }, COARSE)
  await before(phone)
  const counts: number[] = []
  for (const screen of SCREENS) {
    const { scripts } = phone
    await phone.page.evaluate(load, layoutNamed(screen))
    counts.push(phone.scripts - scripts)
  }
  await phone.close()
  return Math.max(...counts)
}

/** Nothing comes by itself, so that what the screens ask for can be told from it. */
async function forgetLater({ page }: Phone): Promise<void> {
  await see(page, '同意')
  await page.evaluate(() => {
    for (const link of document.querySelectorAll('link[rel=later]')) link.remove()
  })
  // Pop-ups that welcome the player bring scripts of their own.
  await enterGame(page)
}

/** Until the scripts of all screens have come by themselves. */
async function rest({ page }: Phone): Promise<void> {
  await enterGame(page)
  await page.waitForFunction(() => !document.querySelector('link[rel=later]'), undefined, {
    timeout: 10 * MINUTE,
  })
  // The last one is still on its way.
  await page.waitForTimeout(SECOND)
}

/** Runs in the page. */
function load(screen: LayoutName): Promise<void> {
  return new Promise((loaded) => {
    zqx.ResMgr.loadPref(screen, (_, node) => {
      node?.destroy()
      loaded()
    })
  })
}
